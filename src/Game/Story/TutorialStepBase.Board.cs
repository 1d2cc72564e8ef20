using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Story;

// Tours on the board. They can keep it closed but for a few pieces.
public abstract partial class TutorialStepBase
{
    /// <summary>Pieces that stay open, by their cells: the column, and for each row above it the board's width more.</summary>
    public int[] mInputTileArray = [];

    protected static PuzzleBoard? Board => PuzzleStageManager.Instance.CurrentPhaseBoard;

    /// <summary>Stops the player's moves and his clock.</summary>
    protected static void BoardHandleInputBlock() => PuzzleStageManager.Instance.OnChangedBoostMode(BoosterModeType.ActionMode);

    protected static void BoardHandleInputRelease() => PuzzleStageManager.Instance.OnChangedBoostMode(BoosterModeType.ActionExit);

    /// <summary>Gives the board back, but only these pieces of it.</summary>
    protected void TileInputOn()
    {
        ChangeInputLayer(mInputTileArray);
        BoardHandleInputRelease();
    }

    /// <summary>Closes all pieces but these. None closes nothing.</summary>
    public static void ChangeInputLayer(int[] tileIndexArray)
    {
        if (tileIndexArray.Length > 0)
            Put(tile => !tileIndexArray.Contains(tile.GetCoord()));
    }

    public static void ChangeAllTileLayer(bool isTutorialLayer) => Put(_ => isTutorialLayer);

    /// <summary>Calls whenever a move begins to change the board.</summary>
    protected static IDisposable? AddOnLevelStartRearrange(Action<bool> callback) =>
        Board?.GetEvent<LevelRearrangeStartEvent>()?.AddListener(callback);

    private static void Put(Predicate<Tile> isClosed)
    {
        foreach (Tile? tile in Board?.CenterLayer ?? [])
            tile?.Node.SetLayer(isClosed(tile) ? PuzzleBoard.CLOSED_LAYER : PuzzleBoard.OPEN_LAYER, recursively: true);
    }
}
