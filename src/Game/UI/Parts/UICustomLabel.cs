namespace Game.UI.Parts;

/// <summary>A label that shows a text of the text table, in whatever language is on, also while it is hidden.</summary>
public class UICustomLabel : UILocailLabel
{
    /// <summary>The text id; a negative one leaves the text as it is.</summary>
    [TextId]
    public int StringKey = -1;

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
            Text = GameTableManager.GetText(StringKey);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Own(UIEvent.AddEvent<EventLangueChange>(_ => ReplaceText()), forLife: true);
        ReplaceText();
    }
}
