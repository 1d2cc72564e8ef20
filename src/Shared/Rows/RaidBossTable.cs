namespace Shared.Rows;

/// <summary>A boss that guilds fight together.</summary>
public struct RaidBossTable
{
    public int index;

    /// <summary>The block that stands for it on the board.</summary>
    [RefersTo<BlockData>] public int bossId;
    [TextId] public int name;

    /// <summary>His picture.</summary>
    [Picture] public string img;

    /// <summary>Helpers that share it hit harder; 0 for none.</summary>
    [RefersTo<BlockData>] public int attribution;

    /// <summary>What he may say when he comes.</summary>
    [TextId] public int[]? dialogue;
}
