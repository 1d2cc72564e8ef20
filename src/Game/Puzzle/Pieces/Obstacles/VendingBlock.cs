namespace Game.Puzzle.Pieces.Obstacles;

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
        if (rest >= 1)
            return rest;
        MoveNextTransition(CurrentTransStep);
        // Its steps are soon used up; what is left in it goes by the number.
        SetTransitionAnimation(CurrentTransStep, skipPlay: false);
        return rest;
    }

    /// <summary>As full as the number on it says, so that it never looks empty with half its hits to go.</summary>
    protected override int GetAnimStep(int step)
    {
        if (TileData.transitionAnimStep is not { Length: > 0 } looks)
            return 0;
        int atFirst = (Board.CurrentLevel.GetTile(LayerType, mX, mY)?.shield ?? CurrentShield) + 1;
        int left = Math.Clamp((looks.Length * ShownShield - 1) / atFirst, 0, looks.Length - 1);
        return looks[^(left + 1)];
    }
}
