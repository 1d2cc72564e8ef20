namespace Ways;

/// <summary>Ways out of the tower and back.</summary>
public static class AccountWays
{
    [Way]
    public static void OutAndInAgain(Walk walk) => walk.Come(won: 8)
        .Press<UIWindowLobby>("more")
        .Press<UIWindowLobby>("sheet/options")
        .Press<UIOptionPopup>("log_out")
        .Press<UIWindowDialogCommon>("confirm")
        .Press<UIWindowLogin>("play")
        .Press<UIAccountLoadPopup>("load")
        .See<UIWindowLobby>();

    [Way]
    public static void DeletedAndUnpacked(Walk walk) => walk.Come(won: 8)
        .Press<UIWindowLobby>("more")
        .Press<UIWindowLobby>("sheet/options")
        .Press<UIOptionPopup>("delete")
        .Type<UIWindowWithdraw>("input", GameTableManager.GetText(1000061))
        .Press<UIWindowWithdraw>("delete")
        .Press<UIWindowLogin>("play")
        .Press<UIAccountRecoverPopup>("restore")
        .See<UIWindowLobby>();

    [Way]
    public static void OfflineAndBack(Walk walk) => walk.Come()
        .CutLine()
        .Press<UIWindowLobby>("play")
        .Press<UIWindowStageReady>("starts")
        .Press<UIWindowDialogOffline>("confirm")
        .Win()
        .Press<UIWindowGameResult>("home")
        .See<UIWindowLobby>()
        .MendLine()
        .Press<UIWindowTopWidget>("offline")
        .Await(() => !LocalModeManager.IsLocal, "the way back")
        .See<UIWindowLobby>();
}
