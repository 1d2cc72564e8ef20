namespace Game.Passes;

/// <summary>A pass: a way of many steps with gifts on both sides. Those on one side are for whoever has the pass.</summary>
public abstract class UIPassWindow : UIEventBasePopup, IDayWindow
{
    /// <summary>Pulls the list to its place before anybody sees it.</summary>
    private const float AT_ONCE = 1000;
    private const int TEXT_BOUGHT = 1004023;

    public UIListView mListView = null!;

    /// <summary>Sells the pass.</summary>
    public Button mPaidBuyButton = null!;
    public Label mPrice = null!;

    /// <summary>Says that the price is only played.</summary>
    public Node mNoCharge = null!;

    /// <summary>Stands there instead once the player has the pass.</summary>
    public Node mOwned = null!;
    public UIPassFigure mFigure = null!;

    /// <summary>The pass itself, which has the same number in the shop and at the store.</summary>
    protected abstract int Pass { get; }
    protected abstract bool IsOwned { get; }
    protected abstract int StepCount { get; }

    /// <summary>How many steps the player has reached.</summary>
    protected abstract int ReachedCount { get; }

    private protected static UserManager User => UserManager.Instance;

    public abstract void OnScrollUpdateItem(int index, Node row);

    /// <summary>The day's gift counts for the passes, too.</summary>
    public void ShowNewDay() => User.RequestAttendData(ShowAnew);

    public virtual void Refresh()
    {
        mListView.Refresh();
        SetBuyPaidButton();
    }

    public void SetBuyPaidButton()
    {
        mPaidBuyButton.Node.Active = mNoCharge.Active = !IsOwned;
        mOwned.Active = IsOwned;
        if (!IsOwned)
            InAppPurchaseManager.Instance.OpenStore(ShowPrice);
    }

    public void OnBuyPaidClick()
    {
        if (!IsOwned && GameTableManager.GetNullableData<ShopTable>(Pass) is { } row)
            UIUtils.CreateShopBuyPopup(row, BuyPaidCallback);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mListView.OnUpdateItem = OnScrollUpdateItem;
        mListView.Init();
    }

    /// <param name="first">The step that the list begins with, as far as it reaches.</param>
    protected void Open(int first)
    {
        mListView.SetItemCount(StepCount, UIListView.ItemInitType.None);
        Refresh();
        mListView.SetFocus(first, AT_ONCE);
        mFigure.GoTo(mListView, Pass, ReachedCount);
    }

    /// <summary>Shows what a claim has brought.</summary>
    protected void ShowGift(RSCallBackData reply, Func<PacketBody?, RewardItem[]?> received)
    {
        if (!reply.success)
            return;
        Refresh();
        UIUtils.ShowRewardPopup(received(reply.body) ?? []);
    }

    private void ShowPrice()
    {
        string price = InAppPurchaseManager.Instance.GetProductPrice(Pass);
        mPrice.Text = price;
        mPaidBuyButton.SetButtonEnable_image(price != "", "button_green", "button_disabled");
    }

    private void BuyPaidCallback(RSCallBackData reply)
    {
        if (!reply.success)
            return;
        Refresh();
        UIWindowToast.Open(GameTableManager.GetText(TEXT_BOUGHT), 1);
    }
}
