using Game.Puzzle.Pieces;

namespace Game.Puzzle.Combos;

/// <summary>Tells what two pieces do together. The first kind that fits counts.</summary>
public sealed class ComboDetector
{
    public Combo? GetCombo(Tile tileA, Tile tileB)
    {
        if (tileA.HasFlag(TileFlags.Exploding) || tileB.HasFlag(TileFlags.Exploding))
            return null;
        if (SpecialBombWithColorCombo.IsMatching(tileA, tileB))
            return new SpecialBombWithColorCombo(tileA, tileB);
        if (RainbowBombWithColorCombo.IsMatching(tileA, tileB))
            return new RainbowBombWithColorCombo(tileA, tileB);
        if (RainbowBombWithSpecialBombCombo.IsMatching(tileA, tileB))
            return new RainbowBombWithSpecialBombCombo(tileA, tileB);
        if (SpecialBombCrossMatchCombo.IsMatching(tileA, tileB))
            return new SpecialBombCrossMatchCombo(tileA, tileB);
        if (SpecialBombWithObstacleCombo.IsMatching(tileA, tileB))
            return new SpecialBombWithObstacleCombo(tileA, tileB);
        return null;
    }
}
