using System.Numerics;

namespace Scenes;

/// <summary>Sprites whole, sliced, tiled and filled; grey and glowing ones; soft edges; a window made of them.</summary>
public sealed class SpriteScene : VisualScene
{
    private Panel clipped = null!;
    private Sprite gauge = null!;
    private Sprite button = null!;

    protected override void Build(Node root)
    {
        Picture ground = new Node("ground", root).Add<Picture>();
        ground.Plain = true;
        ground.Size = new Vector2(1440, 2520);
        ground.Tint = Color.Parse("#7cc4e8");

        Add(root, "window_frame", 0, 360, 960, 900);
        Sprite title = Add(root, "window_title", 0, 800, 820, 190);
        title.BorderScale = 1.2f;
        Caption(root, "Leave this stage?", 0, 806, 76, "#fff8e4", "#74152f");
        button = Add(root, "button_coral", -230, 40, 340, 150);
        Caption(root, "Leave", -230, 46, 64, "#ffffff", "#8c2036");
        Add(root, "button_green", 190, 40, 440, 150);
        Caption(root, "Keep playing", 190, 46, 60, "#ffffff", "#1c5a34");
        Add(root, "card", 0, 420, 800, 420);

        Add(root, "gauge_back", 0, 300, 640, 52);
        gauge = Add(root, "gauge_fill", 0, 300, 624, 34);
        gauge.Kind = SpriteKind.Filled;
        gauge.Fill = 0.6f;
        Sprite turning = Add(root, "icon_clock", -280, 470);
        turning.Kind = SpriteKind.Filled;
        turning.FillFrom = FillFrom.Clockwise;
        turning.Fill = 0.7f;
        Add(root, "icon_heart", -90, 470).Grey = true;
        Add(root, "icon_heart", 90, 470).Glow = 0.6f;
        Add(root, "icon_star", 280, 470).Node.Rotation = 20;

        clipped = new Node("clipped", root) { Position = new Vector2(0, -420) }.Add<Panel>();
        clipped.Clip = new Rect(-400, -200, 800, 400);
        clipped.Softness = new Vector2(60, 60);
        Sprite tiles = Add(clipped.Node, "card", 0, 0, 1000, 600);
        tiles.Kind = SpriteKind.Tiled;
        Add(clipped.Node, "icon_trophy", -380, 0).Node.Rotation = 45;

        string[] pieces = ["red", "yellow", "green", "blue", "purple", "orange"];
        for (int i = 0; i < pieces.Length; i++)
        {
            SpriteRenderer piece = new Node(pieces[i], root) { Position = new Vector2((i - 2.5f) * 110.5f, -760) }.Add<SpriteRenderer>();
            piece.Image = "piece_" + pieces[i];
            piece.Layer = Layer.Middle;
            piece.Order = i;
        }
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Check("a point outside the panel's window is cut away", () =>
            clipped.Hides(clipped.Node.ToWorld(new Vector2(420, 0))) && !clipped.Hides(clipped.Node.ToWorld(Vector2.Zero)));
        yield return Do("press", () => button.Image = "button_coral_pressed");
        yield return Wait(0.3f);
        yield return Do("let go", () => button.Image = "button_coral");
        yield return Do("fill", () => gauge.Fill = 0.9f);
        yield return Check("a sliced sprite keeps the size it was given", () => button.Size == new Vector2(340, 150));
    }

    private static Sprite Add(Node root, string image, float x, float y, float width = 0, float height = 0)
    {
        Sprite sprite = new Node(image, root) { Position = new Vector2(x, y) }.Add<Sprite>();
        sprite.Image = image;
        if (width > 0)
            sprite.Size = new Vector2(width, height);
        return sprite;
    }

    private static void Caption(Node root, string text, float x, float y, float size, string color, string outline)
    {
        Label label = new Node("caption", root) { Position = new Vector2(x, y) }.Add<Label>();
        label.Text = text;
        label.FontSize = size;
        label.Role = FontRole.Title;
        label.Tint = Color.Parse(color);
        label.Outline = Color.Parse(outline);
        label.Depth = 1;
    }
}
