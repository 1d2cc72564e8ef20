namespace Game.Player;

// Stages that were played without the server. The next login tells it of them, in their order.
public sealed partial class LocalModeManager
{
    /// <summary>With those that were won before there were accounts.</summary>
    public List<StageLocalData> ListLocal => [.. EarlyProgress.Plays(), .. Save.mListLocal];

    /// <param name="bContinuCrash">An interrupted stage goes on, which was paid for.</param>
    public void AddStageStart(StageModeType mode, short stageId, bool bContinuCrash)
    {
        AddPlay(new StageLocalData
        {
            type = StageLocalData.START,
            mode = (short)mode,
            stageId = stageId,
            time = ServerClock.Seconds,
            startData = new StageStartData { heart = UserManager.Instance.GetTotalHeart(), buddy = BuddyId, buddyLv = BuddyLevel },
        });
        if (!bContinuCrash)
            UserManager.Instance.SpendHeart();
    }

    /// <param name="newHeart">Hearts that the win brings.</param>
    public void AddStageEndData(StageModeType mode, short stageId, StageEndData end, short newHeart)
    {
        if (end.result == StageEndData.WON)
        {
            UserManager.Instance.SetBestStageIndex(mode, stageId);
            UserManager.Instance.AddHearts(newHeart);
        }
        Save.unanswered = null;
        AddPlay(EndOf(mode, stageId, end));
    }

    /// <summary>The server is being told of an end. Should the game go before it answers, the next login tells it again.</summary>
    public void KeepUntilAnswered(StageModeType mode, short stageId, StageEndData end)
    {
        Save.unanswered = EndOf(mode, stageId, end);
        WriteUserData();
    }

    public void OnEndAnswered()
    {
        if (Save.unanswered == null)
            return;
        Save.unanswered = null;
        WriteUserData();
    }

    /// <summary>Nobody waits for the answer any more. The next login tells that end, whether the server has heard of it or not.</summary>
    /// <param name="isRefused">
    /// It surely hasn't. The player may have begun another stage elsewhere since, and an end is worth nothing there without its start.
    /// </param>
    public void TakeUpUnanswered(bool isRefused = false)
    {
        if (Save.unanswered is not { endData: { } end } play)
            return;
        Save.unanswered = null;
        StageModeType mode = (StageModeType)play.mode;
        bool isWon = end.result == StageEndData.WON;
        if (isRefused && isWon && mode is StageModeType.Normal or StageModeType.Hard)
            AddPlay(new StageLocalData
            {
                type = StageLocalData.START, mode = play.mode, stageId = play.stageId, time = play.time, startData = new StageStartData(),
            });
        AddPlay(play);
        if (isWon && play.stageId > BestStage(mode))
            UpdateBestStage(mode, play.stageId);
    }

    /// <summary>A continue was paid with an advert, and the server hasn't heard of it.</summary>
    public void SetSyncContinueCnt()
    {
        if (AdManager.Instance.GetAdRecord(AdApiType.STAGE_CONTINUE) is not { } record)
            return;
        (Save.mAdCountUsed, Save.mAdResetTime) = ((short)record.mUsedCount, AdManager.Instance.mTimeRefresh);
        WriteUserData();
    }

    /// <summary>Such continues of today.</summary>
    public short GetSyncContinueCnt()
    {
        SetDeviceTime();
        if (Save.mAdResetTime != 0 && ServerClock.Seconds >= Save.mAdResetTime)
            OnEndSync(success: true);
        return Save.mAdResetTime == 0 ? (short)0 : Save.mAdCountUsed;
    }

    /// <summary>The server may have been told of such continues.</summary>
    public void OnEndSync(bool success)
    {
        if (!success || Save is { mAdCountUsed: 0, mAdResetTime: 0 })
            return;
        Save.mAdCountUsed = 0;
        Save.mAdResetTime = 0;
        WriteUserData();
    }

    private static StageLocalData EndOf(StageModeType mode, short stageId, StageEndData end) =>
        new() { type = StageLocalData.END, mode = (short)mode, stageId = stageId, endData = end, time = ServerClock.Seconds };

    private void AddPlay(StageLocalData play)
    {
        Save.mListLocal.Add(play);
        WriteUserData();
    }

    /// <summary>As long as nobody has signed in, no server has told the time.</summary>
    private static void SetDeviceTime()
    {
        if (!UserManager.Instance.IsHaveUserkey())
            UserManager.Instance.SetServerTime(App.Current.Device.Time.GetUtcNow().ToUnixTimeSeconds());
    }
}
