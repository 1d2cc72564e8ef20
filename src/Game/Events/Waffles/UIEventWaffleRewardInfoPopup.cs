namespace Game.Events.Waffles;

/// <summary>What the three boxes can give.</summary>
[Window(30089)]
public sealed class UIEventWaffleRewardInfoPopup : UIClosableWindow
{
    private const string COUNT = "x{0}";

    public Node[] mHeartItemParents = [];
    public Label[] mHeartItemCountLabels = [];
    public Node[] mPieceItemParents = [];
    public Label[] mPieceItemCountLabels = [];
    public Node[] mGoldItemParents = [];
    public Label[] mGoldItemCountLabels = [];

    private readonly List<UIStandardItem?>[] mStandardItems = [[], [], []];

    public void SetItemInfo(int heartGachaIndex, int pieceGachaIndex, int goldGachaIndex)
    {
        Show(heartGachaIndex, mHeartItemParents, mHeartItemCountLabels, mStandardItems[0]);
        Show(pieceGachaIndex, mPieceItemParents, mPieceItemCountLabels, mStandardItems[1]);
        Show(goldGachaIndex, mGoldItemParents, mGoldItemCountLabels, mStandardItems[2]);
    }

    private static void Show(int group, Node[] places, Label[] counts, List<UIStandardItem?> items) =>
        EventLots.Show(GameTableManager.Instance.GetGachaGroup(group), places, counts, items, COUNT);
}
