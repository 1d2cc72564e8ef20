using Game.Puzzle.Board;

namespace Game.Puzzle.Pieces;

public abstract partial class Tile
{
    private const int LIFT_HIGHLIGHT = 20;
    private const int LIFT_LOCKED = 102;
    private const int ORDER_HIDDEN = -1000;
    private const string STATE_DROP_SPAWN = "DropSpawn";

    private int[] authoredOrders = [];

    /// <summary>How far the piece rises above its layer while an explosion is on its way.</summary>
    protected virtual int LockedLift => LIFT_LOCKED;

    /// <summary>The row whose effects the piece plays when it goes.</summary>
    protected virtual BlockData EffectRow => TileData;

    public virtual int GetLayerSortingOrder() => PuzzleBlockExtension.GetLayerSortingOrder(LayerType);

    /// <summary>Finds the pictures once and orders them among themselves, by row where the piece asks for it.</summary>
    public virtual void SetSprites()
    {
        if (Sprites.Length == 0)
        {
            Sprites = [.. Node.GetAll<SpriteRenderer>(Search.BelowWithHidden)];
            authoredOrders = Array.ConvertAll(Sprites, sprite => sprite.Order);
            SortingOrders = new int[Sprites.Length];
            Sprite = Sprites.FirstOrDefault();
        }
        int row = TileData.alignSortCheck == 1 ? mY : 0;
        for (int i = 0; i < SortingOrders.Length; i++)
            SortingOrders[i] = authoredOrders[i] + row;
    }

    public virtual void SetSorting(int addOrder)
    {
        for (int i = 0; i < Sprites.Length; i++)
            Sprites[i].Order = SortingOrders[i] + addOrder;
        ShieldText?.SetSortingOrder(addOrder);
    }

    public void SetSortingLayer(Layer layer)
    {
        foreach (SpriteRenderer sprite in Sprites)
            sprite.Layer = layer;
        ShieldText?.SetSortingLayer(layer);
    }

    public void SetHighlight(bool isHighlight) =>
        SetSorting(GetLayerSortingOrder() + (isHighlight ? LIFT_HIGHLIGHT : 0));

    /// <summary>Shows the piece over the dark screen while a skill is aimed.</summary>
    public void SetBoosterHighlight(bool isHighlight)
    {
        if (HasFlag(TileFlags.Visible))
            SetSorting(GetLayerSortingOrder() + (isHighlight ? LIFT_LOCKED + 1 : 0));
    }

    public void SetVisible(bool visible)
    {
        if (Sprites.Length == 0)
            return;
        if (visible)
            AddFlag(TileFlags.Visible);
        else
            RemoveFlag(TileFlags.Visible);
        SetSorting(visible ? GetLayerSortingOrder() : ORDER_HIDDEN);
    }

    /// <summary>Marks the piece as taken by an explosion that is still playing.</summary>
    public virtual void ExplodeLocked()
    {
        if (HasFlag(TileFlags.ExplodeLocked))
            return;
        AddFlag(TileFlags.ExplodeLocked);
        mExplodeLockedEffect = Board.PlayTileEffect(FxPools.BlockExplosionLocked, null, autoKill: false, soundPlay: false);
        PlaceOnCell(mExplodeLockedEffect);
        SetSorting(GetLayerSortingOrder() + LockedLift);
    }

    public virtual void ExplodeUnlocked()
    {
        if (HasFlag(TileFlags.ExplodeLocked))
        {
            SetSorting(GetLayerSortingOrder());
            RemoveFlag(TileFlags.ExplodeLocked);
            mExplodeLockedEffect.ReturnOrDestroy();
            mExplodeLockedEffect = null;
        }
        RemoveMatchEffects();
    }

    public virtual void AttachMatchEffect(Node effectObject)
    {
        if (!mMatchEffects.Contains(effectObject))
            mMatchEffects.Add(effectObject);
    }

    public void RemoveMatchEffects()
    {
        foreach (Node effect in mMatchEffects)
            effect.ReturnOrDestroy();
        mMatchEffects.Clear();
    }

    public virtual void PlaySpawn(bool isShowFX, bool isPlayAnim)
    {
        if (isShowFX)
            ShowSpawnFx();
        if (isPlayAnim)
            PlayAnimation(BlockAnimType.Spawn);
    }

    public void ShowSpawnFx() => PlayOwnEffect(TileData.genFX);

    public virtual void ShowDestroyedFx() => PlayOwnEffect(EffectRow.destroyFX, autoKill: false);

    public virtual void ShowExplosionFx()
    {
        if (HasFlag(TileFlags.ExplodePlayEffect))
            return;
        AddFlag(TileFlags.ExplodePlayEffect);
        PlayOwnEffect(PuzzleBlockExtension.GetExplodeFX(EffectRow, 2));
    }

    public virtual void ShowMatchingFx(float duration) => ShowLockFor(duration);

    public virtual void ShowBoosterFx(float duration) => ShowLockFor(duration);

    public virtual void OnDamage(BlockAnchor dirType)
    {
        PlayOwnEffect(PuzzleBlockExtension.GetDamageFX(TileData, 0));
        PlayAnimation(BlockAnimType.Damage, dirType);
    }

    /// <summary>Remembers what a booster or skill shows when the piece is next hurt.</summary>
    public virtual void SetDamageEffect(int index) => mBoosterDamageEffctIndex = index;

    public virtual void DamageEffectShow()
    {
        if (mBoosterDamageEffctIndex != 0 && !IsDestroyed
            && EffectManager.Instance.CreateSkillEffectPrefab(mBoosterDamageEffctIndex) is { } effect)
            effect.WorldPosition = Node.WorldPosition;
        mBoosterDamageEffctIndex = 0;
    }

    public virtual void PlayExplosion() => PlayAnimation(BlockAnimType.Explosion);

    /// <summary>Fires the triggers of a kind of animation; false when the piece can't move.</summary>
    public virtual bool PlayAnimation(BlockAnimType animType, BlockAnchor dirType = BlockAnchor.Center)
    {
        if (Animator == null)
            return false;
        // A piece that waits above the board has its fall planned already, but shows it only when it enters.
        if (animType != BlockAnimType.Falling || !HasFlag(TileFlags.DropSpawning))
            TileAnimation.Play(Animator, animType, dirType);
        return true;
    }

    /// <summary>Starts a new way for the piece and forgets the one it was on.</summary>
    public void MoveSequenceCreate()
    {
        MoveSequence?.Kill();
        MoveSequence = new Sequence(this);
    }

    public void MoveSequenceKill(bool complete)
    {
        if (MoveSequence == null)
            return;
        if (MoveSequence.Running)
        {
            if (Animator?.State == STATE_DROP_SPAWN)
                OnDropFalling();
            MoveSequence.Kill(complete);
        }
        MoveSequence = null;
        MoveDirection = BlockAnchor.Bottom;
    }

    public void OnDropSpawning()
    {
        if (HasFlag(TileFlags.DropSpawning))
            return;
        MoveDirection = BlockAnchor.Bottom;
        AddFlag(TileFlags.DropSpawning);
        PlayAnimation(BlockAnimType.DropSpawn);
    }

    public void OnDropFalling()
    {
        if (!HasFlag(TileFlags.DropSpawning))
            return;
        RemoveFlag(TileFlags.DropSpawning);
        PlayAnimation(BlockAnimType.DropFalling);
    }

    public void OnFallLanding() => PlayAnimation(BlockAnimType.Landing, MoveDirection);

    /// <summary>Plays one of the row's effects where the piece stands. Ids below 1 stand for none.</summary>
    protected Node? PlayOwnEffect(int fxIndex, bool autoKill = true) =>
        fxIndex < 1 ? null : Board.PlayTileEffect(fxIndex, Position, autoKill, soundPlay: true);

    /// <summary>Puts an effect on the piece's cell, from which the piece itself may have moved.</summary>
    protected void PlaceOnCell(Node? effect)
    {
        if (effect != null)
            effect.WorldPosition = Board.GetTilePos(mX, mY) ?? Node.WorldPosition;
    }

    /// <summary>Lets the place of the piece shine.</summary>
    /// <param name="cells">How many it takes in each direction.</param>
    protected void ShowLockFor(float duration, Vector2? middle = null, float cells = 1)
    {
        if (EffectManager.Instance.GetMatchingLockedPool() is not { } effect)
            return;
        effect.GetOrAddComponent<AutoKillPooled>().time = duration;
        effect.Scale = new Vector2(cells);
        effect.WorldPosition = middle ?? Board.GetTilePos(mX, mY) ?? Node.WorldPosition;
    }
}
