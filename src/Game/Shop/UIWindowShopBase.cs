namespace Game.Shop;

/// <summary>What all shops have in common: the way from a price to the purchase.</summary>
public abstract class UIWindowShopBase : UIClosableWindow
{
    private const int EMPTY_ROWS = 2;
    private const int TEXT_NOT_NOW = 11001001;
    private const int TEXT_TOP_LEVEL = 1200016;
    private const int TEXT_BOUGHT = 1004023;
    private const int TEXT_BY_MAIL = 1011030;

    public virtual void OnScrollUpdateItem(int index, Node row) { }
    public virtual void ShopBuyCallback(RSCallBackData data) => Note(data);
    public virtual void ShopGoodsBuyCallback(RSCallBackData data) => Note(data);

    /// <summary>Sells something, unless the player can't have it now. What an advert pays for comes without a question.</summary>
    public virtual void OnBuytem(ShopWrppingTable entry)
    {
        ShopTable row = entry.mTable;
        if (!UIUtils.GoodsCheck(row.moneyType, row.price, isCheckOnly: false) || !IsBuyItem(entry))
            return;
        if (row.moneyType == (short)GoodsType.Advertisement)
            WebManager.Instance.RequestShopBuy(row.index, ShopGoodsBuyCallback);
        else if (row.moneyType != (short)GoodsType.Cash && row.tab >= (short)ShopTabTalbeType.Characters)
            UIUtils.CreateShopBuyPopup(row, ShopBuyCallback);
        else
            UIUtils.CreateShopBuyPopup(row, ShopGoodsBuyCallback);
    }

    public override bool IsKeyEscapeExcute() => true;

    /// <summary>Says that something was bought, and whether it waits in the mailbox. A pack that doesn't is unpacked.</summary>
    protected static void ToastBought(RQBShopBuyPacketBody bought)
    {
        if (!bought.isMail && ThingsOf(bought.productId) is { Length: > 0 } things)
            UIUtils.ShowRewardPopup(things);
        else
            UIWindowToast.Open(GameTableManager.GetText(bought.isMail ? TEXT_BY_MAIL : TEXT_BOUGHT), 1);
    }

    /// <summary>Without a size, cells are as large as the row in the template.</summary>
    protected void ScorllListInit(UIListView list, ShopTabTalbeType tab, float cellWidth = 0, float cellHeight = 0)
    {
        list.OnUpdateItem = OnScrollUpdateItem;
        list.Init(cellWidth, cellHeight);
        int count = GameTableManager.Instance.GetShopTableCount(tab);
        list.SetItemCount(tab == ShopTabTalbeType.Characters ? count + EMPTY_ROWS : count, UIListView.ItemInitType.Reset);
    }

    /// <summary>What was in a pack; nothing for what is none.</summary>
    private static RewardItem[] ThingsOf(int product)
    {
        if (GameTableManager.GetNullableData<ShopTable>(product) is not { } row
            || UIUtils.GetPackage(row.itemId) is not { content: { } content, count: { } count })
            return [];
        return [.. content.Select((thing, i) => new RewardItem { itemId = thing, quantity = (int)count[i] * (row.itemCount + row.bonus) })];
    }

    private static bool IsBuyItem(ShopWrppingTable entry)
    {
        int refusal = entry.IsCountOld ? TEXT_NOT_NOW : IsAtTopLevel(entry.mTable.itemId) ? TEXT_TOP_LEVEL : 0;
        if (refusal != 0)
            UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, refusal);
        return refusal == 0;
    }

    private static bool IsAtTopLevel(int itemId) => UIUtils.GetItemType(itemId) == ItemType.Character
        && InventoryManager.Instance.GetCharacterLevel(itemId) is > 0 and var level
        && GameTableManager.GetNullableData<CharacterTable>(itemId) is { } helper && level >= helper.upgrade;

    private static void Note(RSCallBackData data)
    {
        if (data is not { success: true, body: RQBShopBuyPacketBody bought })
            return;
        ShopLog.UseItemLog(bought.productId);
        ShopLog.GetItemLog(bought.productId);
    }
}
