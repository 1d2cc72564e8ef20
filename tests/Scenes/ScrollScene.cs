/*
 * Builds a list of forty tappable rows behind a clipped panel and then works it by touch. Build
 * sets the label and the list before it adds rows, because AddRow hangs its nodes on the list and
 * a tap writes to the label. The steps go on from where the one before has left the list, so their
 * order matters.
 */
namespace Scenes;

/// <summary>A list to drag, throw and tap, with the wheel too.</summary>
public sealed class ScrollScene : VisualScene
{
    private const int ROWS = 40;
    private const float PITCH = 170;

    private ScrollView list = null!;
    private Label chosen = null!;

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#7cc4e8");
        chosen = Parts.Text(root, "Tap a row", 0, 830, 60, "#ffffff");
        Parts.Sprite(root, "window_frame", 0, -60, 1000, 1640);

        var node = new Node("list", root) { Position = new Vector2(0, -60) };
        var window = node.Add<Panel>();
        window.Clip = Rect.Around(Vector2.Zero, new Vector2(880, 1400));
        window.Softness = new Vector2(0, 40);
        list = node.Add<ScrollView>();
        for (int i = 0; i < ROWS; i++)
            AddRow(i);

        // The way asked for, 40 * 170 = 6800, is longer than the list has left, so Overshoot for
        // the same offset is added, which brings the target back to where the last row meets the
        // lower edge.
        Parts.Button(root, "green", "To the end", 0, -870, 420, 130).Clicked.Add(() =>
            list.SpringTo(list.Node.Position + list.Overshoot(new Vector2(0, ROWS * PITCH)) + new Vector2(0, ROWS * PITCH), 8));
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Do("tap the second row", () => Touch.Click(list.Node.Find("1")!));
        yield return Check("it is chosen", () => chosen.Text == "Row 2");
        yield return Do("throw the list", () => Touch.Drag(list.Node.Find("5")!, new Vector2(0, 500), seconds: 0.1f));
        // The list starts at -60 and the drag moves it by 500, to about 440, so only its momentum
        // can carry it past 700.
        yield return Check("it goes on by itself", () => list.Node.Position.Y > 700);
        yield return Do("hold it", () => Touch.Click(list.Node));
        yield return Check("it stands, and the tap chose nothing", () => list.Momentum == Vector2.Zero && chosen.Text == "Row 2");
        yield return Do("pull it past its beginning", () =>
        {
            list.MoveTo(Vector2.Zero + new Vector2(0, -60));
            Touch.Drag(list.Node.Find("0")!, new Vector2(0, -400));
        });
        yield return Check("it springs back", () => list.Spring == null && list.Overshoot().Length() < 1);
        yield return Do("go to the end", () => Touch.Click(Root.Find("button_green")!));
        yield return Check("the last row stands at the bottom", () =>
            list.Spring == null && Math.Abs(list.Bounds.Bottom - list.Panel!.ClipArea.Bottom) < 2);
    }

    /// <summary>
    /// The index is a parameter, so that each row's tap keeps its own number; a lambda over the
    /// loop's i would read 40 in the end. Row 0 lies at 610, row 1 at 440.
    /// </summary>
    private void AddRow(int index)
    {
        var row = Parts.Sprite(list.Node, "list_row", 0, 610 - index * PITCH, 860, 150);
        row.Node.Name = $"{index}";
        Parts.Text(row.Node, $"Row {index + 1}", 0, 6, 54, "#6b3626");
        row.Node.Add<Button>().Clicked.Add(() => chosen.Text = $"Row {index + 1}");
    }
}
