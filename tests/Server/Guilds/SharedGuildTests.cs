/*
 * Plays two games against one host process and drives both through their windows, from founding a
 * guild to joining, chatting, helping and leaving. Each step is a lambda given to a guest's Do,
 * and the next guest's step builds on what the last one left on the server. A guest's windows stay
 * as they were between his turns, so every chain has to start from the window where his previous
 * one ended. The private helpers are pieces of such chains, and each expects a certain window in
 * front.
 */
namespace Tests.Server.Guilds;

/// <summary>Two players with real games share a guild, in a town on this machine that has nobody else.</summary>
public sealed class SharedGuildTests : IDisposable
{
    /// <summary>
    /// The tag has to reach the other player as plain characters, so the label is compared with
    /// this whole string.
    /// </summary>
    private const string HELLO = "Hello <color=#ff0000>you</color>!";

    /// <summary>
    /// xUnit makes a new instance for each test, so each one starts with an empty folder and thus a
    /// new town.db.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("guild-").FullName;

    /// <summary>
    /// Read inside a Do, where it speaks for the guest whose turn it is: fern counts applicants and
    /// members with it, moss asks whether he has joined.
    /// </summary>
    private static GuildManager Guilds => GuildManager.Instance;

    [Fact]
    public void TheyInviteTalkAndHelpEachOther()
    {
        using HostProgram town = new(folder, "--no-townsfolk");
        using Guest fern = new(town), moss = new(town);
        fern.Do(walk => GuildWays.Found(walk.Come(won: 70)).Press<UIWindowGuild>("frame/close"));
        // With no townsfolk about, the first one on the list to ask is fern, who must have arrived
        // before.
        moss.Do(walk => walk.Come(won: 70)
            .Press<UIWindowLobby>("friends")
            .Press<UIWindowFriend>("add_tab")
            .Press<UIWindowFriend>("add/list/0/ask")
            .Press<UIWindowFriend>("frame/close"));
        // The friendship is accepted first, then the invitation goes out from the guild's menu,
        // which stays open behind the popup.
        fern.Do(walk => walk
            .Press<UIWindowLobby>("friends")
            .Press<UIWindowFriend>("requests_tab")
            .Press<UIWindowFriend>("requests/list/0/yes")
            .Press<UIWindowFriend>("frame/close")
            .Press<UIWindowLobby>("guild")
            .Press<UIWindowGuild>("tabs/mine")
            .Press<UIWindowGuild>("menu")
            .Press<UIWindowGuild>("leader/invite")
            .Press<UIGuildInvitePopup>("invite")
            .Press<UIGuildInvitePopup>("frame/close"));

        // OpenMail runs before the argument is worked out, so the row is looked up in the list as
        // it is once the window is open. Without an invitation FindIndex gives -1, and the path
        // names no row.
        moss.Do(walk => OpenMail(walk)
            .Press<UIWindowMail>($"list/{Array.FindIndex(Letters, letter => letter.type == (short)MailType.INVITE_GUILD)}/open")
            .Press<UIGuildInviteMailPopup>("join")
            .Await(() => GuildManager.Instance.IsGuildJoined(), "the guild")
            .Press<UIWindowMail>("frame/close")
            .Press<UIWindowLobby>("guild")
            .Press<UIWindowGuild>("tabs/mine")
            .Press<UIWindowGuild>("chat")
            .TypeAndEnter<UIGuildChatPopup>("say", HELLO)
            .Await(() => Visit.Open<UIGuildChatPopup>()!.mInputChat!.IsTyping, "the next line")
            .Press<UIGuildChatPopup>("hearts/ask")
            .Press<UIGuildChatPopup>("frame/close")
            .Press<UIWindowGuild>("frame/close"));

        fern.Do(walk =>
        {
            // Closes the menu that was left open by the invitation.
            walk.Press<UIWindowGuild>("management/close")
                .Press<UIWindowGuild>("chat")
                .See<UIGuildChatPopup>();
            // As it was written, without a colour of its own.
            Assert.Contains(Visit.Open<UIGuildChatPopup>()!.Node.GetAll<Label>(), label => label.PlainText == HELLO);
            // Answers the request moss made with hearts/ask; the heart travels as a letter, which
            // the next step looks for.
            walk.Press<UIGuildChatPopup>("help/give").See<UIGuildChatPopup>();
        });
        // Do hands back what the lambda returns, so the letters are read in moss's turn and
        // checked out here. Exactly one may hold a heart.
        Assert.Single(moss.Do(walk =>
        {
            OpenMail(walk);
            return Letters;
        }), letter => letter.itemId == (int)GoodsType.Heart);

        // Whoever is sent away hears of it when he next says something, and sees where else he could go.
        long member = moss.Do(walk =>
        {
            // Leaves moss with the chat open, since he has to be in it when he is sent away.
            walk.Press<UIWindowMail>("frame/close")
                .Press<UIWindowLobby>("guild")
                .Press<UIWindowGuild>("tabs/mine")
                .Press<UIWindowGuild>("chat")
                .See<UIGuildChatPopup>();
            return UserManager.Instance.GetUserKey();
        });
        // Goes straight to the manager instead of through the windows, with the key that moss's
        // step returned.
        fern.Do(_ => WebManager.Instance.RequestGuildFired(GuildManager.Instance.MyGuildID, [member], callback: null));
        moss.Do(walk => walk
            .TypeAndEnter<UIGuildChatPopup>("say", HELLO)
            .Press<UIWindowDialogCommon>("confirm")
            .Press<UIWindowGuild>("rows/guild/button")
            .See<UIGuildInfoPopup>());
        fern.Do(walk => walk
            .Press<UIGuildChatPopup>("frame/close")
            .Press<UIWindowGuild>("menu")
            .Press<UIWindowGuild>("leader/invite")
            .Press<UIGuildInvitePopup>("invite"));
    }

    [Fact]
    public void EachSeesWhatTheOtherHasAnsweredMeanwhile()
    {
        using HostProgram town = new(folder, "--no-townsfolk");
        using Guest fern = new(town), moss = new(town);
        fern.Do(walk => GuildWays.Found(walk.Come(won: 70), "rule").Press<UIWindowGuild>("tabs/mine"));
        moss.Do(walk => Ask(walk.Come(won: 70).Press<UIWindowLobby>("guild")));

        // He had the page open before anybody asked.
        fern.Do(walk => OpenApplicants(walk.Press<UIWindowGuild>("menu")));
        // Moss withdraws while fern's page still shows him. Both conditions are awaited because
        // Ask needs a row of the guild list to press afterwards.
        moss.Do(walk => walk
            .Press<UIWindowGuild>("asked/button")
            .Await(() => Guilds.MyGuildID == 0 && Guilds.GetRecommendGuildDatas().Count > 0, "the guild among others"));
        // Says yes to a request that no longer exists. The queue must empty all the same.
        fern.Do(walk => walk
            .Press<UIGuildManagementPopup>("applicants/list/0/yes")
            .Await(() => Guilds.GetMyGuildJoinWaitMemberDatas().Count == 0, "an empty queue")
            .Press<UIGuildManagementPopup>("frame/close"));

        // Reaches JOINWAIT again only if the late yes has not made him a member.
        moss.Do(Ask);
        // The menu is still open from the first visit, so it isn't pressed again.
        fern.Do(walk => OpenApplicants(walk)
            .Press<UIGuildManagementPopup>("applicants/list/0/yes")
            .Await(() => Guilds.GetMyGuildMemberCount() == 2, "a second member"));
        // Too late to give up.
        moss.Do(walk => walk.Press<UIWindowGuild>("asked/button").Await(() => Guilds.IsGuildJoined(), "the guild").Press<UIWindowGuild>("tabs/mine"));
    }

    /// <summary>
    /// Runs after the test's own using declarations have ended the host and waited for its exit, so
    /// nothing holds the database open any more.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Keeps the order of the mail list, because an index into it also names a row of the window.
    /// No mail gives an empty array.
    /// </summary>
    private static Letter[] Letters => [.. Enumerable.Range(0, UserManager.Instance.GetMailListCount()).Select(UserManager.Instance.GetMail)];

    /// <summary>
    /// Expects the guild window with its menu already open.
    /// </summary>
    private static Walk OpenApplicants(Walk walk) => walk.Press<UIWindowGuild>("leader/members").Press<UIGuildManagementPopup>("tabs/applicants");

    /// <summary>
    /// Expects the guild window with its list of guilds, asks at the first, and ends on the same
    /// window once the request is in the queue.
    /// </summary>
    private static Walk Ask(Walk walk) => walk
        .Press<UIWindowGuild>("rows/guild/button")
        .Press<UIGuildInfoPopup>("join")
        .Await(() => Guilds.mGuildJoinState == GuildManager.GuildJoinState.JOINWAIT, "a place in the queue")
        .See<UIWindowGuild>();

    /// <summary>
    /// Starts from the lobby, so whatever covers it must be closed before.
    /// </summary>
    private static Walk OpenMail(Walk walk) => walk.Press<UIWindowLobby>("more").Press<UIWindowLobby>("sheet/mail").See<UIWindowMail>();
}
