/*
 * Offers the one product that removes adverts, or tells that the player has it already. SetInfo
 * finds the entry and its price, OnClickBuy sends that entry through the base class, and a
 * successful answer is announced and closes the window. After a failed one the window stays open.
 */
namespace Game.Shop;

/// <summary>Sells a single thing: no more adverts between stages.</summary>
[Window(30100)]
public sealed class UIWindowShopAdRemove : UIWindowShopBase
{
    private const int TEXT_OWNED = 1021007;

    public Label? mPriceLabel;
    public Node? mBuyGroup;
    public Node? mUnlimitedGroup;

    private ShopWrppingTable? mAdRemoveItem;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        bool isOwned = InventoryManager.Instance.IsUseAdRemovePeriod();
        mUnlimitedGroup.SetActiveSelf(isOwned);
        mBuyGroup.SetActiveSelf(!isOwned);
        int item = GameTableManager.Instance.ContentsConf?.adRemoveIndex ?? 0;
        mAdRemoveItem = GameTableManager.Instance.GetTabShopTableList(ShopTabTalbeType.AdRemove)?
            .Find(entry => entry.mTable.onSale != 0 && entry.mTable.itemId == item);
        // Stays empty until the store calls back, and for good when nothing on sale matches
        // adRemoveIndex; OnClickBuy then does nothing either.
        mPriceLabel.SetText("");
        if (mAdRemoveItem is { mTable.index: var product })
            InAppPurchaseManager.Instance.OpenStore(() => mPriceLabel.SetText(InAppPurchaseManager.Instance.GetProductPrice(product)));
    }

    public void OnClickBuy()
    {
        if (mAdRemoveItem != null)
            OnBuytem(mAdRemoveItem);
    }

    public override void OnBuytem(ShopWrppingTable entry)
    {
        if (InventoryManager.Instance.IsUseAdRemovePeriod())
            UIWindowToast.Open(GameTableManager.GetText(TEXT_OWNED), 1);
        else
            base.OnBuytem(entry);
    }

    public override void ShopBuyCallback(RSCallBackData data)
    {
        base.ShopBuyCallback(data);
        if (!data.success)
            return;
        if (data.body is RQBShopBuyPacketBody bought)
            ToastBought(bought);
        Close();
    }

    public override void ShopGoodsBuyCallback(RSCallBackData data)
    {
        // Doesn't call its own base method, since ShopBuyCallback logs the purchase already and it
        // would be logged twice.
        ShopBuyCallback(data);
    }

    public override void Close()
    {
        if (mIsClose)
            return;
        // Sent when the window closes without a purchase too, but not again for a window that is
        // closed already.
        UIEvent.Invoke<EventShopBuyRemoveItem>();
        base.Close();
    }
}
