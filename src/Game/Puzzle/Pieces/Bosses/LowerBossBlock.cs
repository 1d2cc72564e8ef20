using Game.Puzzle.Board;
using Game.Puzzle.Levels;

namespace Game.Puzzle.Pieces.Bosses;

/// <summary>Floods the free floor, first where a picture lies on it.</summary>
public sealed class LowerBossBlock : BossBlock
{
    private const int PICTURE_FIRST = 1000;

    /// <summary>A cell whose floor is free, and the picture there.</summary>
    private readonly record struct CollectData(int tileX, int tileY, Tile? lowestTile)
    {
        /// <summary>The cell with the smallest number is flooded first.</summary>
        public int Compare(int x, int y) =>
            Math.Abs(tileX - x) + Math.Abs(tileY - y) - (lowestTile != null ? PICTURE_FIRST : 0);
    }

    public override List<Tile> CollectGenerateTiles() => [];

    public override bool GenerateTiles() => mCloneData != null && Generate(FreeFloor()
        .OrderBy(cell => cell.Compare(mX, mY)).Select(cell => (cell.tileX, cell.tileY)));

    private IEnumerable<CollectData> FreeFloor()
    {
        Level level = Board.CurrentLevel;
        for (int y = 0; y < level.height; y++)
        {
            for (int x = 0; x < level.width; x++)
            {
                if (!level.IsHole(x, y) && !InnerCoord(x, y) && Board.GetTile(TileLayer.Lower, x, y).GetAvailableTile() == null
                    && IsUpperTilesCollectableCheck(x, y)
                    && Board.GetTile(TileLayer.Center, x, y).GetAvailableTile() is not ColorChangeBlock)
                    yield return new CollectData(x, y, Board.GetTile(TileLayer.Lowest, x, y).GetAvailableTile());
            }
        }
    }

    /// <summary>Whether the water could be cleared again: nothing immovable stands on it.</summary>
    private bool IsUpperTilesCollectableCheck(int x, int y) =>
        Board.GetTile(TileLayer.Center, x, y).GetAvailableTile()?.IsHoleLike() != true
        && Board.GetTile(TileLayer.Upper, x, y).GetAvailableTile()?.IsHoleLike() != true;
}
