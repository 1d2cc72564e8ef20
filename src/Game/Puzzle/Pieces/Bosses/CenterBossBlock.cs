using Game.Puzzle.Board;

namespace Game.Puzzle.Pieces.Bosses;

/// <summary>Turns the colour blocks nearest to it into pieces of its own.</summary>
public sealed class CenterBossBlock : BossBlock
{
    public override List<Tile> CollectGenerateTiles() =>
    [
        .. Board.CenterLayer.Select(tile => tile.GetAvailableTile()).OfType<ColorBlock>()
            .Where(block => block is not ColorChangeBlock && Board.CurrentLevel.IsAvailableColor(block.color)
                && !block.IsExistUpperTile(false) && !InnerCoord(block.mX, block.mY))
            .Distinct().OrderBy(block => block.Distance(mX, mY)),
    ];
}
