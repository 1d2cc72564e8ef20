/*
 * Keeps the bar of hearts, coins, gems and stars in step with the player's goods. RefreshGoods
 * writes the numbers at once, while a goods event goes through OnRefreshEvent, which starts one
 * ScoreText routine for each counted label. Hearts are not counted up: RefreshHeartText writes
 * them, once a second from ShowTime and on the other refreshes. Which places show depends on the
 * array kept from the last window data and on local mode, so a change of mode can apply it again.
 * Flying gifts set lastLanding, which stretches a count until they arrive.
 */
using System.Globalization;

namespace Game.Lobby;

public enum TopWidgetType
{
    All,
    GoldAndDiamond,
}

public sealed partial class UIWindowTopWidgetData : IUIInfoData
{
    public TopWidgetType mType;

    /// <summary>1 for each place of the bar that is shown.</summary>
    public int[]? mTopWidgetType;
}

/// <summary>The player's goods, above all windows. What changes is counted up or down.</summary>
[Window(30001)]
public sealed partial class UIWindowTopWidget : UIBaseWindow, ILobbyControl
{
    /// <summary>
    /// Indices into mObjects. The stars are hidden in local mode, and the place at OFFLINE is shown
    /// only then.
    /// </summary>
    private const int STARS = 3;
    private const int OFFLINE = 4;
    private const string mIsLocalModeCoutText = "***";

    [SoundId] private const int COIN_SOUND = 101;
    [SoundId] private const int GEM_SOUND = 102;

    public Label mGold = null!;
    public Label mDiamond = null!;
    public Label mStar = null!;
    public Label mHeartCountLabel = null!;
    public Label mTime = null!;

    /// <summary>In place of the time when no heart is missing.</summary>
    public Node mTimeMax = null!;
    public Node mHeartIcon = null!;

    /// <summary>While hearts are endless.</summary>
    public Node mHeartPeriodIcon = null!;

    /// <summary>Hearts, coins, gems, stars, and the way back to the server.</summary>
    public Node[] mObjects = [];
    public Table mTable = null!;
    public Node? mHeartBadge;
    public Node? mGoldBadge;
    public Node? mDiamondBadge;

    /// <summary>
    /// Counts that may still be running. They must be stopped before a label is written or counted
    /// anew, or two writers would fight over its text.
    /// </summary>
    private readonly List<Routine> mGoodsCoroutinesList = [];
    /// <summary>
    /// Five zeros hide all places until some window data brings its own array, which is then kept
    /// by reference.
    /// </summary>
    private int[] mTopWidgetType = new int[5];
    /// <summary>
    /// The number last written to the heart label. It starts at -1 so that a first count of 0 still
    /// differs and is written.
    /// </summary>
    private int mHeartCount = -1;

    public override void SetInfo(IUIInfoData? data)
    {
        SetTopWidgetData(data);
        RefreshGoods();
    }

    /// <summary>Shows the goods that suit another window.</summary>
    public void SetTopWidgetData(IUIInfoData? data)
    {
        // Null, or data without an array, leaves the places as the last window set them.
        if (data is UIWindowTopWidgetData { mTopWidgetType: { } shown })
            mTopWidgetType = shown;
        SetAllBadge();
        UpdateLocalMode();
        base.SetInfo(data);
    }

    public void UpdateLocalMode() => TopWidgetItemActive(mTopWidgetType);

    /// <summary>Shows all counts at once.</summary>
    public void RefreshGoods()
    {
        // Comes first, since a running count would overwrite the numbers below in its next frame.
        StopCounting();
        RefreshHeartText();
        if (LocalModeManager.IsLocal)
        {
            // The star label keeps its text, as its place is hidden in local mode.
            mGold.Text = mDiamond.Text = mIsLocalModeCoutText;
        }
        else
        {
            mGold.Text = UIUtils.GetCountComma(CountOf(GoodsType.Gold));
            mDiamond.Text = UIUtils.GetCountComma(CountOf(GoodsType.Diamond));
            mStar.Text = UIUtils.GetCountComma(LobbyBGManager.Instance.mStar);
        }
        mTable.Reposition();
    }

    public void OnGoldClick() => UIUtils.CreateShopUI(ShopTabTalbeType.Gold);
    public void OnCashClick() => UIUtils.CreateShopUI(ShopTabTalbeType.Diamond);
    public void OnLifeClick() => UIUtils.CreateShopHeartUI();
    public void OnClickOffline() => LocalModeManager.Instance.OnClickOffline(callbackOnline: null, isAsk: false);

    protected override void OnCreated()
    {
        base.OnCreated();
        Own(UIEvent.AddEvent<EventGoodsChange>(_ => OnRefreshEvent()), forLife: true);
        Own(UIEvent.AddEvent<EventGiftsTaken>(taken => OnGiftsTaken((GiftsTakenData)taken!)), forLife: true);
        Own(UIEvent.AddEvent<EventLocalMode>(_ => UpdateLocalMode()), forLife: true);
        Own(UIEvent.AddEvent<FreeItemHartBadge>(_ => SetAllBadge()), forLife: true);
        Own(UIEvent.AddEvent<FreeItemGoldBadge>(_ => SetAllBadge()), forLife: true);
        Own(UIEvent.AddEvent<FreeItemDiamondBadge>(_ => SetAllBadge()), forLife: true);
    }

    protected override void OnShown()
    {
        base.OnShown();
        Run(ShowTime());
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        // Launch leaves the sparkle active after each star, so it would still be on when the bar
        // is shown again.
        mStarStartEff.Active = false;
    }

    private IEnumerator<Wait> ShowTime()
    {
        while (true)
        {
            UserManager.Instance.UpdateHeartTime();
            RefreshHeartText();
            yield return Wait.Seconds(1, Clock.Wall);
        }
    }

    /// <summary>What the player knows of. The day's gift is there before he has seen it.</summary>
    private static long CountOf(GoodsType goods) =>
        InventoryManager.Instance.GetGoodsQuantity(goods) - UserManager.Instance.GetUnseenGift(goods);

    private void TopWidgetItemActive(int[] shown)
    {
        bool isLocal = LocalModeManager.IsLocal;
        // A place beyond the end of a short array stays hidden. With five ones, local mode shows
        // places 0, 1, 2 and 4, and online play shows 0 to 3.
        for (int i = 0; i < mObjects.Length; i++)
            mObjects[i].Active = i < shown.Length && shown[i] == 1 && (i != STARS || !isLocal) && (i != OFFLINE || isLocal);
        mTable.Reposition();
    }

    private void SetAllBadge()
    {
        // Also sets the heart badge, which depends on room for another heart and not on the shop
        // alone.
        RefreshHeartText();
        mGoldBadge.SetActiveSelf(UIEvent.ShopFreeGoldBadge);
        mDiamondBadge.SetActiveSelf(UIEvent.ShopFreeDiamondBadge);
    }

    private void RefreshHeartText()
    {
        // Without the table the heart labels stay as they are.
        if (GameTableManager.Instance.ContentsConf is not { } conf)
            return;
        UserManager user = UserManager.Instance;
        // Seconds left of endless hearts: an end at 1000 and a server time of 940 leave 60. Local
        // mode counts as none, so the plain hearts show there.
        long endless = LocalModeManager.IsLocal ? 0 : InventoryManager.Instance.GetHeartPeriodTime() - user.GetCurrentServerTimeLong();
        bool isEndless = endless > 0;
        mHeartIcon.Active = mHeartCountLabel.Node.Active = !isEndless;
        mHeartPeriodIcon.Active = isEndless;
        // Written only on a change; the assignment inside the string remembers the number for the
        // next comparison.
        if (!isEndless && mHeartCount != user.GetTotalHeart())
            mHeartCountLabel.Text = $"{mHeartCount = user.GetTotalHeart()}";
        // The wait for a heart never shows more than one full heartRegen: with 600 there, an
        // update time of 605 is shown as 600.
        long wait = isEndless ? endless : Math.Min(conf.heartRegen, user.GetHeartUpdateTime());
        mTime.Node.Active = wait > 0;
        mTimeMax.Active = wait <= 0;
        mHeartBadge.SetActiveSelf(UIEvent.ShopFreeHeartBadge && UIUtils.HasRoomForHearts(1));
        if (wait > 0)
            mTime.Text = isEndless ? UIUtils.GetTimeStringAuto(wait) : UIUtils.GetTimeString(wait, TimeStringType.LongTimePattern2);
    }

    private void OnRefreshEvent()
    {
        // A hidden bar starts no counts; SetInfo writes the current numbers directly.
        if (!Node.ActiveInTree)
            return;
        if (LocalModeManager.IsLocal)
        {
            RefreshGoods();
            return;
        }
        // The stopped labels keep the number they had reached, and the new counts go on from it. A
        // count from 100 to 200 stopped at 140 goes on from 140 to the new target.
        StopCounting();
        RefreshHeartText();
        mGoodsCoroutinesList.AddRange(
        [
            Run(ScoreText(mGold, CountOf(GoodsType.Gold))),
            Run(ScoreText(mDiamond, CountOf(GoodsType.Diamond))),
            Run(ScoreText(mStar, LobbyBGManager.Instance.mStar)),
        ]);
        mTable.Reposition();
    }

    private void StopCounting()
    {
        foreach (Routine counting in mGoodsCoroutinesList)
            counting.Stop();
        mGoodsCoroutinesList.Clear();
    }

    /// <summary>Counts from the number on the label, also while the game is paused.</summary>
    private IEnumerator<Wait> ScoreText(Label label, long target)
    {
        long first = GetPreCount(label);
        long difference = target - first;
        if (difference != 0 && label.Node.ActiveInTree)
        {
            // A change is often told twice in a frame, and each time the count begins anew.
            yield return Wait.Frame;
            // The old number stays on the label until the gift window closes.
            if (IsGiftShown)
                yield return Wait.Until(() => !IsGiftShown);
            if (label != mStar)
                SoundManager.Instance.PlaySound(label == mDiamond ? GEM_SOUND : COIN_SOUND);
            // Worked out after the waits, so it holds only the flight time that is left. A
            // difference of 50 asks for 0.25 seconds, but three copies just launched land after
            // 0.07 * 3 + 0.6 = 0.81, which wins. A landing in the past is negative and loses.
            float whole = Math.Max(GetTextTime(difference), (float)(lastLanding - App.Now(Clock.Ui)));
            for (float time = 0; time < whole; time += App.Delta(Clock.Ui))
            {
                label.Text = UIUtils.GetCountComma(first + (long)Math.Floor(time / whole * difference));
                yield return Wait.Frame;
            }
        }
        // The loop ends short of the full share, so the exact target is set here. A label that is
        // hidden or already right comes straight to this line.
        label.Text = UIUtils.GetCountComma(target);
    }

    /// <summary>
    /// The format must match the label's grouping: "16.000" reads as 16000 with dots for groups,
    /// but as 16 in the invariant format. Text that is no number, such as the local mode's stars,
    /// gives 0.
    /// </summary>
    private static long GetPreCount(Label label) =>
        long.TryParse(label.Text, NumberStyles.Number, LocailManager.Instance.GetNumberFormat(), out long count) ? count : 0;

    /// <summary>
    /// Seconds for a count, whether up or down: a change of 9 takes 0.15, one of 10 takes 0.25 and
    /// one of 100 takes 0.3.
    /// </summary>
    private static float GetTextTime(long difference) => Math.Abs(difference) switch
    {
        < 10 => 0.15f,
        < 100 => 0.25f,
        _ => 0.3f,
    };
}
