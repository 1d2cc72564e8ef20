using System.Numerics;

namespace Engine.Widgets;

/// <summary>
/// A text that the player types. An input method may hold a part of it unfinished, as Korean, Japanese and
/// Chinese need; that part is seen, but not yet in <see cref="Text"/>.
/// </summary>
public class TextInput : ValueControl
{
    private const char DOT = '\u2022';

    private readonly TypedText typed = new();
    private string unfinished = "";
    private Caret? caret;

    /// <summary>Shows the text.</summary>
    [Required]
    public Label? Label { get; set; }

    /// <summary>Seen while there is no text.</summary>
    public Node? Hint { get; set; }

    /// <summary>The most characters that fit; 0 is no limit.</summary>
    public int Limit
    {
        get => typed.Limit;
        set => typed.Limit = value;
    }

    /// <summary>Whether Enter begins another line instead of submitting.</summary>
    public bool Multiline
    {
        get => typed.Multiline;
        set => typed.Multiline = value;
    }

    /// <summary>Whether it takes the keys as soon as it is seen, since there is nothing else to do there.</summary>
    public bool Eager { get; set; }

    /// <summary>Shows dots, as for a password.</summary>
    public bool Secret { get; set; }

    /// <summary>Setting tells the listeners, when it is a change.</summary>
    public string Text
    {
        get => typed.Text;
        set => Edit(() => typed.Set(value));
    }

    /// <summary>Enter was pressed, or the done key of a phone.</summary>
    [Authored("submit")]
    public Signal Submitted => field ??= new Signal();

    public bool IsTyping => App.Input.Typing == this;

    /// <summary>Where the next letter goes, in the world; the list of an input method opens there.</summary>
    public Vector2 CaretPosition => caret?.Node.WorldPosition ?? Node.WorldPosition;

    /// <summary>Shows a text without telling anybody.</summary>
    public void Show(string text)
    {
        typed.Set(text);
        Refresh();
    }

    protected override void OnCreated() => Refresh();

    protected override void OnShown()
    {
        base.OnShown();
        if (Eager)
            App.Input.Typing ??= this;
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        App.Input.StopTyping(this);
    }

    protected internal override void OnClick()
    {
        App.Input.Typing = this;
        if (Label != null)
            typed.MoveTo(PlaceNear(Label, App.Input.Position));
        Refresh();
        base.OnClick();
    }

    internal void BeginTyping()
    {
        if (Label != null)
            caret ??= Caret.Of(Label);
        Refresh();
    }

    internal void EndTyping()
    {
        // What the input method still held is what the player meant.
        Insert(unfinished);
        typed.MoveTo(typed.Text.Length);
        Refresh();
    }

    internal void Insert(string letters)
    {
        unfinished = "";
        Edit(() => typed.Insert(letters));
    }

    internal void Compose(string letters)
    {
        if (typed.AllSelected && letters != "")
            Edit(typed.Clear);
        unfinished = typed.Fitting(letters);
        Refresh();
    }

    internal void Press(EditKey key)
    {
        // While an input method holds letters, the keys are for it.
        if (unfinished != "")
            return;
        switch (key)
        {
            case EditKey.Enter when Multiline:
                Insert("\n");
                break;
            case EditKey.Enter:
                App.Input.Typing = null;
                Submitted.Raise();
                break;
            case EditKey.Tab:
                App.Input.Typing = Next();
                break;
            case EditKey.Copy or EditKey.Cut when Secret:
                break;
            case EditKey.Copy:
                App.Device.Clipboard = Text;
                break;
            case EditKey.Cut:
                App.Device.Clipboard = Text;
                Edit(typed.Clear);
                break;
            case EditKey.Paste:
                Insert(App.Device.Clipboard);
                break;
            default:
                Edit(() => typed.Press(key));
                break;
        }
    }

    /// <summary>The next text to be typed in the same form; after the last one the first.</summary>
    private TextInput Next()
    {
        for (Node? form = Node.Parent; form != null; form = form.Parent)
        {
            if (form.GetAll<TextInput>() is { Count: > 1 } texts)
                return texts[(texts.IndexOf(this) + 1) % texts.Count];
        }
        return this;
    }

    private void Edit(Action change)
    {
        string before = typed.Text;
        change();
        Refresh();
        if (typed.Text != before)
            TellChange();
    }

    private void Refresh()
    {
        string shown = typed.Text.Insert(typed.Caret, unfinished);
        Hint?.Active = shown == "";
        if (Label == null)
            return;
        Label.HasTags = false;
        Label.Text = Secret ? new string(DOT, Letters(shown)) : shown;
        if (Created)
            caret?.Show(IsTyping, Letters(shown[..(typed.Caret + unfinished.Length)]), typed.AllSelected);
    }

    private int PlaceNear(Label label, Vector2 world)
    {
        var point = label.Node.ToLocal(world);
        int best = 0;
        float nearest = float.MaxValue;
        for (int i = 0; i <= typed.Text.Length; i++)
        {
            if (i < typed.Text.Length && char.IsLowSurrogate(typed.Text[i]))
                continue;
            float distance = Vector2.DistanceSquared(label.PlaceOf(Letters(typed.Text[..i])), point);
            if (distance >= nearest)
                continue;
            nearest = distance;
            best = i;
        }
        return best;
    }

    /// <summary>A label counts an emoji of two characters once.</summary>
    private static int Letters(string text) => text.EnumerateRunes().Count();
}
