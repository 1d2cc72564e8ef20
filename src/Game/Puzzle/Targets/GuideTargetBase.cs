using System.Diagnostics.CodeAnalysis;
using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Targets;

/// <summary>Picks what a missile or a skill should hit.</summary>
public class GuideTargetBase
{
    private const TileFlags TAKEN = TileFlags.Matching | TileFlags.ExplodeLocked;

    protected readonly List<Tile> mTargetList = [];

    public virtual List<Tile> FoundTargetBlock(PuzzleBoard board, Tile? tile) => mTargetList;

    /// <summary>Whether a piece may be a target at all: nothing else takes it, and a hit would reach it.</summary>
    public static bool AvaliaveTargetTile(Tile? tile)
    {
        if (!IsFree(tile))
            return false;
        switch (tile.LayerType)
        {
            case TileLayer.Upper:
                return true;
            case TileLayer.Lower:
                // What lies on the floor is hit through the piece that stands on it.
                return tile.GetExistUpperTile(isHigher: true, checkLockTransformBlock: false) is { LayerType: TileLayer.Center } above
                    && IsFree(above) && above.GetBlockType() is BlockType.Normal or BlockType.Special or BlockType.Rainbow;
            case TileLayer.Center:
                return tile.IsWorthHitting
                    && (tile.GetExistUpperTile(isHigher: true, checkLockTransformBlock: false) is not { } cover
                        || (cover.TileData.matchCheck == 1 && IsFree(cover)));
            default:
                return false;
        }
    }

    protected static bool IsFree([NotNullWhen(true)] Tile? tile) =>
        tile != null && tile.IsAvailable() && !tile.HasFlag(TAKEN);
}
