namespace Engine.Touching;

public sealed partial class Input
{
    private TextInput? typing;

    /// <summary>
    /// The text that takes what is typed. While there is one the window lets the input method speak, and shows
    /// a phone's keyboard.
    /// </summary>
    public TextInput? Typing
    {
        get => typing;
        set
        {
            if (typing == value)
                return;
            var before = typing;
            typing = value;
            before?.EndTyping();
            value?.BeginTyping();
        }
    }

    /// <summary>The list that has dropped down. Until something is chosen, or touched elsewhere, keys are for it.</summary>
    public DropDown? Dropped
    {
        get;
        set
        {
            if (field == value)
                return;
            DropDown? before = field;
            field = value;
            before?.EndChoosing();
            value?.BeginChoosing();
        }
    }

    internal void StopTyping(TextInput text)
    {
        if (typing == text)
            Typing = null;
    }

    private void Type(in RawEvent happened)
    {
        if (Typing is not { } text)
        {
            if (Locks.Any)
                return;
            if (Dropped != null)
                Dropped.Press(happened.Key);
            else if (happened.Key is EditKey.Enter or EditKey.Space)
                Confirm.Raise();
            else if (happened.Key >= EditKey.Up)
                Steered.Raise(happened.Key);
            return;
        }
        if (Locks.Stop(text.Node))
            return;
        switch (happened.Kind)
        {
            case RawKind.Text:
                text.Insert(happened.Text);
                break;
            case RawKind.Composition:
                text.Compose(happened.Text);
                break;
            case RawKind.Key:
                text.Press(happened.Key);
                break;
        }
    }
}
