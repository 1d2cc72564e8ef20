namespace Game.Puzzle.Pieces;

public abstract partial class Tile
{
    public virtual bool IsFinalTransition() => true;
    public virtual bool IsMovableTransition(int step) => false;

    /// <summary>Takes further steps of damage and tells how many there were.</summary>
    public virtual int MoveNextTransition(int step) => 0;

    public virtual int GetTransitionRemainStep() => 0;
    public virtual void ResetGroupID() { }

    /// <summary>Hits that the piece takes before the one that destroys it.</summary>
    public virtual int GetHitCount() => CurrentShield + GetTransitionRemainStep();

    /// <summary>The number that the player reads on the piece.</summary>
    protected virtual int ShownShield => CurrentShield;

    public void AddShield(int count)
    {
        CurrentShield += count;
        ShieldText?.UpdateShield(ShownShield);
    }

    /// <summary>Takes hits; true when they destroy the piece.</summary>
    public virtual bool ExplodeDamage(int hitCount, bool isBooster) => CalcExplodeDamage(hitCount, isBooster) > 0;

    /// <summary>What is left of the hits after shield and steps; above 0 the piece is destroyed.</summary>
    public virtual int CalcExplodeDamage(int hitCount, bool isBooster)
    {
        int rest = Math.Max(0, hitCount - CurrentShield);
        if (CurrentShield >= 1)
        {
            CurrentShield = Math.Max(0, CurrentShield - Math.Max(1, hitCount));
            ShieldText?.UpdateShield(ShownShield);
        }
        if (rest >= 1)
            rest -= MoveNextTransition(rest);
        if (!IsGroupTile)
            OnDamage(BlockAnchor.Center);
        return rest;
    }

    /// <summary>Another layer of the same cell took a hit.</summary>
    public virtual void OnNotifyExplodeLayerTile(TileLayer layer) { }

    /// <summary>A piece of a group goes only together with the others, so being hit for good means waiting.</summary>
    public void RemoveGroup()
    {
        if (!IsGroupTile || !IsFinalTransition())
            return;
        if (HasFlag(TileFlags.GroupMember))
            Board.RemoveGroupTileMember(this);
        else
            OnDamage(BlockAnchor.Center);
    }
}
