namespace Workshop.Console;

/// <summary>Where commands are typed and answered. The button beside the board shows and hides it.</summary>
public sealed class ConsoleWindow : Component
{
    public Node mSheet = null!;
    public LinePaper mOutput = null!;
    public TextInput mInput = null!;

    /// <summary>Runs a command.</summary>
    public Func<string, string>? Typed { get; set; }

    public void OnSubmit()
    {
        string line = mInput.Text;
        mInput.Text = "";
        App.Input.Typing = mInput;
        if (line == "")
            return;
        mOutput.Add($"> {line}");
        if (Typed?.Invoke(line) is { Length: > 0 } reply)
            mOutput.Add(reply.TrimEnd());
    }

    public void Toggle()
    {
        mSheet.Active = !mSheet.Active;
        App.Input.Typing = mSheet.Active ? mInput : null;
    }
}
