using Game.Puzzle.Board;

namespace Game.Puzzle.Pieces.Bosses;

/// <summary>Covers the pieces nearest to it.</summary>
public sealed class UpperBossBlock : BossBlock
{
    public override List<Tile> CollectGenerateTiles() =>
    [
        .. Board.CenterLayer.Select(tile => tile.GetAvailableTile()).OfType<Tile>()
            .Where(tile => tile is not ColorChangeBlock && !tile.IsGroupTile && tile.IsDestuctable() && !tile.IsHoleLike()
                && !tile.IsExistUpperTile(false) && !InnerCoord(tile.mX, tile.mY))
            .Distinct().OrderBy(tile => tile.Distance(mX, mY)),
    ];
}
