using Game.Puzzle.Board;

namespace Game.Puzzle.Pieces;

/// <summary>A machine that counts down its hits, loses a little more of its load with each, and breaks at the last.</summary>
public sealed class VendingBlock : LargeBlock
{
    /// <summary>Its steps only show how full it is; they cost no hits.</summary>
    public override int GetTransitionRemainStep() => 0;

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        base.Create(board, x, y, index, group, shield, layer);
        ShieldText?.InitShield(Sprite, CurrentShield + 1, addOrder: false, maxShield: 0);
    }

    public override int CalcExplodeDamage(int hitCount, bool isBooster)
    {
        int rest = base.CalcExplodeDamage(hitCount, isBooster: false);
        if (rest >= 1)
            return rest;
        MoveNextTransition(CurrentTransStep);
        ShieldText?.UpdateShield(CurrentShield + 1);
        return rest;
    }
}
