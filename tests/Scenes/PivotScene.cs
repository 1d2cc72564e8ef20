/*
 * Turns six dice about different pivots, each with a small marker lying on the pivot. Build pairs
 * the points with the dice images by index and starts an endless rotation. Steps uses the second
 * die, whose pivot is the corner at (0, 0), to check that this corner stays in place during the
 * rotation and after a change of image.
 */
using Game.UI.Parts;

namespace Scenes;

/// <summary>Dice that turn and grow about their corners, their edges and a point beside them.</summary>
public sealed class PivotScene : VisualScene
{
    /// <summary>
    /// Fractions of the die's box: 0 and 1 are its edges, 0.5 its middle, and 1.5 lies half a width
    /// outside.
    /// </summary>
    private static readonly Vector2[] points = [new(0.5f, 0.5f), new(0, 0), new(1, 1), new(0.5f, 0), new(0, 1), new(1.5f, 0.5f)];
    private readonly List<UISpritePivot> dice = [];

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#7cc4e8");
        for (int i = 0; i < points.Length; i++)
        {
            // Gives two columns at x -240 and 240 and three rows at y 560, 0 and -560.
            Vector2 place = new((i % 2 - 0.5f) * 480, (1 - i / 2) * 560);
            var die = new Node($"dice_{i + 1}", root) { Position = place }.Add<UISpritePivot>();
            die.mPivotCustom = points[i];
            die.Image = $"marble_dice_{i + 1}";
            die.Node.Scale = new Vector2(1.6f);
            die.Rotate(die.Node, 360, 4).Loop();
            dice.Add(die);
            Parts.Sprite(root, "piece_red", place.X, place.Y, 28, 28).Depth = 1;
        }
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(0.4f);
        // Takes the box's lower corner to world space and back into the parent's. It must meet the
        // node's position at any angle; the tolerance allows for rounding.
        yield return Check("a die turns about the corner that was chosen", () =>
            Vector2.Distance(dice[1].Node.Position, dice[1].Node.Parent!.ToLocal(dice[1].Node.ToWorld(dice[1].Box.Min))) < 0.01f);
        yield return Do("throw", () => dice[1].Image = "marble_dice_6");
        yield return Check("another face lies on the same corner", () => dice[1].Box.Min == Vector2.Zero);
    }
}
