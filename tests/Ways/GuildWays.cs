/*
 * Leads a player into guilds by two doors: Look searches for a guild by name and Join enters it,
 * while Found creates one that the player then leads. Look comes to the lobby by itself, whereas
 * Found expects a walk that is already there. Joining, founding, leaving and handing over are
 * followed by an Await on GuildManager, so that the next step meets the new state. One further way
 * starts the tour that shows the guilds.
 */
namespace Ways;

/// <summary>Ways into a guild, through it and out of it, with neighbours alone.</summary>
public static class GuildWays
{
    private const string OPEN_GUILD = "Oak Club";
    private const string GUILD_THAT_ASKS = "Cat Nappers";
    /// <summary>
    /// The first tour that StartTour leaves to be played: smaller indexes are marked as complete,
    /// so 500023 would be done and 500024 is still to come.
    /// </summary>
    [RefersTo<TutorialTable>] private const int FIRST_GUILD_TOUR = 500024;

    /// <summary>
    /// Asks for the instance on each use, so that conditions awaited later read the manager of that
    /// moment.
    /// </summary>
    private static GuildManager Guilds => GuildManager.Instance;

    [Way]
    public static void IntoAGuildAndOut(Walk walk) => Join(walk)
        .Press<UIWindowGuild>("tabs/mine")
        .Press<UIWindowGuild>("pages/mine/members/0")
        .Press<UIUserInfoPopup>("close")
        .Press<UIWindowGuild>("menu")
        .Press<UIWindowGuild>("leave")
        .Press<UIWindowGuildDialogCommon>("confirm")
        .Await(() => !Guilds.IsGuildJoined(), "the way out")
        .See<UIWindowGuild>()
        .Press<UIWindowGuild>("frame/close")
        .See<UIWindowLobby>();

    /// <summary>As soon as guilds are open, somebody shows the way.</summary>
    [Way]
    public static void ShownToTheGuilds(Walk walk) => walk.Come(won: 35)
        .Await(StartTour, "a tour")
        .ObeyUntil(() => Visit.Open<UIWindowGuild>() != null && !TutorialManager.Instance.IsTutorialPlay(), "the guilds")
        .See<UIWindowGuild>();

    /// <summary>
    /// Joining only queues here, so the way waits for JOINWAIT instead of membership. It then
    /// searches for another guild and opens the window anew, to reach the one that was asked
    /// through asked/button.
    /// </summary>
    [Way]
    public static void GuildThatAsks(Walk walk) => Look(walk, GUILD_THAT_ASKS)
        .Press<UIGuildInfoPopup>("join")
        .Await(() => Guilds.mGuildJoinState == GuildManager.GuildJoinState.JOINWAIT, "a place in the queue")
        .Type<UIWindowGuild>("search", "Cake Thieves")
        .Press<UIWindowGuild>("look")
        .See<UIWindowGuild>()
        .Press<UIWindowGuild>("frame/close")
        .Press<UIWindowLobby>("guild")
        .Press<UIWindowGuild>("asked/button")
        .See<UIWindowGuild>();

    [Way]
    public static void HeartsInAGuild(Walk walk) => Join(walk)
        .Press<UIWindowGuild>("tabs/mine")
        .Press<UIWindowGuild>("chat")
        .TypeAndEnter<UIGuildChatPopup>("say", "Good morning!")
        .Press<UIGuildChatPopup>("hearts/ask")
        .Press<UIGuildChatPopup>("frame/close")
        .Press<UIWindowGuild>("frame/close")
        // In the evening others have helped, and somebody else needs a heart.
        .PassMinutes(9 * 60).Come()
        .Press<UIWindowLobby>("guild")
        .Press<UIWindowGuild>("tabs/mine")
        .Press<UIWindowGuild>("chat")
        .Press<UIGuildChatPopup>("help/give", place: 1)
        .See<UIGuildChatPopup>()
        .Press<UIGuildChatPopup>("frame/close")
        .Press<UIWindowGuild>("frame/close")
        .Press<UIWindowLobby>("more")
        .Press<UIWindowLobby>("sheet/mail")
        .See<UIWindowMail>();

    /// <summary>
    /// Passes two choices to Found: the first opens the languages, the second picks one. The new
    /// name has to reach the guild's data before the settings go on, and the menu of the player's
    /// own page must be gone once the ranking is shown.
    /// </summary>
    [Way]
    public static void OwnGuild(Walk walk) => Found(walk.Come(won: 70), "language", "languages/vn")
        .Press<UIWindowGuild>("tabs/mine")
        .Press<UIWindowGuild>("menu")
        .Press<UIWindowGuild>("leader/settings")
        .Press<UIGuildSettingPopup>("rename")
        .Type<UIGuildNameChangePopup>("input", "Late Nappers")
        .Press<UIGuildNameChangePopup>("save")
        .Await(() => Guilds.GetMyGuildData().name == "Late Nappers", "another name")
        .Press<UIGuildSettingPopup>("rule")
        .Press<UIGuildSettingPopup>("save")
        .Press<UIWindowGuild>("leader/members")
        .Press<UIGuildManagementPopup>("tabs/applicants")
        .Press<UIGuildManagementPopup>("frame/close")
        .Press<UIWindowGuild>("leader/invite")
        .Press<UIGuildInvitePopup>("frame/close")
        .Press<UIWindowGuild>("tabs/ranking")
        .Await(() => Visit.Open<UIWindowGuild>() is { mManagement.Active: false }, "a page without the menu of another")
        .See<UIWindowGuild>();

    /// <summary>
    /// Row 0 is pressed again and again, which relies on answered applicants leaving the list. Two
    /// are let in because one is expelled and another must be left to take over; handing over comes
    /// last, since it ends the player's lead.
    /// </summary>
    [Way]
    public static void LeadingAGuild(Walk walk) => Found(walk.Come(won: 70), "rule")
        // Somebody knocks every hour.
        .PassDays(1).Come()
        .Press<UIWindowLobby>("guild")
        .Press<UIWindowGuild>("tabs/mine")
        .Press<UIWindowGuild>("menu")
        .Press<UIWindowGuild>("leader/members")
        .Press<UIGuildManagementPopup>("tabs/applicants")
        .Press<UIGuildManagementPopup>("applicants/list/0/yes")
        .Press<UIGuildManagementPopup>("applicants/list/0/yes")
        .Press<UIGuildManagementPopup>("applicants/list/0/no")
        .Press<UIGuildManagementPopup>("tabs/members")
        .Press<UIGuildManagementPopup>("members/list/0/mark")
        .Press<UIGuildManagementPopup>("expel")
        .Press<UIWindowGuildDialogCommon>("confirm")
        .Press<UIGuildManagementPopup>("members/list/0/mark")
        .Press<UIGuildManagementPopup>("hand_over")
        .Press<UIWindowGuildDialogCommon>("confirm")
        .Await(() => !Guilds.IsMyGuildLeader(), "another leader")
        .See<UIWindowGuild>();

    /// <summary>
    /// What stands inside the brackets runs before the guild is founded, so the neighbour who was
    /// asked has had 20 minutes to become a friend. The founder alone counts as one member, so 2
    /// means that the invited friend has come in.
    /// </summary>
    [Way]
    public static void FriendInvited(Walk walk) => Found(walk.Come(won: 70)
            .Press<UIWindowLobby>("friends")
            .Press<UIWindowFriend>("add_tab")
            .TypeAndEnter<UIWindowFriend>("find", "Barnaby")
            .Press<UIWindowFriend>("ask")
            .Press<UIWindowFriend>("frame/close")
            .PassMinutes(20)
            .Press<UIWindowLobby>("friends")
            .Press<UIWindowFriend>("frame/close"))
        .Press<UIWindowGuild>("tabs/mine")
        .Press<UIWindowGuild>("menu")
        .Press<UIWindowGuild>("leader/invite")
        .Press<UIGuildInvitePopup>("invite")
        .Await(() => Guilds.GetMyGuildMemberCount() == 2, "a second member")
        .Press<UIGuildInvitePopup>("frame/close")
        .See<UIWindowGuild>();

    /// <summary>The player has taken all tours that come before.</summary>
    private static bool StartTour()
    {
        // Serves as the condition of an Await, so asking it also does the work: it marks the
        // earlier tours, switches tours on, starts the lobby's and reports whether one plays.
        TutorialManager tours = TutorialManager.Instance;
        tours.SetCompleteData([.. GameTableManager.Instance.Rows<TutorialTable>().Select(tour => tour.index).Where(tour => tour < FIRST_GUILD_TOUR)]);
        tours.IsOff = false;
        tours.RunLobbyTutorial();
        return tours.IsTutorialPlay();
    }

    /// <param name="choices">What is pressed before the guild is founded.</param>
    public static Walk Found(Walk walk, params string[] choices)
    {
        walk.Press<UIWindowLobby>("guild")
            .Press<UIWindowGuild>("start")
            .Type<UIGuildCreatePopup>("input", "Cake Thieves")
            .Press<UIGuildCreatePopup>("no_crest")
            .Press<UIWindowGuild_BadgeList>("list/5");
        // The choices are pressed in the given order while the popup is still open; with none, the
        // guild is founded with what the popup offers.
        foreach (string choice in choices)
            walk.Press<UIGuildCreatePopup>(choice);
        return walk.Press<UIGuildCreatePopup>("found")
            .Await(() => Guilds.IsGuildJoined(), "a guild")
            .See<UIWindowGuild>();
    }

    /// <summary>The player finds a guild that takes in everybody.</summary>
    public static Walk Join(Walk walk, string guild = OPEN_GUILD) => Look(walk, guild)
        .Press<UIGuildInfoPopup>("join")
        .Await(() => Guilds.IsGuildJoined(), "a guild")
        .See<UIWindowGuild>();

    /// <summary>
    /// Comes to the lobby itself, so Join and GuildThatAsks can pass a walk that has just begun. It
    /// ends where the guild's info popup offers to join.
    /// </summary>
    private static Walk Look(Walk walk, string guild) => walk.Come(won: 70)
        .Press<UIWindowLobby>("guild")
        .Type<UIWindowGuild>("search", guild)
        .Press<UIWindowGuild>("look")
        .Press<UIWindowGuild>("rows/guild/button");
}
