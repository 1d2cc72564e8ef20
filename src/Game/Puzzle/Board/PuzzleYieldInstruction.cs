namespace Game.Puzzle.Board;

/// <summary>Waits until a board has come to rest. Without a board nothing is waited for.</summary>
public static class PuzzleYieldInstruction
{
    public static IEnumerator<Wait> WaitWhileRegenSync(PuzzleBoard? board)
    {
        yield return Wait.Until(() => board?.IsLevelRegening() != true);
    }

    public static IEnumerator<Wait> WaitWhileTileMoving(PuzzleBoard? board)
    {
        yield return Wait.Until(() => board?.CurrentlyTlieMoving() != true);
    }

    /// <param name="callback">Is given the seconds waited.</param>
    public static IEnumerator<Wait> WaitWhileRearrangingSync(PuzzleBoard? board, Action<float>? callback = null)
    {
        double start = App.Current.Now();
        yield return Wait.Until(() => board?.CurrentlyRearranging() != true);
        callback?.Invoke((float)(App.Current.Now() - start));
    }

    /// <summary>Waits for falls, explosions, swaps and slides. It always takes two frames, in which others may begin one.</summary>
    /// <param name="callback">Is given the seconds waited.</param>
    public static IEnumerator<Wait> WaitWhileApplyGravitySync(PuzzleBoard? board, Action<float>? callback = null)
    {
        double start = App.Current.Now();
        yield return Wait.Frame;
        yield return Wait.Until(() => board == null || IsSettled(board));
        yield return Wait.Frame;
        callback?.Invoke((float)(App.Current.Now() - start));
    }

    public static IEnumerator<Wait> WaitWhilePauseSync(PuzzleBoard? board)
    {
        yield return Wait.Until(() => board == null || board.App.TimeScale > 0);
    }

    private static bool IsSettled(PuzzleBoard board) =>
        !board.HasPBCondition(PuzzleBoard.SETTLING) && !board.CurrentlyMatching() && !board.CurrentPuzzleGrid.IsExistRearrangingTile();
}
