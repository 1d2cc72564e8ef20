/*
 * Picks a target, flies to it and lets the explosion go on once it has arrived. The coroutine
 * Explode drives this: it calls the list-returning Explode, which stores the target in
 * mGuidedExplodeBlock, then waits briefly, starts the flight and holds until the landing. Flight,
 * take-off direction and explosion effect all read Target, which turns null when the chosen tile
 * is destroyed. The trail has its own life: it hangs on the body while flying and is handed to the
 * board before the missile goes.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Movements;
using Game.Puzzle.Targets;

namespace Game.Puzzle.Pieces.Specials;

/// <summary>Flies to whatever helps the goals most and explodes there.</summary>
public sealed class MissileBomb : SpecialBlock
{
    private const int FX_TRAIL = 119861;
    private const int SOUND_TRAIL = 10282;
    private const float TIME_LOCKED = 0.15f;
    private const BlockAnchor UPWARDS = BlockAnchor.Top, DOWNWARDS = BlockAnchor.Bottom;

    /// <summary>Where the trail hangs on the flying body.</summary>
    public Node? mTrailLinker;

    private Node? mTrailEffect;
    private Tile? mGuidedExplodeBlock;

    /// <summary>The chosen target, as long as it stands.</summary>
    private Tile? Target => mGuidedExplodeBlock.IsBlockDestroyed() ? null : mGuidedExplodeBlock;

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        // Clears the target and pose of an earlier use before the base class sets the piece up.
        ResetBody();
        base.Create(board, x, y, index, group, shield, layer);
    }

    public override void Destroy(bool isExplosion, bool isScore)
    {
        if (IsDestroyed)
            return;
        // The trail stays where the missile ended and must not follow it home.
        DetachExplosionTrail();
        ResetBody();
        base.Destroy(isExplosion, isScore);
    }

    public override void RemoveEffects()
    {
        DetachExplosionTrail();
        base.RemoveEffects();
    }

    /// <summary>
    /// Asks the guide for a single target; null when it finds none.
    /// </summary>
    public Tile? FindTargetBlock() => new MissionBlockGuide().FoundTargetBlock(Board, 1).FirstOrDefault();

    public override List<Tile> Explode(bool isHandleMatches)
    {
        List<Tile> explosionTiles = base.Explode(isHandleMatches);
        // Chosen once per explosion and kept, so the later steps agree on the same tile.
        mGuidedExplodeBlock = FindTargetBlock();
        explosionTiles.AddIfNotContains(mGuidedExplodeBlock);
        explosionTiles.AddIfNotContains(this);
        return explosionTiles;
    }

    public override IEnumerator<Wait> Explode(bool isHandleMatches, List<Tile> explodeTiles)
    {
        PlayExplosionReady();
        PlayExplosionDelay();
        List<Tile> newTiles = Explode(isHandleMatches);
        ExplodeLocked();
        yield return Wait.Seconds(TIME_LOCKED);
        // Stays true when there is no target, so the wait at the end passes at once.
        bool arrived = true;
        // Read again after the pause: a target destroyed in the meantime means no flight.
        if (Target is { } target)
        {
            arrived = false;
            // Near means at most one cell away on both axes, diagonals included: offsets 1 and -1
            // are near, 2 and 0 are not.
            bool isNear = Math.Abs(target.mX - mX) <= 1 && Math.Abs(target.mY - mY) <= 1;
            GuidedMovement flight = Node.Get<GuidedMovement>() ?? Node.Add<GuidedMovement>();
            flight.Move(target.Node.WorldPosition, lerpVelocity: !isNear, () => arrived = true);
        }
        // Called while the missile is still on its way, not after it has landed.
        Lock(newTiles, explodeTiles);
        yield return Wait.Until(() => arrived);
    }

    /// <summary>The missile takes off upwards, or downwards when its target lies behind it.</summary>
    public BlockAnchor GetGuidedBlockDirType()
    {
        if (Target is not { } target)
            return UPWARDS;
        int dx = target.mX - mX, dy = target.mY - mY;
        // Rows count downwards. A target to the right gives UPWARDS whatever its row, one to the
        // left DOWNWARDS; in the same column, dy -2 gives UPWARDS and dy 2 DOWNWARDS.
        return dx > 0 || (dx == 0 && dy <= 0) ? UPWARDS : DOWNWARDS;
    }

    public override void ExplodeLocked()
    {
        if (HasFlag(TileFlags.ExplodeLocked))
            return;
        AddFlag(TileFlags.ExplodeLocked);
        SetSorting(GetLayerSortingOrder() + LockedLift);
    }

    public override void ShowExplosionFx()
    {
        if (HasFlag(TileFlags.ExplodePlayEffect))
            return;
        AddFlag(TileFlags.ExplodePlayEffect);
        if (!Board.CurrentlyAwardingSkiped())
            PuzzleCamera.DOBombExplosionShake(GetBlockSubType(), 0);
        // The blast shows at the target, or at the missile itself when the target is missing or
        // already destroyed.
        Vector2 at = (Target ?? this).Position;
        if (PuzzleBlockExtension.GetExplodeFX(TileData, 2) is >= 1 and var fxIndex)
            Board.PlayTileEffect(fxIndex, at, autoKill: true, soundPlay: true);
    }

    public void PlayExplosionTrail()
    {
        SoundManager.Instance.PlaySound(SOUND_TRAIL);
        mTrailEffect = PlayOwnEffect(FX_TRAIL);
        if (mTrailEffect == null || mTrailLinker == null)
            return;
        // Its lifetime stands still during the flight, so the trail can't expire before
        // DetachExplosionTrail starts it again.
        CountDown(mTrailEffect, false);
        mTrailEffect.SetParent(mTrailLinker);
    }

    /// <summary>Leaves the trail behind, where it fades by itself.</summary>
    public void DetachExplosionTrail()
    {
        if (mTrailEffect.Live is { } trail)
        {
            foreach (Emitter emitter in trail.GetAll<Emitter>())
                emitter.Stop();
            // Keeps its place in the world, so the trail doesn't jump when its parent changes.
            trail.SetParent(Board.Node, keepWorld: true);
            CountDown(trail, true);
        }
        // Forgotten here, so a second call, as from RemoveEffects and then Destroy, finds nothing
        // to detach.
        mTrailEffect = null;
    }

    /// <summary>Lets the effect's lifetime run or stand still.</summary>
    private static void CountDown(Node effect, bool runs)
    {
        if (effect.Get<AutoKillPooled>() is { } life)
            life.onUpdate = runs;
    }

    private void ResetBody()
    {
        mGuidedExplodeBlock = null;
        if (Animator != null)
            Animator.Enabled = true;
        // The search includes hidden nodes; without a Mover below there is no body to put back,
        // and only the target and animator are reset.
        if (Node.Get<Mover>(Search.BelowWithHidden)?.Node is not { } body)
            return;
        body.Position = Vector2.Zero;
        body.Rotation = 0;
        body.Scale = Vector2.One;
    }
}
