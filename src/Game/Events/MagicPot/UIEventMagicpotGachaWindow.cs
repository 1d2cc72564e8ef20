/*
 * Shows the possible prizes of the heart pot and the coin pot side by side. SetItemInfo has to run
 * first, as it loads both groups, fills the two lists and keeps the groups for the probability
 * popup.
 */
namespace Game.Events.MagicPot;

/// <summary>What can come out of each pot.</summary>
[Window(30070)]
public sealed class UIEventMagicpotGachaWindow : UIClosableWindow
{
    private const string COUNT = "x{0}";

    public Node[] mHeartItemParents = [];
    public Label[] mHeartItemCountLabels = [];
    public Node[] mGoldItemParents = [];
    public Label[] mGoldItemCountLabels = [];
    public Node mSpriteButton = null!;

    private readonly List<UIStandardItem?> mHeartItems = [];
    private readonly List<UIStandardItem?> mGoldItems = [];
    /// <summary>
    /// Hearts at 0, coins at 1; empty until SetItemInfo has run.
    /// </summary>
    private List<GachaTable>?[] mGachaTable = [];

    public void SetItemInfo(int heartGachaIndex, int goldGachaIndex)
    {
        mGachaTable = [GameTableManager.Instance.GetGachaGroup(heartGachaIndex), GameTableManager.Instance.GetGachaGroup(goldGachaIndex)];
        EventLots.Show(mGachaTable[0], mHeartItemParents, mHeartItemCountLabels, mHeartItems, COUNT);
        EventLots.Show(mGachaTable[1], mGoldItemParents, mGoldItemCountLabels, mGoldItems, COUNT);
        // The way to OnGachaProbability is offered only where IsKor holds.
        mSpriteButton.Active = UITermsOfServicePopup.IsKor();
    }

    public void OnGachaProbability() => UIManager.Instance.OpenModalWindow<UIGachaProbabilityPopup>()?.ShowDraws(mGachaTable);
}
