namespace Server.Stage;

/// <summary>
/// What a game says that it has found and destroyed in a stage. Events and quests count it, so nobody is believed less
/// than nothing, nor more than a board can hold for each move.
/// </summary>
internal static class StageClaims
{
    private const int CELLS = 81;
    private const int MOVES_A_SECOND = 10;

    /// <param name="played">Is changed to what can be.</param>
    /// <param name="seconds">How long the stage was played.</param>
    public static void Limit(RQStageEndPacketBody played, StageTableBase stage, long seconds)
    {
        // Moves that are left go off as fireworks.
        long moves = Math.Clamp(played.moveCnt, 0, (seconds + 1) * MOVES_A_SECOND) + Math.Clamp((int)played.leftCnt, 0, stage.limitValue) + 1;
        int most = (int)Math.Min(moves * CELLS, short.MaxValue);
        played.mirrorBallCnt = Bound(played.mirrorBallCnt, most);
        played.flowerCnt = Bound(played.flowerCnt, most);
        played.waffleCnt = Bound(played.waffleCnt, most);
        played.crashBlockCnt = Bound(played.crashBlockCnt, most);
        played.userBombCnt = Math.Clamp(played.userBombCnt, 0, most);
        Bound(played.treasureCnt, most);
        int[]?[] lists =
        [
            played.blocksCnt, played.bombsCnt, played.obstaclesCnt, played.combosCnt, played.ceremonysCnt, played.bingoCnt,
            played.seasonCnt, played.nightblocksCnt,
        ];
        Array.ForEach(lists, list => Bound(list, most));
    }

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
}
