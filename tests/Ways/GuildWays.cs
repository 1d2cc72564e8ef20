namespace Ways;

/// <summary>Ways into a guild, through it and out of it, with neighbours alone.</summary>
public static class GuildWays
{
    private const string OPEN_GUILD = "Oak Club";
    private const string GUILD_THAT_ASKS = "Cat Nappers";

    private static GuildManager Guilds => GuildManager.Instance;

    [Way]
    public static void IntoAGuildAndOut(Walk walk) => Join(walk)
        .Press<UIWindowGuild>("pages/mine/members/0")
        .Press<UIUserInfoPopup>("close")
        .Press<UIWindowGuild>("menu")
        .Press<UIWindowGuild>("leave")
        .Press<UIWindowGuildDialogCommon>("confirm")
        .Await(() => !Guilds.IsGuildJoined(), "the way out")
        .See<UIWindowGuild>()
        .Press<UIWindowGuild>("frame/close")
        .See<UIWindowLobby>();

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
    public static void TalkInAGuild(Walk walk) => Join(walk)
        .Press<UIWindowGuild>("chat")
        .Type<UIGuildChatPopup>("say", "Good morning!")
        .Press<UIGuildChatPopup>("send")
        .Press<UIGuildChatPopup>("hearts/ask")
        .See<UIGuildChatPopup>()
        .Press<UIGuildChatPopup>("frame/close")
        .See<UIWindowGuild>();

    [Way]
    public static void OwnGuild(Walk walk) => Found(walk)
        .Press<UIWindowGuild>("menu")
        .Press<UIWindowGuild>("leader/settings")
        .Press<UIGuildSettingPopup>("rename")
        .Type<UIGuildNameChangePopup>("input", "Late Nappers")
        .Press<UIGuildNameChangePopup>("save")
        .Press<UIGuildSettingPopup>("rule")
        .Press<UIGuildSettingPopup>("save")
        .See<UIWindowGuild>();

    private static Walk Found(Walk walk) => walk.Come(won: 70)
        .Press<UIWindowLobby>("guild")
        .Press<UIWindowGuild>("start")
        .Type<UIGuildCreatePopup>("input", "Cake Thieves")
        .Press<UIGuildCreatePopup>("no_crest")
        .Press<UIWindowGuild_BadgeList>("list/5")
        .Press<UIGuildCreatePopup>("language")
        .Press<UIGuildCreatePopup>("languages/en")
        .Press<UIGuildCreatePopup>("languages/frame/close")
        .Press<UIGuildCreatePopup>("found")
        .Await(() => Guilds.IsGuildJoined(), "a guild")
        .See<UIWindowGuild>();

    private static Walk Join(Walk walk) => Look(walk, OPEN_GUILD)
        .Press<UIGuildInfoPopup>("join")
        .Await(() => Guilds.IsGuildJoined(), "a guild")
        .See<UIWindowGuild>();

    private static Walk Look(Walk walk, string guild) => walk.Come(won: 70)
        .Press<UIWindowLobby>("guild")
        .Type<UIWindowGuild>("search", guild)
        .Press<UIWindowGuild>("look")
        .Press<UIWindowGuild>("rows/guild/button");
}
