namespace Workshop;

/// <summary>Lines of text that come one after the other. The last one is in sight; very old ones go.</summary>
public sealed class LinePaper : Component
{
    private const int MOST_LINES = 200;

    [Required]
    public ScrollView? mScroll;

    [Required]
    public Table? mTable;

    /// <summary>The line that all others are copies of.</summary>
    [Required]
    public Node? mItem;

    private readonly Queue<Node> lines = new();

    public IEnumerable<string> Lines => lines.Select(line => line.Get<Label>()?.Text ?? "");

    public void Add(string text)
    {
        if (mTable is not { } table || mItem is not { } item)
            return;
        if (lines.Count == MOST_LINES)
            lines.Dequeue().Destroy();
        Node line = item.Copy(table.Node);
        line.Active = true;
        line.Get<Label>()?.Text = text;
        lines.Enqueue(line);
        Run(ScrollToEnd());
    }

    public void Clear()
    {
        while (lines.TryDequeue(out Node? line))
            line.Destroy();
    }

    public IEnumerator<Wait> ScrollToEnd()
    {
        // The table has to know the new line first.
        yield return Wait.Frame;
        if (mScroll is not { Panel: { } panel } scroll)
            yield break;
        scroll.InvalidateBounds();
        scroll.MoveBy(new Vector2(0, Math.Max(0, panel.ClipArea.Bottom - scroll.Bounds.Bottom)));
    }

    protected override void OnCreated() => mItem?.Active = false;
}
