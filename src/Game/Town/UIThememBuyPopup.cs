/*
 * Confirms a payment for furniture, either a purchase or a swap onto another floor. SetInfo takes
 * the data and lays out prices, discount and gift notice; the two buttons check the player's goods
 * and send the request through the town. Both requests answer to OnReply, which on success runs
 * the caller's callback and closes the popup. After a failure the popup is not closed here, so the
 * player can try again.
 */
namespace Game.Town;

/// <summary>Asks for the price of furniture, or of putting it on another floor.</summary>
[Window(30054)]
public sealed class UIThememBuyPopup : UIClosableWindow
{
    /// <summary>
    /// Sent as the type of the purchase request, so the numbers must stay in step with what the
    /// server expects.
    /// </summary>
    private const short WITH_COINS = 0;
    private const short WITH_GEMS = 1;
    private const int TEXT_GIFT = 4801006;

    public Sprite mSpriteTheme = null!;
    public Label mMessageLagel = null!;
    public Table mButtonTable = null!;
    public Node mGoldBuyButton = null!;
    public Node mDiaBuyButton = null!;
    public Label mGoldPrice = null!;
    public Label mDiaPrice = null!;

    /// <summary>The usual price, struck out, and how much less is paid now.</summary>
    public Node mDiscountLine = null!;
    public Label mLabelBefore = null!;
    public Node mDiscountObj = null!;
    public Label mLabelDiscount = null!;

    /// <summary>Tells that a floor will bring the same for nothing.</summary>
    public Node mGift = null!;
    public Label mLabelGift = null!;

    /// <summary>
    /// Null until SetInfo has been given fitting data. CoinsNow relies on it, so it is checked
    /// before each use.
    /// </summary>
    private UIThememBuyPopupData? mInfo;

    private static LobbyBGManager Town => LobbyBGManager.Instance;

    /// <summary>What is paid in coins now.</summary>
    private int CoinsNow => mInfo is { mType: ThemePopupType.CHANGE } && LobbyBGManager.ChangeSale is { } sale ? sale.param2 : mInfo!.mGoldPrice;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mInfo = data as UIThememBuyPopupData;
        if (mInfo == null)
        {
            InActive();
            return;
        }
        int coins = CoinsNow;
        // A sale that is not cheaper than the usual price is not shown as a discount.
        bool isSale = coins < mInfo.mGoldPrice;
        mSpriteTheme.Image = GameTableManager.Instance.GetFloorTable(mInfo.mThemeIndex, out FloorTable? row) ? row!.Value.thumbnail : "";
        mMessageLagel.Text = mInfo.mMsg;
        mGoldPrice.Text = UIUtils.GetCountComma(coins);
        mDiaPrice.Text = UIUtils.GetCountComma(mInfo.mDiaPrice);
        mDiaBuyButton.Active = mInfo.mType != ThemePopupType.CHANGE;
        mDiscountLine.Active = mDiscountObj.Active = isSale;
        if (isSale)
        {
            mLabelBefore.Text = UIUtils.GetCountComma(mInfo.mGoldPrice);
            // The long factor keeps the product from overflowing. The division drops its fraction,
            // so the discount is rounded up: 200 instead of 300 gives 100 - 66, shown as -34%.
            mLabelDiscount.Text = $"-{100 - 100L * coins / mInfo.mGoldPrice}%";
        }
        // Only a purchase looks for a floor that gives the same furniture; 0 means there is none
        // and hides the notice.
        int giver = mInfo.mType == ThemePopupType.BUY ? Town.FindFloorThatGives(mInfo.mThemeIndex) : 0;
        mGift.Active = giver > 0;
        mLabelGift.Text = UIUtils.StringFormat(TEXT_GIFT, giver);
        // Comes after the gem button is switched, so the table is laid out for the buttons that
        // remain.
        mButtonTable.Reposition();
    }

    public void OnButtonBuyGold()
    {
        // The price is worked out again at the tap, so a sale that began or ended since opening
        // counts.
        if (mInfo == null || !UIUtils.GoodsCheck((int)GoodsType.Gold, CoinsNow, isCheckOnly: false))
            return;
        if (mInfo.mType == ThemePopupType.CHANGE)
            Town.RequestFloorChangeTheme((short)Town.SelectedFloor_ToChange, mInfo.mThemeIndex, OnReply);
        else if (mInfo.mType == ThemePopupType.BUY)
            Town.RequestFloorBuyTheme(mInfo.mThemeIndex, WITH_COINS, OnReply);
    }

    public void OnButtonBuyDia()
    {
        if (mInfo != null && UIUtils.GoodsCheck((int)GoodsType.Diamond, mInfo.mDiaPrice, isCheckOnly: false))
            Town.RequestFloorBuyTheme(mInfo.mThemeIndex, WITH_GEMS, OnReply);
    }

    public void OnSuccessCallBack()
    {
        // A second answer, as after a double tap, finds the popup closing.
        if (mIsClose || mInfo == null)
            return;
        // Runs before Close, so the caller's updates are done while the popup is still open.
        mInfo.mSuccesCallBack?.Invoke(mInfo.mThemeIndex);
        Close();
    }

    public override bool IsKeyEscapeExcute() => true;

    private void OnReply(RSCallBackData reply)
    {
        // LackErrorCheck goes first; the general error popup follows only when it returns false.
        if (reply.success)
            OnSuccessCallBack();
        else if (!UIUtils.LackErrorCheck(reply.code))
            UIUtils.WebErrPopup(reply.code);
    }
}
