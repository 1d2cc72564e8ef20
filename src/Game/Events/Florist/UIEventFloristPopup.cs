namespace Game.Events.Florist;

/// <summary>A flower stand that takes flowers for gifts.</summary>
[Window(30067)]
public sealed class UIEventFloristPopup : UIEventPopup
{
    [SoundId] private const int BOUND_SOUND = 2150;
    private const string BOUQUET = "icon_event_florist_flower_{0:d2}";

    // Products that tell of themselves by a name of their own.
    private static readonly Dictionary<int, string> Sales = new()
    {
        [1001] = "florist_heart", [1002] = "florist_gold_500", [1003] = "florist_unknown_2", [1004] = "florist_gold_10000_{0}",
        [1005] = "florist_dia_30", [1006] = "florist_ticket",
    };

    public UIListView mFloristScrollList = null!;
    public Sprite mFlower = null!;
    public Label mFloristCount = null!;

    /// <summary>Flowers that fly into the vase.</summary>
    public Node mFlying = null!;
    public Motion mBounce = null!;

    /// <summary>How many flowers make the bouquet larger.</summary>
    public int[] mFlowerIndexArray = [10, 40, 70];

    private List<EventFloristTable> mFloristTable = [];

    public void OnReceiveItem(int index)
    {
        int bought = Record.BoughtOf(index);
        WebManager.Instance.RequestFloristBuy((short)index, reply =>
        {
            if (CheckReply(reply) && reply.body is RSEventFloristBuyPacketBody { received: var received })
                OnBought(index, bought, received);
        });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mFloristTable = [.. GameTableManager.Instance.Rows<EventFloristTable>()];
        mFloristScrollList.OnUpdateItem = OnScrollUpdateItem;
        mFloristScrollList.Init();
        mFloristScrollList.SetItemCount(mFloristTable.Count, UIListView.ItemInitType.Reset);
    }

    protected override void Begin() => mFlying.Active = Record.Flowers > 0;

    protected override void Refresh()
    {
        mFloristCount.Text = UIUtils.GetCountComma(Record.Flowers);
        mFlower.SetSprite(string.Format(BOUQUET, mFlowerIndexArray.TakeWhile(count => Record.Flowers >= count).Count()));
        mFloristScrollList.Refresh();
    }

    private void OnBought(int index, int boughtBefore, RewardItem[] received)
    {
        if (Sales.TryGetValue(index, out string? sale))
            AttributionManager.Instance.SendEvent(string.Format(sale, boughtBefore), $"{Master.id}");
        SoundManager.Instance.PlaySound(BOUND_SOUND);
        Reload();
        mBounce.Restart();
        ShowPrize(received, closeDelay: 0);
    }

    private void OnScrollUpdateItem(int index, Node row)
    {
        if (mFloristTable.IsInOfRange(index))
            row.Get<UIScrollItemReward_EventFlorist>()?.SetInfo(
                mFloristTable[index], Record.Flowers, Record.BoughtOf(mFloristTable[index].index), OnReceiveItem);
    }
}
