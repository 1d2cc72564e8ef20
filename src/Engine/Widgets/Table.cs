using System.Numerics;

namespace Engine.Widgets;

/// <summary>
/// Lines its visible children up in rows, from the top left. Cells are as large as they must be, or all of one
/// size. Its own size follows from them and is right whenever it is read.
/// </summary>
public class Table : Widget, ILaidOut
{
    private readonly List<(Node Node, Rect Box)> cells = [];
    private readonly List<float> widths = [];
    private readonly List<float> heights = [];
    private LayoutStamp done;
    private bool runs;
    private bool reports;
    private Vector2 size;

    /// <summary>Cells to a row; 0 puts all in one.</summary>
    public int Columns { get; set; }

    /// <summary>Between the cells.</summary>
    public Vector2 Gap { get; set; }

    /// <summary>The size of every cell; zero measures them.</summary>
    public Vector2 Cell { get; set; }

    /// <summary>Where a child lies in a cell with room to spare, as a share: (0, 0) is bottom left.</summary>
    public Vector2 Align { get; set; } = new(0.5f, 0.5f);

    /// <summary>Raised when the children have been lined up anew.</summary>
    [Authored("done")]
    public Signal LaidOut => field ??= new Signal();

    [NotAuthored]
    public override Vector2 Size
    {
        get
        {
            LayOut();
            return size;
        }
        set { }
    }

    /// <summary>Lines the children up now, as after a change that must show at once.</summary>
    public void Reposition()
    {
        done = default;
        reports = true;
        LayOut();
    }

    public void LayOut()
    {
        if (runs || Node == null || LayoutStamp.Of(App) == done)
            return;
        runs = true;
        bool changed = Measure();
        changed |= Place();
        runs = false;
        done = LayoutStamp.Of(App);
        if (!changed && !reports)
            return;
        reports = false;
        LaidOut.Raise();
    }

    protected internal override void Draw(Mesh mesh) { }
    protected override void OnShown() => App.Service<Layouts>().Add(this);
    protected override void OnHidden() => App.Service<Layouts>().Remove(this);

    private bool Measure()
    {
        cells.Clear();
        widths.Clear();
        heights.Clear();
        for (int i = 0; i < Node.Children.Count; i++)
        {
            var child = Node.Children[i];
            if (!child.Active)
                continue;
            var box = BoxOf(child);
            int column = Columns > 0 ? cells.Count % Columns : cells.Count;
            int row = Columns > 0 ? cells.Count / Columns : 0;
            Widen(widths, column, Cell.X > 0 ? Cell.X : box.Width);
            Widen(heights, row, Cell.Y > 0 ? Cell.Y : box.Height);
            cells.Add((child, box));
        }
        var before = size;
        size = new Vector2(Length(widths, Gap.X), Length(heights, Gap.Y));
        return size != before;
    }

    private bool Place()
    {
        bool moved = false;
        var corner = new Vector2(-Pivot.X * size.X, (1 - Pivot.Y) * size.Y);
        float x = corner.X, y = corner.Y;
        for (int i = 0; i < cells.Count; i++)
        {
            int column = Columns > 0 ? i % Columns : i;
            int row = Columns > 0 ? i / Columns : 0;
            if (column == 0)
            {
                x = corner.X;
                y -= row == 0 ? heights[0] : Gap.Y + heights[row];
            }
            var (node, box) = cells[i];
            var room = new Vector2(widths[column], heights[row]) - box.Size;
            var place = new Vector2(x, y) + room * Align - box.Min;
            moved |= node.Position != place;
            node.Position = place;
            x += widths[column] + Gap.X;
        }
        return moved;
    }

    /// <summary>The room that a child takes around its own origin. Its widget decides; what hangs over its edge doesn't count.</summary>
    private static Rect BoxOf(Node child)
    {
        var box = child.Get<Widget>() is { Box: { IsEmpty: false } own } ? own : child.WidgetBounds();
        var placement = Matrix3x2.CreateScale(child.Scale);
        if (child.Rotation != 0)
            placement *= Matrix3x2.CreateRotation(child.Rotation * (MathF.PI / 180));
        return box.Through(placement);
    }

    private static void Widen(List<float> lengths, int at, float length)
    {
        if (at == lengths.Count)
            lengths.Add(length);
        else
            lengths[at] = Math.Max(lengths[at], length);
    }

    private static float Length(List<float> lengths, float gap)
    {
        float all = Math.Max(0, lengths.Count - 1) * gap;
        for (int i = 0; i < lengths.Count; i++)
            all += lengths[i];
        return all;
    }
}
