/*
 * Sells a bank of diamonds that wins have filled. Refresh caps the wins in the record at
 * Master.param2 and draws the labels, bar, needle and piggy from that one count, which also
 * decides whether OnBuyClick may offer the purchase. A paid purchase comes back through
 * BuyPaidCallback, which takes one off PiggiesLeft, plays the smash, closes the window and tells
 * what was received.
 */
namespace Game.Events.GoldenPiggy;

/// <summary>A piggy bank on a scale. When it is full, it can be bought, and the hammer comes down.</summary>
[Window(30102)]
public sealed class UIEventGoldenPiggy : UIEventPopup
{
    private const int TEXT_SAVED = 1019190;
    private const int TEXT_HOW = 1019192;
    private const int TEXT_EACH = 1019193;
    private const int TEXT_ALL = 1019194;
    private const int TEXT_NOT_FULL = 1019195;
    private const int TEXT_BOUGHT = 1019199;
    /// <summary>
    /// A fixed wait that isn't tied to the length of the "smash" animation, so the two must be
    /// changed together.
    /// </summary>
    private const float SMASHING_TIME = 1.2f;

    /// <summary>How far the scale's needle turns to either side.</summary>
    private const float NEEDLE = 100;

    public Label mEarnedDiamonds = null!;
    public Label mMaxDiamondCount = null!;
    public Label mExplainTop = null!;
    public Label mExplainMiddle = null!;
    public Label mExplainBottom = null!;
    public Slider mEarnedProgress = null!;

    /// <summary>Tells that it is full.</summary>
    public Node mAlarm = null!;

    /// <summary>The piggy from thin to full.</summary>
    public Node[] mSizes = [];
    public Node mNeedle = null!;
    public Animator mAct = null!;

    /// <summary>The button while there is nothing to buy, and when there is. Both tell the price.</summary>
    public Node mWaiting = null!;
    public Node mReady = null!;
    public Label[] mPrice = [];

    /// <summary>
    /// Wins as of the last Refresh, at most Master.param2. IsFull and the toast in OnBuyClick read
    /// this and not the record.
    /// </summary>
    private int mCount;

    private bool IsFull => mCount >= Master.param2;
    private ShopTable? Product => GameTableManager.GetNullableData<ShopTable>(Master.rewardItem.FirstOrDefault());

    protected override void Begin()
    {
        mAct.Play(Record.PiggyWins > 0 ? "coin" : "still");
        // The prices are written in the callback, once the store has answered. Without a product
        // the labels keep their text.
        InAppPurchaseManager.Instance.OpenStore(() =>
        {
            if (Product is { } product)
                Array.ForEach(mPrice, price => price.Text = InAppPurchaseManager.Instance.GetProductPrice(product.index));
        });
    }

    protected override void Refresh()
    {
        mCount = Math.Min(Record.PiggyWins, Master.param2);
        string all = UIUtils.GetCountComma(Master.param1 * Master.param2);
        mEarnedDiamonds.Text = UIUtils.StringFormat(TEXT_SAVED, UIUtils.GetCountComma(mCount * Master.param1));
        mMaxDiamondCount.Text = $"{Master.param1}x{Master.param2}";
        mExplainTop.Text = GameTableManager.GetText(TEXT_HOW);
        mExplainMiddle.Text = UIUtils.StringFormat(TEXT_EACH, UIUtils.GetCountComma(Master.param1), all);
        mExplainBottom.Text = UIUtils.StringFormat(TEXT_ALL, all);
        // The lower bound of 1 keeps a param2 of 0 from dividing by zero.
        float share = mCount / (float)Math.Max(1, Master.param2);
        mEarnedProgress.Show(share);
        // Runs from 100 when empty through 0 at half to -100 when full.
        mNeedle.Rotation = NEEDLE - 2 * NEEDLE * share;
        // The cast rounds down, so the fattest piggy is kept for a full bank: with 5 sizes, a
        // share of 0.99 gives 3.96 and shows size 3, and only 1 gives size 4.
        int size = (int)(share * (mSizes.Length - 1));
        for (int i = 0; i < mSizes.Length; i++)
            mSizes[i].Active = i == size;
        mAlarm.Active = mReady.Active = IsFull;
        mWaiting.Active = !IsFull;
    }

    public void OnBuyClick()
    {
        if (Master.rewardItem.Length == 0)
            return;
        // The order decides which answer the player gets: not full comes before already bought.
        // After the event's end, or without a product, a click does nothing.
        if (!IsFull)
            UIWindowToast.Open(UIUtils.StringFormat(TEXT_NOT_FULL, mCount, Master.param2), TOAST_TIME);
        else if (Record.PiggiesLeft == 0)
            Say(TEXT_BOUGHT);
        else if (Master.end > ServerClock.Seconds && Product is { } product)
            UIUtils.CreateShopBuyPopup(product, BuyPaidCallback);
    }

    public void BuyPaidCallback(RSCallBackData callBackData)
    {
        if (!callBackData.success)
            return;
        // Counted down before the animation, so the record is already right while the hammer
        // falls.
        UserManager.Instance.SetGoldenPiggyReward(Master.id);
        PlayDraw(Smash(), () =>
        {
            OnClose();
            if (callBackData.body is RSShopBuyPacketBody { received: var received })
                SayWhere(received);
        });
    }

    private IEnumerator<Wait> Smash()
    {
        mAct.Play("smash");
        yield return Wait.Seconds(SMASHING_TIME);
    }
}
