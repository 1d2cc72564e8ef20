using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Hints;

/// <summary>
/// Knows every possible move of a settled board. After some quiet seconds it shows the best one,
/// and when there is none it asks for a reshuffle.
/// </summary>
public sealed partial class PuzzleSuggest : Component
{
    private const float DEFAULT_DELAY = 1.5f;

    private PuzzleBoard? mPuzzleBoard;
    private Routine? mSuggestedMatchCoroutine;

    /// <summary>What shines below the pieces of the hint.</summary>
    private readonly List<Node> glows = [];

    /// <summary>Exchanges and steps into empty cells that make a match.</summary>
    public List<Swap> PossibleColorSwaps { get; } = [];

    /// <summary>Special blocks that can be mixed with a neighbour or tapped.</summary>
    public List<Swap> PossibleSpecialSwaps { get; } = [];

    /// <summary>The hint on show: which tile moves where, and which ones (Center) it meets.</summary>
    public Dictionary<Tile, BlockAnchor> SuggestedMatch { get; } = [];

    public void Initialize(PuzzleBoard? puzzleBoard)
    {
        if (puzzleBoard != null)
            mPuzzleBoard = puzzleBoard;
    }

    public void OnStartGame() => StartSuggestedMatch(0);

    public void OnStartPhase(int phaseNum)
    {
        if (phaseNum > 1)
            SearchAndStart();
    }

    public void OnContinueGame() => SearchAndStart();
    public void OnEndRegenLevel() => SearchAndStart();
    public void OnLevelWasRearranged(bool isPerformMove) => SearchAndStart();

    public void OnEndGame() => Forget();
    public void OnEndPhase() => Forget();
    public void OnClosedLevel() => Forget();

    public void OnLoadedLevel()
    {
        shapes = null;
        Forget();
    }

    /// <summary>Shows a hint after the delay; 0 stands for the usual one.</summary>
    public void StartSuggestedMatch(float suggestionDelay)
    {
        StopSuggestedMatch();
        mSuggestedMatchCoroutine = Run(SuggestedMatchRoutine(suggestionDelay > 0 ? suggestionDelay : DEFAULT_DELAY));
    }

    public void StopSuggestedMatch()
    {
        mSuggestedMatchCoroutine?.Stop();
        mSuggestedMatchCoroutine = null;
        ClearSuggestedMatch();
    }

    public void ClearSuggestedMatch()
    {
        foreach (Tile tile in SuggestedMatch.Keys)
            tile.GetAvailableTile()?.PlayAnimation(BlockAnimType.Reset, BlockAnchor.Center);
        SuggestedMatch.Clear();
        foreach (Node glow in glows)
            glow.ReturnOrDestroy();
        glows.Clear();
    }

    public bool ContainsSuggestedMatch(int x, int y)
    {
        foreach (Tile tile in SuggestedMatch.Keys)
        {
            if (tile.GetAvailableTile() != null && tile.EqualCoord(x, y))
                return true;
        }
        return false;
    }

    private IEnumerator<Wait> SuggestedMatchRoutine(float delay)
    {
        yield return Wait.Seconds(delay);
        ClearSuggestedMatch();
        if (mPuzzleBoard is not { } board || board.CurrentlyAwarding())
            yield break;
        if (!HighlightSpecialTileMatch() && !HighlightColorTileMatch())
        {
            board.RequestRegenLevel();
            yield break;
        }
        board.OnSuggestedMatch(SuggestedMatch);
        foreach (Tile tile in SuggestedMatch.Keys)
        {
            if (board.PlayTileEffect(FxPools.BlockHintFx, tile.Position, autoKill: false, soundPlay: false) is { } glow)
                glows.Add(glow);
        }
    }

    /// <summary>Special blocks come first, however good a colour swap would be.</summary>
    private bool HighlightSpecialTileMatch()
    {
        List<Swap> swaps = GetMatchableSpecialSwaps();
        while (TakeBest(swaps) is { } swap)
        {
            if (swap.tileA is not { } special)
                continue;
            Tile? partner = swap.tileB.GetAvailableTile();
            if (partner != null && swap.priority > 0)
            {
                SuggestedMatch.TryAdd(special, special.GetDirection(partner.mX, partner.mY));
                SuggestedMatch.TryAdd(partner, partner.GetDirection(special.mX, special.mY));
                return true;
            }
            if (partner != null || special.IsBlockSelectExplode())
            {
                SuggestedMatch.TryAdd(special, BlockAnchor.Center);
                return true;
            }
        }
        return false;
    }

    private bool HighlightColorTileMatch()
    {
        List<Swap> swaps = GetMatchableColorSwaps();
        if (swaps.Count == 0 || !ReadField())
            return false;
        while (TakeBest(swaps) is { } swap)
        {
            if (swap.tileA is not { } entered)
                continue;
            if (swap.isEmptySwap() ? Suggest(entered, swap.tx, swap.ty) : SuggestExchange(swap, entered))
                return true;
        }
        return false;
    }

    private bool SuggestExchange(Swap swap, Tile tileA)
    {
        if (swap.tileB is not { } tileB)
            return false;
        // The pair was found from both ends; the hint moves the tile that makes the match of this record.
        return Suggest(tileA, tileB.mX, tileB.mY, swap.priority) || Suggest(tileB, tileA.mX, tileA.mY);
    }

    /// <summary>Enters the hint of moving a tile to a cell, when that makes a match (of just this priority, if given).</summary>
    private bool Suggest(Tile mover, int x, int y, int? wanted = null)
    {
        field.Exchange(mover.mX, mover.mY, x, y);
        bool found = field.HasMatch(x, y, Shapes, out int priority, others);
        field.Exchange(mover.mX, mover.mY, x, y);
        if (!found || (wanted ?? priority) != priority)
            return false;
        SuggestedMatch.TryAdd(mover, mover.GetDirection(x, y));
        int width = mPuzzleBoard!.CurrentLevel!.width;
        foreach (int cell in others)
        {
            // What stood in the entered cell has gone to the mover's.
            int cx = cell % width, cy = cell / width;
            if (mPuzzleBoard.GetCenterTile(cx, cy) is { } tile)
                SuggestedMatch.TryAdd(tile, BlockAnchor.Center);
        }
        return true;
    }

    /// <summary>Takes the record of the highest priority out of the list; the latest of several.</summary>
    public static Swap? TakeBest(List<Swap> swaps)
    {
        int best = swaps.Count - 1;
        for (int i = best - 1; i >= 0; i--)
        {
            if (swaps[i].priority > swaps[best].priority)
                best = i;
        }
        if (best < 0)
            return null;
        Swap swap = swaps[best];
        swaps.RemoveAt(best);
        return swap;
    }

    private void SearchAndStart()
    {
        DetectPossibleSwaps();
        StartSuggestedMatch(0);
    }

    private void Forget()
    {
        StopSuggestedMatch();
        PossibleColorSwaps.Clear();
        PossibleSpecialSwaps.Clear();
    }
}
