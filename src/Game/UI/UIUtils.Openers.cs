namespace Game.UI;

// Where banners, quests, letters and buttons lead. Each way knows what its page needs first.
public static partial class UIUtils
{
    private const float PAGE_FADE_TIME = 0.4f;
    private const float PAGE_DARK_TIME = 0.5f;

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
            case Shortcuts.DAILYQUEST or Shortcuts.QUEST:
                UIManager.Instance.OpenModalWindow("UIWindowQuest");
                break;
            case Shortcuts.STAGELIST:
                UIWindowLobby.mInst?.OnStage();
                break;
            case Shortcuts.MAIL:
                UIManager.Instance.OpenModalWindow("UIWindowMail");
                break;
            case Shortcuts.BATTLEPASS:
                UIManager.Instance.OpenModalWindow("UIWindowBattlePass");
                break;
            case Shortcuts.PLAYPASS:
                UIManager.Instance.OpenModalWindow("UIWindowPlayPass");
                break;
            case Shortcuts.ATTENDANCE:
                UIManager.Instance.OpenModalWindow("UIWindowAttendance");
                break;
            case Shortcuts.STAGE:
                UIWindowLobby.mInst?.OnBestStage();
                break;
            case Shortcuts.GUILD:
                CreateGuildUI();
                break;
        }
    }

    public static void CreateFriendUI() => UIManager.Instance.OpenModalWindow("UIWindowFriend");
    public static void CreateInvenUI() => OpenPage("UIWindowInven");
    public static void CreateGachaUI() => OpenPage("UIWindowGacha");
    public static void CreateGuildUI() => OpenPage("UIWindowGuild");

    /// <summary>Opens a page behind a fade, in place of all that is open.</summary>
    private static void OpenPage(string window)
    {
        if (UIManager.HasWindow(window))
            UIFade.FadeInOut(() => UIManager.Instance.HistorySaveAndOpenWindow(window), PAGE_FADE_TIME, 0, PAGE_DARK_TIME);
    }
}
