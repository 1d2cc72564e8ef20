namespace Shared.Packets;

/// <summary>With what a stage was begun.</summary>
public class StageStartData
{
    /// <summary>Hearts before it.</summary>
    public int heart;
    public short buddy;
    public short buddyLv;
}
