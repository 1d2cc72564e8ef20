/*
 * Fills the piece sheet with obstacles and takes them through their steps. The base class creates
 * the pieces and keeps them in alive; Show sets the same TransitionStep on them together, and
 * Steps then reads the animator state of single ones.
 */
using Game.Puzzle.Pieces;

namespace Scenes;

/// <summary>Obstacles that heal, turn, grow, hide or take a colour.</summary>
public sealed class ObstacleScene : PieceSheet
{
    protected override string[] Pieces =>
    [
        "honey", "lock", "vine", "watering_can", "flower_pot", "generator", "paint_pot", "mouse", "cookie_box", "fog", "cloudlet",
        "puddle", "cage",
    ];

    protected override (string Piece, string State)[] Strips =>
    [
        ("honey", "step2"), ("lock", "step1"), ("lock", "step2"), ("vine", "Spawn"), ("watering_can", "step2"), ("flower_pot", "step3"),
        ("paint_pot", "Damage"), ("mouse", "step2"), ("mouse", "Kill"),
    ];

    public override IEnumerable<SceneStep> Steps()
    {
        // The positions follow the order of Pieces: 0 is the honey and 4 the flower pot. Inserting
        // a name before them moves these indices.
        Tile honey = alive[0];
        yield return Do("hit", () => Show(2));
        yield return Check("honey drips", () => honey.Animator!.State == "step2");
        yield return Check("and its bee dances again", () => honey.Animator!.State == "dance2");
        yield return Do("hit again", () => Show(3));
        yield return Check("a flower pot blooms", () => alive[4].Animator!.State == "step3");
        // Follows right after the bloom was seen, so the pot goes from step3 to step1.
        yield return Do("and shrinks back", () => Show(1));
        yield return Check("but not before it was seen", () => alive[4].Animator!.State == "step1");
    }

    private void Show(int step)
    {
        // Pieces without an animator are passed over.
        foreach (Tile tile in alive)
            tile.Animator?.Set("TransitionStep", step);
    }
}
