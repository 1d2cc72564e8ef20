using Game.Puzzle.Pieces;

namespace Game.Story;

/// <summary>Explains one new thing as a stage begins. The clock stands still meanwhile. The very first time, the player tries it.</summary>
[Window(50100)]
public sealed class TutorialInGame : TutorialStepBase
{
    /// <summary>Lies on the pieces that stay open, and on those that they will meet.</summary>
    public Widget mCells = null!;

    /// <summary>How many cells those are, to each side.</summary>
    public Vector2 mMeeting;

    /// <summary>Keeps all touches. While the player tries something, only what is dark does.</summary>
    public Node mClosed = null!;

    private IDisposable? moves;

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
        Tile[] open = [.. (Board?.CenterLayer ?? []).OfType<Tile>().Where(tile => mInputTileArray.Contains(tile.GetCoord()))];
        if (open is not [var tile, var other] || !Board!.CurrentSuggest.IsPossibleColorSwaps(tile, other))
            return false;
        Vector2 from = mCells.Node.Parent!.ToLocal(tile.Node.WorldPosition), to = mCells.Node.Parent.ToLocal(other.Node.WorldPosition);
        mCells.Node.Position = (from + to) / 2;
        mCells.Size = Vector2.Abs(from - to) + (Vector2.One + 2 * mMeeting) * Vector2.Distance(from, to);
        return true;
    }
}
