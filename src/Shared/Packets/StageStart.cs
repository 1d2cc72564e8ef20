namespace Shared.Packets;

/// <summary>Begins a stage, or begins it anew; only then there is something to tell about the play so far.</summary>
public sealed class RQBStageStartPacketBody : StagePlayPacketBody
{
    /// <summary>The day of the year, for a stage of the day.</summary>
    public short specialDay;

    // Empty when a stage is begun anew, null else.
    public int[]? blocks;
    public int[]? blocksCnt;
    public int[]? bombs;
    public int[]? bombsCnt;
    public int[]? obstacles;
    public int[]? obstaclesCnt;
    public int[]? combos;
    public int[]? combosCnt;
    public int[]? ceremonys;
    public int[]? ceremonysCnt;

    /// <summary>1 when an advert gave a special block at the start, or more points.</summary>
    public short adBoosterOn;
    public short adScoreOn;

    /// <summary>The guild's boss that is fought; 0 without one.</summary>
    public long bossKey;

    /// <summary>Above 0 when an interrupted stage goes on, which costs nothing.</summary>
    public short continuCrash;
}

public sealed class RSStageStartPacketBody : PacketBody
{
    /// <summary>Hearts that are left.</summary>
    public int heart;
    public int cost;
    public int runEvent;

    /// <summary>How far the player is in the event of gifts at the start.</summary>
    public int boosterEvent;

    /// <summary>From when the next heart grows, in server seconds.</summary>
    public long heartRT;
    public long exp;
    public long gold;
    public int bossHp;

    /// <summary>The scores that earn stars; null for those of the table.</summary>
    public int[]? starScores;

    /// <summary>The quests of each day, and when they end.</summary>
    public int[][] questDailyMasters = [];
    public long[] questDailyExpires = [];
}
