/*
 * Offers ways that HastyPlayer.Go runs, each time with a fate that may delay or lose one answer.
 * SetOut marks where answers start to be counted and may be late, so what stands before it is
 * answered at once, and moving it changes which answer is number 0. Each way ends in Stay, which
 * checks that the player reaches the right window and nothing draws him away. The private helpers
 * hold the shared stretches: to the question about logging out, through a purchase of gems, and
 * into a stage or its win.
 */
namespace Ways;

/// <summary>Ways on which a player goes on while something is still on its way to him. Each begins in the lobby.</summary>
public static class HastyWays
{
    /// <summary>
    /// Finds the ways by reflection: a public method here whose only parameter is a HastyPlayer
    /// becomes one under its name, and has to return nothing to fit the delegate. The helpers below
    /// stay out because GetMethods gives public methods alone. Names that differ only in case would
    /// collide.
    /// </summary>
    public static SortedDictionary<string, Action<HastyPlayer>> All() => new(typeof(HastyWays).GetMethods()
        .Where(method => method.GetParameters() is [{ ParameterType: var type }] && type == typeof(HastyPlayer))
        .ToDictionary(method => method.Name, method => method.CreateDelegate<Action<HastyPlayer>>()), StringComparer.OrdinalIgnoreCase);

    public static void LoggedOut(HastyPlayer player) => LogOut(player.OpenAnew().SetOut()).Stay<UIWindowLogin>();

    public static void OutAndIn(HastyPlayer player) => LogOut(player.SetOut())
        .Press<UIWindowLogin>("play")
        .Press<UIAccountLoadPopup>("load")
        .Stay<UIWindowLobby>();

    /// <summary>While he is asked whether he means it, the game notices that his session is over.</summary>
    public static void OutDuringARenewal(HastyPlayer player) => GoToDoor(player)
        .SetOut()
        .Do((_, _) =>
        {
            // The session is spoilt first, so that the memo request brings its end to light. The
            // question about logging out is already open, so ReadNews hesitates and confirms while
            // that answer is on its way.
            UserManager.Instance.SetSessionId("over");
            WebManager.Instance.RequestUserMemo("Hello", callback: null);
        })
        .ReadNews()
        .Stay<UIWindowLogin>();

    /// <summary>He has signed in on another computer.</summary>
    public static void SentAway(HastyPlayer player) => player.SignInElsewhere().SetOut()
        .Press<UIWindowLobby>("quests")
        .ReadNews()
        .Stay<UIWindowLogin>();

    /// <summary>
    /// He wins first and signs in elsewhere only then, so that the end of his session shows on the
    /// way home and not in the stage.
    /// </summary>
    public static void SentAwayOnTheWayHome(HastyPlayer player) => Win(player).SignInElsewhere()
        .Do((_, _) => UserManager.Instance.SetAttendNextTime(0))
        .SetOut()
        .Press<UIWindowGameResult>("home")
        .ReadNews()
        .Stay<UIWindowLogin>();

    public static void SentAwayFromAStage(HastyPlayer player) => Play(player).SignInElsewhere()
        .SetOut()
        .Press<UIWindowStageScreen>("pause")
        .Press<UIStagePausePopup>("quit")
        .ReadNews()
        .Stay<UIWindowLogin>();

    /// <summary>He gives the stage up, and reads it while the game takes him home.</summary>
    public static void SentAwayAfterGivingUp(HastyPlayer player) => Play(player)
        .Press<UIWindowStageScreen>("pause")
        .Await(() => Visit.Open<UIStagePausePopup>() != null, "the way out")
        .SignInElsewhere()
        .SetOut()
        .Do((_, _) => WebManager.Instance.AskAside(() => WebManager.Instance.RequestUserMemo("Hello", callback: null)))
        .Do((_, _) => Visit.Open<UIStagePausePopup>()!.OnClickQuitEvent())
        .ReadNews()
        .Stay<UIWindowLogin>();

    public static void HomeFromAStage(HastyPlayer player) => Win(player).SetOut()
        .Press<UIWindowGameResult>("home")
        .Stay<UIWindowLobby>();

    public static void FromStageToStage(HastyPlayer player) => Win(player).SetOut()
        .Press<UIWindowGameResult>("next")
        .Hesitate()
        .Press<UIWindowStageReady>("starts")
        .Stay<UIWindowStageScreen>();

    /// <summary>
    /// Leaves three seconds of the old day: if Today begins at 00:00 and it is 10:00, 13 h 59 min
    /// 57 s pass. The day then turns while the game opens or while Stay still watches.
    /// </summary>
    public static void IntoANewDay(HastyPlayer player) => player
        .Do((town, _) => town.Pass(town.Today.AddDays(1).AddSeconds(-3) - town.Time.GetUtcNow()))
        .OpenAnew()
        .SetOut()
        .Stay<UIWindowLobby>();

    /// <summary>
    /// The gems have to be there before SetOut, so that only answers from the purchase of coins on
    /// can be late. OutOfTheBank sets out earlier, so there the answers about the gems can be late.
    /// </summary>
    public static void OutOfTheShop(HastyPlayer player) => BuyGems(player)
        .Await(() => !UIIndicator.Instance.IsShown, "the gems")
        .SetOut()
        .Press<UIWindowShop>("tabs/coins")
        .Press<UIWindowShop>("coins/list/1/card/price")
        .Press<UIShopBuyPopup>("buy")
        .Hesitate()
        .GoBack()
        .Stay<UIWindowLobby>();

    public static void OutOfTheBank(HastyPlayer player) => BuyGems(player.SetOut())
        .Hesitate()
        .GoBack()
        .Stay<UIWindowLobby>();

    public static void AwayFromABuildingSite(HastyPlayer player) => player.SetOut()
        .Press<UIWindowLobbyBG>("next_repair")
        .Press<UIWindowMapDeco>("build")
        .Press<UIWindowMapDecoAuto>("stop")
        .Hesitate()
        .Press<UIWindowLobby>("play")
        .Press<UIWindowStageReady>("starts")
        .Stay<UIWindowStageScreen>();

    /// <summary>
    /// The line is cut before the stage starts, so it is won offline. It is restored before SetOut,
    /// and pressing offline then leads back to the server, which is awaited before the stay is
    /// checked.
    /// </summary>
    public static void BackToTheServer(HastyPlayer player) => Play(player.Do((_, visit) => visit.IsCut = true))
        .Do((_, visit) => visit.WinStage())
        .Press<UIWindowGameResult>("home")
        .Press<UIWindowLobby>("more")
        .Do((_, visit) => visit.IsCut = false)
        .SetOut()
        .Press<UIWindowTopWidget>("offline")
        .Await(() => !LocalModeManager.IsLocal, "the server")
        .Stay<UIWindowLobby>();

    /// <summary>
    /// Picks tw when the game is in en, and en otherwise, so the language really changes however
    /// often the same player goes this way.
    /// </summary>
    public static void IntoAnotherLanguage(HastyPlayer player) => player.SetOut()
        .Press<UIWindowLobby>("more")
        .Press<UIWindowLobby>("sheet/options")
        .Press<UIOptionPopup>("tabs/game")
        .Press<UIOptionPopup>("language/change")
        .Press<UIOptionPopup>($"languages/{(LocailManager.Instance.GetTag() == "en" ? "tw" : "en")}")
        .Press<UIWindowDialogCommon>("confirm")
        .Stay<UIWindowLobby>();

    /// <summary>He reads it while the game loads its other texts.</summary>
    public static void SentAwayWhileLoading(HastyPlayer player) => player.SignInElsewhere().SetOut()
        .Do((_, _) => WebManager.Instance.AskAside(() => WebManager.Instance.RequestUserMemo("Hello", callback: null)))
        .Do((_, _) => GameSceneManager.Instance.GoToPatchScene())
        .ReadNews()
        .Stay<UIWindowLogin>();

    /// <summary>His days are those of another place from now on.</summary>
    public static void IntoAnotherZone(HastyPlayer player) => player.SetOut()
        .Do((_, _) => AuthenticationManager.Instance.RequestFindPrevLogin(() => UIOptionPopup.ChangeLoginScene(IsSelfLogout: false)))
        .Await(() => GameSceneManager.Instance.GetCurSceneType() != GameSceneType.LobbyScene, "the way out")
        .Stay<UIWindowLobby>();

    public static void Deleted(HastyPlayer player) => player.SetOut()
        .Press<UIWindowLobby>("more")
        .Press<UIWindowLobby>("sheet/options")
        .Press<UIOptionPopup>("delete")
        .Do((_, _) => Visit.Open<UIWindowWithdraw>()!.OnClickConfirm())
        .Stay<UIWindowLogin>();

    private static HastyPlayer GoToDoor(HastyPlayer player) => player
        .Press<UIWindowLobby>("more")
        .Press<UIWindowLobby>("sheet/options")
        .Press<UIOptionPopup>("log_out");

    private static HastyPlayer LogOut(HastyPlayer player) => GoToDoor(player).ReadNews();

    /// <summary>
    /// Returns right after the last press without waiting for the gems, so that each caller decides
    /// whether to wait.
    /// </summary>
    private static HastyPlayer BuyGems(HastyPlayer player) => player
        .Press<UIWindowTopWidget>("gems/more")
        .Press<UIWindowShop>("gems/list/1/card/price")
        .Press<UIShopBuyPopup>("buy");

    /// <summary>
    /// Returns only when the first move can be made, so that the stage is under way for whatever
    /// follows.
    /// </summary>
    private static HastyPlayer Play(HastyPlayer player) => player
        .Press<UIWindowLobby>("play")
        .Press<UIWindowStageReady>("starts")
        .Await(() => PuzzleStageManager.Instance.IsPlayersTurn, "the first move");

    private static HastyPlayer Win(HastyPlayer player) => Play(player).Do((_, visit) => visit.WinStage());
}
