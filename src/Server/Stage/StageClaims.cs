namespace Server.Stage;

/// <summary>
/// What a game says that it has found and destroyed in a stage. Events and quests count it, so nobody is believed less
/// than nothing, nor more than a board can hold for each move.
/// </summary>
internal static class StageClaims
{
    private const int CELLS = 81;
    private const int MOVES_A_SECOND = 10;

    /// <summary>How many times over helpers and boosters can stretch the moves of a stage at most.</summary>
    private const int STRETCH = 2;

    /// <param name="played">Is changed to what can be.</param>
    /// <param name="seconds">How long the stage was played.</param>
    /// <param name="continues">How often the player went on after the last move.</param>
    public static void Limit(RQStageEndPacketBody played, StageTableBase stage, long seconds, int continues)
    {
        if (stage.limitType == LimitType.Moves)
            played.moveCnt = (short)Math.Min(played.moveCnt, stage.limitValue * (STRETCH + continues));
        // Moves that are left go off as fireworks.
        long moves = Math.Clamp(played.moveCnt, 0, (seconds + 1) * MOVES_A_SECOND) + Math.Clamp((int)played.leftCnt, 0, stage.limitValue) + 1;
        int most = (int)Math.Min(moves * CELLS, short.MaxValue);
        played.mirrorBallCnt = Bound(played.mirrorBallCnt, most);
        played.flowerCnt = Bound(played.flowerCnt, most);
        played.waffleCnt = Bound(played.waffleCnt, most);
        played.crashBlockCnt = Bound(played.crashBlockCnt, most);
        played.userBombCnt = Math.Clamp(played.userBombCnt, 0, most);
        played.skillUsedCnt = LimitSkills(played.skillUsedCnt, stage);
        Bound(played.treasureCnt, most);
        (int[]? Kinds, int[]? Counts)[] lists =
        [
            (played.blocks, played.blocksCnt), (played.bombs, played.bombsCnt), (played.obstacles, played.obstaclesCnt),
            (played.combos, played.combosCnt), (played.ceremonys, played.ceremonysCnt), (played.nightblocks, played.nightblocksCnt),
        ];
        foreach (var (kinds, counts) in lists)
            BoundEach(kinds ?? [], counts ?? [], most);
        // A card may have two tasks for one kind, and each finds its own line.
        Bound(played.bingoCnt, most);
        Bound(played.seasonCnt, most);
    }

    /// <summary>A helper is ready again after some moves, so he never helps more often than there are any.</summary>
    public static short LimitSkills(short used, StageTableBase stage) => Bound(used, stage.limitValue * STRETCH);

    private static short Bound(short count, int most) => (short)Math.Clamp((int)count, 0, most);

    private static void Bound(short[]? counts, int most)
    {
        for (int i = 0; i < counts?.Length; i++)
            counts[i] = Bound(counts[i], most);
    }

    private static void Bound(int[]? counts, int most)
    {
        for (int i = 0; i < counts?.Length; i++)
            counts[i] = Math.Clamp(counts[i], 0, most);
    }

    /// <summary>A kind that is named again counts no second time.</summary>
    private static void BoundEach(int[] kinds, int[] counts, int most)
    {
        HashSet<int> named = [];
        for (int i = 0; i < counts.Length; i++)
            counts[i] = i < kinds.Length && named.Add(kinds[i]) ? Math.Clamp(counts[i], 0, most) : 0;
    }
}
