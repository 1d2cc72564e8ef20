/*
 * Lays out the effect prefabs of one folder in a labelled grid and restarts them on a timer. Build
 * creates one node per prefab, keeps it in the effects list and starts the Repeat coroutine on an
 * otherwise empty component. Steps and Repeat both restart effects through Show, and Steps looks
 * them up by node name.
 */
namespace Scenes;

/// <summary>Every effect of the game in a cell of its own, over and over.</summary>
public sealed class EffectScene : VisualScene
{
    private const string FOLDER = "effects/prefabs/";
    private const int COLUMNS = 7;
    private const float AGAIN = 1.6f;

    private readonly List<Node> effects = [];

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#463c64");

        // Keeps only files directly in the folder: their last slash is the one that ends FOLDER,
        // at index 15. Ordinal sorting gives an effect the same cell on any machine.
        var names = App.Assets.Below(FOLDER).Where(path => path.LastIndexOf('/') == FOLDER.Length - 1).Order(StringComparer.Ordinal);
        foreach (var (at, name) in names.Index())
        {
            // Integer division picks the row and the remainder the column. Entry 0 lies at x -456,
            // entry 6 at 456, and entry 7 starts the next row at y 678.
            var place = new Vector2((at % COLUMNS - (COLUMNS - 1) / 2f) * 152, 860 - at / COLUMNS * 182);
            Node cell = new(name, root) { Position = place, Scale = new Vector2(0.4f) };
            effects.Add(App.Assets.Load<Template>(name)!.Create(cell));

            Parts.Text(root, effects[^1].Name, place.X, place.Y - 84, 17, "#ffffff");
        }
        root.Add<Repeater>().Run(Repeat());
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Check("a burst ends by itself", () => Emitters("piece_burst_red").All(emitter => !emitter.IsAlive));
        yield return Do("show it again", () => Show(effects.Find(effect => effect.Name == "piece_burst_red")!));
        yield return Check("it starts anew", () => Emitters("piece_burst_red").Any(emitter => emitter.IsAlive));
        yield return Do("all again", () => effects.ForEach(Show));
        yield return Wait(0.1f);
    }

    private IEnumerable<Emitter> Emitters(string effect) =>
        effects.Find(known => known.Name == effect)!.GetAll<Emitter>();

    private IEnumerator<Wait> Repeat()
    {
        while (true)
        {
            yield return Engine.Timing.Wait.Seconds(AGAIN);
            effects.ForEach(Show);
        }
    }

    private static void Show(Node effect)
    {
        // Switching the node off and on is what restarts the effect; setting Active to true alone
        // would change nothing on a node that is already active.
        effect.Active = false;
        effect.Active = true;
    }

    private sealed class Repeater : Component;
}
