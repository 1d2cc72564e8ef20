using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

/// <summary>The reshuffle of a board without a possible move. All of it happens while this is constructed.</summary>
public sealed class WaitWhileLevelRegen
{
    public const int RegenLimitCount = 10;

    private readonly List<Tile> regenTiles = [];

    /// <param name="onComplete">Is given the redrawn tiles, but only when there was something to do.</param>
    /// <param name="isBooster">Reshuffle even when moves exist.</param>
    public WaitWhileLevelRegen(PuzzleBoard puzzleBoard, Action<bool, List<Tile>>? onComplete, bool isBooster)
    {
        if (isBooster || puzzleBoard.IsNeedRegenLevel())
        {
            Redraw(puzzleBoard);
            onComplete?.Invoke(true, regenTiles);
        }
        regenCompleted = true;
    }

    public bool regenCompleted { get; }

    public static WaitWhileLevelRegen Excute(PuzzleBoard puzzleBoard, Action<bool, List<Tile>>? onComplete) =>
        new(puzzleBoard, onComplete, isBooster: false);

    private void Redraw(PuzzleBoard board)
    {
        for (int i = 0; i < RegenLimitCount; i++)
        {
            RegenLevel(board, isForced: false);
            if (board.CurrentSuggest.IsPossibleRandomMatch(true))
                return;
        }
        RegenLevel(board, isForced: true);
    }

    /// <summary>Gives every free colour block a new colour; the forced pass takes those too that change colour by themselves.</summary>
    private void RegenLevel(PuzzleBoard board, bool isForced)
    {
        regenTiles.Clear();
        for (int x = 0; x < board.CurrentLevel.width; x++)
        {
            for (int y = 0; y < board.CurrentLevel.height; y++)
            {
                if (board.GetCenterTile(x, y) is not { } old || !IsRedrawn(board, old, isForced)
                    || board.CurrentPuzzleGrid.CreateRandomColorTile(
                        x, y, 0, old.CurrentShield, usePool: false, eligible: true) is not { } tile)
                    continue;
                tile.SetPosition(old.Node.WorldPosition);
                regenTiles.Add(tile);
                old.Reset();
                board.SetCenterTile(tile, x, y, coordinate: true);
            }
        }
    }

    private static bool IsRedrawn(PuzzleBoard board, Tile tile, bool isForced) =>
        board.IsAvailableColor(tile) && !tile.IsGroupTile && tile.IsMoveable() && (isForced || tile is not ColorChangeBlock);
}
