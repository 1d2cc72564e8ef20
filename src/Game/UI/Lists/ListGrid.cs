namespace Game.UI.Lists;

/// <summary>
/// Where the cells of a list lie. Lines follow each other in the direction of scrolling; each holds as many
/// cells as the view has room for.
/// </summary>
internal readonly struct ListGrid
{
    private readonly Vector2 cell;
    private readonly Vector2 first;
    private readonly Rect view;
    private readonly int perLine;
    private readonly int lines;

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
        cell = Vector2.Max((size == Vector2.Zero ? row.Size : size) + padding, Vector2.One);
        float bound = MathF.Round(Math.Abs(Along(view.Size)) / 2 - Math.Abs(Along(softness)));
        ViewLength = 2 * bound;
        Vector2 seen = view.Size / cell;
        perLine = Math.Max(1, (int)(isHorizontal ? seen.Y : seen.X));
        lines = spareLines + (int)MathF.Round(isHorizontal ? seen.X : seen.Y);
        float across = (perLine - 1) / 2f;
        first = view.Center - row.Center + (isHorizontal
            ? new Vector2(row.Width / 2 - bound, cell.Y * across)
            : new Vector2(-cell.X * across, bound - row.Height / 2));
    }

    public bool IsHorizontal { get; }

    /// <summary>How much of the list is seen between its soft edges.</summary>
    public float ViewLength { get; }

    /// <summary>From line to line.</summary>
    public float Step => IsHorizontal ? cell.X : cell.Y;
    public int RowCount => lines * perLine;

    public int LineOf(int index) => index / Math.Max(1, perLine);

    public float ContentLength(int count) => LineOf(count + perLine - 1) * Step;

    public Vector2 PlaceOf(int index)
    {
        int line = LineOf(index), place = index - line * perLine;
        return first + (IsHorizontal ? new Vector2(line * cell.X, -place * cell.Y) : new Vector2(place * cell.X, -line * cell.Y));
    }

    /// <summary>The first index that has a row when the list is scrolled so far. Lines to spare lie on both sides.</summary>
    public int FirstIndex(float offset, int count)
    {
        float seen = Math.Abs(Along(view.Size));
        float start = offset - (seen - ViewLength) / 2;
        float spare = Math.Max(0, (lines - 1) * Step - seen);
        int last = Math.Max(0, LineOf(count + perLine - 1) - lines);
        return Math.Clamp((int)MathF.Floor((start - spare / 2) / Step), 0, last) * perLine;
    }

    /// <summary>How far a movement of the rows scrolls the list.</summary>
    public float Along(Vector2 way) => IsHorizontal ? -way.X : way.Y;

    /// <summary>The movement of the rows that scrolls the list so far.</summary>
    public Vector2 Way(float offset) => IsHorizontal ? new Vector2(-offset, 0) : new Vector2(0, offset);

    /// <summary>Everything that can be scrolled to, in the space of the rows; never less than the view.</summary>
    public Rect Extent(int count)
    {
        float more = Math.Max(0, ContentLength(count) - ViewLength);
        return IsHorizontal
            ? new Rect(view.X, view.Y, view.Width + more, view.Height)
            : new Rect(view.X, view.Y - more, view.Width, view.Height + more);
    }
}
