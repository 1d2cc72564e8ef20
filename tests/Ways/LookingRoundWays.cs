/*
 * Leads a player through the lobby's menus, lists and popups, with a short look at a stage, by
 * naming for each press a window and the button in it. Each way begins with Come and a number of
 * stages won, presses its buttons in the order in which the windows come up, and names with See
 * the window where it has to end. Three of them share OpenOptions, and HelperChosen lets
 * AccountWays take the gifts that lie in between.
 */
namespace Ways;

/// <summary>Ways of somebody who only wants to see what there is.</summary>
public static class LookingRoundWays
{
    /// <summary>
    /// The name popup and the character list both close onto the options, so the next press is
    /// there again; "frame/close" alone leads to the lobby.
    /// </summary>
    [Way]
    public static void OptionsOfAnAccount(Walk walk) => OpenOptions(walk)
        .Press<UIOptionPopup>("edit")
        .Press<UINicknamePopup>("close")
        .Press<UIOptionPopup>("change")
        .Press<UIWindowCharacterList>("close")
        .Press<UIOptionPopup>("frame/close")
        .See<UIWindowLobby>();

    /// <summary>
    /// The last path is put together from what the walk gives as OtherLanguage. Confirming that
    /// choice leads straight to the lobby, so the options aren't closed by hand here.
    /// </summary>
    [Way]
    public static void OptionsOfTheGame(Walk walk) => OpenOptions(walk)
        .Press<UIOptionPopup>("tabs/game")
        .Press<UIOptionPopup>("zone/change")
        .Press<UITimeZonePopup>("close")
        .Press<UIOptionPopup>("language/change")
        .Press<UIOptionPopup>($"languages/{walk.OtherLanguage}")
        .Press<UIWindowDialogCommon>("confirm")
        .See<UIWindowLobby>();

    /// <summary>
    /// The tab is pressed just once: each of the five windows opened from it must close onto the
    /// same tab, or the next button isn't found. It ends in the options, not in the lobby.
    /// </summary>
    [Way]
    public static void Support(Walk walk) => OpenOptions(walk)
        .Press<UIOptionPopup>("tabs/support")
        .Press<UIOptionPopup>("lessons")
        .Press<UITutorialList>("close")
        .Press<UIOptionPopup>("write")
        .Press<UIServiceCenterPopup>("close")
        .Press<UIOptionPopup>("coupon")
        .Press<UICouponPopup>("close")
        .Press<UIOptionPopup>("gems")
        .Press<UIAssetInfoPopup>("close")
        .Press<UIOptionPopup>("terms")
        .Press<UIHousePaper>("close")
        .See<UIOptionPopup>();

    /// <summary>
    /// One letter is opened by itself before "above/all" takes the others, so something must be
    /// left in the mail after the first.
    /// </summary>
    [Way]
    public static void Letters(Walk walk) => walk.Come(won: 12)
        .Press<UIWindowLobby>("more")
        .Press<UIWindowLobby>("sheet/mail")
        .Press<UIWindowMail>("open")
        .Press<UIRewardSinglePopUp>("thanks")
        .Press<UIWindowMail>("above/all")
        .Press<UIRewardTallPopUp>("thanks")
        .See<UIWindowMail>();

    /// <summary>Whoever was away for a month may choose a helper.</summary>
    [Way]
    public static void HelperChosen(Walk walk) => AccountWays.TakeDaysGifts(walk.Come(won: 30).PassDays(31).Open()
        .Press<UIRewardSinglePopUp>("thanks"))
        .Press<UIPackageItemBuyPopUp>("close")
        .Press<UIWindowLobby>("more")
        .Press<UIWindowLobby>("sheet/mail")
        .Press<UIWindowMail>("open")
        .Press<UIWindowSelectCharacter>("list/5")
        .Press<UIWindowSelectCharacter>("explain")
        .Press<UIWindowDialogSkillInfo>("close")
        .Press<UIWindowSelectCharacter>("list/0")
        .Press<UIWindowSelectCharacter>("choose")
        .Press<UIWindowGachaResult>("hello")
        .See<UIWindowMail>();

    [Way]
    public static void TownAlone(Walk walk) => walk.Come(won: 12)
        .Press<UIWindowLobby>("more")
        .Press<UIWindowLobby>("sheet/hide")
        .Press<UIWindowLobbyUIOff>("show")
        .See<UIWindowLobby>();

    /// <summary>
    /// The stage is started but neither won nor lost. Quitting it from the pause brings up an
    /// offer, which has to be closed before the lobby is seen.
    /// </summary>
    [Way]
    public static void StarMap(Walk walk) => walk.Come(won: 12)
        .Press<UIWindowLobby>("stars")
        .Press<UIWindowStarCollection>("all/3")
        .Press<UIWindowStageReady>("starts")
        .Press<UIWindowStageScreen>("pause")
        .Press<UIStagePausePopup>("help")
        .Press<UITutorialList>("close")
        .Press<UIStagePausePopup>("quit")
        .Press<UISpecialOfferPopup>("close")
        .See<UIWindowLobby>();

    /// <summary>
    /// The button belongs to the top widget, not to the lobby, so the press must name that window.
    /// </summary>
    [Way]
    public static void Hearts(Walk walk) => walk.Come(won: 12)
        .Press<UIWindowTopWidget>("hearts/more")
        .Press<UIWindowShopHeart>("close")
        .See<UIWindowLobby>();

    /// <summary>
    /// Looks into a pack without buying it. The offer is opened from the lobby here, while in
    /// StarMap it comes up by itself.
    /// </summary>
    [Way]
    public static void ShopWindow(Walk walk) => walk.Come(won: 30)
        .Press<UIWindowLobby>("shop")
        .Press<UIWindowShop>("tabs/packs")
        .Press<UIWindowShop>("inside")
        .Press<UIPackageItemExplainPopup>("nice")
        .Press<UIWindowShop>("close")
        .Press<UIWindowLobby>("offer")
        .Press<UISpecialOfferPopup>("close")
        .See<UIWindowLobby>();

    /// <summary>
    /// Windows lie on one another, and are closed from the top down. "draw" only opens the window
    /// for drawing; nothing is drawn.
    /// </summary>
    [Way]
    public static void Crew(Walk walk) => walk.Come(won: 12)
        .Press<UIWindowLobby>("crew")
        .Press<UIWindowInven>("about")
        .Press<UIWindowCharacterInfo>("close")
        .Press<UIWindowInven>("draw")
        .Press<UIWindowGacha>("chances")
        .Press<UIGachaProbabilityPopup>("fine")
        .Press<UIWindowGacha>("close")
        .Press<UIWindowInven>("close")
        .See<UIWindowLobby>();

    /// <summary>
    /// Stops right after the press, with no See, so the caller's next step has to be one in
    /// UIOptionPopup. The sheet's buttons come after "more".
    /// </summary>
    private static Walk OpenOptions(Walk walk) => walk.Come(won: 12)
        .Press<UIWindowLobby>("more")
        .Press<UIWindowLobby>("sheet/options");
}
