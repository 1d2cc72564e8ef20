/*
 * Sets up three cases of particle drawing order and clipping, and checks them while the scene
 * runs. Build makes a spark emitter between two overlapping cards, one beside a window whose order
 * a button toggles, and one above a clipped list. The fields keep the components that Steps has to
 * click or read afterwards. Throw gives the three emitters the same settings, so they differ only
 * in where they are placed.
 */
using Game.UI.Parts;

namespace Scenes;

/// <summary>Sparks between two cards, sparks that go with a window, and sparks that are cut off where a list is.</summary>
public sealed class EffectPlaceScene : VisualScene
{
    private const int FRONT = 3;

    private UIEffectEmitterWidget between = null!;
    private Panel window = null!;
    private Emitter follower = null!;
    private Panel above = null!;
    private Button change = null!;

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#3a2f6b");
        Node cards = new("cards", root) { Position = new Vector2(0, 560) };
        cards.Add<Panel>();
        Parts.Sprite(cards, "card", -90, 60, 420, 420);
        Parts.Sprite(cards, "card_honey", 90, -60, 420, 420).Depth = 2;
        Node sparks = new("between", cards);
        between = sparks.Add<UIEffectEmitterWidget>();
        // Puts the sparks below card_honey, which has depth 2, and above the first card, which
        // keeps its default.
        between.Depth = 1;
        Throw(sparks);

        Node sheet = new("window", root) { Position = new Vector2(-250, -60) };
        window = sheet.Add<Panel>();
        Parts.Sprite(sheet, "window_frame", 0, 0, 440, 440);
        Node other = new("other", root) { Position = new Vector2(-120, -180) };
        // With order 2 this card lies above the window at order 0 and below it at 3, so a click on
        // the button visibly moves the window past it.
        other.Add<Panel>().Order = FRONT - 1;
        Parts.Sprite(other, "card_green", 0, 0, 300, 300);
        Node beside = new("beside", root) { Position = new Vector2(-120, -120) };
        follower = Throw(beside);
        // The sparks are a sibling of the window and not its child, so they take their order
        // through mPanel.
        beside.Add<UIEffectOrderLayer>().mPanel = window;
        change = Parts.Button(root, "blue", "Front or back", 260, -60, 440, 130);
        change.Clicked.Add(() => window.Order = window.Order == 0 ? FRONT : 0);

        Node list = new("list", root) { Position = new Vector2(0, -620) };
        Panel cut = list.Add<Panel>();
        // The card in the list is 900 by 500 and so larger than this area, which makes the cut
        // visible on all sides.
        cut.Clip = Rect.Around(Vector2.Zero, new Vector2(800, 320));
        cut.Softness = new Vector2(40, 40);
        Parts.Sprite(list, "card", 0, 0, 900, 500);
        Node flying = new("flying", root) { Position = new Vector2(0, -620) };
        above = flying.Add<Panel>();
        above.Order = FRONT;
        // This node only shares the list's position and is not below it. The clipper carries the
        // list's clip area over to this node's own panel, where the last check reads 800 by 320.
        flying.Add<UIParticleSystemClipper>().m_targetPanel = cut;
        Throw(new Node("sparks", flying));
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(1);
        yield return Check("the sparks lie between the cards", () =>
        {
            List<string> order = [.. App.DrawOrder.Visuals.Select(visual => visual.Node.Name)];
            return order.IndexOf("card") < order.LastIndexOf("between") && order.LastIndexOf("between") < order.IndexOf("card_honey");
        });
        yield return Do("bring the window to the front", () => Touch.Click(change.Node));
        yield return Check("its sparks come along", () => follower.Order == FRONT);
        yield return Check("those above the list end where it ends", () => above.ClipArea.Size == new Vector2(800, 320));
        yield return Wait(0.5f);
    }

    private static Emitter Throw(Node node)
    {
        var sparks = node.Add<Emitter>();
        (sparks.Image, sparks.Rate, sparks.Life, sparks.Speed, sparks.Size) = ("star_spark", 30, 1.4f, 320, 110);
        return sparks;
    }
}
