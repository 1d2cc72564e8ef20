using Game.Puzzle.Goals;
using Game.Puzzle.Levels;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>Spreads into the cells beside it. Its spawner decides when and where, and counts what is left.</summary>
public sealed class ProliferationBlock : ObstacleBlock
{
    public override void UpdateGameState(GameState state) { }

    /// <summary>Adds the cells into which it could spread, by what stands there now. False when there are none.</summary>
    public bool ProliferationNeighborTiles(Dictionary<BlockType, List<int>> candidates)
    {
        // Every cell is asked, so no short cut.
        return FoundProliferationTile(mX, mY - 1, candidates)
            | FoundProliferationTile(mX, mY + 1, candidates)
            | FoundProliferationTile(mX - 1, mY, candidates)
            | FoundProliferationTile(mX + 1, mY, candidates);
    }

    private bool FoundProliferationTile(int x, int y, Dictionary<BlockType, List<int>> candidates)
    {
        if (Board.CurrentPuzzleGrid.GetAllLayerTiles(x, y) is not { } tiles)
            return false;
        BlockType key = BlockType.Empty;
        foreach (Tile tile in tiles)
        {
            if (!tile.IsProliferationCheck
                || (tile is ColorBlock block && tile.GetBlockType() == BlockType.Normal && !Board.IsAvailableColor(block.color)))
                return false;
            if (tile.LayerType == LayerType)
                key = tile.GetBlockType();
        }
        if (!candidates.TryGetValue(key, out List<int>? cells))
            candidates[key] = cells = [];
        return cells.AddIfNotContains(x + y * Board.CurrentLevel.width);
    }
}
