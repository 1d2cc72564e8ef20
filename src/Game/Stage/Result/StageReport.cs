namespace Game.Stage.Result;

/// <summary>Puts together what the server hears of a play.</summary>
internal static class StageReport
{
    private const short RESULT_WON = 1;

    // Blocks of the board that events count.
    private const int MARBLE_BLOCK = 1107;
    private const int BOMB_BLOCK = 1106;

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
            mirrorBallCnt = IsOpen(LimitedEvent.MARBLE) ? (short)Quests.GetBlockData(MARBLE_BLOCK) : (short)0,
        };
        AddPlay(report, mode, stage, HelperInPlay(mode, stage), score + eventScore);
        if (result == RESULT_WON)
        {
            AddCounts(report);
            AddEvents(report);
        }
        else
        {
            (report.treasureCnt, report.nightblocks, report.nightblocksCnt) = ([], [], []);
        }
        return report;
    }

    private static short Helper(StageModeType mode, int stage) => (short)(User.GetHelper(mode, stage)?.mIndex ?? 0);

    private static bool IsOpen(LimitedEvent kind) => User.IsOpenedEvent(kind) > 0;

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

    private static void AddEvents(RQStageEndPacketBody report)
    {
        EventKind.ReportAll(report);
        (int[] blocks, int[] counts) = Quests.GetEventDestoryQuest();
        if (IsOpen(LimitedEvent.BINGO))
            (report.bingo, report.bingoCnt) = (blocks, counts);
        (report.season, report.seasonCnt) = IsOpen(LimitedEvent.SEASON) ? (blocks, counts) : ([], []);
        if (IsOpen(LimitedEvent.FLORIST))
            report.flowerCnt = (short)Quests.mBlockConditionData.mFloristDestoryCount;
        else if (IsOpen(LimitedEvent.WAFFLE))
            report.waffleCnt = (short)Quests.mBlockConditionData.mWaffleDestoryCount;
        if (IsOpen(LimitedEvent.BOMB))
            report.userBombCnt = Quests.GetBlockData(BOMB_BLOCK);
        if (User.IsOpenedEvent(LimitedEvent.MAGICPOT) is > 0 and var pot)
            report.crashBlockCnt = (short)Math.Min(Quests.GetCrashBlockCount(), short.MaxValue - MagicPotFilling(pot));
        if (IsOpen(LimitedEvent.TREASURE))
            report.treasureCnt = [.. GameTableManager.Instance.Rows<EventTreasureTable>().Select(row => (short)Quests.GetBlockData(row.index))];
        if (User.IsOpenedEvent(LimitedEvent.NIGHTSHIFT) is > 0 and var shift && User.GetEventData(shift) is { last: var quest }
            && GameTableManager.GetNullableData<EventNightShiftQuestTable>(quest) is { target: { } targets })
            (report.nightblocks, report.nightblocksCnt) = (targets, [.. targets.Select(Quests.GetBlockData)]);
    }

    /// <summary>What is in the pot already. There is only so much room.</summary>
    private static long MagicPotFilling(long pot) => User.GetEventData(pot)?.data is [_, _, [var filling, ..], ..] ? filling : 0;
}
