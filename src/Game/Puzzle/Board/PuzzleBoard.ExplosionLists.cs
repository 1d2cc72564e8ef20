/*
 * Runs explosions and replacements that start from a given list of tiles, each as a coroutine.
 * Most follow one path: hold TileExploed and a GravityDue, wait for the delay and for a still
 * board, treat the tiles one after the other, pause, and let the rest fall through
 * ApplyGravityAsync, which takes over the GravityDue. The actual hitting is left to
 * ExplodeTileRoutine or, for rainbow combos, to HitAll. Groups go their own way:
 * HandleGroupTilesResolves picks the finished ones and ExplodeGroupTilesAsync removes their tiles
 * together, without collecting a chain.
 */
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Board;

// Explosions that no match causes: taps, combos, boosters, skills, and groups that go together.
public sealed partial class PuzzleBoard
{
    private const float AFTER_EXPLOSIONS = 0.2f;
    private const float BOOSTER_FX_HIT = 1;
    private const float BOOSTER_FX_REPLACED = 2;
    private const float AFTER_REPLACED = 0.1f;
    private const float RAINBOW_BEFORE_FX = 0.5f;
    private const float RAINBOW_AFTER_FX = 1;
    private const float GROUP_DELAY = 1;
    private const float GROUP_KILL_TIME = 0.52f;
    private const float RAID_SKILL_DELAY = 0.1f;

    /// <summary>Explodes tiles one after the other as part of a player's move.</summary>
    public void ExplodeGeneratedTiles(List<Tile> genTiles, float delay, Action? callback = null) =>
        Run(ExplodeGeneratedTilesSync(genTiles, delay, isBooster: false, 1, isNearExplodeMatch: false, callback));

    /// <summary>The same for a booster or skill, which is no move.</summary>
    public void ExplodeGeneratedBooster(
        List<Tile> genTiles, float delay, int explodeCount, bool isNearExplodeMatch, Action? callback) =>
        Run(ExplodeGeneratedTilesSync(genTiles, delay, isBooster: true, explodeCount, isNearExplodeMatch, callback));

    /// <summary>
    /// With an empty list nothing starts at all, so a match at matchCoordinate isn't handled here
    /// either.
    /// </summary>
    public void ExplodeGeneratedSpecialCombo(List<Tile> genTiles, List<int> matchCoordinate)
    {
        if (genTiles.Count > 0)
            Run(ExplodeGeneratedSpecialComboAsync(genTiles, 0, matchCoordinate));
    }

    /// <summary>
    /// The flag skipDelay drops the pauses around the explosions, but the delay before the first
    /// one is still waited for.
    /// </summary>
    public void ExplodeGeneratedRainbowCombo(List<Tile> genTiles, float delay, bool skipDelay) =>
        Run(ExplodeGeneratedRainbowComboAsync(genTiles, delay, skipDelay));

    /// <summary>Puts another piece in the place of each tile.</summary>
    public void ReplaceGeneratedBooster(List<(Tile tile, int blockID)> replaceTiles, float delay, Action? callback) =>
        Run(ReplaceGeneratedTilesAsync(replaceTiles, delay, isBooster: true, callback));

    public void RemoveGroupTileMember(Tile tileObject) => CurrentPuzzleGrid?.RemoveGroupTileMember(tileObject);
    public void RemoveGroupTileList(Tile tileObject) => CurrentPuzzleGrid?.RemoveGroupTileList(tileObject);

    /// <summary>A character's skill hits the bosses of a raid.</summary>
    public void UseSkillDamageForRaid()
    {
        if (GetLayer(TileLayer.Upper) is not { } upper)
            return;
        List<Tile> hit = [];
        List<Tile> beaten = [];
        foreach (Tile? tile in upper)
        {
            // A boss stands in every cell that it covers.
            if (tile.GetAvailableTile() is not IRaidBoss boss || !boss.IsRaidBoss() || hit.Contains(tile!))
                continue;
            // Without this list a boss that covers 2 by 2 cells would take the skill four times.
            hit.Add(tile!);
            boss.OnUseMainSkill();
            // The shield is read after OnUseMainSkill, so a boss that loses the last of it to this
            // very hit counts as beaten.
            if (tile!.CurrentShield <= 0)
                beaten.Add(tile);
        }
        if (beaten.Count > 0)
            ExplodeGeneratedTiles(beaten, RAID_SKILL_DELAY, null);
    }

    /// <summary>The player tapped a block that explodes when tapped.</summary>
    private void HandleSelected(Tile? tileObject)
    {
        if (tileObject.GetAvailableTile() is not { } tile)
            return;
        // Performed only after the check above, so a tap on a tile that is no longer available
        // performs no move.
        PerformMove();
        ExplodeGeneratedTiles([tile], 0, null);
    }

    /// <summary>
    /// The common routine for moves and boosters. A booster also shows its effect on each tile,
    /// lets the tiles fall without performing a move, and waits for the board to settle before its
    /// callback.
    /// </summary>
    private IEnumerator<Wait> ExplodeGeneratedTilesSync(
        List<Tile> explodeTiles, float delay, bool isBooster, int explodeCount, bool isNearExplodeMatch, Action? callback)
    {
        // These two end before the callback, which therefore runs when this routine no longer
        // holds TileExploed.
        using (GravityDue due = new(this))
        using (Hold(PBCondiType.TileExploed))
        {
            yield return Wait.Seconds(delay);
            // Comes after the delay, so that the board is still when the first tile explodes and
            // not just when the call was made.
            yield return WaitUntilStill();
            if (isBooster)
            {
                // A large piece may be hit more than once.
                foreach (Tile tile in explodeTiles.Distinct())
                    tile.GetTile()?.ShowBoosterFx(BOOSTER_FX_HIT);
            }
            // One tile is finished before the next begins. A tile that an earlier explosion has
            // destroyed is passed over by ExplodeTileRoutine.
            foreach (Tile tile in explodeTiles)
                yield return Wait.For(Run(ExplodeTileRoutine(isNearExplodeMatch, tile, explodeCount, isBooster)));
            // A piece that fell below a cover after it was chosen was spared.
            foreach (Tile tile in explodeTiles)
                tile.GetTile()?.ExplodeUnlocked();
            yield return Wait.Seconds(AFTER_EXPLOSIONS);
            yield return Wait.For(Run(ApplyGravityAsync(isPerformMove: !isBooster, 0, due)));
            if (isBooster)
                yield return WaitUntilSettled();
        }
        callback?.Invoke();
    }

    /// <summary>Explodes new special blocks that don't wait to be used. Whoever made them lets the tiles fall.</summary>
    private IEnumerator<Wait> ExplodeGeneratedTilesAsync(List<Tile> explodeTiles, float delay, int explodeCount)
    {
        using BoardHold exploding = Hold(PBCondiType.TileExploed);
        yield return Wait.Seconds(delay);
        foreach (Tile tile in explodeTiles)
            yield return Wait.For(Run(ExplodeTileRoutine(isHandleMatches: false, tile, explodeCount, isBooster: false)));
    }

    /// <summary>
    /// A special block was swapped with a colour block that makes a match of its own. What that match creates
    /// outlives the explosion, and goes off after it if it doesn't wait to be used.
    /// </summary>
    private IEnumerator<Wait> ExplodeGeneratedSpecialComboAsync(
        List<Tile> explodeTiles, float delay, List<int> matchCoordinate)
    {
        using GravityDue due = new(this);
        using BoardHold exploding = Hold(PBCondiType.TileExploed);
        yield return Wait.Seconds(delay);
        yield return WaitUntilStill();

        bool isWaiting = true;
        List<Tile>? created = null;
        Run(HandleSpecialMatches(matchCoordinate, blocks =>
        {
            created = blocks;
            isWaiting = false;
        }));
        // Slides that the end of a game cuts short never report.
        yield return Wait.Until(() => !isWaiting || !(CurrentlyMatchDetected() || CurrentlyMatching()));

        List<(SpecialBlock Block, bool IsDestructable)> spared = [];
        // If no report came, the list is still null, and no block is spared or set off below.
        foreach (Tile tile in created ?? [])
        {
            if (tile is not SpecialBlock block)
                continue;
            // The flag's former state is kept, so that a block that was indestructible from the
            // start isn't made destructible afterwards.
            spared.Add((block, block.HasFlag(TileFlags.Destructable)));
            // CanJoinChain refuses tiles without this flag, which keeps the new blocks out of the
            // chains that the explosions below collect.
            block.RemoveFlag(TileFlags.Destructable);
        }
        foreach (Tile tile in explodeTiles)
            yield return Wait.For(Run(ExplodeTileRoutine(isHandleMatches: false, tile, 1, isBooster: false)));

        // All flags are back before the first new block goes off, so that one new block can reach
        // another.
        foreach ((SpecialBlock block, bool isDestructable) in spared)
        {
            if (isDestructable)
                block.AddFlag(TileFlags.Destructable);
        }
        foreach ((SpecialBlock block, _) in spared)
        {
            // Blocks without IsGenExplode stay on the board for the player.
            if (block.IsGenExplode)
            {
                yield return Wait.For(Run(ExplodeGeneratedTilesSync(
                    [block], 0, isBooster: false, 1, isNearExplodeMatch: false, null)));
            }
        }
        yield return Wait.Seconds(AFTER_EXPLOSIONS);
        yield return Wait.For(Run(ApplyGravityAsync(isPerformMove: true, 0, due)));
    }

    private IEnumerator<Wait> ExplodeGeneratedRainbowComboAsync(List<Tile> explodeTiles, float delay, bool skipDelay)
    {
        using GravityDue due = new(this);
        using BoardHold exploding = Hold(PBCondiType.TileExploed);
        yield return Wait.Seconds(delay);
        yield return WaitUntilStill();
        // This hold ends before the tiles fall, while TileExploed lasts until the routine is over.
        using (Hold(PBCondiType.Rearranging))
        {
            foreach (Tile tile in explodeTiles)
                yield return Wait.For(Run(ExplodeRainbowComboRoutine(tile, skipDelay)));
            if (!skipDelay)
                yield return Wait.Seconds(AFTER_EXPLOSIONS);
        }
        yield return Wait.For(Run(ApplyGravityAsync(isPerformMove: true, 0, due)));
    }

    /// <summary>The board holds its breath, then everything that one rainbow bomb reaches goes in a single step.</summary>
    private IEnumerator<Wait> ExplodeRainbowComboRoutine(Tile tileObject, bool skipDelay)
    {
        if (tileObject.IsBlockDestroyed())
            yield break;
        List<Tile> chain = [];
        // This only collects the tiles. The hits wait until the effect has been shown, so that
        // they all land in one step.
        yield return Wait.For(Run(ExplodeTileRecursiveRoutine(isHandleMatches: false, tileObject, chain)));
        // Lifts the darkness that ExplodeTileRecursiveRoutine draws for tiles with an explode
        // routine of their own.
        DrawDarkScreen(false);
        if (!skipDelay)
            yield return Wait.Seconds(RAINBOW_BEFORE_FX);
        tileObject.ShowExplosionFx();
        if (!skipDelay)
            yield return Wait.Seconds(RAINBOW_AFTER_FX);
        if (chain.Count > 0)
            HitAll(chain, hitCount: 1, isBooster: false, isAnimated: true);
        // Passes even with skipDelay, so that two bombs of the list don't go off in the same
        // frame.
        yield return Wait.Frame;
    }

    private IEnumerator<Wait> ReplaceGeneratedTilesAsync(
        List<(Tile tile, int blockID)> replaceTiles, float delay, bool isBooster, Action? callback)
    {
        using GravityDue due = new(this);
        using BoardHold exploding = Hold(PBCondiType.TileExploed);
        yield return Wait.Seconds(delay);
        yield return WaitUntilStill();
        // An empty list skips the fall and goes straight to the callback.
        if (replaceTiles.Count > 0)
        {
            foreach ((Tile tile, int blockID) in replaceTiles)
                yield return Wait.For(Run(ReplaceTileRoutine(tile, blockID)));
            yield return Wait.Seconds(AFTER_EXPLOSIONS);
            yield return Wait.For(Run(ApplyGravityAsync(isPerformMove: !isBooster, 0, due)));
            yield return WaitUntilSettled();
        }
        // Unlike in ExplodeGeneratedTilesSync, the hold lasts to the end of the method, so the
        // callback runs while TileExploed is still held.
        callback?.Invoke();
    }

    private IEnumerator<Wait> ReplaceTileRoutine(Tile tileObject, int replaceID)
    {
        // The new id is looked up before the old tile goes, so an unknown one leaves the cell as
        // it was.
        if (tileObject.GetAvailableTile() is not { } tile || GameTableManager.Instance.GetBlockData(replaceID) == null)
            yield break;
        using BoardHold rearranging = Hold(PBCondiType.Rearranging);
        // Read before the tile is destroyed, because the new piece takes over its cell and group.
        int x = tile.mX, y = tile.mY, group = tile.GroupID;
        tile.DamageEffectShow();
        tile.Destroy(isExplosion: false, isScore: false);
        if (CreateTileFromIndex(x, y, replaceID, group, usePool: false, playSpawn: true) is not { } created)
            yield break;
        created.ShowBoosterFx(BOOSTER_FX_REPLACED);
        created.PlaySpawn(isShowFX: true, isPlayAnim: true);
        yield return Wait.Seconds(AFTER_REPLACED);
    }

    private bool HasGroupTiles() => CurrentPuzzleGrid is { tileGroups.Count: > 0 };

    /// <summary>Explodes the groups of which every member has taken its last hit.</summary>
    private IEnumerator<Wait> HandleGroupTilesResolves()
    {
        Dictionary<int, List<Tile>> groups = CurrentPuzzleGrid.tileGroups;
        List<int> resolved = [];
        List<Tile> exploding = [];
        foreach ((int id, List<Tile> members) in groups)
        {
            // A single member that still has the flag keeps its whole group: with three members of
            // which two have lost it, nothing happens yet. HitAll calls RemoveGroup on the members
            // that it hits.
            if (members.Exists(tile => tile.HasFlag(TileFlags.GroupMember)))
                continue;
            resolved.Add(id);
            // Each tile goes in once, even if it is listed more than once, so it is scored only
            // once.
            exploding.AddRangeNotContains(members);
        }
        if (resolved.Count == 0)
            yield break;
        using BoardHold exploed = Hold(PBCondiType.TileExploed);
        using BoardHold rearranging = Hold(PBCondiType.Rearranging);
        // Taken out before the wait, so that a call during the explosion doesn't find the same
        // groups again. The ids were gathered first to leave the dictionary alone while it is
        // walked.
        foreach (int id in resolved)
            groups.Remove(id);
        yield return Wait.For(Run(ExplodeGroupTilesAsync(exploding)));
    }

    private IEnumerator<Wait> ExplodeGroupTilesAsync(List<Tile> explodeTiles)
    {
        if (explodeTiles.Count == 0)
            yield break;
        yield return Wait.Seconds(GROUP_DELAY);
        // All tiles start their animation together, and only after it has had its time does the
        // second loop remove them.
        foreach (Tile tile in explodeTiles)
        {
            if (!tile.IsBlockDestroyed())
                tile.PlayAnimation(BlockAnimType.Kill, BlockAnchor.Left);
        }
        yield return Wait.Seconds(GROUP_KILL_TIME);
        int score = 0;
        foreach (Tile tile in explodeTiles)
        {
            // Asked again, since a tile may have gone during the wait.
            if (tile.IsBlockDestroyed())
                continue;
            tile.ResetGroupID();
            tile.ShowExplosionFx();
            tile.UpdateGameState(CurrentGameState!);
            tile.Destroy(isExplosion: true, isScore: true);
            // Each tile of a group counts as a step of its own, whereas HitAll counts a whole
            // chain as one. The score is still sent as a single sum.
            consecutiveCascades++;
            score += tile.GetScore();
        }
        CurrentPuzzleStage?.UpdateScore(score);
    }
}
