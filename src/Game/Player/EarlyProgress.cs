namespace Game.Player;

/// <summary>Stages that were won before there were accounts. They lie among the settings until the first login takes them over.</summary>
internal static class EarlyProgress
{
    private const string LAST_STAGE_WON = "LAST_STAGE_WON";

    /// <summary>The stage's index follows it in the stored key.</summary>
    private const string STAGE_GRADE = "STAGE_GRADE_";

    /// <summary>0 for none.</summary>
    public static short LastStage => Stored(LAST_STAGE_WON);

    private static IEnumerable<StageClearInfo> Stages
    {
        get
        {
            short last = LastStage;
            for (short index = GameTables.FIRST_STAGE; index <= last; index++)
                yield return new StageClearInfo { mIndex = index, mGrade = Stored(STAGE_GRADE + index) };
        }
    }

    public static void Load(UserStage stages)
    {
        foreach (StageClearInfo stage in Stages)
            stages.mNormalStageClearList[stage.mIndex] = stage;
        if (LastStage > 0)
            UserManager.Instance.SetBestStage(LastStage, ref stages.mClearBestStageNormal);
    }

    /// <summary>The stages as the server wants to hear of them: wins of which nobody saw the start.</summary>
    public static IEnumerable<StageLocalData> Plays()
    {
        // A score tells the server the stars, and a login comes before most tables are read.
        if (LastStage > 0 && !GameTableManager.IsContainsTable<NormalStageTable>())
            GameTableManager.Instance.LoadStageTable();
        return Stages.Select(stage => new StageLocalData
        {
            type = StageLocalData.END,
            mode = (short)StageModeType.Normal,
            stageId = stage.mIndex,
            endData = new StageEndData { result = StageEndData.WON, isFirstClear = true, starScore = ScoreOf(stage) },
        });
    }

    /// <summary>The server knows of them now.</summary>
    public static void Forget()
    {
        foreach (StageClearInfo stage in Stages)
            LocalPrefs.DeleteKey(STAGE_GRADE + stage.mIndex);
        LocalPrefs.DeleteKey(LAST_STAGE_WON);
    }

    private static int ScoreOf(StageClearInfo stage) =>
        GameTableManager.Instance.GetStageTable(StageModeType.Normal, stage.mIndex)?.starScore?.ElementAtOrDefault(stage.mGrade - 1) ?? 0;

    private static short Stored(string key) => LocalPrefs.HasKey(key) ? (short)LocalPrefs.GetIntFromKey(key, 0) : (short)0;
}
