namespace Game.Events.Marble;

/// <summary>A field of the board.</summary>
public class UIEventMarble_CellBase : Component
{
    public virtual void SetData(EventMarbleBoard info) { }
}

/// <summary>A field on which something lies.</summary>
public sealed class UIEventMarble_CellItem : UIEventMarble_CellBase
{
    public Label mCountLabel = null!;
    public Node mItemParent = null!;

    public override void SetData(EventMarbleBoard info)
    {
        mCountLabel.Text = UIUtils.GetCountComma(info.count);
        UIUtils.CreateItem(mItemParent)?.SetItem(info.itemId, isShowShadow: false);
    }
}

/// <summary>A field that gives more dice.</summary>
public sealed class UIEventMarble_CellLabel : UIEventMarble_CellBase
{
    public Label mCountLabel = null!;

    public override void SetData(EventMarbleBoard info) => mCountLabel.Text = $"+{Math.Abs(info.parameter)}";
}
