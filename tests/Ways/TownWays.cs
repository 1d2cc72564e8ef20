/*
 * Walks through the repairs of the tower, its new floors and the furniture for them. Each way is a
 * chain on one Walk and depends on the window that the step before has left. Come and RepairUpTo
 * set up how far the player is, and with that which buttons and offers there are. Where the game
 * works on without a press, Await holds the way until a condition is met. FinishFloor brings a
 * player through a whole floor and hands the Walk back for more.
 */
namespace Ways;

/// <summary>Ways around the tower.</summary>
public static class TownWays
{
    /// <summary>
    /// Without a won stage he lacks the stars for a repair, and "collect" leads him to a stage.
    /// </summary>
    [Way]
    public static void TooFewStars(Walk walk) => walk.Come()
        .Press<UIWindowLobbyBG>("next_repair")
        .Press<UIWindowMapDeco>("build")
        .Press<UIWindowLackStar>("collect")
        .See<UIWindowStageReady>();

    /// <summary>
    /// Wins a stage first to earn the star. The work is over only when a step is counted, no
    /// automatic repairs are left and nothing is being shown; one of these alone could hold too
    /// early.
    /// </summary>
    [Way]
    public static void Repair(Walk walk) => walk.Come()
        .PlayNext()
        .Win()
        .Press<UIWindowGameResult>("home")
        .See<UIWindowLobby>()
        .Press<UIWindowLobbyBG>("next_repair")
        .Press<UIWindowMapDeco>("build")
        .Await(() => LobbyBGManager.Instance is { mStep: > 0, AutoBuyCnt: 0, IsDirectingBuyStep: false }, "the end of the work")
        .See<UIWindowLobby>();

    /// <summary>
    /// The repairs go on by themselves until "stop" is pressed. What is being shown then still has
    /// to end, so the way waits for that before it looks for the lobby.
    /// </summary>
    [Way]
    public static void RepairsStopped(Walk walk) => walk.Come(won: 12)
        .Press<UIWindowLobbyBG>("next_repair")
        .Press<UIWindowMapDeco>("build")
        .Press<UIWindowMapDecoAuto>("stop")
        .Await(() => !LobbyBGManager.Instance.IsDirectingBuyStep, "the end of the work")
        .See<UIWindowLobby>();

    /// <summary>
    /// The way is the helper itself, which others build on.
    /// </summary>
    [Way]
    public static void FinishedFloor(Walk walk) => FinishFloor(walk);

    /// <summary>
    /// Gems are bought before anything else, since the furniture is paid with them later. It is
    /// first looked at and left, then bought, and at last the floor is changed to it.
    /// </summary>
    [Way]
    public static void NewFurniture(Walk walk) => FinishFloor(walk)
        .Press<UIWindowTopWidget>("gems/more")
        .Press<UIWindowShop>("gems/list/1/card/price")
        .Press<UIShopBuyPopup>("buy")
        .See<UIWindowShop>()
        .Press<UIWindowShop>("close")
        .Press<UIWindowLobbyBG>("garden/floor/touch")
        .Press<UIWindowLobbyBG>("furniture")
        .Press<UIWindowMapTheme>("shop")
        .Press<UIWindowMapTheme>("preview")
        .Press<UIWindowThemePreview>("leave")
        .Press<UIWindowMapTheme>("buy/gems")
        .Press<UIThememBuyPopup>("gems")
        .Press<UIWindowMapTheme>("mine")
        .Press<UIWindowMapTheme>("change")
        .Press<UIThememBuyPopup>("gold")
        .Press<UIWindowThemeComplete>("hooray")
        .Press<UIWindowThemeReward>("hello")
        .Press<UIWindowGachaResult>("hello")
        .See<UIWindowLobby>();

    /// <summary>
    /// The event must begin before the player comes. The label has to start with "6D" before he
    /// buys, which shows that the offer is visible and its time runs.
    /// </summary>
    [Way]
    public static void FurnitureOfAFewDays(Walk walk) => walk.BeginWith(LimitedEvent.CHANGESALE).Come(won: 100).RepairUpTo(2)
        .Press<UIWindowTopWidget>("gems/more")
        .Press<UIWindowShop>("gems/list/1/card/price")
        .Press<UIShopBuyPopup>("buy")
        .Press<UIWindowShop>("close")
        .Press<UIWindowLobbyBG>("new_floor")
        .Press<UIRewardSinglePopUp>("thanks")
        .Press<UIWindowMapTheme>("shop")
        .Await(() => Visit.Open<UIWindowMapTheme>()!.Node.GetAll<UIScrollItemMapTheme>()
            .Any(row => row.mObjExpireTime.ActiveInTree && row.mLabelExpireTime.Text.StartsWith("6D", StringComparison.Ordinal)), "the time that is left")
        // What is sold for a while comes first.
        .Press<UIWindowMapTheme>("buy/gems")
        .Press<UIThememBuyPopup>("gems")
        .Press<UIWindowMapTheme>("mine")
        .See<UIWindowMapTheme>();

    /// <summary>
    /// Taking all letters at once leaves some behind, so the furniture is opened by its place among
    /// those that remain.
    /// </summary>
    [Way]
    public static void FurnitureByLetter(Walk walk) => walk.Come(won: 100).RepairUpTo(8)
        .Press<UIWindowLobby>("more")
        .Press<UIWindowLobby>("sheet/mail")
        .Press<UIWindowMail>("above/all")
        .Press<UIRewardTallPopUp>("thanks")
        // Endless hearts and furniture wait for a hand of their own.
        .Press<UIWindowMail>("open", 1)
        .Press<UIMailThemeGet>("thanks")
        .See<UIWindowMail>();

    /// <summary>
    /// The errand is pressed twice before the window of its stage opens, and the win is handed in
    /// with "done" instead of "home".
    /// </summary>
    [Way]
    public static void AnErrand(Walk walk) => walk.Come(won: 15)
        .Press<UIWindowLobbyBG>("errand")
        .Press<UIWindowLobbyBG>("errand")
        .Press<UIWindowStageReady>("starts")
        .Win()
        .Press<UIWindowGameResult>("done")
        .See<UIWindowLobby>();

    /// <summary>
    /// Needs enough won stages to pay for the whole floor. After "build" the repairs run by
    /// themselves, so the next press is at the finished floor. It ends in the lobby, with furniture
    /// chosen for the new floor.
    /// </summary>
    private static Walk FinishFloor(Walk walk) => walk.Come(won: 25)
        .Press<UIWindowLobbyBG>("next_repair")
        .Press<UIWindowMapDeco>("build")
        .See<UIWindowMapDecoAuto>()
        .Press<UIWindowThemeComplete>("hooray")
        .Press<UIWindowThemeReward>("hello")
        .Press<UIWindowGachaResult>("hello")
        .Press<UIWindowLobbyBG>("new_floor")
        .Press<UIRewardSinglePopUp>("thanks")
        .Press<UIWindowMapTheme>("select")
        .Press<UIWindowDialogCommon>("confirm")
        .See<UIWindowLobby>();
}
