namespace Game.Events.Fortune;

/// <summary>A cart with fortune cookies. Adverts crack them, and a tortoise brings the next.</summary>
[Window(30063)]
public sealed class UIEventFortunePopup : UIEventPopup
{
    private enum FortuneState
    {
        Cookie,
        Delivery,
        SoldOut,
    }

    private const float CRACK_TIME = 1;
    [SoundId] private const int CART_SOUND = 2131;
    private const float FOCUS_STRENGTH = 1000;
    private const int TEXT_LEVEL = 1002003;

    public UIListView mListView = null!;

    /// <summary>The button for an advert, the time until the next cookie, and what stands there when all are gone.</summary>
    public Node mAdViewObject = null!;
    public Node mCoolTimeObject = null!;
    public Node mSoldOutObject = null!;
    public Node mOpenObject = null!;
    public Label mLevelLabel = null!;
    public Label mCoolTimeLabel = null!;

    /// <summary>The cookie's own.</summary>
    public Animator mBreakAni = null!;

    /// <summary>Shows who is there: a cookie, the tortoise with the next one, or nobody but him asleep.</summary>
    public Node[] mPlaces = [];
    public Node mSpriteButton = null!;

    private List<EventFortuneTable> mTableList = [];
    private FortuneState mState;

    private FortuneState NowState => Record.CookieLevel >= mTableList.Count ? FortuneState.SoldOut
        : ServerClock.Seconds < Record.CookieTime ? FortuneState.Delivery : FortuneState.Cookie;

    protected override int ListsNeeded => 2;

    public void OnAdView()
    {
        if (!mIsClose && CheckEventActive(isClosing: false))
            AdManager.Instance.ShowRewardedAd(AdApiType.EVENT_FORTUNE, OnAdvertSeen);
    }

    public void OnGachaProbability() => UIManager.Instance.OpenModalWindow<UIGachaProbabilityPopup>()
        ?.ShowDraws([.. mTableList.Select(cookie => GameTableManager.Instance.GetGachaGroup(cookie.gachaType))]);

    public override void OnClose()
    {
        if (mIsClose)
            return;
        if (mState == FortuneState.Cookie)
            mBreakAni.SetPlayEvent("popup_off");
        base.OnClose();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mTableList = [.. GameTableManager.Instance.Rows<EventFortuneTable>().OrderBy(cookie => cookie.index)];
        mListView.OnUpdateItem = OnScrollUpdateItem;
        mListView.Init();
        mListView.SetItemCount(mTableList.Count, UIListView.ItemInitType.Reset);
    }

    protected override void Begin() => mSpriteButton.Active = UITermsOfServicePopup.IsKor();

    protected override void Refresh()
    {
        mState = NowState;
        mOpenObject.Active = false;
        mAdViewObject.Active = mState == FortuneState.Cookie;
        mCoolTimeObject.Active = mState == FortuneState.Delivery;
        mSoldOutObject.Active = mState == FortuneState.SoldOut;
        mPlaces.ShowGroupArrayObject((int)mState);
        if (mState == FortuneState.Cookie)
            mBreakAni.SetPlayEvent("popup_on");
        else if (mState == FortuneState.Delivery)
            SoundManager.Instance.PlaySound(CART_SOUND);
        mLevelLabel.Text = UIUtils.StringFormat(TEXT_LEVEL, Math.Min(Record.CookieLevel + 1, mTableList.Count));
        ShowCoolTime();
        mListView.Refresh();
        mListView.SetFocus(Record.CookieLevel, FOCUS_STRENGTH);
    }

    protected override void OnShown()
    {
        base.OnShown();
        mEnableAni.SetPlayEvent(mState == FortuneState.Cookie ? "fortunecookies_on" : "fortunecookies_car_on");
    }

    protected override void OnFrame()
    {
        if (mState != FortuneState.Delivery)
            return;
        if (NowState == FortuneState.Delivery)
            ShowCoolTime();
        else
            Refresh();
    }

    private void ShowCoolTime() => mCoolTimeLabel.Text =
        UIUtils.GetTimeString(Math.Max(0, Record.CookieTime - ServerClock.Seconds), TimeStringType.LongTimePattern2);

    private void OnAdvertSeen()
    {
        Renew();
        WebManager.Instance.RequestEventFortune((short)(Record.CookieLevel + 1), reply =>
        {
            if (!CheckReply(reply) || reply.body is not RSEventFortunePacketBody { received: { Length: > 0 } received, data: var own })
                return;
            AttributionManager.Instance.SendEvent($"ad_fortune_cookie_{own.CookieLevel}", $"{Master.id}");
            PlayDraw(Crack(), () => ShowFortune(own.CookieLevel, received));
        });
    }

    private IEnumerator<Wait> Crack()
    {
        mBreakAni.SetPlayEvent("break");
        mOpenObject.Active = true;
        mAdViewObject.Active = mCoolTimeObject.Active = mSoldOutObject.Active = false;
        yield return Wait.Seconds(CRACK_TIME);
    }

    private void ShowFortune(int cookie, RewardItem[] received)
    {
        int[] sayings = mTableList.ElementAtOrDefault(cookie - 1).rewardId ?? [];
        UIManager.Instance.OpenModalWindow<UIEventFortuneRewardPopup>()?.SetItemInfo(
            received[0].itemId, received[0].quantity, sayings.GetRandomItem(), UIUtils.GetMailSendCount(received) > 0);
    }

    private void OnScrollUpdateItem(int index, Node row)
    {
        if (mTableList.IsInOfRange(index))
            row.Get<UIScrollItemReward_EventFortune>()?.SetInfo(mTableList[index], index == Record.CookieLevel);
    }
}
