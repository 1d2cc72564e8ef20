/*
 * Lists the club's tasks with their state, lets the player link an account and claims points.
 * SetKuvoQuestInfo must be called to fill the window: it wraps the table rows with the state taken
 * from the server's info, and rows hand clicks to OnReceiveItem. Without a linked account a claim
 * opens the connect popup instead; otherwise the reply changes the wrapping and the info in place.
 * Refresh then redraws from these two without building the wrappings again.
 */
namespace Game.Quests;

/// <summary>The partner club: who the player is there, his points, and the tasks that bring some.</summary>
[Window(30104)]
public sealed class UIWindowKuvoQuest : UIClosableWindow
{
    /// <summary>
    /// The order carries meaning: Sort puts low values first, and UIScrollItemKuvoQuest uses the
    /// value as an index into its nodes.
    /// </summary>
    public enum KuvoQuestState : byte
    {
        COMPLETE,
        NONE,
        REWARDED,
    }

    private const int TEXT_ACCOUNT = 1026001;
    private const int TEXT_PLAYER = 1000066;
    private const int TEXT_HAD_ALREADY = 1026107;

    [Required]
    public UIListView? mKuvoQuestList;
    public Label? mAccount;
    public Label? mPid;
    public Label? mPoint;

    /// <summary>By the state of the link: what is seen without an account of the club, and with one.</summary>
    public Node[] mStateGroup = [];

    /// <summary>The way to the club's own page.</summary>
    public Node? mHomePage;

    private List<KuvoQuestWrapping> mKuvoQuestTables = [];
    private RSKuvoQuestInfo? mKuvoQuestInfo;

    public override bool HasBanner => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        mKuvoQuestList!.OnUpdateItem = OnScrollUpdateItem;
        mKuvoQuestList.Init();
    }

    public void SetKuvoQuestInfo(RSKuvoQuestInfo? info)
    {
        // Stored before the wrappings are built, since StateOf and ShowMember read it.
        mKuvoQuestInfo = info;
        mPid.SetText(UIUtils.StringFormat(TEXT_PLAYER, UserManager.Instance.GetUserLoginID()));
        mHomePage?.SetActiveSelf(PartnerClub.HasPage);
        mKuvoQuestTables = [.. GameTableManager.Instance.Rows<KuvoQuestTable>()
            .Select(quest => new KuvoQuestWrapping { mQuest = quest, state = StateOf(quest) })];
        ShowMember();
        Sort();
        // Comes after Sort, because rows are filled by their position in the sorted list.
        mKuvoQuestList!.SetItemCount(mKuvoQuestTables.Count);
    }

    public void OnConnectClick()
    {
        if (UIManager.Instance.OpenModalWindow<UIKuvoConnectPopup>() is not { } popup)
            return;
        // The popup gets the same info object that Refresh reads when it closes.
        popup.SetKuvoQuestInfo(mKuvoQuestInfo);
        popup.SetCloseCallBack(Refresh);
    }

    public void OnKuvoHomPageGo() => PartnerClub.OpenPage();

    public void OnReceiveItem(KuvoQuestWrapping quest)
    {
        if (quest.state != KuvoQuestState.COMPLETE)
            return;
        // The points need an account to go to.
        if (mKuvoQuestInfo is { state: 0 })
            OnConnectClick();
        else
            WebManager.Instance.RequestKuvoQuestReward(quest.mQuest.index, reply => OnReceived(quest, reply));
    }

    /// <summary>
    /// Reward is tested before done, so a quest with both at 1 is REWARDED. Missing info, or a
    /// quest the info doesn't list, gives NONE.
    /// </summary>
    private KuvoQuestState StateOf(KuvoQuestTable quest) => mKuvoQuestInfo?.quests.Find(it => it.id == quest.index) switch
    {
        { reward: 1 } => KuvoQuestState.REWARDED,
        { done: 1 } => KuvoQuestState.COMPLETE,
        _ => KuvoQuestState.NONE,
    };

    private void OnScrollUpdateItem(int index, Node row)
    {
        if (mKuvoQuestTables.IsInOfRange(index))
            row.Get<UIScrollItemKuvoQuest>()?.SetInfo(mKuvoQuestTables[index], OnReceiveItem);
    }

    private void OnReceived(KuvoQuestWrapping quest, RSCallBackData reply)
    {
        if (reply.code == (int)ResponseError.ALREADY_CLUB_REWARD)
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, GameTableManager.GetText(TEXT_HAD_ALREADY));
        else if (reply.code != 0)
            UINetworkErrorPopup.OpenModal();
        else
            quest.state = KuvoQuestState.REWARDED;
        // The point total is replaced by the server's, not added to. The info entry is marked as
        // well, so that StateOf agrees if wrappings are built from this info again.
        if (reply is { code: 0, body: RSKuvoQuestReward paid } && mKuvoQuestInfo is { } info)
        {
            info.point = paid.point;
            info.quests.Find(it => it.id == quest.mQuest.index)?.reward = 1;
        }
        // Runs after a failure too; after a success the claimed quest moves to the end.
        Refresh();
    }

    private void Refresh()
    {
        ShowMember();
        Sort();
        mKuvoQuestList!.Refresh();
    }

    private void ShowMember()
    {
        // Missing info counts as not linked, which is also why userId can be read without a check
        // when link isn't 0.
        int link = mKuvoQuestInfo?.state ?? 0;
        mAccount.SetText(UIUtils.StringFormat(TEXT_ACCOUNT, link == 0 ? "-" : mKuvoQuestInfo!.userId));
        mPoint.SetText(UIUtils.GetCountComma(mKuvoQuestInfo?.point ?? 0));
        mStateGroup.ShowGroupArrayObject(link);
    }

    /// <summary>What can be claimed comes first, what was claimed last.</summary>
    private void Sort() => mKuvoQuestTables = [.. mKuvoQuestTables.OrderBy(it => it.state).ThenBy(it => it.mQuest.index)];

    /// <summary>A task, and how it stands.</summary>
    public sealed class KuvoQuestWrapping
    {
        /// <summary>
        /// Set by StateOf at first, then changed by OnReceived; the row holding this object sees
        /// the change.
        /// </summary>
        public KuvoQuestState state;
        public required KuvoQuestTable mQuest;
    }
}
