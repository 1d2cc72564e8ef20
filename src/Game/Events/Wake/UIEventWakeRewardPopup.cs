namespace Game.Events.Wake;

/// <summary>What a battery can give.</summary>
[Window(30057)]
public sealed class UIEventWakeRewardPopup : UIClosableWindow
{
    private const int LOTS = 1001;

    public Node[] mItemParents = [];
    public Label[] mCounts = [];

    private readonly List<UIStandardItem?> mItems = [];

    protected override void OnShown()
    {
        base.OnShown();
        EventLots.Show(GameTableManager.Instance.GetGachaGroup(LOTS), mItemParents, mCounts, mItems, "{0}");
    }
}
