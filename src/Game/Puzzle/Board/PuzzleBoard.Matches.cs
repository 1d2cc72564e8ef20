using Game.Puzzle.Matches;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// What becomes of the matches that a move, a fall or a new tile leaves on the board.
public sealed partial class PuzzleBoard
{
    private const float MATCH_EFFECT_TIME = 0.08f;
    private const float MATCH_SLIDE_TIME = 0.1f;
    private const float GRAVITY_DELAY_MATCH = 0.2f;
    private const float GRAVITY_DELAY_SPECIAL = 0.15f;

    /// <summary>Hits given so far. A match that gives none and moves nothing would be found again for ever.</summary>
    private int hitsGiven;

    /// <summary>A match is about to be resolved.</summary>
    public Signal<Match> MatchResolved { get; } = new();

    /// <summary>A spawner has dropped in a block of a colour drawn at random.</summary>
    public Signal<BlockColor> ColorDrawn { get; } = new();

    private bool HandleDetectMatches()
    {
        if (!IsDetectMatches())
            return false;
        Run(HandleMatches(isHandleMatch: false, isPerformMove: false, null, null));
        return true;
    }

    private bool IsDetectMatches()
    {
        List<Match> matches = DetectMatchesFromLevel();
        ClearMatching(matches);
        return matches.Count > 0;
    }

    internal List<Match> DetectMatchesFromLevel()
    {
        List<Match> matches = [];
        MatchScan.Read(this);
        foreach (MatchDetector detector in blockDetectors)
        {
            List<Match> found = detector.DetectMatches(MatchScan);
            matches.AddMatches(found);
            ClearMatching(found);
        }
        // Marked anew: some of those found were dropped for better ones.
        foreach (Match match in matches)
        {
            foreach (Tile tile in match.tileObjects)
                tile.AddFlag(TileFlags.Matching);
        }
        return matches;
    }

    private static void ClearMatching(List<Match> matches)
    {
        foreach (Match match in matches)
        {
            foreach (Tile tile in match.tileObjects)
                tile.RemoveFlag(TileFlags.Matching);
        }
    }

    /// <summary>
    /// Resolves all matches. Plain ones burst at once; the tiles of the others slide together and become a
    /// special block. Then tiles fall.
    /// </summary>
    /// <param name="matchCoordinate">The cells of the player's move, where a special block should appear.</param>
    /// <param name="callback">Gets isPerformMove and whether there was anything to resolve.</param>
    public IEnumerator<Wait> HandleMatches(
        bool isHandleMatch, bool isPerformMove, List<int>? matchCoordinate, Action<bool, bool>? callback)
    {
        if (isHandleMatch)
            consecutiveCascades = 0;
        List<Match> matches = DetectMatchesFromLevel();
        if (matches.Count == 0)
        {
            callback?.Invoke(isPerformMove, false);
            yield break;
        }

        PlayCascadeStep();
        using GravityDue due = new(this);
        using BoardHold detected = Hold(PBCondiType.MatchDetected);
        List<Match> plain = [], special = [];
        matches.SortMatches(plain, special);
        int hitsBefore = hitsGiven;
        foreach (Match match in plain)
        {
            MatchResolved.Raise(match);
            foreach (Tile tile in match.tileObjects)
                ExplodeTile(isHandleMatches: true, tile);
        }

        List<MatchSeq> slides = [];
        if (special.Count > 0)
        {
            ShowMatches(special, matchCoordinate);
            yield return Wait.Seconds(MATCH_EFFECT_TIME);
            foreach (Match match in special)
                Slide(match, match == special[^1], slides, ended: null);
        }
        ClearMatchingOfSurvivors(matches);

        bool isResolved = slides.Count > 0 || hitsGiven != hitsBefore;
        detected.Dispose();
        if (slides.Count > 0)
            Run(MatchResolvesRoutine(isPerformMove, slides));
        else if (isResolved || callback == null)
            Run(ApplyGravityAsync(isPerformMove, GRAVITY_DELAY_MATCH));
        callback?.Invoke(isPerformMove, isResolved);
    }

    /// <summary>
    /// Lets only the special blocks of the board's matches come into being, without falling afterwards.
    /// The callback comes once: when all of them stand, or with nothing when there are none.
    /// </summary>
    public IEnumerator<Wait> HandleSpecialMatches(List<int>? matchCoordinate, Action<List<Tile>?> callback)
    {
        consecutiveCascades = 0;
        List<Match> matches = DetectMatchesFromLevel();
        List<Match> special = [];
        matches.SortMatches(null, special);
        if (special.Count == 0)
        {
            ClearMatching(matches);
            callback(null);
            yield break;
        }

        using BoardHold detected = Hold(PBCondiType.MatchDetected);
        ShowMatches(special, matchCoordinate);
        yield return Wait.Seconds(MATCH_EFFECT_TIME);
        List<Tile> created = [];
        List<MatchSeq> slides = [];
        int arrived = 0;
        foreach (Match match in special)
            Slide(match, match == special[^1], slides, OnSlideEnded);
        ClearMatchingOfSurvivors(matches);
        if (slides.Count == 0)
            callback(null);

        void OnSlideEnded(MatchSeq slide)
        {
            if (OnCompleteSpecialMatchSequnce(slide) is { } block)
                created.Add(block);
            if (++arrived == slides.Count)
                callback(created);
        }
    }

    private void ShowMatches(List<Match> special, List<int>? matchCoordinate)
    {
        foreach (Match match in special)
        {
            MatchResolved.Raise(match);
            match.SetMatchPosition(CurrentLevel!, matchCoordinate);
            match.ShowMatchFX();
        }
    }

    /// <summary>Sends the tiles of a match to its centre, as far as they can go.</summary>
    private void Slide(Match match, bool isLastMatch, List<MatchSeq> slides, Action<MatchSeq>? ended)
    {
        MatchSeq? last = null;
        Vector2? centre = GetTilePos(match.centerX, match.centerY);
        foreach (Tile tile in match.tileObjects)
        {
            if (!ExplodeTileMatch(tile))
                continue;
            MatchSeq slide = new()
            {
                matchObject = tile,
                age = tile.Age,
                matchX = match.centerX,
                matchY = match.centerY,
                matchBlock = match.matchBlock,
                isLastMatch = isLastMatch,
            };
            Tween tween = MoveTile(tile, centre ?? tile.Node.WorldPosition, MATCH_SLIDE_TIME).Ease(Ease.OutSine);
            tween.Ended(() =>
            {
                if (tileMatchingSeqs.Remove(tween.Id))
                    ended?.Invoke(slide);
            });
            tileMatchingSeqs[tween.Id] = slide;
            slides.Add(slide);
            last = slide;
        }
        // Not simply the last tile of the match: that one may have been burst by another's explosion just now.
        if (last != null)
            last.isLastTile = true;
    }

    private IEnumerator<Wait> MatchResolvesRoutine(bool isPerformMove, List<MatchSeq> matchSeqs)
    {
        using GravityDue due = new(this);
        yield return Wait.Seconds(MATCH_SLIDE_TIME);
        List<Tile>? exploding = null;
        foreach (MatchSeq slide in matchSeqs)
        {
            if (OnCompleteSpecialMatchSequnce(slide) is { IsGenExplode: true } block)
                (exploding ??= []).Add(block);
        }
        if (exploding != null)
            yield return Wait.For(Run(ExplodeGeneratedTilesAsync(exploding, 0, 1)));
        Run(ApplyGravityAsync(isPerformMove, GRAVITY_DELAY_SPECIAL));
    }

    /// <summary>Removes a tile that has arrived; the last of its match leaves the special block.</summary>
    private Tile? OnCompleteSpecialMatchSequnce(MatchSeq matchData)
    {
        if (matchData.matchObject is { } tile && tile.Age == matchData.age && !tile.IsBlockDestroyed())
            tile.Destroy(isExplosion: true, isScore: false);
        return matchData.isLastTile
            ? CreateTileFromIndex(
                matchData.matchX, matchData.matchY, matchData.matchBlock, group: 0, usePool: true, playSpawn: true)
            : null;
    }

    private void MatchingSequenceKill()
    {
        if (tileMatchingSeqs.Count == 0)
            return;
        int[] ids = [.. tileMatchingSeqs.Keys];
        tileMatchingSeqs.Clear();
        foreach (int id in ids)
            App.Tweens.Find(id)?.Kill();
    }

    /// <summary>Tiles that neither burst nor slide stay, and must be found by missiles and skills again.</summary>
    private void ClearMatchingOfSurvivors(List<Match> matches)
    {
        foreach (Match match in matches)
        {
            foreach (Tile tile in match.tileObjects)
            {
                if (!tile.IsBlockDestroyed() && !IsSliding(tile))
                    tile.RemoveFlag(TileFlags.Matching | TileFlags.Exploding);
            }
        }
    }

    private bool IsSliding(Tile tile)
    {
        foreach (MatchSeq slide in tileMatchingSeqs.Values)
        {
            if (slide.matchObject == tile)
                return true;
        }
        return false;
    }
}
