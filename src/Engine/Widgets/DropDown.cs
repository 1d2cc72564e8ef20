using System.Numerics;

namespace Engine.Widgets;

/// <summary>
/// Holds one of several texts. A click drops the list of them down; a click, the arrow keys or the wheel lead through it.
/// </summary>
public class DropDown : ValueControl
{
    private readonly List<Node> lines = [];
    private IReadOnlyList<string> choices = [];
    private int chosen = -1;
    private int marked;
    private Vector2 pointer;

    /// <summary>Shows what was chosen.</summary>
    [Required]
    public Label? Label { get; set; }

    /// <summary>What drops down. Its panel clips, and may lie above all that stands around.</summary>
    [Required]
    public ScrollView? List { get; set; }

    /// <summary>The line that all others are copies of: an area to touch, with a label.</summary>
    [Required]
    public TouchArea? Line { get; set; }

    /// <summary>Lies on the line that Enter would choose.</summary>
    public Node? Mark { get; set; }

    /// <summary>How many lines are seen at once.</summary>
    public int MostSeen { get; set; } = 6;

    public IReadOnlyList<string> Choices
    {
        get => choices;
        set
        {
            choices = value;
            Show(value.Count > 0 ? 0 : -1);
        }
    }

    /// <summary>The place of what was chosen; -1 while there is nothing. Setting it tells the listeners, when it is a change.</summary>
    [Templates.NotAuthored]
    public int Index
    {
        get => chosen;
        set
        {
            if (chosen == value)
                return;
            Show(value);
            TellChange();
        }
    }

    public string Text => chosen >= 0 && chosen < choices.Count ? choices[chosen] : "";
    public bool IsOpen => App.Input.Dropped == this;

    protected internal override bool Idle => !IsOpen;

    private float Height => Line?.Node.Get<Widget>()?.Height ?? 0;

    /// <summary>Shows a choice without telling anybody.</summary>
    public void Show(int index)
    {
        chosen = index;
        Label?.Text = Text;
    }

    protected override void OnCreated() => SetOpen(false);

    /// <summary>The mark follows the mouse.</summary>
    protected override void OnFrame()
    {
        if (pointer == App.Input.Position)
            return;
        pointer = App.Input.Position;
        int under = lines.FindIndex(line => line.Active && line.Get<TouchArea>()!.Contains(pointer));
        if (under >= 0 && List?.Panel?.Hides(pointer) == false)
            MarkLine(under);
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        if (IsOpen)
            App.Input.Dropped = null;
    }

    protected internal override void OnClick()
    {
        App.Input.Dropped = IsOpen || choices.Count == 0 ? null : this;
        base.OnClick();
    }

    internal void BeginChoosing()
    {
        SetOpen(true);
        PutLines();
        MarkLine(Math.Max(0, chosen));
    }

    internal void EndChoosing() => SetOpen(false);

    /// <summary>Whether a touch is for the list, and not for what lies around it.</summary>
    internal bool Holds(TouchArea? area) => area == this || (area != null && List != null && (area == List || area.Node.IsBelow(List.Node)));

    internal void Press(EditKey key)
    {
        switch (key)
        {
            case EditKey.Up:
                MarkLine(marked - 1);
                break;
            case EditKey.Down:
                MarkLine(marked + 1);
                break;
            case EditKey.Home:
                MarkLine(0);
                break;
            case EditKey.End:
                MarkLine(choices.Count - 1);
                break;
            case EditKey.Enter or EditKey.Space:
                Choose(marked);
                break;
        }
    }

    private void Choose(int index)
    {
        App.Input.Dropped = null;
        Index = index;
    }

    private void SetOpen(bool isOpen)
    {
        List?.Node.Active = isOpen;
        Line?.Node.Active = false;
    }

    private void PutLines()
    {
        if (List is not { Panel: { } panel } list || Line is not { } line)
            return;
        while (lines.Count < choices.Count)
        {
            int index = lines.Count;
            Node made = line.Node.Copy(list.Node);
            made.Position = line.Node.Position - new Vector2(0, Height * index);
            made.Get<TouchArea>()!.Clicked.Add(() => Choose(index));
            lines.Add(made);
        }
        for (int i = 0; i < lines.Count; i++)
        {
            lines[i].Active = i < choices.Count;
            if (lines[i].Active)
                lines[i].Get<Label>(Search.Below)?.Text = choices[i];
        }
        float seen = Height * Math.Min(choices.Count, MostSeen);
        Vector2 top = line.Node.Position + new Vector2(0, Height / 2);
        panel.Clip = new Rect(panel.Clip.X, top.Y - seen, panel.Clip.Width, seen);
        float length = Height * choices.Count;
        list.Extent = () => new Rect(panel.Clip.X, top.Y - length, panel.Clip.Width, length);
    }

    /// <summary>Goes to a line, which is brought into sight.</summary>
    private void MarkLine(int index)
    {
        marked = Math.Clamp(index, 0, Math.Max(0, choices.Count - 1));
        if (List is not { Panel: { } panel } list || marked >= lines.Count)
            return;
        Vector2 place = lines[marked].Position;
        Mark?.Position = place;
        float above = place.Y + Height / 2 - panel.ClipArea.Top, below = panel.ClipArea.Bottom - (place.Y - Height / 2);
        if (above > 0 || below > 0)
            list.MoveBy(new Vector2(0, above > 0 ? -above : below));
    }
}
