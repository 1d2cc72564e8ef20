namespace Game.UI.Parts;

/// <summary>Counts the letters while somebody types and few more fit, so that he doesn't type on in vain.</summary>
public sealed class UILettersLeft : Component
{
    private const float NEARLY_FULL = 0.8f;

    public TextInput mInput = null!;
    public Label mCount = null!;

    protected override void OnFrame()
    {
        int letters = mInput.Text.Length;
        mCount.Node.Active = mInput.IsTyping && letters >= mInput.Limit * NEARLY_FULL;
        if (mCount.Node.Active)
            mCount.Text = UIUtils.GetCountOf(letters, mInput.Limit);
    }
}
