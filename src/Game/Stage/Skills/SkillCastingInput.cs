using Game.Puzzle.Pieces;

namespace Game.Stage.Skills;

/// <summary>A booster or skill that waits for its target on the board.</summary>
public abstract class SkillCastingInput
{
    /// <summary>The player tapped a tile; only an acceptable target has an effect.</summary>
    public abstract void OnInput(Tile tile);

    /// <summary>Whether the tile is an acceptable target.</summary>
    public abstract bool InputAvaliave(Tile tile);

    /// <summary>Whether walls are targets too.</summary>
    public virtual bool IsPartitionHighlight() => false;
}
