/*
 * Turns a shortcut into the class name of a window by way of one fixed table, which is only read
 * after it is built. The answer is just a name: nothing here opens the window or checks that it
 * exists, which UIManager.HasWindow can do. A shortcut without an entry gives an empty string
 * instead of an exception, and UIWindowDoor counts an empty name as open.
 */
namespace Game.UI;

/// <summary>Which window lies behind each shortcut, so that nothing leads to one that isn't there.</summary>
internal static class ShortcutWindows
{
    /// <summary>
    /// Shortcuts may share a window, as SHOP_GOLD and SHOP_DIA both give UIWindowShop, so a name
    /// can't be turned back into its shortcut. A nameof entry stops compiling when its class is
    /// gone, while a quoted name has to be kept equal to the class by hand. A key entered twice
    /// raises no error; the later line wins.
    /// </summary>
    private static readonly Dictionary<Shortcuts, string> Windows = new()
    {
        [Shortcuts.SHOP_CHAR] = "UIWindowShop",
        [Shortcuts.SHOP_GOLD] = "UIWindowShop",
        [Shortcuts.SHOP_DIA] = "UIWindowShop",
        [Shortcuts.SHOP_PACKAGE] = "UIWindowShop",
        [Shortcuts.SHOP_HEART] = "UIWindowShopHeart",
        [Shortcuts.FRIEND] = "UIWindowFriend",
        [Shortcuts.CHAR] = "UIWindowInven",
        [Shortcuts.GACHA] = "UIWindowGacha",
        [Shortcuts.DAILYQUEST] = "UIWindowQuest",
        [Shortcuts.QUEST] = "UIWindowQuest",
        [Shortcuts.STAGELIST] = "UIWindowStarCollection",
        [Shortcuts.MAIL] = "UIWindowMail",
        [Shortcuts.BATTLEPASS] = "UIWindowBattlePass",
        [Shortcuts.PLAYPASS] = "UIWindowPlayPass",
        [Shortcuts.ATTENDANCE] = "UIWindowAttendance",
        [Shortcuts.RUN] = "UIEventRunPopup",
        [Shortcuts.BOOSTER] = "UIEventBoosterPopup",
        [Shortcuts.BOMB] = "UIEventBombPopup",
        [Shortcuts.BINGO] = "UIEventBingoPopup",
        [Shortcuts.WAKE] = "UIEventWakePopup",
        [Shortcuts.ROULETTE] = "UIEventRoulettePopup",
        [Shortcuts.ROULETTE2] = "UIEventPaidRoulettePopup",
        [Shortcuts.MARBLE] = "UIEventMarblePopup",
        [Shortcuts.FORTUNE] = "UIEventFortunePopup",
        [Shortcuts.CAPSULE] = "UIEventCapsulePopup",
        [Shortcuts.FLORIST] = "UIEventFloristPopup",
        [Shortcuts.THEMESHOP] = nameof(UIWindowMapTheme),
        [Shortcuts.STAGE] = nameof(UIWindowLobby),
        [Shortcuts.MAGICPOT] = "UIEventMagicpotPopup",
        [Shortcuts.TREASURE] = "UIEventTreasurePopup",
        [Shortcuts.WAFFLE] = "UIEventWafflePopup",
        [Shortcuts.NIGHTSHIFT] = "UIEventNightShiftPopup",
        [Shortcuts.SEASON] = "UIEventSeasonPopup",
        [Shortcuts.GUILD] = "UIWindowGuild",
        [Shortcuts.GOLDENPIGGY] = "UIEventGoldenPiggy",
        [Shortcuts.WEEKLYPACKAGE] = "UIPackageItemBuyPopUp",
        [Shortcuts.KUVOQUEST] = "UIWindowKuvoQuest",
        [Shortcuts.GUESTS] = nameof(UISpecialStageReady),
        [Shortcuts.FILMS] = "UIWindowOva",
    };

    /// <summary>Empty for shortcuts that lead nowhere.</summary>
    public static string Of(Shortcuts shortcut) => Windows.GetValueOrDefault(shortcut, "");
}
