/*
 * Shows a list of ten thousand entries that reuses a few row nodes, and measures that scrolling
 * allocates no memory. Build gives the list a template row and the Fill callback, which writes the
 * name for an index into whichever node the list hands over. Steps taps a row, jumps to the end
 * and then runs Measure, which scrolls twice and records what the second round allocated.
 */
namespace Scenes;

/// <summary>Ten thousand rows to drag, throw and jump through. Only those in sight exist.</summary>
public sealed class ListScene : VisualScene
{
    private const int ROWS = 10_000;
    private const int MEASURED_FRAMES = 200;

    // Written once, so that what remains to be seen is the cost of the list itself.
    private readonly string[] names = [.. Enumerable.Range(1, ROWS).Select(number => $"Room {number}")];
    /// <summary>
    /// Remembers the label of each row node, so it is searched for and its button wired just once,
    /// although the node is filled again and again.
    /// </summary>
    private readonly Dictionary<Node, Label> labels = [];
    private UIListView list = null!;
    private Label chosen = null!;
    /// <summary>
    /// Stays at -1 until Measure has run, so the check for 0 cannot pass without a measurement.
    /// </summary>
    private long allocated = -1;

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#7cc4e8");
        chosen = Parts.Text(root, "Tap a room", 0, 850, 60, "#ffffff");
        Parts.Sprite(root, "window_frame", 0, -20, 1000, 1640);

        var node = new Node("list", root) { Position = new Vector2(0, -20) };
        var window = node.Add<Panel>();
        window.Clip = Rect.Around(Vector2.Zero, new Vector2(880, 1400));
        window.Softness = new Vector2(0, 40);
        list = node.Add<UIListView>();
        list.mScrollView = node.Add<ScrollView>();
        list.mItem = MakeRow(node);
        list.OnUpdateItem = Fill;
        list.Init();
        list.SetItemCount(ROWS);

        Parts.Button(root, "green", "To the roof", -250, -880, 440, 130).Clicked.Add(() => list.SetFocus(ROWS, 8));
        Parts.Button(root, "blue", "To the ground", 250, -880, 440, 130).Clicked.Add(() => list.SetFocus(0, 8));
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Check("a handful of rows is enough", () => list.ScrollShowMaxItemCount is > 8 and < 16);
        // Indices start at 0 and room numbers at 1, so index 2 shows "Room 3".
        yield return Do("tap the third room", () => Touch.Click(list.GetItemObject(2)!));
        yield return Check("it is chosen", () => chosen.Text == "Room 3");
        yield return Do("go to the end", () => Touch.Click(Root.Find("button_green")!));
        yield return Check("the last room is there", () => list.GetItemObject(ROWS - 1) is { Active: true });
        yield return Wait(1);
        yield return Do("scroll back and look at the memory", Measure);
        yield return Check("it was not used", () => allocated == 0);
    }

    private void Measure()
    {
        // The first round makes letters and buffers that are kept.
        Scroll();
        // This counter covers the current thread and does not fall when garbage is collected, so
        // the difference is exactly what the second round allocated.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Scroll();
        allocated = GC.GetAllocatedBytesForCurrentThread() - before;
    }

    private void Scroll()
    {
        // Both rounds start from the middle row and cover the same 200 * 23 = 4600 units, so the
        // second meets nothing that the first has not prepared.
        list.mScrollView!.MoveTo(list.GetFocusPos(ROWS / 2));
        for (int i = 0; i < MEASURED_FRAMES; i++)
        {
            list.mScrollView.MoveBy(new Vector2(0, 23));
            // Running a frame after each move makes the list refill its rows bit by bit, as it
            // does when somebody drags it.
            App.Step();
        }
    }

    private Node MakeRow(Node parent)
    {
        var row = Parts.Sprite(parent, "list_row", 0, 0, 860, 156);
        row.Node.Name = "row";
        Parts.Text(row.Node, "", 0, 6, 54, "#6b3626");
        // The button gets its handler later, in MakeClickable, once for each row node that reaches
        // Fill.
        row.Node.Add<Button>();
        return row.Node;
    }

    private void Fill(int index, Node row)
    {
        // Without this lookup each refill would add one more click handler to the same button and
        // allocate memory while scrolling.
        if (!labels.TryGetValue(row, out Label? label))
            labels[row] = label = MakeClickable(row);
        label.Text = names[index];
    }

    private Label MakeClickable(Node row)
    {
        var label = row.Get<Label>(Search.Below)!;
        // Reads the label at the moment of the click. A captured index would go stale as soon as
        // the node is reused for another room.
        row.Get<Button>()!.Clicked.Add(() => chosen.Text = label.Text);
        return label;
    }
}
