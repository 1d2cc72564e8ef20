/*
 * Gets helpers by drawing, from pieces and by drawing one already in the crew, which levels him.
 * Each way starts from a town with eight wins and passes through the crew window.
 */
namespace Ways;

/// <summary>Ways to new helpers, and on to better ones.</summary>
public static class CrewWays
{
    [Way]
    public static void HelperDrawn(Walk walk) => walk.Come(won: 8)
        .Press<UIWindowLobby>("crew")
        .Press<UIWindowInven>("draw")
        .Press<UIWindowGacha>("draw")
        .Press<UIWindowGachaResult>("hello")
        .See<UIWindowGacha>();

    [Way]
    public static void HelperFromPieces(Walk walk) => walk.Come(won: 8)
        .Press<UIWindowLobby>("crew")
        .Press<UIWindowInven>("pieces_tab")
        .Press<UIWindowInven>("join")
        .Press<UIWindowGachaResult>("hello")
        .Press<UIWindowInven>("helpers_tab")
        .Press<UIWindowInven>("explain")
        .Press<UIWindowDialogSkillInfo>("fine")
        .See<UIWindowInven>();

    /// <summary>
    /// Gems are bought first, since the free draw may bring somebody new and the draws after it are
    /// paid for.
    /// </summary>
    [Way]
    public static void HelperLevelled(Walk walk) => DrawSomebodyKnown(walk.Come(won: 8)
        .Press<UIWindowTopWidget>("gems/more")
        .Press<UIWindowShop>("gems/list/5/card/price")
        .Press<UIShopBuyPopup>("buy")
        .Press<UIWindowShop>("close")
        .Press<UIWindowLobby>("crew")
        .Press<UIWindowInven>("draw")
        .Press<UIWindowGacha>("free/draw"))
        .Press<UIWindowGacha>("close")
        .Press<UIWindowInven>("explain")
        .Press<UIWindowDialogSkillInfo>("fine")
        .See<UIWindowInven>();

    /// <summary>Greets whoever hatches, and draws on until it is somebody of the crew.</summary>
    private static Walk DrawSomebodyKnown(Walk walk)
    {
        // There is no limit on the draws: it ends with a known helper, or when a press finds no
        // way on.
        while (true)
        {
            walk.See<UIWindowGachaResult>();
            // This has to be read before "hello", which leaves the result window. The experience
            // group shows only for a helper the crew already has.
            bool isKnown = Visit.Open<UIWindowGachaResult>()!.mExpGroup.Active;
            walk.Press<UIWindowGachaResult>("hello");
            if (isKnown)
                return walk;
            walk.Press<UIWindowGacha>("paid/gems");
        }
    }
}
