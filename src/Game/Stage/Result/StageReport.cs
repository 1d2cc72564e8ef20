namespace Game.Stage.Result;

/// <summary>Puts together what the server hears of a play.</summary>
internal static class StageReport
{
    private static LogValue Figures => LogManager.GetLogValue();
    private static QuestManager Quests => QuestManager.Instance;
    private static UserManager User => UserManager.Instance;

    /// <summary>The helper whose skill the player uses; 0 without one.</summary>
    public static short HelperInPlay(StageModeType mode, int stage) => User.GetUseSkill() ? Helper(mode, stage) : (short)0;

    /// <summary>The errand that is run with a stage; 0 without one.</summary>
    public static int Errand(StageModeType mode) => mode == StageModeType.Mission ? LobbyBGManager.Instance.mLastSubMissionID : 0;

    public static RQBStageStartPacketBody OfRestart(StageModeType mode, short stage, short specialDay)
    {
        RQBStageStartPacketBody report = new()
        {
            specialDay = specialDay,
            blocks = [], blocksCnt = [], bombs = [], bombsCnt = [], obstacles = [], obstaclesCnt = [],
            combos = [], combosCnt = [], ceremonys = [], ceremonysCnt = [],
        };
        AddPlay(report, mode, stage, Helper(mode, stage), PuzzleStageManager.Instance.CurrentScore.score);
        return report;
    }

    public static RQStageEndPacketBody OfEnd(StageModeType mode, short stage, short result, int score, int eventScore, long bossKey)
    {
        RQStageEndPacketBody report = new()
        {
            result = result,
            scoreUI = score,
            eventScoreUI = eventScore,
            adContUsed = LocalModeManager.Instance.GetSyncContinueCnt(),
            challengeIdx = mode == StageModeType.Challenge ? User.GetChallengeInfo()?.challengeIdx ?? 0 : 0,
            dmgCnt = Figures.RaidDamageCount,
            skillDmg = Figures.RaidSkillDamage,
            totalDmg = Figures.RaidTotalDamage,
            bossKey = bossKey,
        };
        AddPlay(report, mode, stage, HelperInPlay(mode, stage), score + eventScore);
        bool isWon = result == StageEndData.WON;
        if (isWon)
        {
            AddCounts(report);
            (report.season, report.seasonCnt) = ([], []);
        }
        else
        {
            (report.treasureCnt, report.nightblocks, report.nightblocksCnt) = ([], [], []);
        }
        EventKind.ReportAll(report, isWon);
        return report;
    }

    private static short Helper(StageModeType mode, int stage) => (short)(User.GetHelper(mode, stage)?.mIndex ?? 0);

    private static void AddPlay(StagePlayPacketBody report, StageModeType mode, short stage, short helper, int score)
    {
        (report.mode, report.stageId, report.subMissionId, report.buddies) = ((short)mode, stage, Errand(mode), [helper]);
        report.starScore = score;
        report.moveCnt = (short)Figures.UseLimit;
        report.leftCnt = Figures.GetLeftCount();
        report.addedCnt = (short)Figures.AdditionalLimit;
        report.isPaid = (short)(Figures.BuyLimit > 0 ? 1 : 0);
        report.paidCnt = (short)Figures.BuyLimit;
        report.skillUsedCnt = (short)Figures.UseSkillCount;
        report.skillUsed = SkillManager.Instance.GetSkillIndex();
        report.matchCnt = (short)Figures.ThreeMatchCount;
    }

    private static void AddCounts(RQStageEndPacketBody report)
    {
        (report.blocks, report.blocksCnt) = Quests.CountBlocks(BlockType.Normal);
        (report.bombs, report.bombsCnt) = Quests.CountBlocks(BlockType.Special);
        (report.obstacles, report.obstaclesCnt) = Quests.CountBlocks(BlockType.Obstacle);
        (report.ceremonys, report.ceremonysCnt) = Quests.CountCeremonies();
    }
}
