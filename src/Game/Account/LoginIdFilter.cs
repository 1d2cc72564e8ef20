namespace Game.Account;

/// <summary>Keeps out of an ID what nobody can see: blanks around it, and the wide blank of East Asian keyboards.</summary>
internal sealed class LoginIdFilter
{
    private string mPreID = "";

    /// <summary>Called at every change. A refused text makes way for the last one that was accepted.</summary>
    public void Apply(TextInput input)
    {
        string typed = input.Text.Trim();
        if (!GameTableManager.CheckingSpecialText(typed))
            mPreID = typed;
        if (input.Text != mPreID)
            input.Show(mPreID);
    }
}
