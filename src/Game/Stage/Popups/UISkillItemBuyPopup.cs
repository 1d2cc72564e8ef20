/*
 * Offers one shop item for sale during a stage. SetData has to run first, as it keeps the offer
 * and the callback that the later steps use. OnConfirmClick then checks the money and sends the
 * sale, and ShopBuyCallback takes the answer, which either leaves the popup open or is passed on
 * and closes it.
 */
namespace Game.Stage.Popups;

/// <summary>Sells hammers in the middle of a stage, which stands still meanwhile.</summary>
[Window(40015)]
public sealed class UISkillItemBuyPopup : UIClosableWindow
{
    public Node? mItemParent;
    public Sprite? mPerchaseIcon;
    public Label? mPerchase;
    public Label? mName;
    public Label? mDescription;
    public Table? mPerchageTable;

    private Action<RSCallBackData>? mBuyCallBack;
    private UIStandardItem? mStandardItem;
    private ShopTable mShopTable;
    private bool mIsSendPacket;

    /// <param name="callback">Is given the answer of whoever sells it.</param>
    public void SetData(in ShopTable offer, Action<RSCallBackData> callback)
    {
        SetUseStagePause();
        mShopTable = offer;
        mBuyCallBack = callback;
        mIsSendPacket = false;
        if (mItemParent is { } parent)
        {
            mStandardItem ??= UIUtils.CreateItem(parent);
            mStandardItem?.SetItem(offer.itemIndex, isShowShadow: true);
        }
        if (GameTableManager.GetNullableData<ItemTable>(offer.itemId) is { } item)
        {
            // The bonus counts into the quantity: 3 items with a bonus of 1 give 4.
            mName.SetText(UIUtils.GetQuantityForX(item.name, offer.itemCount + offer.bonus));
            mDescription.SetText(GameTableManager.GetText(item.desc));
        }
        ShopPrice.Show(offer, mPerchaseIcon, mPerchase);
        mPerchageTable?.Reposition();
    }

    public void OnConfirmClick()
    {
        if (mIsSendPacket || mIsClose)
            return;
        if (!UIUtils.GoodsCheck(mShopTable.moneyType, mShopTable.price, isCheckOnly: false))
        {
            OnClose();
            return;
        }
        // Set before the call, since an answer given within Sell clears it, and setting it
        // afterwards would leave the button blocked.
        mIsSendPacket = true;
        ShopSale.Sell(mShopTable, ShopBuyCallback);
    }

    public override bool IsKeyEscapeExcute() => true;

    public override bool OnKeyConfirmExcute()
    {
        OnConfirmClick();
        return true;
    }

    private void ShopBuyCallback(RSCallBackData reply)
    {
        mIsSendPacket = false;
        // With -1 the callback stays stored and the popup open, so the player can confirm again.
        if (reply.code == -1)
            return;
        Once.Call(ref mBuyCallBack, reply);
        Close();
        AttributionManager.Instance.SendEvent("play_hammar_dia27");
    }
}
