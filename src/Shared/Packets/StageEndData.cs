namespace Shared.Packets;

/// <summary>How a stage ended.</summary>
public class StageEndData
{
    /// <summary>1 when it was won.</summary>
    public short result;
    public short buddy;
    public short buddyLv;

    // Moves: used, left, and added by skills.
    public short moveCnt;
    public short leftCnt;
    public short addedCnt;

    /// <summary>The helper's skill, and how often it was used.</summary>
    public int skillUsed;
    public short skillUsedCnt;

    /// <summary>Matches that made nothing special.</summary>
    public short matchCnt;

    /// <summary>With the points of events.</summary>
    public int starScore;
    public bool isFirstClear;
}
