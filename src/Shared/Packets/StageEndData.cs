namespace Shared.Packets;

/// <summary>How a stage ended.</summary>
public class StageEndData
{
    public const short WON = 1;
    public const short LOST = 0;
    public const short GIVEN_UP = -1;

    /// <summary><see cref="WON"/>, <see cref="LOST"/> or <see cref="GIVEN_UP"/>.</summary>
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
