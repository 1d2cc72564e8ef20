namespace Game.Account;

/// <summary>Keeps out of a field what nobody can see or read elsewhere. A refused text makes way for the last accepted one.</summary>
/// <param name="trims">Takes blanks off both ends.</param>
/// <param name="allowsEmoji">The wide blank of East Asian keyboards is never allowed.</param>
/// <param name="isName">Keeps out what no name may hold, before somebody has grown fond of it.</param>
internal sealed class TypedFilter(bool trims = true, bool allowsEmoji = true, bool isName = false)
{
    private string accepted = "";

    /// <summary>Called at every change.</summary>
    public void Apply(TextInput input)
    {
        string typed = trims ? input.Text.Trim() : input.Text;
        if (IsAccepted(typed))
            accepted = typed;
        if (input.Text != accepted)
            input.Show(accepted);
    }

    private bool IsAccepted(string typed) => !GameTableManager.CheckingSpecialText(typed)
        && (allowsEmoji || !GameTableManager.CheckingEmoji(typed))
        && !(isName && typed.Any(NameSigns.IsMarkup));
}
