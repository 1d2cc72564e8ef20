namespace Game.UI.Parts;

/// <summary>Counts the letters of a field as soon as few more fit, so that nobody types on in vain.</summary>
public sealed class UILettersLeft : Component
{
    private const float NEARLY_FULL = 0.8f;

    public TextInput mInput = null!;
    public Label mCount = null!;

    protected override void OnCreated() => Own(mInput.Changed.Add(Count), forLife: true);
    protected override void OnShown() => Count();

    private void Count()
    {
        mCount.Node.Active = mInput.Limit > 0 && mInput.Text.Length >= mInput.Limit * NEARLY_FULL;
        mCount.Text = $"{mInput.Text.Length}/{mInput.Limit}";
    }
}
