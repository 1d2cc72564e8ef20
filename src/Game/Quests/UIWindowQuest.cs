/*
 * Shows daily and one-time quests on two tabs and claims their rewards singly, after an advert, or
 * together. GetQuestList refills rows and tops from QuestManager and schedules OpenTab, which ends
 * in ShowTab directly or by way of the toggle. When gifts arrive, OnReceived and TakeAll read the
 * lists again so that following steps appear. A reply that brings nothing and has no message of
 * its own may lead to ListServerSynchronization. mTabIndex keeps the open tab across these
 * refreshes.
 */
namespace Game.Quests;

/// <summary>The tasks of the day and the achievements, with what they bring.</summary>
[Window(30007)]
public sealed class UIWindowQuest : UIClosableWindow, IDayWindow
{
    private const int TEXT_NOTHING_TO_GET = 1001019;
    private const int TEXT_HEARTS_ENDLESS = 1200041;
    private const int TEXT_HEARTS_FULL = 1004028;
    private const int CODE_HEARTS_ENDLESS = 8001;
    private const float BEFORE_TAB = 0.01f;

    /// <summary>The lists, tabs, badges and tops by <see cref="QuestType"/>.</summary>
    public UIListView[] mLists = [];
    public Toggle[] mToggles = [];
    public Node[] mTabBadge = [];
    public UISortTopQuest[] mTopQuest = [];

    /// <summary>What belongs to each tab.</summary>
    public Node[] mListObjects = [];
    public Node? mAllReceiveDisable;

    /// <summary>
    /// Indexed by the number of the QuestType, so Daily and Once must stay within 0 and 1.
    /// </summary>
    private readonly List<Quest>[] rows = [[], []];
    private readonly List<Quest>[] tops = [[], []];

    /// <summary>The open tab; null before one is open.</summary>
    private QuestType? mTabIndex;

    public override bool HasBanner => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        for (int i = 0; i < mLists.Length; i++)
        {
            // The callback holds on to this very list, so later refreshes have to refill it; a new
            // list in rows would not be seen by the view.
            List<Quest> shown = rows[i];
            mLists[i].OnUpdateItem = (index, row) => Fill(shown, index, row);
            mLists[i].Init();
        }
    }

    public override void SetInfo(IUIInfoData? data)
    {
        // Forgets the earlier tab, so OpenTab chooses by what can be claimed.
        mTabIndex = null;
        GetQuestList();
        base.SetInfo(data);
    }

    public void ShowNewDay() => ListServerSynchronization();

    public void OnMissionToggleChange() => OnToggle(QuestType.Daily);
    public void OnAchieveToggleChange() => OnToggle(QuestType.Once);

    public override void InActive()
    {
        mTabIndex = null;
        UIEvent.QuestBadge = QuestManager.Instance.HasDoneQuest;
        base.InActive();
    }

    public void OnAllReceiveItem()
    {
        if (mTabIndex is not { } tab)
            return;
        if (!CanTakeAny(DoneOf(tab)))
            UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, GameTableManager.GetText(TEXT_NOTHING_TO_GET));
        else
            TakeAll(tab, taken: []);
    }

    /// <summary>Claims one task, unless its hearts would be wasted.</summary>
    public void ReceiveItem(Quest quest)
    {
        int item = quest.GetRewardIndex();
        // Plain hearts are judged by their count, Special items by IsRecivedPeriodHeart, and other
        // rewards are welcome at once. If the answer is no, nothing is sent.
        bool isWelcome = item == (int)GoodsType.Heart
            ? UIUtils.IsRecivedHeart(quest.GetRewardCount())
            : UIUtils.GetItemType(item) != ItemType.Special || UIUtils.IsRecivedPeriodHeart(item);
        if (isWelcome)
            WebManager.Instance.RequestQuestReward([quest.mCondition.mIndex], OnReceived);
    }

    /// <summary>
    /// The claim is sent from the advert's callback, not on the click.
    /// </summary>
    public void OnShowAd(Quest quest) => AdManager.Instance.ShowRewardedAd(AdApiType.DAILY_QUEST, () => ReceiveItem(quest));

    private static bool CanTakeAny(Quest[] done) => done.Any(quest => UIUtils.IsRecived(quest.GetRewardIndex()));

    /// <summary>
    /// Hearts are left to single claims, where ReceiveItem checks whether they fit, and advert
    /// quests to OnShowAd.
    /// </summary>
    private static bool IsForAll(Quest quest) => quest.mCondition is { mIsDone: true, mIsReward: false }
        && quest.GetRewardIndex() != (int)GoodsType.Heart && quest.Table.subType != QuestSubType.Advertisement;

    /// <summary>What can be claimed at once.</summary>
    private Quest[] DoneOf(QuestType tab) => [.. rows[(int)tab].Concat(tops[(int)tab]).Where(IsForAll).Distinct()];

    private void Fill(List<Quest> shown, int index, Node row)
    {
        if (index >= 0 && index < shown.Count)
            row.Get<UIScrollItemQuest>()?.SetInfo(shown[index], ClickOf(shown[index]));
    }

    /// <summary>Each step of an achievement gives way to the next, which may be done as well. The player sees all gifts together.</summary>
    private void TakeAll(QuestType tab, RewardItem[] taken) => WebManager.Instance.RequestQuestReward([.. DoneOf(tab).Select(quest => quest.mCondition.mIndex)], reply =>
    {
        if (reply is { success: true, body: RSQuestRewardPacketBody { received: { Length: > 0 } received } })
        {
            // Gifts add up over the rounds: 2 from the first reply and 1 from the second make one
            // popup with 3.
            taken = [.. taken, .. received];
            GetQuestList();
            // DoneOf is worked out again from the refreshed lists. The rounds end when it holds
            // nothing that can be taken, or when a reply brings no gifts.
            if (CanTakeAny(DoneOf(tab)))
            {
                TakeAll(tab, taken);
                return;
            }
        }
        // If a later round fails, the gifts gathered before it are still shown; the reply goes to
        // OnReceived only when there are none.
        if (taken.Length > 0)
            UIUtils.ShowRewardPopup(taken);
        else
            OnReceived(reply);
    });

    private Action<Quest> ClickOf(Quest quest) => quest.Table.subType == QuestSubType.Advertisement ? OnShowAd : ReceiveItem;

    private void GetQuestList()
    {
        foreach (QuestType type in (QuestType[])[QuestType.Daily, QuestType.Once])
        {
            QuestManager.Instance.GetQuestDataUI(type, rows[(int)type], tops[(int)type]);
            // Ordered by step so that SetSortTopInfo, which takes the first unclaimed quest, finds
            // the lowest open step.
            tops[(int)type].Sort((one, other) => one.GetStep().CompareTo(other.GetStep()));
            mTabBadge.ElementAtOrDefault((int)type)?.SetActiveSelf(QuestManager.Instance.IsFindDoneQuest(type));
        }
        // It counts the others and stands above them.
        if (rows[(int)QuestType.Daily].FindIndex(quest => quest.Table.subType == QuestSubType.DailyComplete) is >= 0 and var whole)
            rows[(int)QuestType.Daily].RemoveAt(whole);
        // Each refresh comes back through OpenTab, which also redraws the tab that is already
        // open.
        After(BEFORE_TAB, OpenTab, clock: Clock.Ui);
    }

    private void OpenTab()
    {
        // An open tab is kept. Otherwise Once is chosen only if it has a done quest and Daily has
        // none.
        QuestType tab = mTabIndex ?? (!QuestManager.Instance.IsFindDoneQuest(QuestType.Daily) && QuestManager.Instance.IsFindDoneQuest(QuestType.Once)
            ? QuestType.Once
            : QuestType.Daily);
        // Turning the toggle on relies on its change handler to reach ShowTab; one that is already
        // on brings no change, so the tab is shown directly.
        if (mToggles.ElementAtOrDefault((int)tab) is { On: false } toggle)
            toggle.On = true;
        else
            ShowTab(tab);
    }

    private void OnToggle(QuestType tab)
    {
        // A toggle that was switched off gets no further than this, so just the chosen tab is
        // shown.
        if (mToggles.ElementAtOrDefault((int)tab) is not { On: true })
            return;
        SoundManager.Instance.PlaySound(SoundManager.mButtonClickSound);
        ShowTab(tab);
    }

    private void ShowTab(QuestType tab)
    {
        mTabIndex = tab;
        mListObjects.ShowGroupArrayObject((int)tab);
        // Uses the same test as OnAllReceiveItem, so the disabled look matches what a click would
        // do.
        mAllReceiveDisable?.SetActiveSelf(!CanTakeAny(DoneOf(tab)));
        mTopQuest.ElementAtOrDefault((int)tab)?.SetSortTopInfo(tops[(int)tab], ReceiveItem);
        mLists.ElementAtOrDefault((int)tab)?.SetItemCount(rows[(int)tab].Count, UIListView.ItemInitType.Reset);
    }

    private void OnReceived(RSCallBackData reply)
    {
        if (reply is { success: true, body: RSQuestRewardPacketBody { received: { Length: > 0 } received } })
        {
            GetQuestList();
            UIUtils.ShowRewardPopup(received);
            return;
        }
        // 0 stands for no message. The two heart codes end in a toast, a missing reply ends
        // quietly, and other codes have the lists fetched again.
        int text = reply.code switch
        {
            CODE_HEARTS_ENDLESS => TEXT_HEARTS_ENDLESS,
            (int)ResponseError.FRIEND_HEART_FULL => TEXT_HEARTS_FULL,
            _ => 0,
        };
        if (text != 0)
            UIWindowToast.Open(GameTableManager.GetText(text), 1);
        else if (reply.code != RSCallBackData.NO_REPLY)
            ListServerSynchronization();
    }

    /// <summary>The server knows better, so everything is asked for anew. The player stays at the tab he looks at.</summary>
    private void ListServerSynchronization() => WebManager.Instance.RequestQuestAll(_ => WebManager.Instance.RequestQuestDaily(_ =>
    {
        // Runs after both replies, whether or not they succeeded, since the quests are built from
        // what the two requests stored. The window may have closed meanwhile, so its lists are
        // refreshed only if it is still open.
        QuestManager.Instance.CreateQuestAll();
        if (!mIsClose)
            GetQuestList();
    }));
}
