namespace Shared.Packets;

/// <summary>How often a stage was played that the pass pays for.</summary>
public sealed class PlayPassStageData
{
    public short id;
    public short cnt;
}
