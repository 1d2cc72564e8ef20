using Game.Puzzle.Pieces;

namespace Game.Puzzle.Boosters;

/// <summary>A booster or skill that waits for the player to point at something.</summary>
public interface IBoosterAim
{
    void OnInput(Tile? tile);
    bool InputAvaliave(Tile? tile);
    bool IsPartitionHighlight();
}
