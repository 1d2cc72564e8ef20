using Game.Puzzle.Board;
using Game.Puzzle.Resume;

namespace Game.Stage;

/// <summary>
/// Writes down the running stage whenever its board has come to rest, and lets it go on from there after the program
/// was killed. A move that was cut off is made again.
/// </summary>
public sealed class CrashPuzzleDataManager : Singleton<CrashPuzzleDataManager>
{
    private const float FADE_TIME = 0.3f;
    private const float FADE_DELAY = 0.6f;
    private const int TEXT_SEASON_OVER = 1019036;

    private static readonly AdApiType[] StageAdverts = [AdApiType.STAGE_BOOSTER, AdApiType.STAGE_SCORE];

    private StageCachingFile mStageCachingFile = new();
    private bool? m_isCrashContinue;

    /// <summary>What chance brings next, once the board lies as it did.</summary>
    private long[] chance = [];

    /// <summary>How far the stage had come that goes on now.</summary>
    public CrashPuzzleCache? Continued { get; private set; }

    private static bool IsOn => GameTableManager.Instance.ContentsConf is { gameRestore: > 0 };
    private static UserManager User => UserManager.Instance;

    /// <summary>Whose stage it is. Without the server, the save knows.</summary>
    private static long PlayerKey => User.IsHaveUserkey() ? User.GetUserKey() : LocalModeManager.Instance.UserKey;

    /// <summary>Whether an interrupted stage has still to come to rest as it lay. Nothing of that is play.</summary>
    public bool IsPuttingBack { get; private set; }

    /// <summary>Whether the running stage is one that was interrupted.</summary>
    public bool IsCrashContinueStatus() => Continued != null;

    /// <summary>Whether a stage of this mode can go on later.</summary>
    public static bool CheckCrashContinuePossbleMode(StageModeType mode) =>
        IsOn && mode is StageModeType.Normal or StageModeType.Hard or StageModeType.Special or StageModeType.Challenge;

    /// <summary>Keeps the running stage.</summary>
    public void SaveCrashPuzzleStageData()
    {
        PuzzleStageManager stage = PuzzleStageManager.Instance;
        // Until an interrupted stage lies there as it did, the file knows it better.
        if (IsPuttingBack || !CheckCrashContinuePossbleMode(stage.LastStageType)
            || stage is not { CurrentPhaseBoard: { } board, CurrentScroller: { } scroller })
            return;
        CrashPuzzleCache record = NoteChoice();
        record.adverts = [];
        record.CurrentPhaseNum = scroller.CurrentPhaseNum;
        record.ContinueCount = stage.ContinueCount;
        record.ContinueRegenCount = stage.ContinueRegenCount;
        record.CurrentLimit = stage.CurrentLimit;
        record.secondLeft = stage.SecondLeft;
        stage.CurrentScore.SaveCrashGameStateData(record.CurrentScore);
        record.mBlockConditionData = QuestManager.Instance.mBlockConditionData;
        record.figures = LogManager.GetLogValue();
        record.scoreAdd = stage.mScoreAdd;
        record.nSkillCoolTime = SkillManager.Instance.CurrentCharSkill?.GetCurrentSkillCooltime() ?? 0;
        record.isHammerPaid = SkillManager.Instance.IsHammerPaid;
        record.mSkillChargeCount = stage.CurrentScreen?.GetSkillChargetCount() ?? 0;
        board.SaveLevelCache(mStageCachingFile.level);
        mStageCachingFile.chance = App.Current.Rng.State;
        mStageCachingFile.boardChances = [.. scroller.Chances];
        Write();
    }

    /// <summary>A stage was paid for. Whoever is cut off before its board lies there begins it anew, for nothing.</summary>
    public void KeepPaidStage()
    {
        mStageCachingFile.Reset();
        CrashPuzzleCache record = NoteChoice();
        if (CheckCrashContinuePossbleMode(record.mLastSelectStageMode))
            record.adverts = StageAdverts.ToDictionary(kind => kind, kind => AdManager.Instance.GetAdRecord(kind)?.RewardCount ?? 0);
        else
            mStageCachingFile.Reset();
        if (IsOn)
            Write();
    }

    /// <summary>A hammer was paid for. Should it never come down, the next one is free.</summary>
    public void KeepPaidHammer()
    {
        if (!CheckCrashContinuePossbleMode(PuzzleStageManager.Instance.LastStageType))
            return;
        mStageCachingFile.mCrashPuzzleCache.isHammerPaid = true;
        Write();
    }

    /// <summary>Lets chance go on where an interrupted stage stopped.</summary>
    /// <param name="isAtRest">The board lies there as it did: nothing more has to be put right.</param>
    public void TakeUpChance(bool isAtRest)
    {
        if (!IsPuttingBack)
            return;
        if (chance.Length > 0)
            App.Current.Rng.State = chance;
        IsPuttingBack = !isAtRest;
    }

    /// <summary>Looks once, after the start of the program, whether a stage was interrupted that can go on.</summary>
    public bool LoadJsonCrashStageManager()
    {
        if (m_isCrashContinue == null && IsOn)
        {
            mStageCachingFile = StageCachingFile.Read() ?? new StageCachingFile();
            m_isCrashContinue = CheckCrashContinueStatus();
        }
        return m_isCrashContinue == true;
    }

    /// <summary>Whether the file holds a stage of this player that he may play.</summary>
    public bool CheckCrashContinueStatus()
    {
        CrashPuzzleCache record = mStageCachingFile.mCrashPuzzleCache;
        if (!CheckCrashContinuePossbleMode(record.mLastSelectStageMode) || !mStageCachingFile.IsEqualUser(PlayerKey))
            return false;
        return record.mLastSelectStageMode switch
        {
            StageModeType.Special => record.mLastSelectSpecialDay == User.GetDayOfYear(),
            StageModeType.Challenge => record.mSeasonChallenge > 0,
            _ => record.mLastSelectStage > 0 && User.ConvertStageNum(User.GetBestStage(record.mLastSelectStageMode)) + 1
                >= User.ConvertStageNum(record.mLastSelectStage),
        };
    }

    /// <summary>The player wants to go on.</summary>
    /// <param name="enter">Enters the stage that was selected last.</param>
    public void SendPacketCrashStartStage(Action enter)
    {
        CrashPuzzleCache record = mStageCachingFile.mCrashPuzzleCache;
        if (record.mLastSelectStageMode == StageModeType.Challenge)
            WebManager.Instance.RequestChallengeLobby(reply => GoOnWithChallenge(reply, record, enter));
        else
            SendStartGame(record.mLastSelectStage, enter);
    }

    /// <summary>The stages of a challenge are those of its season, which may have ended.</summary>
    private void GoOnWithChallenge(RSCallBackData reply, CrashPuzzleCache record, Action enter)
    {
        if (!reply.success)
        {
            UIUtils.SpecialStageStartErrorPopup(reply.code);
        }
        else if (record.mSeasonChallenge != User.GetChallengeSeason())
        {
            UIWindowToast.Open(GameTableManager.GetText(TEXT_SEASON_OVER), 1);
            ClearCrashInGameStageData();
        }
        else
        {
            SendStartGame(User.GetStageIndex(StageModeType.Challenge, record.mLastSelectStage), enter);
        }
    }

    private void SendStartGame(short index, Action enter)
    {
        CrashPuzzleCache record = mStageCachingFile.mCrashPuzzleCache;
        (StageModeType mode, short stage, short day) = (record.mLastSelectStageMode, record.mLastSelectStage, record.mLastSelectSpecialDay);
        User.SetLastSelectStage(mode, stage, day);
        User.SetEquip(record.mBuddy);
        User.SetUseSkill(record.mIsUseSkill);
        WebManager.Instance.RequestStageStart(mode, index, day, adBoosterOn: 0, adScoreOn: 0, bossKey: 0, continuCrash: 1, reply =>
        {
            // The lobby asks again whoever was only cut off.
            m_isCrashContinue = reply.code == RSCallBackData.NO_REPLY;
            if (!reply.success)
            {
                if (m_isCrashContinue == false)
                    ClearCrashInGameStageData();
                UIUtils.SpecialStageStartErrorPopup(reply.code);
                return;
            }
            LogManager.SendOnce("GameRestore");
            if (mStageCachingFile.level.tiles.Count > 0)
            {
                Continue(record, mStageCachingFile.level);
                App.Current.Service<ResumedStage>().Chances = mStageCachingFile.boardChances;
                chance = mStageCachingFile.chance;
            }
            foreach ((AdApiType kind, int count) in record.adverts)
                AdManager.Instance.GetAdRecord(kind)?.RewardCount = count;
            mStageCachingFile = new StageCachingFile();
            UIFade.FadeOut(enter, FADE_TIME, FADE_DELAY);
        });
    }

    /// <summary>The next stage is the interrupted one.</summary>
    public void Continue(CrashPuzzleCache stage, LevelCache board)
    {
        Continued = stage;
        IsPuttingBack = true;
        App.Current.Service<ResumedStage>().Level = board;
    }

    /// <summary>The stage is over, or nobody wants to go on with it.</summary>
    public void ClearCrashInGameStageData()
    {
        Forget();
        mStageCachingFile.Reset();
        if (m_isCrashContinue != null)
            m_isCrashContinue = false;
        if (IsOn)
            Write();
    }

    /// <summary>Another stage begins than the one that was interrupted.</summary>
    public void Forget()
    {
        Continued = null;
        IsPuttingBack = false;
        chance = [];
        App.Current.Service<ResumedStage>().Level = null;
        App.Current.Service<ResumedStage>().Chances = [];
    }

    /// <summary>Which stage it is, and who comes along.</summary>
    private CrashPuzzleCache NoteChoice()
    {
        CrashPuzzleCache record = mStageCachingFile.mCrashPuzzleCache;
        User.GetLastSelectStage(out record.mLastSelectStageMode, out record.mLastSelectStage, out record.mLastSelectRaidBossKey);
        record.mIsUseSkill = User.GetUseSkill();
        record.mLastSelectSpecialDay = User.GetLastSelectStageDay();
        record.mSeasonChallenge = User.GetChallengeSeason();
        record.mBuddy = User.GetBuddy();
        mStageCachingFile.userKey = PlayerKey;
        return record;
    }

    private void Write()
    {
        try
        {
            mStageCachingFile.Write();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            LocalModeManager.Instance.OpenCacheWriteFailPopup(isContinueData: true, error);
        }
    }
}
