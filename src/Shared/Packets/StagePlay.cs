namespace Shared.Packets;

/// <summary>What is told of a play, at its end or when the stage is begun anew.</summary>
public abstract class StagePlayPacketBody : PacketBody
{
    public short stageId;

    // Moves: used, left, and added by skills.
    public short moveCnt;
    public short leftCnt;
    public short addedCnt;

    /// <summary>1 when moves were bought, and how often.</summary>
    public short isPaid;
    public short paidCnt;
    public short skillUsedCnt;

    /// <summary>Matches that made nothing special.</summary>
    public short matchCnt;

    /// <summary>A <see cref="StageModeType"/>.</summary>
    public short mode;
    public int skillUsed;

    /// <summary>With the points of events.</summary>
    public int starScore;

    /// <summary>The errand that is run with it; 0 without one.</summary>
    public int subMissionId;

    /// <summary>The helper, or 0.</summary>
    public short[] buddies = [];
}
