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
        UserManager user = UserManager.Instance;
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
                user.SetClearStageNormal(stage);
        }
        responseCallback?.Invoke(new RSCallBackData(code: 0, success: true, record));
    }

    private static short GradeOf(int[]? starScores, int score) => (short)(starScores?.Count(needed => score >= needed) ?? 0);
}
