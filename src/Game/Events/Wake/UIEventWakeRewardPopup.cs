/*
 * Shows what the WAKE_LOTS gacha group can give: each time the popup is shown, EventLots.Show gets
 * that group with the item parents and labels.
 */
namespace Game.Events.Wake;

/// <summary>What a battery can give.</summary>
[Window(30057)]
public sealed class UIEventWakeRewardPopup : UIClosableWindow
{
    public Node[] mItemParents = [];
    public Label[] mCounts = [];

    private readonly List<UIStandardItem?> mItems = [];

    protected override void OnShown()
    {
        base.OnShown();
        EventLots.Show(GameTableManager.Instance.GetGachaGroup(GameTables.WAKE_LOTS), mItemParents, mCounts, mItems, "{0}");
    }
}
