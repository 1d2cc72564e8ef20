namespace Shared.Packets;

/// <summary>A stage that was begun or ended without the server.</summary>
public sealed class StageLocalData
{
    public const short START = 0;
    public const short END = 1;

    /// <summary><see cref="START"/> or <see cref="END"/>.</summary>
    public short type;
    public short stageId;

    /// <summary>A <see cref="StageModeType"/>.</summary>
    public short mode;

    /// <summary>Server seconds, as far as the game knew them.</summary>
    public long time;

    /// <summary>Only the one that goes with <see cref="type"/> is there.</summary>
    public StageStartData? startData;
    public StageEndData? endData;
}
