namespace Game.Player;

/// <summary>
/// Stages that were won before there were accounts. They lie among the settings, and new ones join them there, until
/// the first login takes them over.
/// </summary>
internal static class EarlyProgress
{
    private const string LAST_STAGE_WON = "LAST_STAGE_WON";

    /// <summary>The stage's index follows it in the stored key.</summary>
    private const string STAGE_GRADE = "STAGE_GRADE_";

    public static void Load(UserStage stages)
    {
        int last = LocalPrefs.HasKey(LAST_STAGE_WON) ? LocalPrefs.GetIntFromKey(LAST_STAGE_WON, 0) : 0;
        for (short index = GameTables.FIRST_STAGE; index <= last; index++)
            stages.mNormalStageClearList[index] = new StageClearInfo { mIndex = index, mGrade = GradeOf(index) };
        if (last >= GameTables.FIRST_STAGE)
            UserManager.Instance.SetBestStage(last, ref stages.mClearBestStageNormal);
    }

    public static void Add(StageClearInfo won)
    {
        LocalPrefs.RaiseInt(STAGE_GRADE + won.mIndex, won.mGrade);
        LocalPrefs.RaiseInt(LAST_STAGE_WON, won.mIndex);
    }

    private static short GradeOf(short index) =>
        LocalPrefs.HasKey(STAGE_GRADE + index) ? (short)LocalPrefs.GetIntFromKey(STAGE_GRADE + index, 0) : (short)0;
}
