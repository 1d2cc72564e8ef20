namespace Shared.Packets;

/// <summary>A stage is over.</summary>
public sealed class RQStageEndPacketBody : StagePlayPacketBody
{
    /// <summary>As <see cref="StageEndData.result"/>. Whatever was taken from a guild's boss counts as won.</summary>
    public short result;

    // What events count; 0 while they don't run.
    public short mirrorBallCnt;
    public short flowerCnt;
    public short waffleCnt;
    public short crashBlockCnt;
    public int userBombCnt;

    /// <summary>The season of a challenge stage; else 0.</summary>
    public int challengeIdx;

    // What was destroyed and praised, and how often. Lists of events are null while their event doesn't run.
    public int[] blocks = [];
    public int[] blocksCnt = [];
    public int[] bombs = [];
    public int[] bombsCnt = [];
    public int[] obstacles = [];
    public int[] obstaclesCnt = [];
    public int[] combos = [];
    public int[] combosCnt = [];
    public int[] ceremonys = [];
    public int[] ceremonysCnt = [];
    public int[] bingo = [];
    public int[] bingoCnt = [];
    public int[]? season;
    public int[]? seasonCnt;
    public short[]? treasureCnt;
    public int[]? nightblocks;
    public int[]? nightblocksCnt;

    // As the result window shows them.
    public int scoreUI;
    public int eventScoreUI;

    /// <summary>Continues for an advert that the server doesn't know of yet.</summary>
    public short adContUsed;

    // What was taken from a guild's boss: hits, points by skills, points in all.
    public int dmgCnt;
    public int skillDmg;
    public int totalDmg;
    public long bossKey;

    public override string SignedText(long userKey) => $"{userKey}.{stageId}.{result}.{starScore}";
}

public sealed class RSStageEndPacketBody : PacketBody
{
    /// <summary>Stars.</summary>
    public short grade;
    public short isFirstClear;

    /// <summary>How many times over gold is given during an event; 1 without one.</summary>
    public short goldRate;

    /// <summary>How far the player is in the event of gifts at the start.</summary>
    public int boosterEvent;
    public RewardItem[] received = [];

    /// <summary>A boss that appeared for the guild; 0 without one.</summary>
    public long newBossKey;
    public short newBossId;
    public short newBosslv;

    /// <summary>0 for none.</summary>
    public short rewardMedal;
}
