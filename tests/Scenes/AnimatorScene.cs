namespace Scenes;

/// <summary>A piece driven by its state machine: press a button, see the state and what its clips call.</summary>
public sealed class AnimatorScene : VisualScene
{
    private const string MACHINE = """
        <animator entry="idle">
          <trigger name="Jump"/> <bool name="Asleep"/>
          <clip name="breathe" length="1.6" loop="true">
            <track path="art" field="scale" keys="0:2 0.8:2.08,1.94 1.6:2"/>
            <track path="art" field="rotation" keys="0:0"/>
          </clip>
          <clip name="sleep" length="2.4" loop="true">
            <track path="art" field="rotation" keys="0:-12 1.2:-8 2.4:-12"/>
          </clip>
          <clip name="jump" length="0.7">
            <track path="art" field="position" keys="0:0,0 0.15:0,-20 0.4:0,220 0.7:0,0"/>
            <track path="art" field="scale" keys="0:2 0.15:2.4,1.6 0.3:1.8,2.3 0.6:2 0.7:2.3,1.7"/>
            <event at="0.7" call="Landed" value="1"/>
          </clip>
          <state name="idle" clip="breathe"><to state="jump" when="Jump"/><to state="asleep" when="Asleep"/></state>
          <state name="asleep" clip="sleep"><to state="idle" when="!Asleep"/></state>
          <state name="jump" clip="jump"><to state="idle"/></state>
        </animator>
        """;

    private Animator animator = null!;
    private Landings landings = null!;
    private Label state = null!;
    private Button jump = null!;
    private Button sleep = null!;

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#b9a3e3");
        var library = App.Service<AnimatorLibrary>();
        Func<string, string?> others = library.Source;
        library.Source = name => name == "scene" ? MACHINE : others(name);

        Node piece = new("piece", root) { Active = false };
        Parts.Sprite(piece, "piece_black", 0, 0).Node.Name = "art";
        landings = piece.Add<Landings>();
        animator = piece.Add<Animator>();
        animator.Controller = "scene";
        state = Parts.Text(root, "", 0, 560, 72, "#ffffff");
        animator.Entered.Add(name => state.Text = name);
        piece.Active = true;

        jump = Parts.Button(root, "green", "Jump", -240, -560, 400, 140);
        jump.Clicked.Add(() => animator.Fire("Jump"));
        sleep = Parts.Button(root, "blue", "Sleep", 240, -560, 400, 140);
        sleep.Clicked.Add(() => animator.Set("Asleep", animator.State != "asleep"));
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Check("it begins at its entry, with the first pose", () =>
            state.Text == "idle" && animator.Node.Find("art")!.Scale.X > 1.9f);
        yield return Do("jump", () => Touch.Click(jump.Node));
        yield return Check("it jumps", () => state.Text == "jump");
        yield return Check("the clip calls when it lands, and the piece is idle again", () =>
            landings.Count == 1 && state.Text == "idle");
        yield return Do("sleep", () => Touch.Click(sleep.Node));
        yield return Check("it sleeps", () => animator.State == "asleep");
        yield return Do("hide and show it", () =>
        {
            animator.Node.Active = false;
            animator.Node.Active = true;
        });
        yield return Check("it has forgotten where it was", () => animator.State == "idle");
    }

    public sealed class Landings : Component
    {
        public int Count { get; private set; }

        public void Landed(int times) => Count += times;
    }
}
