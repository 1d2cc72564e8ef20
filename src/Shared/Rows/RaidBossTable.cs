namespace Shared.Rows;

/// <summary>A boss that guilds fight together.</summary>
public struct RaidBossTable
{
    public int index;

    /// <summary>The block that stands for it on the board.</summary>
    [RefersTo<BlockData>] public int bossId;
    [TextId] public int name;
    [Picture] public string img;

    /// <summary>Helpers that share it hit harder; 0 for none.</summary>
    public int attribution;
    [TextId] public int[]? dialogue;
}
