namespace Game.UI.Lists;

/// <summary>
/// Where the cells of a list lie. Lines follow each other in the direction of scrolling; each holds as many
/// cells as the view has room for.
/// </summary>
internal readonly struct ListGrid
{
    private readonly Vector2 first;
    private readonly Rect view;

    /// <param name="view">What is seen of the list while it stands at its start.</param>
    /// <param name="softness">How much of the view's edges fades.</param>
    /// <param name="isHorizontal">Whether the list scrolls sideways.</param>
    /// <param name="row">The rectangle of a row around its own origin.</param>
    /// <param name="size">The size of a cell, or zero for that of a row.</param>
    /// <param name="padding">Between the cells.</param>
    /// <param name="spareLines">Lines beyond those that can be seen.</param>
    public ListGrid(Rect view, Vector2 softness, bool isHorizontal, Rect row, Vector2 size, Vector2 padding, int spareLines)
    {
        IsHorizontal = isHorizontal;
        this.view = view;
        if (row.IsEmpty)
            row = Rect.Around(Vector2.Zero, size);
        Cell = Vector2.Max((size == Vector2.Zero ? row.Size : size) + padding, Vector2.One);
        float bound = MathF.Round(Math.Abs(Along(view.Size)) / 2 - Math.Abs(Along(softness)));
        ViewLength = 2 * bound;
        Vector2 seen = view.Size / Cell;
        PerLine = Math.Max(1, (int)(isHorizontal ? seen.Y : seen.X));
        Lines = spareLines + (int)MathF.Round(isHorizontal ? seen.X : seen.Y);
        float across = (PerLine - 1) / 2f;
        first = view.Center - row.Center + (isHorizontal
            ? new Vector2(row.Width / 2 - bound, Cell.Y * across)
            : new Vector2(-Cell.X * across, bound - row.Height / 2));
    }

    public bool IsHorizontal { get; }

    /// <summary>Room before the first line, for something that isn't a row.</summary>
    public float Head { get; init; }

    /// <summary>Room after the last line, where something stands before the list's end.</summary>
    public float Tail { get; init; }

    /// <summary>How far the whole grid was moved among its rows.</summary>
    public Vector2 Shift { get; init; }

    /// <summary>From one cell to the next.</summary>
    public Vector2 Cell { get; }

    /// <summary>The cells of a line.</summary>
    public int PerLine { get; }

    /// <summary>The lines that have rows.</summary>
    public int Lines { get; }

    /// <summary>How much of the list is seen between its soft edges.</summary>
    public float ViewLength { get; }

    /// <summary>From line to line.</summary>
    public float Step => IsHorizontal ? Cell.X : Cell.Y;
    public int RowCount => Lines * PerLine;

    public int LineOf(int index) => index / Math.Max(1, PerLine);

    public float ContentLength(int count) => Head + LineOf(count + PerLine - 1) * Step + Tail;

    /// <summary>How far the list is scrolled when a line comes first. What lies before the first one is seen with it.</summary>
    public float OffsetOf(int line) => line == 0 ? 0 : Head + line * Step;

    public Vector2 PlaceOf(int index)
    {
        int line = LineOf(index), place = index - line * PerLine;
        return first + Shift + Way(-Head) + (IsHorizontal ? new Vector2(line * Cell.X, -place * Cell.Y) : new Vector2(place * Cell.X, -line * Cell.Y));
    }

    /// <summary>The first index that has a row when the list is scrolled so far. Lines to spare lie on both sides.</summary>
    public int FirstIndex(float offset, int count)
    {
        float seen = Math.Abs(Along(view.Size));
        float start = offset - Head - (seen - ViewLength) / 2;
        float spare = Math.Max(0, (Lines - 1) * Step - seen);
        int last = Math.Max(0, LineOf(count + PerLine - 1) - Lines);
        return Math.Clamp((int)MathF.Floor((start - spare / 2) / Step), 0, last) * PerLine;
    }

    /// <summary>How far a movement of the rows scrolls the list.</summary>
    public float Along(Vector2 way) => IsHorizontal ? -way.X : way.Y;

    /// <summary>The movement of the rows that scrolls the list so far.</summary>
    public Vector2 Way(float offset) => IsHorizontal ? new Vector2(-offset, 0) : new Vector2(0, offset);

    /// <summary>Everything that can be scrolled to, in the space of the rows; never less than the view.</summary>
    public Rect Extent(int count)
    {
        float more = Math.Max(0, ContentLength(count) - ViewLength);
        return (IsHorizontal
            ? new Rect(view.X, view.Y, view.Width + more, view.Height)
            : new Rect(view.X, view.Y - more, view.Width, view.Height + more)).Moved(Shift);
    }
}
