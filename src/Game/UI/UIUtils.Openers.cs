namespace Game.UI;

// Where banners, quests, letters and buttons lead. Each way knows what its page needs first.
public static partial class UIUtils
{
    private const float PAGE_FADE_TIME = 0.4f;
    private const float PAGE_DARK_TIME = 0.5f;
    private const int TEXT_EVENT_OVER = 1019036;
    private const int TEXT_SALE_CLOSED = 1019198;
    private const int TEXT_NOT_YET = 1200035;
    private const int TEXT_GUILDS_CLOSED = 1021111;
    private const int TEXT_CLUB_WANTS_LINK = 1026200;

    /// <summary>Whether a shortcut leads anywhere in this game.</summary>
    public static bool HasShortcut(Shortcuts shortcut) => UIManager.HasWindow(ShortcutWindows.Of(shortcut));

    /// <param name="shortcutsName">The name of one of the <see cref="Shortcuts"/>, exactly; anything else leads nowhere.</param>
    public static void ShortcutsUI(string shortcutsName)
    {
        if (Enum.TryParse(shortcutsName, out Shortcuts shortcut))
            ShortcutsUI(shortcut);
    }

    public static void ShortcutsUI(Shortcuts shortcuts)
    {
        switch (shortcuts)
        {
            case Shortcuts.SHOP_CHAR:
                CreateShopUI(ShopTabTalbeType.Characters);
                break;
            case Shortcuts.SHOP_GOLD:
                CreateShopUI(ShopTabTalbeType.Gold);
                break;
            case Shortcuts.SHOP_DIA:
                CreateShopUI(ShopTabTalbeType.Diamond);
                break;
            case Shortcuts.SHOP_PACKAGE:
                CreateShopUI(ShopTabTalbeType.Package);
                break;
            case Shortcuts.SHOP_HEART:
                CreateShopHeartUI();
                break;
            case Shortcuts.FRIEND:
                CreateFriendUI();
                break;
            case Shortcuts.CHAR:
                CreateInvenUI();
                break;
            case Shortcuts.GACHA:
                CreateGachaUI();
                break;
            case Shortcuts.STAGELIST:
                UIWindowLobby.mInst?.OnStage();
                break;
            case Shortcuts.BATTLEPASS or Shortcuts.PLAYPASS:
                OpenAfterAttendance(shortcuts);
                break;
            case Shortcuts.ATTENDANCE:
                CreateAttendanceUI();
                break;
            case Shortcuts.THEMESHOP:
                LobbyBGManager.Instance.OpenThemeShopPopup();
                break;
            case Shortcuts.STAGE:
                UIWindowLobby.mInst?.OnBestStage();
                break;
            case Shortcuts.GUILD:
                CreateGuildUI();
                break;
            case Shortcuts.WEEKLYPACKAGE:
                ShowWeeklyPackage();
                break;
            case Shortcuts.MAIL:
                CreateMailUI();
                break;
            case Shortcuts.DAILYQUEST or Shortcuts.QUEST:
                CreateQuestUI();
                break;
            case Shortcuts.KUVOQUEST:
                CreateClubUI();
                break;
            case Shortcuts.GUESTS:
                UIWindowLobby.mInst?.OnSpecialStage();
                break;
            case Shortcuts.FILMS:
                UIWindowLobby.mInst?.OnClickOva();
                break;
            default:
                CreateEventUI(shortcuts);
                break;
        }
    }

    /// <summary>Opens the shop at a tab.</summary>
    public static void CreateShopUI(ShopTabTalbeType tab)
    {
        UIManager windows = UIManager.Instance;
        windows.FindUIWindow<UIWindowShopHeart>(active: true)?.InActive();
        windows.FindUIWindow<UIShopBuyPopup>(active: true)?.InActive();
        UIWindowShopData data = new() { mTab = tab };
        WhenOnline(Shortcuts.SHOP_GOLD, _ =>
        {
            if (windows.GetTopUI() is UIWindowShop shop)
                shop.SetInfo(data);
            else
                windows.OpenModalWindow<UIWindowShop>(data);
        });
    }

    public static void CreateShopHeartUI()
    {
        UIManager.Instance.FindUIWindow<UIWindowShop>(active: true)?.InActive();
        UIManager.Instance.FindUIWindow<UIShopBuyPopup>(active: true)?.InActive();
        if (UIManager.Instance.GetTopUI() is not UIWindowShopHeart)
            WhenOnline(Shortcuts.SHOP_HEART, Open);
    }

    /// <summary>Asks whether the player wants to buy this.</summary>
    /// <param name="callback">Is given the answer of whoever sells it.</param>
    public static void CreateShopBuyPopup(in ShopTable row, Action<RSCallBackData>? callback) =>
        UIManager.Instance.OpenModalWindow<UIShopBuyPopup>()?.SetData(row, callback);

    /// <summary>Fetches the player's friends and shows them.</summary>
    public static void CreateFriendUI() => WhenOnline(Shortcuts.FRIEND, shortcut => WebManager.Instance.RequestFriendAll(reply =>
    {
        if (reply.success)
            Open(shortcut);
        else if (reply.code == NO_REPLY)
            UINetworkErrorPopup.OpenModal();
    }));

    /// <summary>Goes from the lobby to another player's town, by way of the dark.</summary>
    public static void GoToUserTown(UIUserInfoPopup.Info host)
    {
        if (GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LobbyScene)
            UIFade.FadeInOut(() => UIManager.Instance.HistorySaveAndOpenWindow<UIWindowUserTown>(host), PAGE_FADE_TIME, 0, PAGE_DARK_TIME);
    }

    public static void CreateInvenUI() => OpenPage(Shortcuts.CHAR);
    public static void CreateGachaUI() => WhenOnline(Shortcuts.GACHA, OpenPage);

    /// <summary>Fetches the player's letters and shows them.</summary>
    public static void CreateMailUI() =>
        WebManager.Instance.RequestMailList(index: -1, UserManager.Instance.MailSortType, reply =>
        {
            if (reply.success)
                Open(Shortcuts.MAIL);
        });

    /// <summary>Fetches the player's tasks and shows them.</summary>
    public static void CreateQuestUI() => WebManager.Instance.RequestQuestAll(all =>
    {
        if (!all.success)
            return;
        WebManager.Instance.RequestQuestDaily(daily =>
        {
            if (!daily.success)
                return;
            QuestManager.Instance.CreateQuestAll();
            Open(Shortcuts.QUEST);
        });
    });

    /// <summary>Shows how the player stands in the partner club. It takes only those whose account would outlive this device.</summary>
    public static void CreateClubUI() => WhenOnline(Shortcuts.KUVOQUEST, _ => AuthenticationManager.Instance.CheckLinkPlatform(() =>
    {
        AuthenticationManager signIn = AuthenticationManager.Instance;
        if (!signIn.IsCheckedLinks)
            return;
        if (signIn.IsConnectedPlatform())
            ShowClub();
        else
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonTwo, GameTableManager.GetText(TEXT_CLUB_WANTS_LINK), answer =>
            {
                if (answer == DialogButtonClickType.Confirm)
                    signIn.OnGoogleLink(OnLinkedForClub);
            });
    }));

    /// <summary>Fetches what there is to know of the player's guild, or of those that he could join, and shows it.</summary>
    /// <param name="tab">Where to begin, if he has that.</param>
    public static void CreateGuildUI(UIWindowGuild.GuildTab tab = UIWindowGuild.GuildTab.NONE)
    {
        if (!GuildManager.Instance.IsGuildContentOpen())
        {
            UIWindowToast.Open(GameTableManager.GetText(TEXT_GUILDS_CLOSED), 1);
            return;
        }
        WhenOnline(Shortcuts.GUILD, _ =>
        {
            if (GuildManager.Instance.IsGuildJoined())
                WebManager.Instance.RequestMyGuild(Show);
            else
                WebManager.Instance.RequestGuildRecommend(Show);
        });

        void Show(RSCallBackData reply)
        {
            if (reply.success && IsCurtainDown)
                OpenGuild();
            else if (reply.success)
                UIFade.FadeInOut(OpenGuild, PAGE_FADE_TIME, 0, PAGE_DARK_TIME);
        }

        void OpenGuild() => UIManager.Instance.HistorySaveAndOpenWindow<UIWindowGuild>(new UIIntInfoData { mIntVal = (int)tab });
    }

    public static void CreateAttendanceUI()
    {
        if (UserManager.Instance.IsOpenAttendance())
            OpenAfterAttendance(Shortcuts.ATTENDANCE);
        else
            UIWindowToast.Open(GameTableManager.GetText(TEXT_NOT_YET), 1);
    }

    /// <summary>Opens the sale of the week, when there is one and the player hasn't bought its pack.</summary>
    public static UIBaseWindow? ShowWeeklyPackage()
    {
        UserManager user = UserManager.Instance;
        if (!user.IsShowEventNotice() || user.IsOpenedEvent(LimitedEvent.WEEKLYPACKAGE) == 0)
            return null;
        EventMasterData master = user.GetEventMasterData(LimitedEvent.WEEKLYPACKAGE)!;
        if (master.rewardItem.Length == 0)
            return UIWindowToast.Open(GameTableManager.GetText(TEXT_EVENT_OVER), 1);
        if (!new WeeklySale(master).IsOpen(TimeManager.Instance.GetLocalTime()))
            return UIWindowToast.Open(GameTableManager.GetText(TEXT_SALE_CLOSED), 1);
        return user.IsWeeklyPackageEvntActive(master) ? CreatePackageUI(master, exit: null) : null;
    }

    /// <summary>Offers the pack of an event.</summary>
    /// <param name="exit">Runs when the player leaves without buying.</param>
    public static UIBaseWindow? CreatePackageUI(EventMasterData master, Action? exit)
    {
        UIPackageItemBuyPopUp? offer = UIManager.Instance.OpenModalWindow<UIPackageItemBuyPopUp>();
        offer?.SetPackageItem(UserManager.Instance.GetEventData(master.id), master.rewardItem[0], exit);
        return offer;
    }

    private static void OnLinkedForClub(bool isSuccess)
    {
        if (!isSuccess)
            AuthenticationManager.Instance.ShowLoginFailMessage();
        else if (AuthenticationManager.Instance.IsConnectedPlatform())
            ShowClub();
    }

    private static void ShowClub() => WebManager.Instance.RequestKuvoQuestInfo(reply =>
    {
        if (reply is { code: 0, body: RSKuvoQuestInfo info })
            UIManager.Instance.OpenModalWindow<UIWindowKuvoQuest>()?.SetKuvoQuestInfo(info);
        else if (reply.code == 0)
            UINetworkErrorPopup.OpenModal();
    });

    /// <summary>Opens the window of an event, if the event runs.</summary>
    private static void CreateEventUI(Shortcuts shortcut)
    {
        UserManager user = UserManager.Instance;
        if (!user.IsShowEventNotice() || !HasShortcut(shortcut) || !Enum.TryParse($"{shortcut}", out LimitedEvent kind))
            return;
        if (user.IsOpenedEvent(kind) == 0)
            UIWindowToast.Open(GameTableManager.GetText(TEXT_EVENT_OVER), 1);
        else
            OpenEvent(shortcut, user.GetEventMasterData(kind)!);
    }

    private static void OpenEvent(Shortcuts shortcut, EventMasterData master) =>
        (OpenWindow(shortcut) as UIEventBasePopup)?.SetEventData(master, UserManager.Instance.GetEventData(master.id));

    // The gifts of today count for the passes, too.
    private static void OpenAfterAttendance(Shortcuts shortcut)
    {
        if (HasShortcut(shortcut) && UserManager.Instance.IsCanAttendance())
            WebManager.Instance.RequestUserAttend(_ => Open(shortcut));
        else
            Open(shortcut);
    }

    private static void WhenOnline(Shortcuts shortcut, Action<Shortcuts> open)
    {
        if (!HasShortcut(shortcut))
            return;
        WebManager.Instance.OnWebRequestQuickLogin(isOnline =>
        {
            if (isOnline)
                open(shortcut);
        });
    }

    private static void Open(Shortcuts shortcut) => OpenWindow(shortcut);

    private static UIBaseWindow? OpenWindow(Shortcuts shortcut) => UIManager.Instance.OpenModalWindow(ShortcutWindows.Of(shortcut));

    /// <summary>Opens a page behind a fade, in place of all that is open.</summary>
    private static void OpenPage(Shortcuts shortcut)
    {
        if (HasShortcut(shortcut))
            UIFade.FadeInOut(
                () => UIManager.Instance.HistorySaveAndOpenWindow(ShortcutWindows.Of(shortcut)), PAGE_FADE_TIME, 0, PAGE_DARK_TIME);
    }
}
