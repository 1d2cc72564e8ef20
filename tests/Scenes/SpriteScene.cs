/*
 * Lays out one picture of many kinds of sprite and then changes a few of them. Build places things
 * by fixed numbers and keeps just the clipped panel, the gauge and the button, which the steps
 * need later. The steps test the clipping by points, swap the button's image and in the end make
 * sure that its size has survived.
 */
namespace Scenes;

/// <summary>Sprites whole, sliced, tiled and filled; grey and glowing ones; soft edges; a window made of them.</summary>
public sealed class SpriteScene : VisualScene
{
    private Panel clipped = null!;
    private Sprite gauge = null!;
    private Sprite button = null!;

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#7cc4e8");

        Parts.Sprite(root, "window_frame", 0, 360, 960, 900);
        Sprite title = Parts.Sprite(root, "window_title", 0, 800, 820, 190);
        title.BorderScale = 1.2f;
        Caption(root, "Leave this stage?", 0, 806, 76, "#fff8e4", "#74152f");
        button = Parts.Sprite(root, "button_coral", -230, 40, 340, 150);
        Caption(root, "Leave", -230, 46, 64, "#ffffff", "#8c2036");
        Parts.Sprite(root, "button_green", 190, 40, 440, 150);
        Caption(root, "Keep playing", 190, 46, 60, "#ffffff", "#1c5a34");
        Parts.Sprite(root, "card", 0, 420, 800, 420);

        Parts.Sprite(root, "gauge_back", 0, 300, 640, 52);
        // The fill is smaller than its back by 16 in width and 18 in height, which leaves a rim of
        // 8 at the sides and 9 above and below.
        gauge = Parts.Sprite(root, "gauge_fill", 0, 300, 624, 34);
        gauge.Kind = SpriteKind.Filled;
        gauge.Fill = 0.6f;
        Sprite turning = Parts.Sprite(root, "icon_clock", -280, 470);
        turning.Kind = SpriteKind.Filled;
        turning.FillFrom = FillFrom.Clockwise;
        turning.Fill = 0.7f;
        Parts.Sprite(root, "icon_heart", -90, 470).Grey = true;
        Parts.Sprite(root, "icon_heart", 90, 470).Glow = 0.6f;
        Parts.Sprite(root, "icon_star", 280, 470).Node.Rotation = 20;

        clipped = new Node("clipped", root) { Position = new Vector2(0, -420) }.Add<Panel>();
        clipped.Clip = new Rect(-400, -200, 800, 400);
        clipped.Softness = new Vector2(60, 60);
        // At 1000 by 600 the tiles reach 100 beyond the clip on all four sides, so the soft edges
        // have something to fade. The trophy at -380 lies across the left edge at -400.
        Sprite tiles = Parts.Sprite(clipped.Node, "card", 0, 0, 1000, 600);
        tiles.Kind = SpriteKind.Tiled;
        Parts.Sprite(clipped.Node, "icon_trophy", -380, 0).Node.Rotation = 45;

        string[] pieces = ["red", "yellow", "green", "blue", "purple", "orange"];
        for (int i = 0; i < pieces.Length; i++)
        {
            // 2.5 is half of 6 - 1 and centres the six pieces, from -276.25 to 276.25. It has to
            // change with the number of names.
            SpriteRenderer piece = new Node(pieces[i], root) { Position = new Vector2((i - 2.5f) * 110.5f, -760) }.Add<SpriteRenderer>();
            piece.Image = "piece_" + pieces[i];
            piece.Layer = Layer.Middle;
            piece.Order = i;
        }
    }

    public override IEnumerable<SceneStep> Steps()
    {
        // The clip reaches from -400 to 400, so x = 420 is just outside. Hides is asked in world
        // coordinates, hence ToWorld.
        yield return Check("a point outside the panel's window is cut away", () =>
            clipped.Hides(clipped.Node.ToWorld(new Vector2(420, 0))) && !clipped.Hides(clipped.Node.ToWorld(Vector2.Zero)));
        yield return Do("press", () => button.Image = "button_coral_pressed");
        yield return Wait(0.3f);
        yield return Do("let go", () => button.Image = "button_coral");
        yield return Do("fill", () => gauge.Fill = 0.9f);
        // The image has been set twice by now, and neither change may have put the picture's own
        // size in place of 340 by 150.
        yield return Check("a sliced sprite keeps the size it was given", () => button.Size == new Vector2(340, 150));
    }

    private static void Caption(Node root, string text, float x, float y, float size, string color, string outline)
    {
        Label label = Parts.Text(root, text, x, y, size, color);
        label.Role = FontRole.Title;
        label.Outline = Color.Parse(outline);
        label.Depth = 1;
    }
}
