/*
 * Acts on the game with touches, for callers who need a move, a random deed or the next step of a
 * tour. Swipe takes its move from FindMove, and DoAnything uses Swipe when it is the player's
 * turn. Moves and taps on pieces need a stage with a current board, while DoAnything and Obey
 * choose by what is open at the moment.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Hints;
using Game.Puzzle.Pieces;

namespace Ways;

/// <summary>What a player does without looking for a button.</summary>
public static class Hand
{
    /// <summary>Makes the move that the board would hint at, with the finger.</summary>
    public static void Swipe()
    {
        if (FindMove() is var (from, to))
            Touch.Drag(from, to);
    }

    /// <summary>From where to where a finger would make a move that matches.</summary>
    public static (Vector2 From, Vector2 To)? FindMove()
    {
        PuzzleSuggest moves = PuzzleStageManager.Instance.CurrentPhaseBoard!.CurrentSuggest;
        // The swaps are looked up only if the board reports a possible match, and the best one
        // must have both its tiles; otherwise the result is null and Swipe touches nothing.
        return moves.IsPossibleRandomMatch(needDetectPossible: true)
            && PuzzleSuggest.TakeBest(moves.GetMatchableColorSwaps()) is { tileA: { } a, tileB: { } b }
            ? (a.Node.WorldPosition, b.Node.WorldPosition)
            : null;
    }

    /// <summary>Touches a piece near the middle of the board.</summary>
    public static void TapPiece()
    {
        PuzzleBoard board = PuzzleStageManager.Instance.CurrentPhaseBoard!;
        Vector2 middle = board.Node.WorldPosition;
        // Takes the piece nearest to the board's own position; at least one normal piece has to be
        // there.
        Touch.Tap(board.CollectTilesByType(BlockType.Normal)!.MinBy(tile => Vector2.Distance(tile.Node.WorldPosition, middle))!.Node.WorldPosition);
    }

    /// <summary>Does anything anywhere, as somebody does who doesn't read.</summary>
    /// <returns>What it was.</returns>
    public static string DoAnything(Rng chance)
    {
        App app = App.Current;
        Vector2 at = new Vector2(chance.Float(-0.5f, 0.5f), chance.Float(-0.5f, 0.5f)) * app.Screen.Units / App.UNITS_PER_WORLD;
        // Of the twelve numbers one goes back, two press a button, two tap, three make a move and
        // four drag. When it isn't the player's turn, 5 to 7 drag as well, which makes seven.
        switch (chance.Int(12))
        {
            case 0:
                Touch.Back();
                return "back";
            case < 3:
                Button[] buttons = [.. app.Root.GetAll<Button>()];
                if (buttons.Length == 0)
                    return "nothing to press";
                Node button = buttons[chance.Int(buttons.Length)].Node;
                // Read before the click, which may close the window that holds the button.
                string path = Buttons.PathOf(button, app.Root);
                return Touch.Click(button) ? path : $"what lies above {path}";
            case < 5:
                Touch.Tap(at);
                return $"a tap at {at:0.00}";
            case < 8 when PuzzleStageManager.Instance.IsPlayersTurn:
                Swipe();
                return "a move";
            default:
                Touch.Drag(at, at + new Vector2(chance.Float(-1, 1), chance.Float(-1, 1)) * 0.2f, 0.1f);
                return $"a drag from {at:0.00}";
        }
    }

    /// <summary>Touches what a tour points at, and otherwise only reads on.</summary>
    public static void Obey()
    {
        // The order matters: a step with a spot or a done button has to be matched before the
        // plain page, which would take it too. Windows not named here are left alone.
        switch (UIManager.Instance.GetTopUI())
        {
            case TutorialInGame { mClosed.Active: false } lesson:
                // The lesson must leave at least two tiles open, since the finger goes from the
                // first to the second.
                Vector2[] open = [.. PuzzleStageManager.Instance.CurrentPhaseBoard!.CenterLayer.OfType<Tile>()
                    .Where(tile => lesson.mInputTileArray.Contains(tile.GetCoord())).Select(tile => tile.Node.WorldPosition)];
                Touch.Drag(open[0], open[1]);
                break;
            case TutorialStepBase { mShade.Spot: { } spot }:
                Touch.Click(spot.Node);
                break;
            case TutorialStepBase page when page.Node.FindChildRecursively("done") is { } understood:
                Touch.Click(understood);
                break;
            case TutorialStepBase or UIWindowStoryLobby:
                Touch.Tap(Vector2.Zero);
                break;
            case UIWindowDialogOffline notice:
                notice.Close();
                break;
            case UIWindowThemeComplete feast:
                feast.Close();
                break;
        }
    }
}
