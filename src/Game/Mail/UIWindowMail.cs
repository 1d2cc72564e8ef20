namespace Game.Mail;

/// <summary>The player's letters, and what lies in them.</summary>
[Window(30006)]
public sealed class UIWindowMail : UIClosableWindow
{
    private enum SortType : short
    {
        New,
        Remain,
    }

    private const int TEXT_NOTHING_TOGETHER = 1001019;
    private const int TEXT_NOTHING_INSIDE = 1001028;
    private const int TEXT_ONLY_IN_TOWN = 1001030;
    private const int TEXT_ALL_GROWN = 1200043;
    private const int ROW_WIDTH = 872;
    private const int ROW_HEIGHT = 190;
    private const int ALL = 0;
    private const int FIRST_PAGE = -1;

    [Required]
    public UIListView? mMailList;
    public Toggle? mSortNewToggles;
    public Toggle? mSortRemainToggles;
    public Node? mAllReceiveDisable;
    public Node? mAllReceiveEnable;
    public Node? mMailEmptyDescription;

    private bool isLoadingPage;

    public override bool HasBanner => true;

    private static UserManager User => UserManager.Instance;

    private static IEnumerable<Letter> Gifts => Enumerable.Range(0, User.GetMailListCount()).Select(User.GetMail)
        .Where(letter => letter.type != (short)MailType.INVITE_GUILD);

    /// <summary>Whether some gifts can only be taken one by one.</summary>
    private static bool IsAnyLeft => Gifts.Any(letter => !UIUtils.IsRecived(letter.itemId));

    protected override void OnCreated()
    {
        base.OnCreated();
        mMailList!.OnUpdateItem = OnScrollUpdateItem;
        mMailList.mOnScrollOff = OnScrollOff;
        mMailList.Init(ROW_WIDTH, ROW_HEIGHT);
    }

    public override void SetInfo(IUIInfoData? data)
    {
        mSortNewToggles?.Show(User.MailSortType == (short)SortType.New);
        mSortRemainToggles?.Show(User.MailSortType == (short)SortType.Remain);
        Sort();
        base.SetInfo(data);
    }

    public void OnNewToggleChange() => OnSort(mSortNewToggles, SortType.New);
    public void OnRemainToggleChange() => OnSort(mSortRemainToggles, SortType.Remain);

    public void OnScrollUpdateItem(int index, Node row) => row.Get<UIScrollItemMail>()?.SetInfo(User.GetMail(index), OnReceiveItem);

    /// <summary>Opens a letter, if what lies in it can be taken now.</summary>
    public void OnReceiveItem(long mailId)
    {
        Letter letter = User.GetMail(mailId);
        if (letter.type == (short)MailType.INVITE_GUILD)
        {
            UIGuildInviteMailPopup.Open(mailId, () => RefreshMail(UIListView.ItemInitType.Refresh));
            return;
        }
        ItemType type = UIUtils.GetItemType(letter.itemId);
        bool isChoice = UIUtils.IsRecivedSelctedCharacterItem(letter.itemId);
        if ((letter.itemId == (int)GoodsType.Heart && !UIUtils.IsRecivedHeart(letter.quantity)) || !UIUtils.IsRecivedPeriodHeart(letter.itemId))
            return;
        if ((isChoice || type == ItemType.Character) && GameSceneManager.Instance.GetCurSceneType() != GameSceneType.LobbyScene)
        {
            UIWindowToast.Open(GameTableManager.GetText(TEXT_ONLY_IN_TOWN), 1);
            return;
        }
        if (isChoice)
        {
            ChooseHelper(mailId);
            return;
        }
        bool isPackage = type == ItemType.Special && GameTableManager.GetNullableData<ItemTable>(letter.itemId) is { package: > 0 };
        WebManager.Instance.RequestMailOpen(mailId, charIndex: 0, isPackage, isTheme: type == ItemType.Theme, OnOpened);
    }

    public void OnAllReceiveItem()
    {
        if (!Gifts.Any(letter => UIUtils.IsRecived(letter.itemId)))
            UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, GameTableManager.GetText(TEXT_NOTHING_TOGETHER));
        else
            WebManager.Instance.RequestMailOpen(ALL, charIndex: 0, isPackage: false, isTheme: false, OnAllOpened);
    }

    /// <summary>The helpers who are new to the player or can reach another level.</summary>
    private static List<CharacterTable> CharacterListOrganized() =>
    [
        .. GameTableManager.Instance.Rows<CharacterTable>()
            .Where(helper => GameTableManager.Instance.GetItemTable(helper.index) is { show: not 0 }
                && InventoryManager.Instance.GetCharacterLevel(helper.index) < helper.upgrade),
    ];

    private void ChooseHelper(long mailId)
    {
        List<CharacterTable> helpers = CharacterListOrganized();
        if (helpers.Count == 0)
        {
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_ALL_GROWN);
            return;
        }
        if (UIManager.Instance.OpenModalWindow<UIWindowSelectCharacter>() is not { } window)
            return;
        window.SetDataInfo(mailId, helpers);
        window.SetCallBackData(OnOpened);
    }

    private void OnSort(Toggle? toggle, SortType sort)
    {
        if (toggle is not { On: true } || User.MailSortType == (short)sort)
            return;
        User.MailSortType = (short)sort;
        Sort();
        // The letters that come first now may not be known yet.
        if (User.GetMailListCount() < User.GetMailTotalCount())
            Load(FIRST_PAGE, UIListView.ItemInitType.Reset);
    }

    private void Sort()
    {
        User.MailSort(User.MailSortType);
        RefreshMail(UIListView.ItemInitType.Reset);
    }

    private void RefreshMail(UIListView.ItemInitType from)
    {
        mMailEmptyDescription?.SetActiveSelf(User.GetMailListCount() == 0);
        mAllReceiveEnable?.SetActiveSelf(User.GetMailTotalCount() > 0);
        mAllReceiveDisable?.SetActiveSelf(User.GetMailTotalCount() < 1);
        mMailList!.SetItemCount(User.GetMailListCount(), from);
    }

    /// <summary>The player drags past the last letter that is known.</summary>
    private void OnScrollOff(UIListView.Side side)
    {
        if (side == UIListView.Side.Bottom && !isLoadingPage && User.GetMailListCount() < User.GetMailTotalCount())
            Load(User.GetMailListCount(), UIListView.ItemInitType.Refresh);
    }

    private void Load(int known, UIListView.ItemInitType from)
    {
        isLoadingPage = true;
        WebManager.Instance.RequestMailList(known, User.MailSortType, reply =>
        {
            isLoadingPage = false;
            if (!reply.success || mIsClose)
                return;
            User.MailSort(User.MailSortType);
            RefreshMail(from);
        });
    }

    private void OnOpened(RSCallBackData reply)
    {
        if (!reply.success)
        {
            UIUtils.WebErrPopup(reply.code);
            Load(FIRST_PAGE, UIListView.ItemInitType.Reset);
            return;
        }
        if (reply.body is not RSMailOpenPacketBody opened)
            return;
        if (opened.received.Length == 0)
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, GameTableManager.GetText(TEXT_NOTHING_INSIDE));
        else
            Show(opened);
        Array.ForEach(opened.received, LogManager.MailLogSend);
        if (opened.isPackage || opened.received.Length == 0)
            Load(FIRST_PAGE, UIListView.ItemInitType.Reset);
        else
            RefreshMail(UIListView.ItemInitType.Refresh);
    }

    private void OnAllOpened(RSCallBackData reply)
    {
        if (!reply.success)
            UIUtils.WebErrPopup(reply.code);
        else if (reply.body is RSMailOpenPacketBody { received: { Length: > 0 } received })
        {
            UIManager.Instance.OpenModalWindow<UIRewardTallPopUp>(
                new UIRewardPopUpData { mRewards = UIUtils.AddUp(received), mReciveAllItem = IsAnyLeft });
            Array.ForEach(received, LogManager.MailLogSend);
        }
        // If an answer was lost, letters may be open that still lie here.
        Load(FIRST_PAGE, UIListView.ItemInitType.Reset);
    }

    private static void Show(RSMailOpenPacketBody opened)
    {
        UIRewardPopUpData data = new() { mRewards = opened.received, mIsPackage = opened.isPackage, misTheme = opened.isTheme };
        if (opened.received is not [var only])
            UIManager.Instance.OpenModalWindow<UIRewardTallPopUp>(data);
        else if (UIUtils.GetItemType(only.itemId) == ItemType.Theme)
            UIManager.Instance.OpenModalWindow<UIMailThemeGet>()?.SetThemeIndex(only.itemId);
        else if (UIUtils.GetItemType(only.itemId) == ItemType.Character)
            UIUtils.CreateGachaResult(only.itemId, gacha: 0, closeCallback: null);
        else
            UIManager.Instance.OpenModalWindow<UIRewardSinglePopUp>(data);
    }
}
