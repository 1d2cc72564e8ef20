/*
 * Swaps colour blocks for copies when the box is destroyed, and puts whatever number couldn't be
 * placed that way into empty cells. Destroy runs both passes before the base class tears the box
 * down, and passes the shortfall of the first to the second. Both pick at random and create
 * through TryGenerate, so fewer copies than asked for may appear when places run out or creation
 * fails.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Levels;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>A gift box. However it goes, it leaves copies of another piece on the board.</summary>
public sealed class WrappedBlock : ObstacleBlock
{
    public override void Destroy(bool isExplosion, bool isScore)
    {
        if (IsDestroyed)
            return;
        // With cloneBlockCount 3 and only two blocks replaced, one copy is left for the empty
        // cells.
        int made = GenerateWrapTiles(TileData.cloneBlockID, TileData.cloneBlockCount);
        GenerateWrapTilesFromEmpty(TileData.cloneBlockID, TileData.cloneBlockCount - made);
        base.Destroy(isExplosion, isScore);
    }

    /// <summary>Puts copies in the place of colour blocks and tells how many there are.</summary>
    public int GenerateWrapTiles(int cloneBlockID, int cloneBlockCount)
    {
        List<Tile> candidates = [];
        foreach (Tile? tile in Board.CenterLayer)
        {
            if (tile != null && IsReplaceable(tile))
                candidates.AddIfNotContains(tile);
        }
        int made = 0;
        // A failed creation uses up a round too, but isn't counted in made, so the empty cells get
        // that copy.
        for (int i = 0; i < cloneBlockCount && candidates.Count > 0; i++)
        {
            Tile block = App.Rng.Take(candidates);
            // The cell is noted first, since the copy goes there after the block is destroyed.
            int x = block.mX, y = block.mY;
            block.Destroy(isExplosion: false, isScore: false);
            if (TryGenerate(cloneBlockID, x, y))
                made++;
        }
        return made;
    }

    public void GenerateWrapTilesFromEmpty(int cloneBlockID, int cloneBlockCount)
    {
        // Needed beyond saving work: with 0, the limit in CollectEmptyCoords would never be met
        // and it would gather every empty cell.
        if (cloneBlockCount < 1)
            return;
        List<(int x, int y)> cells = CollectEmptyCoords(cloneBlockCount);
        for (; cloneBlockCount > 0 && cells.Count > 0; cloneBlockCount--)
        {
            var (x, y) = App.Rng.Take(cells);
            TryGenerate(cloneBlockID, x, y);
        }
    }

    /// <summary>The lowest empty cells, twice as many as are needed, so that the copies don't always fill one corner.</summary>
    public List<(int x, int y)> CollectEmptyCoords(int cloneBlockCount)
    {
        List<(int x, int y)> cells = [];
        Level level = Board.CurrentLevel!;
        for (int y = level.height - 1; y >= 0; y--)
        {
            for (int x = 0; x < level.width; x++)
            {
                if (!Board.IsEmptyTile(TileLayer.Center, x, y, true))
                    continue;
                cells.Add((x, y));
                // Rows are read from the bottom up, so for 2 copies the search ends at the fourth
                // empty cell.
                if (cells.Count == 2 * cloneBlockCount)
                    return cells;
            }
        }
        return cells;
    }

    public void ShowGenerateFx(Vector2 position)
    {
        if (TileData.attackFX >= 1)
            Board.PlayTileEffect(TileData.attackFX, position, autoKill: true, soundPlay: true);
    }

    private bool TryGenerate(int cloneBlockID, int x, int y)
    {
        // The effect plays only for a copy that was really created, at that copy's position.
        if (Board.CreateTileFromIndex(x, y, cloneBlockID, group: 0, usePool: true, playSpawn: true) is not { } clone)
            return false;
        ShowGenerateFx(clone.Position);
        return true;
    }

    private bool IsReplaceable(Tile tile) =>
        tile.GetAvailableTile() is ColorBlock block
        && !block.HasFlag(TileFlags.ExplodeLocked | TileFlags.Matching)
        && !block.IsExistUpperTile(false)
        && Board.IsAvailableColor(block.color);
}
