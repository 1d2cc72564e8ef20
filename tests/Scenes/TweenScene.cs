namespace Scenes;

/// <summary>Pieces racing along every ease, a path with points that light up, and a sequence that lands.</summary>
public sealed class TweenScene : VisualScene
{
    private const float LEFT = -270, RIGHT = 400, RACE_SECONDS = 1.2f;

    private static readonly (string Name, Ease Ease)[] Eases =
    [
        ("Linear", Ease.Linear), ("InQuad", Ease.InQuad), ("InOutQuad", Ease.InOutQuad), ("InCubic", Ease.InCubic),
        ("OutSine", Ease.OutSine), ("OutExpo", Ease.OutExpo), ("a curve", Ease.Parse("0:0 0.6:1.1 1:1")),
    ];

    private static readonly Vector2[] Corners = [new(-380, -330), new(-120, -520), new(120, -330), new(380, -520)];

    private readonly List<Node> racers = [];
    private readonly List<int> reached = [];
    private readonly List<Sprite> lamps = [];
    private Button starter = null!;
    private Sprite walker = null!;
    private Sprite faller = null!;
    private bool landed;

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#7cc4e8");
        for (int i = 0; i < Eases.Length; i++)
        {
            float y = 760 - i * 130;
            Parts.Text(root, Eases[i].Name, LEFT - 140, y, 38, "#ffffff");
            racers.Add(Parts.Sprite(root, "piece_yellow", LEFT, y).Node);
        }
        foreach (Vector2 corner in Corners)
            lamps.Add(Parts.Sprite(root, "icon_star_empty", corner.X, corner.Y));
        walker = Parts.Sprite(root, "piece_red", Corners[0].X, Corners[0].Y);
        faller = Parts.Sprite(root, "piece_blue", 0, -560);
        starter = Parts.Button(root, "green", "Start", 0, -850, 420, 130);
        starter.Clicked.Add(Start);
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Do("start", () => Touch.Click(starter.Node));
        yield return Wait(RACE_SECONDS / 2);
        yield return Check("half-way, each ease is somewhere else", () =>
            racers.Select(racer => (int)racer.Position.X).Distinct().Count() == Eases.Length);
        yield return Check("all arrive at the same place", () => racers.TrueForAll(racer => racer.Position.X == RIGHT));
        yield return Check("the walker reported every corner in order", () => reached.SequenceEqual([0, 1, 2, 3]));
        yield return Check("the falling piece has landed once, at the end of its last step", () =>
            landed && faller.Node.Position.Y == -700);
    }

    private void Start()
    {
        landed = false;
        reached.Clear();
        lamps.ForEach(lamp => lamp.Image = "icon_star_empty");
        for (int i = 0; i < racers.Count; i++)
        {
            racers[i].Position = new Vector2(LEFT, racers[i].Position.Y);
            starter.MoveX(racers[i], RIGHT, RACE_SECONDS, Space.Local).Ease(Eases[i].Ease);
        }
        starter.Follow(walker.Node, Corners, 1, Reach, Space.Local);
        faller.Node.Position = new Vector2(0, -560);
        new Sequence(starter)
            .Insert(0, starter.Move(faller.Node, new Vector2(0, -630), 0.2f, Space.Local))
            .Insert(0.2f, starter.Move(faller.Node, new Vector2(0, -700), 0.2f, Space.Local))
            .Ease(Ease.InQuad)
            .Append(Land)
            .Play();
    }

    private void Reach(int corner)
    {
        reached.Add(corner);
        lamps[corner].Image = "icon_star";
    }

    private void Land()
    {
        landed = true;
        faller.Node.Scale = new Vector2(1.25f, 0.75f);
        starter.Resize(faller.Node, Vector2.One, 0.25f).Ease(Ease.Parse("0:0 0.5:1.3 1:1"));
    }
}
