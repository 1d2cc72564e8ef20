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
}
