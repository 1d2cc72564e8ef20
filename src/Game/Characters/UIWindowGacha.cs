namespace Game.Characters;

/// <summary>Draws a helper out of a machine: once a day for free, else for a ticket, gold or diamonds.</summary>
[Window(30011)]
public sealed class UIWindowGacha : UIClosableWindow
{
    private const short FOR_GOLD = 0;
    private const short FOR_DIAMONDS = 1;
    private const string DRAWING = "gacha_bg";
    private const string DRAWN = "drawn";
    private const string IDLE = "idle";
    private const int TEXT_FREE_IN = 1009006;
    private const int TEXT_TICKETS = 1009009;
    private const int TEXT_CHEAPER = 1019037;

    public Node mGoldPriceIcon = null!;
    public Node mTicketPriceIcon = null!;

    /// <summary>The price in gold, or one ticket.</summary>
    public Label mGoldPriceText = null!;
    public Label mDiamondPriceText = null!;

    /// <summary>In place of the price while an event makes it cheaper.</summary>
    public Node mDiamondDiscount = null!;
    public Label mDiamondOldPriceText = null!;
    public Label mDiamondPercentText = null!;
    public Label mDiamondDiscountPriceText = null!;
    public Node mGachaTicketObj = null!;
    public Label mGachaTicketAmount = null!;

    /// <summary>What is seen while a draw is free, and what otherwise.</summary>
    public Node[] mGachaBtn = [];
    public Label mFreeTimeLabel = null!;
    public Node mFreeTimeGroup = null!;

    /// <summary>The machine.</summary>
    public Animator mGachaAni = null!;

    /// <summary>Somebody who comes more often than the others.</summary>
    public Node mProbUpCharacterGroup = null!;
    public UIInvenItemCharacter mProbUpCharacterItem = null!;
    public Label mProbUpCharacterName = null!;

    /// <summary>Leads to coins for a film.</summary>
    public UIAdMovie mAdMovie = null!;

    private DateTime mFreeGachaTime;
    private bool mIsFreeGacha;
    private int mGachaTicketCount;

    /// <summary>What lies in the egg until it opens.</summary>
    private RewardItem drawn;

    private static ContentsConfiguration Rules => GameTableManager.Instance.ContentsConf!;

    /// <summary>The event that makes diamond draws cheaper, while it runs.</summary>
    private static EventMasterData? Sale =>
        UserManager.Instance.IsOpenedEvent(LimitedEvent.GACHA) is not 0 and var id ? UserManager.Instance.GetEventMasterData(id) : null;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mFreeGachaTime = UIUtils.GetUnixTime(UserManager.Instance.GetGachaTime());
        mIsFreeGacha = Rules.freeGachaTime > 0;
        mFreeTimeGroup.Active = mIsFreeGacha;
        mGachaTicketCount = InventoryManager.Instance.GetInventoryInfo<SpecialItem>(ItemType.Special, InventoryManager.GACHA_TICKET)?.mCount ?? 0;
        SetGachaBtn();
        SetProbUpCharacter(GetProbUpCharacter());
    }

    public void OnFreeGacha()
    {
        App.Input.Lock(this, this);
        WebManager.Instance.RequestShopFreeGacha(GachaCallBack);
    }

    public void OnGoldGacha()
    {
        bool hasTicket = mGachaTicketCount > 0;
        if (!hasTicket && !UIUtils.GoodsCheck(GoodsType.Gold, Rules.gachaPriceGold, isCheckOnly: false))
            return;
        App.Input.Lock(this, this);
        WebManager.Instance.RequestShopGacha(FOR_GOLD, (short)(hasTicket ? 1 : 0), GachaCallBack);
    }

    public void OnDiamondGacha()
    {
        if (!UIUtils.GoodsCheck(GoodsType.Diamond, Sale?.param2 ?? Rules.gachaPriceDia, isCheckOnly: false))
            return;
        App.Input.Lock(this, this);
        WebManager.Instance.RequestShopGacha(FOR_DIAMONDS, 0, GachaCallBack);
    }

    /// <summary>The machine has stopped, and an egg lies in its tray.</summary>
    public void ShowGachaResult()
    {
        App.Input.Unlock(this);
        if (UIUtils.GetItemType(drawn.itemId) == ItemType.Character)
            UIUtils.CreateGachaResult(drawn.itemId, gacha: 1, Rest);
        else
            UIManager.Instance.OpenModalWindow<UIRewardSinglePopUp>(new UIRewardPopUpData { mRewards = [drawn], mCloseCallback = Rest });
    }

    public void OnClickCollectGold() => UIUtils.CreateShopUI(ShopTabTalbeType.Gold);

    public void OnGachaProbability() => UIManager.Instance.OpenModalWindow<UIGachaProbabilityPopup>();

    public override void OnClose() => UIManager.Instance.LoadHistory();

    public override bool IsKeyEscapeExcute() => true;

    internal void GachaCallBack(RSCallBackData reply)
    {
        if (reply.success)
        {
            drawn = reply.body switch
            {
                RSShopGachaPacketBody paid => Inside(paid.itemId, paid.quantity),
                RSShopFreeGachaPacketBody free => Inside(free.itemId, free.quantity),
                _ => default,
            };
            mGachaAni.Play(DRAWING);
            return;
        }
        App.Input.Unlock(this);
        UIUtils.WebErrPopup(reply.code, answer =>
        {
            if (answer != DialogButtonClickType.Confirm)
                return;
            if (reply.code == (int)ResponseError.GOLD_NOTENOUGH)
                UIUtils.CreateShopUI(ShopTabTalbeType.Gold);
            else if (reply.code == (int)ResponseError.DIAMOND_NOTENOUGH)
                UIUtils.CreateShopUI(ShopTabTalbeType.Diamond);
        });
    }

    /// <summary>Who comes clearly more often than anybody else; 0 for nobody.</summary>
    internal static int GetProbUpCharacter()
    {
        List<GachaTable> lots = [.. (GameTableManager.Instance.GetCharacterGachaGroup(FOR_DIAMONDS) ?? [])
            .OrderByDescending(lot => lot.probability).ThenBy(lot => lot.index)];
        return lots.Count < 2 || lots[1].probability >= lots[0].probability ? 0 : lots[0].itemId;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mGachaAni.Entered.Add(state =>
        {
            if (state == DRAWN)
                ShowGachaResult();
        });
    }

    protected override void OnShown()
    {
        base.OnShown();
        mAdMovie.UpdateCount();
        Own(UIEvent.AddEvent<EventFreeGoldAdCount>(_ => mAdMovie.UpdateCount()));
    }

    protected override void OnFrame()
    {
        if (mIsFreeGacha)
            SetGachaBtn();
    }

    // Pieces come in place of a helper who can't learn any more.
    private static RewardItem Inside(int item, int quantity) => new() { itemId = item, quantity = quantity, replaced = 1 };

    private void Rest()
    {
        mGachaAni.Play(IDLE);
        SetInfo(null);
    }

    private void SetGachaBtn()
    {
        long wait = (long)(mFreeGachaTime - UserManager.Instance.GetCurrentServerDateTime()).TotalSeconds;
        bool isFree = mIsFreeGacha && wait <= 0;
        (mGachaBtn[0].Active, mGachaBtn[1].Active) = (isFree, !isFree);
        if (isFree)
            return;
        UpdateBtn();
        if (mIsFreeGacha)
            mFreeTimeLabel.Text = UIUtils.StringFormat(TEXT_FREE_IN, UIUtils.GetTimeString(wait, TimeStringType.LongTimePattern3));
    }

    private void UpdateBtn()
    {
        bool hasTicket = mGachaTicketCount > 0;
        mGachaTicketObj.Active = mTicketPriceIcon.Active = hasTicket;
        mGoldPriceIcon.Active = !hasTicket;
        mGoldPriceText.Text = hasTicket ? "1" : UIUtils.GetCountComma(Rules.gachaPriceGold);
        mGachaTicketAmount.Text = UIUtils.StringFormat(TEXT_TICKETS, UIUtils.GetCountComma(mGachaTicketCount));
        mDiamondPriceText.Text = mDiamondOldPriceText.Text = UIUtils.GetCountComma(Rules.gachaPriceDia);
        EventMasterData? sale = Sale;
        mDiamondDiscount.Active = sale != null;
        mDiamondPriceText.Node.Active = sale == null;
        if (sale == null)
            return;
        mDiamondPercentText.Text = UIUtils.StringFormat(TEXT_CHEAPER, sale.param1);
        mDiamondDiscountPriceText.Text = UIUtils.GetCountComma(sale.param2);
    }

    private void SetProbUpCharacter(int index)
    {
        CharacterTable? helper = Rules.gachaProbUpOnOff > 0 ? GameTableManager.GetNullableData<CharacterTable>(index) : null;
        mProbUpCharacterGroup.Active = helper != null;
        if (helper is not { } row)
            return;
        mProbUpCharacterItem.SetInvenCharInfo(new UIWindowInven.CharacterUI { mIndex = index, mTable = row }, 0);
        mProbUpCharacterItem.SetIconColor(1, 1, 1, 1);
        mProbUpCharacterName.Text = GameTableManager.GetText(row.name);
    }
}
