/*
 * Supplies what exploding special pieces share, while a subclass decides which tiles are hit and
 * how long it waits. Its list-returning Explode collects those tiles, and its routine calls that,
 * locks the results and plays the ready and delay stages; PlayExplosion then swaps the delay
 * effect for the final one. Emitter orders are read in SetSprites, shifted by SetSorting and put
 * back in OnLeaving, so a reused piece reads unshifted values in its next life.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Goals;

namespace Game.Puzzle.Pieces.Specials;

/// <summary>
/// A piece made by a larger match. It explodes in three stages, getting ready, holding its breath and going off,
/// and its particles rise and fall with its pictures.
/// </summary>
public abstract class SpecialBlock : Tile
{
    /// <summary>Shown while the piece waits on the board.</summary>
    public Node? mIdleEffect;

    private Node? mExplosionDelayEffect;
    private Emitter[]? ParticleRenderers;
    /// <summary>
    /// Runs parallel to ParticleRenderers: same index, same emitter, holding its order before any
    /// lift.
    /// </summary>
    private int[]? ParticleSortingOrders;

    /// <summary>
    /// With the base lift of 102 this gives 103, so a locked special stands one step above a locked
    /// ordinary piece of the same layer.
    /// </summary>
    protected override int LockedLift => base.LockedLift + 1;

    public override List<Tile> Explode(bool isHandleMatches)
    {
        // Holds just the overlapping tile, if any; a subclass adds the piece itself and its
        // targets.
        List<Tile> explosionTiles = [];
        ExplodeOverlapTiles(explosionTiles);
        return explosionTiles;
    }

    public override IEnumerator<Wait> Explode(bool isHandleMatches, List<Tile> explodeTiles)
    {
        yield break;
    }

    public override bool IsExplodeRoutine() => true;

    public override void UpdateGameState(GameState state) { }

    public override void ExplodeOverlapTiles(List<Tile> explosionTiles) =>
        explosionTiles.AddIfNotContains(Board.GetOverlapExplodeTile(BlockColor.None, mX, mY));

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        ShowIdleEffect(true);
        base.Create(board, x, y, index, group, shield, layer);
    }

    public override void Destroy(bool isExplosion, bool isScore)
    {
        // The base has this check too, but by then a second call would already have counted the
        // piece and vibrated again.
        if (IsDestroyed)
            return;
        CountForPlayer();
        if (isExplosion && !Board.CurrentlyAwardingSkiped())
            VibrationManager.Instance.TriggerSelection();
        base.Destroy(isExplosion, isScore);
    }

    protected override void OnLeaving()
    {
        SetSorting(GetLayerSortingOrder());
        // Must come before the base unlocks the piece, which sorts once more: with the arrays
        // gone, that pass leaves the emitters at their own orders.
        RestoreParticleSoringOrders();
    }

    public override void RemoveEffects()
    {
        ShowIdleEffect(false);
        DropDelayEffect();
        RemoveMatchEffects();
    }

    public override void SetSprites()
    {
        base.SetSprites();
        SetParticles();
    }

    public override void SetSorting(int addOrder)
    {
        base.SetSorting(addOrder);
        SetParticleOrders(addOrder);
    }

    public override void PlaySpawn(bool isShowFX, bool isPlayAnim)
    {
        ShowIdleEffect(true);
        base.PlaySpawn(isShowFX, isPlayAnim);
    }

    public override void ShowExplosionFx()
    {
        if (!Board.CurrentlyAwardingSkiped())
            base.ShowExplosionFx();
    }

    public void PlayExplosionReady()
    {
        PlayAnimation(BlockAnimType.ExplosionReady);
        ShowIdleEffect(false);
        PlayOwnEffect(PuzzleBlockExtension.GetExplodeFX(TileData, 0));
    }

    public void PlayExplosionDelay()
    {
        // A repeated call must not replace the held effect, or the first would never be returned.
        if (mExplosionDelayEffect != null)
            return;
        // An effect that ends itself may already serve somebody else when the explosion comes.
        if (PlayOwnEffect(PuzzleBlockExtension.GetExplodeFX(TileData, 1), autoKill: false) is { } effect
            && effect.Get<AutoKillEffect>() == null)
            mExplosionDelayEffect = effect;
    }

    public override void PlayExplosion()
    {
        base.PlayExplosion();
        DropDelayEffect();
        ShowExplosionFx();
    }

    public void SetParticles()
    {
        ParticleRenderers = [.. Node.GetAll<Emitter>(Search.BelowWithHidden)];
        ParticleSortingOrders = Array.ConvertAll(ParticleRenderers, particles => particles.Order);
    }

    public void RestoreParticleSoringOrders()
    {
        SetParticleOrders(0);
        // SetSorting skips the emitters from here until SetSprites collects them again.
        ParticleRenderers = null;
        ParticleSortingOrders = null;
    }

    /// <summary>Takes the given pieces for an explosion that is still playing.</summary>
    protected static void Lock(List<Tile> newTiles, List<Tile> explodeTiles)
    {
        foreach (Tile tile in newTiles)
        {
            if (tile.IsBlockDestroyed())
                continue;
            // Tiles locked by another explosion still join the list; they just aren't locked
            // twice.
            explodeTiles.AddIfNotContains(tile);
            if (!tile.HasFlag(TileFlags.ExplodeLocked))
                tile.ExplodeLocked();
        }
    }

    private void ShowIdleEffect(bool shown)
    {
        if (mIdleEffect.Live is { } effect)
            effect.Active = shown;
    }

    private void DropDelayEffect()
    {
        mExplosionDelayEffect.ReturnOrDestroy();
        mExplosionDelayEffect = null;
    }

    private void SetParticleOrders(int addOrder)
    {
        // An emitter read at order 3 goes to 106 for an addOrder of 103 and back to 3 for 0.
        // Without an array the comparison with null is false, so nothing runs.
        for (int i = 0; i < ParticleRenderers?.Length; i++)
            ParticleRenderers[i].Order = ParticleSortingOrders![i] + addOrder;
    }
}
