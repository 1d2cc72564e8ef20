namespace Game.Puzzle.Pieces;

/// <summary>A machine that counts down its hits, loses a little more of its load with each, and breaks at the last.</summary>
public sealed class VendingBlock : LargeBlock
{
    /// <summary>Its steps only show how full it is; they cost no hits.</summary>
    public override int GetTransitionRemainStep() => 0;

    /// <summary>The last hit counts too.</summary>
    protected override int ShownShield => CurrentShield + 1;

    public override int CalcExplodeDamage(int hitCount, bool isBooster)
    {
        int rest = base.CalcExplodeDamage(hitCount, isBooster: false);
        if (rest < 1)
            MoveNextTransition(CurrentTransStep);
        return rest;
    }
}
