/*
 * Shows one shop row for confirmation and sells it when the player agrees. SetData keeps the row
 * and the caller's callback, and has to run before OnConfirmClick, which hands the row to
 * ShopSale. The answer comes back to ShopBuyCallback, which passes it to the caller and then
 * closes the popup.
 */
namespace Game.Shop;

/// <summary>Asks once more before the player pays.</summary>
[Window(30022)]
public sealed class UIShopBuyPopup : UIClosableWindow
{
    public Node? mSendMailLabel;

    /// <summary>Says that the price is only played.</summary>
    public Node? mNoCharge;
    public Node? mItemParent;
    public Sprite? mPerchaseIcon;
    public Label? mPerchase;
    public Label? mDescription;
    public Node? mFreePerchase;
    public Table? mPerchageTable;

    private Action<RSCallBackData>? mBuyCallBack;
    private UIStandardItem? mStandardItem;
    private ShopTable mShopTable;

    /// <param name="callback">Is given the answer of whoever sells it; nothing when the player thinks better of it.</param>
    public void SetData(in ShopTable row, Action<RSCallBackData>? callback)
    {
        mShopTable = row;
        mBuyCallBack = callback;
        if (mItemParent != null)
            mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(row.itemIndex, isShowShadow: true);
        mSendMailLabel.SetActiveSelf(row.getType == 1);
        mNoCharge.SetActiveSelf(row.moneyType == (short)GoodsType.Cash && !InAppPurchaseManager.Instance.Store.Charges);
        // The bonus is part of the number: 100 and 20 are told as 120. An unknown itemId leaves
        // the text as it was.
        if (GameTableManager.GetNullableData<ItemTable>(row.itemId) is { } item)
            mDescription.SetText(UIUtils.GetQuantityForX(item.name, row.itemCount + row.bonus));
        mFreePerchase.SetActiveSelf(row.price == 0 && row.moneyType != (short)GoodsType.Cash);
        ShopPrice.Show(row, mPerchaseIcon, mPerchase);
        mPerchageTable?.Reposition();
    }

    public void OnConfirmClick()
    {
        if (mIsClose)
            return;
        // Hearts that don't cost real money are checked once more here. When IsRecivedHeart says
        // no, the popup closes without a sale, and the caller's callback isn't called.
        if (mShopTable.moneyType != (short)GoodsType.Cash && mShopTable.itemId == (int)GoodsType.Heart
            && !UIUtils.IsRecivedHeart(mShopTable.itemCount))
            Close();
        else
            ShopSale.Sell(mShopTable, ShopBuyCallback);
    }

    /// <summary>Without an answer the popup stays, to try again.</summary>
    public void ShopBuyCallback(RSCallBackData data)
    {
        if (data.code == RSCallBackData.NO_REPLY)
            return;
        // Failures other than NO_REPLY get here too, so the caller has to look at success itself.
        Once.Call(ref mBuyCallBack, data);
        Close();
    }

    public override bool IsKeyEscapeExcute() => true;

    public override bool OnKeyConfirmExcute()
    {
        OnConfirmClick();
        return true;
    }
}
