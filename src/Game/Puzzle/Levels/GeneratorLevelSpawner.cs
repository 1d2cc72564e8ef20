namespace Game.Puzzle.Levels;

/// <summary>Makes what the generators on the board have charged.</summary>
public sealed class GeneratorLevelSpawner : DynamicLevelSpawner
{
    public int blockID;
    public int maxSpawnCount = 10;

    public override string ToString() => $"[{groupID}] Generator ({blockID})";
}
