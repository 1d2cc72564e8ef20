/*
 * Shows the state of one shop entry and passes presses on to whoever filled it. A subclass calls
 * SetInfo first, which stores the entry and both callbacks, and then ItemSellLimit and
 * SetPerchase, which draw from that stored entry. For an advert that has to wait, SetPerchase
 * starts a timer that rewrites the label each second and calls SetPerchase again at the end.
 * OnFrame works out the red dot on its own, from the same entry.
 */
namespace Game.Shop;

/// <summary>One thing on a shelf: its price, or why it can't be bought now.</summary>
public abstract class UIScrollItemShopBase : Component
{
    private const int TEXT_ALL_BOUGHT = 1004020;
    private const int TEXT_NEW_ONES = 1004022;
    private const int TEXT_NO_PRODUCT = 11000271;

    /// <summary>
    /// Also decides what counts as limited: for a type that is missing here, ItemSellLimit hides
    /// the number.
    /// </summary>
    [TextId]
    private static readonly Dictionary<LimitDayType, int> LimitTexts = new()
    {
        [LimitDayType.Once] = 1004003,
        [LimitDayType.Day] = 1004006,
        [LimitDayType.Week] = 1004007,
        [LimitDayType.Month] = 1004008,
    };

    public Color mAccountColor = Color.FromBytes(137, 36, 9);
    public Color mDayColor = Color.FromBytes(187, 79, 0);
    public Color mWeekColor = Color.FromBytes(39, 103, 0);
    public Color mMonthColor = Color.FromBytes(0, 8, 130);
    public Table? mPerchaseTable;
    public Node? mPerchaseGroup;

    /// <summary>The button with the price; what is free has one of its own.</summary>
    public Node? mPriceButton;
    public Node? mSoldOutGroup;

    /// <summary>After an advert, until the next.</summary>
    public Node? mCooltimeGroup;
    public Label? mPerchase;
    public Node? mAdViewLabel;
    public Label? mCooltimeLabel;
    public Node? mFreePerchase;
    public Sprite? mPerchaseIcon;
    public Widget? mItemLimitBase;
    public Label? mLimit;
    public Node? mFreeBadge;

    private Action<ShopWrppingTable>? mPerchaseCallBack;
    private Action? mTabItemRefrshCallBack;
    private Routine? mCoroutineCooltime;

    protected ShopWrppingTable? mWrppingTable { get; private set; }

    /// <summary>
    /// Worked out anew from the server's time at each call, and never below zero: with a cooltime
    /// of 1000, a time of 940 gives 60 and one of 1010 gives 0. What isn't an advert, or has no
    /// limit data, doesn't wait.
    /// </summary>
    private long SecondsToWait => mWrppingTable is { mTable.moneyType: (short)GoodsType.Advertisement, mLimit: { } limit }
        ? Math.Max(0, limit.cooltime - UserManager.Instance.GetCurrentServerTimeLong())
        : 0;

    /// <param name="entry">Nothing leaves the place on the shelf empty.</param>
    /// <param name="click">The price was pressed.</param>
    /// <param name="refresh">Looks again which of the limits have ended.</param>
    public virtual void SetInfo(ShopWrppingTable? entry, Action<ShopWrppingTable>? click, Action? refresh) =>
        (mWrppingTable, mPerchaseCallBack, mTabItemRefrshCallBack) = (entry, click, refresh);

    public void OnPerchase()
    {
        if (mWrppingTable != null)
            mPerchaseCallBack?.Invoke(mWrppingTable);
    }

    /// <summary>Explains why there is no more, and when there will be.</summary>
    public void OnSoldOut()
    {
        if (mWrppingTable is not { mLimit: { } limit } entry)
            return;
        switch (entry.mTable.limitType)
        {
            case LimitDayType.Once:
                Tell(GameTableManager.GetText(TEXT_ALL_BOUGHT));
                break;
            case LimitDayType.Day or LimitDayType.Week or LimitDayType.Month:
                long wait = limit.time - UserManager.Instance.GetCurrentServerTimeLong();
                // The period may have ended while the shelf still showed the old state. Then there
                // is no time left to tell, and the dialog's callback has the limits looked up
                // again.
                if (wait <= 0)
                    Tell(GameTableManager.GetText(TEXT_NEW_ONES), mTabItemRefrshCallBack);
                else
                    Tell($"{GameTableManager.GetText(TEXT_ALL_BOUGHT)}\n{UIUtils.GetRemainTime(wait, oneLine: true)}");
                break;
            default:
                Tell(GameTableManager.GetText(TEXT_NO_PRODUCT), mTabItemRefrshCallBack);
                break;
        }
    }

    protected string GetTitle()
    {
        // An empty place or an unknown item gives an empty title. With textSynth 1 the name is a
        // pattern that takes the count.
        if (mWrppingTable is not { mTable: var row } || GameTableManager.GetNullableData<ItemTable>(row.itemIndex) is not { } item)
            return "";
        return row.textSynth == 1 ? UIUtils.StringFormat(item.name, row.itemCount) : GameTableManager.GetText(item.name);
    }

    /// <summary>How many are left, on the colour of the period.</summary>
    protected void ItemSellLimit()
    {
        if (mWrppingTable is not { mTable: var row, mLimit: var limit })
            return;
        bool isLimited = LimitTexts.TryGetValue(row.limitType, out int text);
        mItemLimitBase?.Node.SetActiveSelf(isLimited);
        mLimit?.Node.SetActiveSelf(isLimited);
        if (!isLimited)
            return;
        // Without limit data nothing counts as bought. With a limitCount of 5, a count of 2 leaves
        // 3, and a count of 7 leaves 0 and not -2.
        mLimit.SetText(UIUtils.StringFormat(text, Math.Max(0, row.limitCount - (limit?.count ?? 0)), row.limitCount));
        mItemLimitBase.SetColor(row.limitType switch
        {
            LimitDayType.Once => mAccountColor,
            LimitDayType.Day => mDayColor,
            LimitDayType.Week => mWeekColor,
            _ => mMonthColor,
        });
    }

    protected void SetPerchase()
    {
        if (mWrppingTable is not { mTable: var row } entry)
            return;
        long wait = SecondsToWait;
        bool isFree = IsFree(row);
        bool isAdvert = isFree && row.moneyType == (short)GoodsType.Advertisement;
        // One of these three groups shows at a time: sold out wins over waiting, and waiting over
        // the button. The wait is read once above, so that a second passing in between can't show
        // two of them.
        mSoldOutGroup.SetActiveSelf(entry.IsSoldOut);
        mCooltimeGroup.SetActiveSelf(!entry.IsSoldOut && wait > 0);
        mPerchaseGroup.SetActiveSelf(!entry.IsSoldOut && wait == 0);
        mPriceButton.SetActiveSelf(!isFree);
        mFreePerchase.SetActiveSelf(isFree && !isAdvert);
        mAdViewLabel.SetActiveSelf(isAdvert);
        ShopPrice.Show(row, mPerchaseIcon, mPerchase);
        mPerchaseTable?.Reposition();
        StartCooltime();
    }

    protected override void OnShown() => StartCooltime();

    /// <summary>A gift has its red dot while it can be taken. For hearts, room may come and go at any time.</summary>
    protected override void OnFrame() => mFreeBadge.SetActiveSelf(
        mWrppingTable is { IsSoldOut: false, mTable: var row } && IsFree(row) && SecondsToWait == 0
        && (row.itemId != (int)GoodsType.Heart || UIUtils.HasRoomForHearts(row.itemCount)));

    /// <summary>
    /// A price of 0 in real money isn't free here, so such a row keeps its price button.
    /// </summary>
    private static bool IsFree(in ShopTable row) => row.price == 0 && row.moneyType != (short)GoodsType.Cash;

    private static void Tell(string text, Action? then = null) =>
        UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, text, _ => then?.Invoke());

    // Rows are filled before they are shown, and nothing runs on a hidden one.
    private void StartCooltime()
    {
        // This also ends the circle with SetPerchase, which the timer calls when its time is up.
        if (SecondsToWait == 0)
            return;
        // Filling and showing both come here, so an earlier timer has to stop, or two would write
        // the same label.
        mCoroutineCooltime?.Stop();
        mCoroutineCooltime = Run(SetCooltimeTimer());
    }

    private IEnumerator<Wait> SetCooltimeTimer()
    {
        // The wait is read again at each turn, so late ticks don't add up, and a row that has got
        // another entry meanwhile goes on with that one or ends.
        while (SecondsToWait is > 0 and var wait)
        {
            mCooltimeLabel.SetText(UIUtils.GetTimeString(wait, TimeStringType.LongTimePattern2));
            yield return Wait.Seconds(1, Clock.Wall);
        }
        SetPerchase();
    }
}
