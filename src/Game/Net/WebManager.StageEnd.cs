namespace Game.Net;

// The end of a stage. There is no server yet: a stage ends on this machine, as it does when a player is offline.
public sealed partial class WebManager
{
    private const short RESULT_WON = 1;

    /// <param name="result">1 won, 0 lost, -1 given up.</param>
    public void RequestStageEnd(
        StageModeType mode, short stage, short result, int score, int eventScore, long bossKey,
        Action<RSCallBackData>? responseCallback)
    {
        CrashPuzzleDataManager.Instance.ClearCrashInGameStageData();
        UserManager user = UserManager.Instance;
        // Whatever was taken from a boss counts.
        if (mode == StageModeType.Raid)
            result = RESULT_WON;
        UIGameReultData record = new()
        {
            mMode = (int)mode,
            mResult = result,
            mStageId = stage,
            mScore = score,
            mEvnetScore = eventScore,
            mEventRate = 1,
        };
        if (result == RESULT_WON)
        {
            record.mFirstClear = mode == StageModeType.Normal && !user.IsClearStageNormal(stage);
            record.mGrade = GradeOf(PuzzleStageManager.Instance.GetStarScore(), score + eventScore);
            if (mode == StageModeType.Normal)
                Remember(new StageClearInfo { mIndex = stage, mGrade = record.mGrade });
        }
        if (mode == StageModeType.Raid)
        {
            record.mPoint = LogManager.GetLogValue().RaidTotalDamage;
            record.mRemainHp = Math.Max(0, PuzzleStageManager.Instance.RaidBossInitHp - record.mPoint);
        }
        responseCallback?.Invoke(new RSCallBackData(code: 0, success: true, record));
    }

    private static void Remember(StageClearInfo won)
    {
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, won.mIndex);
        UserManager.Instance.SetClearStage(won);
        EarlyProgress.Add(won);
    }

    private static short GradeOf(int[]? starScores, int score) => (short)(starScores?.Count(needed => score >= needed) ?? 0);
}
