/*
 * Fights a guild's boss until he is beaten, or fails once and finds him still standing, and looks
 * through rules and rankings. Each way begins with Meet, which joins a guild, leaves its window,
 * lets the boss come and enters again. How the boss fares is read from GuildManager in the running
 * game, not from the window.
 */
namespace Ways;

/// <summary>Ways to a guild's boss and back, with neighbours alone.</summary>
public static class RaidWays
{
    /// <summary>So many plays cheer up the first boss at the latest, even if no helper minds him.</summary>
    private const int MOST_PLAYS = 20;

    /// <summary>
    /// Asked anew at each use, so it shows the health left after the latest play. Without a current
    /// raid it is null, and reading remainHp throws.
    /// </summary>
    private static RaidBossData Boss => GuildManager.Instance.GetCurrentRaidData()!;

    [Way]
    public static void RaidWon(Walk walk)
    {
        Meet(walk);
        // Ends when no health is left, or after 20 plays, so that a boss who loses none can't keep
        // the loop going forever.
        for (int plays = 0; Boss.remainHp > 0 && plays < MOST_PLAYS; plays++)
        {
            // Each round goes back by "guild", not by "home", since the next one needs "fight" in
            // that window.
            walk.Press<UIWindowGuild>("fight")
                .Press<UIWindowStageReady>("starts")
                .Win()
                .Press<UIWindowGameResult>("guild")
                .See<UIWindowGuild>();
        }
        walk.Press<UIWindowGuild>("front/prize")
            .Press<UIRewardSinglePopUp>("thanks")
            .Press<UIWindowGuild>("scene/record")
            .Press<UIGuildRaidRecordPopup>("close")
            .See<UIWindowGuild>()
            .Press<UIWindowGuild>("frame/close")
            .TakeGreetings()
            .See<UIWindowLobby>();
    }

    /// <summary>
    /// After the lost play the stage window is opened once more and closed unplayed, which shows
    /// that he can be fought again.
    /// </summary>
    [Way]
    public static void RaidSurvived(Walk walk) => Meet(walk)
        .Press<UIWindowGuild>("fight")
        .Press<UIWindowStageReady>("starts")
        .RunOut()
        .Press<UIWindowGameResult>("guild")
        .See<UIWindowGuild>()
        .Await(() => Boss.remainHp > 0, "a boss who still stands")
        .Press<UIWindowGuild>("fight")
        .Press<UIWindowStageReady>("close")
        .See<UIWindowGuild>();

    [Way]
    public static void RankingOfRaids(Walk walk) => Meet(walk)
        .Press<UIWindowGuild>("rules")
        .Press<UIGuildRaidRulePopup>("done")
        .Press<UIWindowGuild>("tabs/ranking")
        .Press<UIWindowGuild>("prizes")
        .Press<UIGuildRaidRankingRewardInfoPopup>("close")
        .Press<UIWindowGuild>("guilds/0")
        .Press<UIGuildInfoPopup>("close")
        .Press<UIWindowGuild>("switch/players")
        .Press<UIWindowGuild>("players/0")
        .Press<UIUserInfoPopup>("close")
        .See<UIWindowGuild>();

    /// <summary>The player is in a guild, and sees its boss.</summary>
    public static Walk Meet(Walk walk) => GuildWays.Join(walk)
        .Press<UIWindowGuild>("frame/close")
        .See<UIWindowLobby>()
        .MeetBoss()
        .Press<UIWindowLobby>("guild")
        .See<UIWindowGuild>();
}
