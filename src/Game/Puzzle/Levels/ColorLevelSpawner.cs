namespace Game.Puzzle.Levels;

/// <summary>Fills the board up with colour pieces.</summary>
public sealed class ColorLevelSpawner : DynamicLevelSpawner
{
    public override string ToString() => $"[{groupID}] Colour";
}
