namespace Game.UI.Parts;

/// <summary>A label that shows a text of the text table, in whatever language is on, also while it is hidden.</summary>
public class UICustomLabel : UILocailLabel
{
    /// <summary>The text id; a negative one leaves the text as it is.</summary>
    [TextId]
    public int StringKey = -1;

    // Until then the label is still being filled in.
    private bool isCreated;

    /// <summary>What code writes stays, also when the language changes.</summary>
    public override string Text
    {
        get => base.Text;
        set
        {
            if (isCreated)
                StringKey = -1;
            base.Text = value;
        }
    }

    public int mStringKey
    {
        get => StringKey;
        set
        {
            if (StringKey == value)
                return;
            StringKey = value;
            ReplaceText();
        }
    }

    public void ReplaceText()
    {
        if (StringKey >= 0)
            base.Text = GameTableManager.GetText(StringKey);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        isCreated = true;
        Own(UIEvent.AddEvent<EventLangueChange>(_ => ReplaceText()), forLife: true);
        ReplaceText();
    }
}
