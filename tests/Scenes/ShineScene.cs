/*
 * Shows effects that run over time on sprites and a label, and checks them on their way and at
 * their end. Build keeps the coin, the title, the rope and the button in fields; a click on the
 * button starts two tweens, and the steps click it and then read those fields. The rope moves
 * without a click.
 */
using Game.UI.Parts;

namespace Scenes;

/// <summary>Coins that burn up, things that can't be had yet or can, letters with a changing rim, and a rope that runs.</summary>
public sealed class ShineScene : VisualScene
{
    private const float BURNT = 5;
    private static readonly Color Rim = Color.Parse("#8a0f30");

    private UISpriteBurn coin = null!;
    private Label title = null!;
    private SpriteRenderer rope = null!;
    private Button fire = null!;

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#3a2f6b");
        title = Parts.Text(root, "A shiny scene", 0, 760, 110, "#ffffff");
        (title.Role, title.Outline) = (FontRole.Title, Color.Parse("#241a48"));

        coin = Add<UISpriteBurn>(root, "icon_coin", -250, 420);
        fire = Parts.Button(root, "green", "Burn or mend", 230, 420, 440, 150);
        fire.Clicked.Add(() =>
        {
            // The direction is chosen at the click: a burnt coin goes back to 0, another one on to
            // 5. So the same button does both, and the steps click it twice.
            TweenBurn.Begin(coin.Node, 1, coin.IsBurn ? 0 : BURNT);
            TweenLabelEffectColor.Begin(title.Node, 1, Rim);
        });

        Add<UISpriteGray>(root, "floor_icon_rocket", -320, 40).GrayScale = true;
        Add<UISpriteGray>(root, "floor_icon_rocket", 0, 40);
        Add<UISpriteGray>(root, "floor_icon_rocket", 320, 40).Bright = true;

        rope = new Node("rope", root) { Position = new Vector2(0, -430), Scale = new Vector2(2) }.Add<SpriteRenderer>();
        (rope.Image, rope.Tiled, rope.Size, rope.Layer) = ("rope_middle", true, new Vector2(440, 260), Layer.Middle);
        var flow = rope.Node.Add<MaterialMoveUV>();
        (flow.mUVx, flow.mUVy) = (0.2f, -0.6f);
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Do("set fire to the coin", () => Touch.Click(fire.Node));
        yield return Wait(0.4f);
        yield return Check("it glows before it is gone", () => coin is { Glow: > 0, Alpha: > 0 });
        // Exact values are compared, and they hold once both tweens have arrived. Until then the
        // check is asked again, frame by frame, as long as its patience lasts.
        yield return Check("nothing is left of it, and the rim has its colour", () => coin is { Alpha: 0, BurnIntensity: BURNT } && title.Outline == Rim);
        yield return Do("mend it", () => Touch.Click(fire.Node));
        yield return Wait(0.5f);
        // The flow was given 0.2 and -0.6, so the offset has to pass both numbers, X upwards and Y
        // downwards.
        yield return Check("the rope has moved on", () => rope.TileOffset is { X: > 0.2f, Y: < -0.6f });
    }

    private static T Add<T>(Node root, string image, float x, float y) where T : Sprite, new()
    {
        var sprite = new Node(image, root) { Position = new Vector2(x, y) }.Add<T>();
        sprite.Image = image;
        return sprite;
    }
}
