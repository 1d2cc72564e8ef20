/*
 * Walks a player through signing in, coming back on later days, logging out, deleting an account
 * and losing the line. Each way is one chain on a Walk, which sets up the town and its day and
 * then presses buttons by window type and node name. The order of the presses is itself the check,
 * since each window has to be there when its turn comes. The ways that start on a new day share
 * TakeDaysGifts for the windows that greet the player first.
 */
namespace Ways;

/// <summary>Ways into the tower, out of it and back.</summary>
public static class AccountWays
{
    /// <summary>
    /// The first start counts as finished once this step is complete, so the number has to stay
    /// that of the last tour a new player is led through.
    /// </summary>
    [RefersTo<TutorialTable>] private const int LAST_OF_FIRST_TOURS = 591100;

    /// <summary>
    /// The tours are switched on and the country is set, as this way is about both. ObeyUntil
    /// follows the tours twice: up to a free first move, then until the last step is complete and
    /// the user is at rest as well.
    /// </summary>
    [Way]
    public static void FirstStartToFirstWin(Walk walk) => walk.Open(() => (TutorialManager.Instance.IsOff, App.Current.Device.Country) = (false, "KR"))
        .Glimpse<UIWindowSplash>(after: 0.8f)
        .Watch()
        .Press<UIWindowLogin>("play")
        .Press<UITermsOfServicePopup>("agree")
        .ObeyUntil(() => PuzzleStageManager.Instance.IsPlayersTurn && !TutorialManager.Instance.IsTutorialPlay(), "the first move")
        .Win()
        .ObeyUntil(() => TutorialManager.Instance.IsCompleteStep(LAST_OF_FIRST_TOURS) && UserManager.Instance.IsAtRest, "a town of his own")
        .See<UIWindowLobby>();

    /// <summary>
    /// TakeDaysGifts takes the walk as an argument, so all that stands inside its brackets happens
    /// before the daily gifts, and the offers are closed after them.
    /// </summary>
    [Way]
    public static void AnyLaterStart(Walk walk) => TakeDaysGifts(walk.Come(won: 30).PassDays(1).Open()
        .Glimpse<UIWindowSplash>(after: 0.8f))
        .Press<UISpecialOfferPopup>("close")
        .See<UIWindowLobby>();

    /// <summary>The town's first day is a Wednesday, and its weekend begins on Friday.</summary>
    [Way]
    public static void StartOnAWeekend(Walk walk) => TakeDaysGifts(walk.PassDays(1).Come(won: 30).PassDays(1).Open()
        .Glimpse<UIWindowSplash>(after: 0.8f))
        .Press<UIPackageItemBuyPopUp>("close")
        .Press<UISpecialOfferPopup>("close")
        .See<UIWindowLobby>();

    /// <summary>
    /// The reward for a long absence comes before the daily gifts, so its press stands inside the
    /// brackets. Three days after a Wednesday is a Saturday, and the package offer shows as it does
    /// on Friday.
    /// </summary>
    [Way]
    public static void StartAfterALongTime(Walk walk) => TakeDaysGifts(walk.Come(won: 30).PassDays(3).Open()
        .Glimpse<UIWindowSplash>(after: 0.8f)
        .Press<UIRewardSinglePopUp>("thanks"))
        .Press<UIPackageItemBuyPopUp>("close")
        .See<UIWindowLobby>();

    [Way]
    public static void OutAndInAgain(Walk walk) => walk.Come(won: 8)
        .Press<UIWindowLobby>("more")
        .Press<UIWindowLobby>("sheet/options")
        .Press<UIOptionPopup>("log_out")
        .Press<UIWindowDialogCommon>("confirm")
        .Press<UIWindowLogin>("play")
        .Press<UIAccountLoadPopup>("load")
        .See<UIWindowLobby>();

    /// <summary>
    /// The word to type is taken from the text table, so the way holds when that text changes.
    /// Signing in afterwards has to offer the deleted account for recovery.
    /// </summary>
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

    /// <summary>
    /// The line stays cut through the stage and the first try to reconnect, so "again" leaves the
    /// error window open to be closed. Only after MendLine does the same button lead back, and the
    /// wait on IsLocal proves it before the lobby is checked.
    /// </summary>
    [Way]
    public static void OfflineAndBack(Walk walk) => walk.Come()
        .CutLine()
        .PlayNext()
        .Press<UIWindowDialogOffline>("confirm")
        .Win()
        .Press<UIWindowGameResult>("home")
        .See<UIWindowLobby>()
        .Press<UIWindowTopWidget>("offline")
        .Press<UINetworkErrorPopup>("again")
        .Press<UINetworkErrorPopup>("close")
        .See<UIWindowLobby>()
        .MendLine()
        .Press<UIWindowTopWidget>("offline")
        .Await(() => !LocalModeManager.IsLocal, "the way back")
        .See<UIWindowLobby>();

    /// <summary>What only the server can give leads back to it.</summary>
    [Way]
    public static void OfflineAndBackForAnAdvert(Walk walk) => walk.Come(won: 24)
        .CutLine()
        .PlayNext()
        .Press<UIWindowDialogOffline>("confirm")
        .Win()
        .See<UIWindowGameResult>()
        .MendLine()
        .Press<UIWindowGameResult>("advert")
        .Press<UIAdLoadingPopup>("close")
        .Press<UIRewardSinglePopUp>("thanks")
        .See<UIWindowGameResult>();

    /// <summary>What greets the player first on a new day.</summary>
    internal static Walk TakeDaysGifts(Walk walk) => walk
        .Press<UIBoardWindow>("close")
        .Glimpse<UIWindowAttendance>(after: 0.8f)
        .Press<UIRewardSinglePopUp>("thanks")
        .Press<UIWindowAttendance>("bye");
}
