using Game.Puzzle.Floor;
using Game.Puzzle.Pieces;

namespace Game.Story;

/// <summary>Explains one new thing as a stage begins. The clock stands still meanwhile. The very first time, the player tries it.</summary>
[Window(50100)]
public sealed class TutorialInGame : TutorialStepBase
{
    /// <summary>Lies on the pieces that stay open, and on those that they will meet.</summary>
    public Widget mCells = null!;

    /// <summary>Shows the move, as far as it goes on a board of the usual size.</summary>
    public Node mHand = null!;

    /// <summary>How many cells those are, to each side.</summary>
    public Vector2 mMeeting;

    /// <summary>Keeps all touches. While the player tries something, only what is dark does.</summary>
    public Node mClosed = null!;

    private IDisposable? moves;
    private ((int X, int Y) From, (int X, int Y) To)? open;

    public override void Close()
    {
        if (!mIsClose)
        {
            moves?.Dispose();
            ChangeAllTileLayer(isTutorialLayer: false);
            BoardHandleInputRelease();
        }
        base.Close();
    }

    // The board may grow or shrink with the window meanwhile.
    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        PlaceCells();
    }

    protected override void PreRunNextStepAction()
    {
        bool isTrying = mStartIndex > 0 && IsThingNext;
        mClosed.Active = !isTrying;
        if (mStartIndex == 0)
        {
            BoardHandleInputBlock();
            mTypingEndCallback = RunNextStep;
        }
        else if (isTrying && PointAtMove())
        {
            TileInputOn();
            moves = AddOnLevelStartRearrange(RunNextStep);
        }
        else if (isTrying)
        {
            Close();
        }
    }

    /// <summary>False when the board has changed, and there is no such move.</summary>
    private bool PointAtMove()
    {
        Tile[] pieces = [.. (Board?.CenterLayer ?? []).OfType<Tile>().Where(tile => mInputTileArray.Contains(tile.GetCoord()))];
        if (pieces is not [var tile, var other] || !Board!.CurrentSuggest.IsPossibleColorSwaps(tile, other))
            return false;
        open = ((tile.mX, tile.mY), (other.mX, other.mY));
        PlaceCells();
        return true;
    }

    private void PlaceCells()
    {
        if (open is not var (first, second) || Board?.GetTilePos(first.X, first.Y) is not { } start || Board.GetTilePos(second.X, second.Y) is not { } end)
            return;
        Vector2 from = mCells.Node.Parent!.ToLocal(start), to = mCells.Node.Parent.ToLocal(end);
        float cell = Vector2.Distance(from, to);
        mCells.Node.Position = (from + to) / 2;
        mCells.Size = Vector2.Abs(from - to) + (Vector2.One + 2 * mMeeting) * cell;
        mHand.Scale = new Vector2(cell / PuzzleBackground.gridW);
    }
}
