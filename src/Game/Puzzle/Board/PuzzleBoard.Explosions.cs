/*
 * Finds out which tiles an explosion reaches and then hits them, in two passes: the recursive
 * methods collect a chain, and HitAll damages, scores and destroys its tiles. ExplodeTile does
 * both at once, while ExplodeTileRoutine spreads them over time and holds Rearranging meanwhile.
 * Other methods hit or remove a single tile without a chain. Two counters are shared with the rest
 * of the board: hitsGiven rises with each hit, even one that destroys nothing, and lets the award
 * routine notice an explosion without effect; consecutiveCascades rises with the steps that are
 * booked.
 */
using Game.Puzzle.Collectors;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Board;

// How tiles explode: each hits others, whose explosions hit others again.
public sealed partial class PuzzleBoard
{
    private const float SPECIAL_EXPLOSION_TIME = 0.4f;

    public Tile? GetMatchExplodeTile(BlockColor color, int x, int y) =>
        CurrentPuzzleGrid?.GetMatchExplodeTile(color, x, y);

    public Tile? GetOverlapExplodeTile(BlockColor color, int x, int y) =>
        CurrentPuzzleGrid?.GetOverlapExplodeTile(color, x, y);

    /// <summary>
    /// Only Penetrate has a lookup of its own; all other types share the general one. Without a
    /// grid the result is null.
    /// </summary>
    public Tile? GetSpecialExplodeTile(int x, int y, ExplodeType type) => type == ExplodeType.Penetrate
        ? CurrentPuzzleGrid?.GetPenetrateExplodeTile(x, y)
        : CurrentPuzzleGrid?.GetGeneralExplodeTile(x, y);

    public List<Tile>? GetGeneralExplodePartition(int x, int y, BlockAnchor direction) =>
        CurrentPuzzleGrid?.GetGeneralExplodePartition(x, y, direction);

    /// <summary>Explodes a tile and all that its explosion reaches, at once.</summary>
    public void ExplodeTile(bool isHandleMatches, Tile? tileObject)
    {
        if (tileObject.IsBlockDestroyed())
            return;
        List<Tile> chain = [];
        ExplodeTileRecursive(isHandleMatches, tileObject!, chain);
        if (chain.Count > 0)
            HitAll(chain, hitCount: 1, isBooster: false, isAnimated: false);
    }

    /// <summary>Collects the chain of an explosion: every tile once, each followed by those that it sets off.</summary>
    private void ExplodeTileRecursive(bool isHandleMatches, Tile tileObject, List<Tile> explodedTiles)
    {
        if (tileObject.IsBlockDestroyed())
            return;
        List<Tile> reached = tileObject.Explode(isHandleMatches);
        AddItself(tileObject, reached, explodedTiles);
        foreach (Tile tile in reached)
        {
            if (!CanJoinChain(tileObject, tile, explodedTiles))
                continue;
            // Joins the chain before its own explosion is followed; otherwise two tiles that reach
            // each other would recurse without end.
            explodedTiles.Add(tile);
            ExplodeTileRecursive(isHandleMatches, tile, explodedTiles);
        }
    }

    /// <summary>Books a tile of a special match. False when it can't slide and therefore stays.</summary>
    public bool ExplodeTileMatch(Tile? explodeObject)
    {
        if (explodeObject.IsBlockDestroyed() || !explodeObject!.HasFlag(TileFlags.Destructable))
            return false;
        foreach (Tile tile in explodeObject.Explode(isHandleMatches: true))
        {
            // The tile itself is left out here because it is booked below. Its neighbours explode
            // as ordinary tiles, not as part of the match.
            if (tile != explodeObject)
                ExplodeTile(isHandleMatches: false, tile);
        }
        // What it set off may have come back to it.
        if (explodeObject.IsBlockDestroyed())
            return false;
        if (explodeObject.IsExistUpperTile(checkLockTransformBlock: true))
        {
            // A tile below a cover stays on the board, so it must no longer count as part of the
            // match.
            explodeObject.RemoveFlag(TileFlags.Matching);
            return false;
        }
        // The tile is booked and counted as hit, but this method doesn't destroy it; that is left
        // to the caller that gets true.
        hitsGiven++;
        Book(explodeObject);
        return true;
    }

    /// <summary>The form of <see cref="ExplodeTile"/> that takes its time: specials get ready, fly and burst.</summary>
    private IEnumerator<Wait> ExplodeTileRoutine(
        bool isHandleMatches, Tile? tileObject, int explodeCount, bool isBooster)
    {
        if (tileObject.IsBlockDestroyed())
            yield break;
        using BoardHold rearranging = Hold(PBCondiType.Rearranging);
        List<Tile> chain = [];
        yield return Wait.For(Run(ExplodeTileRecursiveRoutine(isHandleMatches, tileObject!, chain)));
        if (chain.Count == 0)
        {
            // Collecting may have darkened the screen even though nothing is left to hit, so it is
            // lifted on this way out too.
            DrawDarkScreen(false);
            yield break;
        }
        bool takesTime = false;
        foreach (Tile tile in chain)
        {
            if (tile.GetTile() is not SpecialBlock special)
                continue;
            special.PlayExplosion();
            // One special block other than a MissileBomb is enough for the wait. A chain of colour
            // blocks and missiles is hit without it.
            takesTime |= special is not MissileBomb;
        }
        if (takesTime)
            yield return Wait.Seconds(SPECIAL_EXPLOSION_TIME);
        DrawDarkScreen(false);
        HitAll(chain, explodeCount, isBooster, isAnimated: true);
    }

    private IEnumerator<Wait> ExplodeTileRecursiveRoutine(
        bool isHandleMatches, Tile tileObject, List<Tile> explodedTileObjects)
    {
        if (tileObject.IsBlockDestroyed())
            yield break;
        // Asked for each tile that comes through here, so a chain also stops when the game is
        // paused halfway.
        if (App.TimeScale == 0)
            yield return Wait.For(Run(PuzzleYieldInstruction.WaitWhilePauseSync(this)));
        List<Tile> reached;
        if (tileObject.IsExplodeRoutine())
        {
            DrawDarkScreen(true);
            reached = [];
            // An iterator can't return a list, so this form of Explode fills the one that it is
            // given.
            yield return Wait.For(Run(tileObject.Explode(isHandleMatches, reached)));
        }
        else
        {
            reached = tileObject.Explode(isHandleMatches);
        }
        AddItself(tileObject, reached, explodedTileObjects);
        foreach (Tile tile in reached)
        {
            if (!CanJoinChain(tileObject, tile, explodedTileObjects))
                continue;
            explodedTileObjects.Add(tile);
            // Once a tile without a routine is reached, the rest of its branch is collected at
            // once, even where it leads to tiles that have one.
            if (tile.IsExplodeRoutine())
                yield return Wait.For(Run(ExplodeTileRecursiveRoutine(isHandleMatches, tile, explodedTileObjects)));
            else
                ExplodeTileRecursive(isHandleMatches, tile, explodedTileObjects);
        }
    }

    /// <summary>Hits one tile; nothing else is set off.</summary>
    public void ExplodeTileNonRecursive(Tile? explodedObject, bool isScore, bool isShowFx)
    {
        if (explodedObject.IsBlockDestroyed())
            return;
        // Counted before the damage, so a hit that only wears the tile down counts too. The tile
        // goes only if ExplodeDamage returns true.
        hitsGiven++;
        if (explodedObject!.ExplodeDamage(1, isBooster: false))
            Remove(explodedObject, isScore, isShowFx);
    }

    /// <summary>Removes one tile whatever protects it, unless it is indestructible.</summary>
    public void DestroyTileNonRecursive(Tile? explodedObject, bool isScore, bool isShowFx)
    {
        if (!explodedObject.IsBlockDestroyed() && explodedObject!.HasFlag(TileFlags.Destructable))
            Remove(explodedObject, isScore, isShowFx);
    }

    /// <summary>Takes a tile away without an explosion. False when it was gone already.</summary>
    public bool DestroyTile(Tile? explodedObject, bool isScore)
    {
        if (explodedObject.IsBlockDestroyed())
            return false;
        if (isScore)
            BookWithoutCascade(explodedObject!);
        explodedObject!.Destroy(isExplosion: false, isScore);
        return true;
    }

    /// <summary>Lets the collectors take what has reached its goal.</summary>
    private bool HandleCollectResolves()
    {
        // All collectors are asked before the first tile explodes, and a tile that two of them
        // claim is hit once.
        List<Tile>? collected = null;
        foreach (TileCollector collector in blockCollectors)
        {
            foreach (Tile tile in collector.Collect(true))
            {
                collected ??= [];
                collected.AddIfNotContains(tile);
            }
        }
        if (collected == null)
            return false;
        foreach (Tile tile in collected)
            ExplodeTileNonRecursive(tile, isScore: true, isShowFx: true);
        return true;
    }

    private static void AddItself(Tile tile, List<Tile> reached, List<Tile> chain)
    {
        // A tile is hit by its own explosion only if Explode names it among those reached. One
        // that joined earlier isn't added twice.
        if (reached.Contains(tile))
            chain.AddIfNotContains(tile);
    }

    /// <summary>
    /// Indestructible tiles are refused here, so an explosion neither hits them nor spreads through
    /// them.
    /// </summary>
    private static bool CanJoinChain(Tile source, Tile tile, List<Tile> chain) => tile != source
        && !tile.IsBlockDestroyed() && tile.HasFlag(TileFlags.Destructable) && !chain.Contains(tile);

    /// <summary>Hits every tile of a chain and scores what that destroys as one step of the cascade.</summary>
    private void HitAll(List<Tile> chain, int hitCount, bool isBooster, bool isAnimated)
    {
        int score = 0;
        foreach (Tile tile in chain)
        {
            // An earlier tile of the same chain may have taken this one along.
            if (tile.IsBlockDestroyed())
                continue;
            if (isAnimated)
            {
                tile.ExplodeUnlocked();
                tile.DamageEffectShow();
            }
            hitsGiven++;
            // The damage comes first in the condition, so a group tile takes it as well. It isn't
            // destroyed here but only gives up its group mark, and HandleGroupTilesResolves
            // removes the whole group later.
            if (tile.ExplodeDamage(hitCount, isBooster) && !tile.IsGroupTile)
            {
                tile.ShowExplosionFx();
                tile.UpdateGameState(CurrentGameState!);
                score += tile.GetScore();
                tile.Destroy(isExplosion: true, isScore: true);
            }
            else if (tile.IsGroupTile)
            {
                tile.RemoveGroup();
            }
        }
        // Sent once for the chain: ten destroyed tiles raise consecutiveCascades by one. A sum of
        // 0 still goes to the stage but doesn't count as a step.
        SendScore(score);
    }

    /// <summary>Tells the host what one step of a cascade has earned.</summary>
    private void SendScore(int score)
    {
        if (score >= 1)
            consecutiveCascades++;
        CurrentPuzzleStage?.UpdateScore(score);
    }

    private void Remove(Tile tile, bool isScore, bool isShowFx)
    {
        if (isShowFx)
            tile.ShowExplosionFx();
        if (isScore)
            Book(tile);
        tile.Destroy(isExplosion: true, isScore: true);
    }

    private void Book(Tile tile)
    {
        // Rises by one for each tile booked, even if its score is 0, unlike in SendScore.
        consecutiveCascades++;
        BookWithoutCascade(tile);
    }

    private void BookWithoutCascade(Tile tile)
    {
        tile.UpdateGameState(CurrentGameState!);
        CurrentPuzzleStage?.UpdateScore(tile.GetScore());
    }

    /// <summary>Something that a goal asks for has changed without a score.</summary>
    internal void UpdateGoals()
    {
        if (CurrentGameState is { } state)
            CurrentPuzzleScreen()?.UpdateGoals(state);
    }
}
