/*
 * Lets a player deal with friends and a guild by chance, and checks what comes of it against the
 * town's own tables. Do draws one deed and returns a text that tells what was done; it opens a
 * window, sends a request through the WebManager, or presses whatever can be reached. Ask fetches
 * the lobby and then the guild, so that DifferencesFrom can compare the game's managers with the
 * rows of the tables. FaultsOf looks at the tables alone and needs no player. The state lies in
 * the game's singletons and in the SharedTown, none of it here.
 */
using Server;
using Server.Friends;
using Server.Store;

namespace Ways;

/// <summary>What a player does with others, and what the town knows of it.</summary>
internal static class SocialLife
{
    /// <summary>
    /// Seconds of stepping after which the private Ask gives up and returns null.
    /// </summary>
    private const float LONGEST_ANSWER = 30;

    /// <summary>
    /// These are looked up anew at each use, so that nothing is kept from an instance that has
    /// since been replaced.
    /// </summary>
    private static GuildManager Guilds => GuildManager.Instance;
    private static FriendManager Friends => FriendManager.Instance;
    private static WebManager Web => WebManager.Instance;
    /// <summary>
    /// His own key, put into the queries below as a plain number.
    /// </summary>
    private static long Me => UserManager.Instance.GetUserKey();

    /// <summary>Whether he stands in the lobby or in one of its pages, and could press something there.</summary>
    private static bool IsFree => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LobbyScene && !LocalModeManager.IsLocal
        && !UIUtils.IsCurtainDown && !App.Current.Input.Locks.Any && UIManager.Instance.GetSeenUI() is UIWindowLobby or UIWindowFriend or UIWindowGuild;

    /// <summary>Does something with somebody else, or presses what is offered.</summary>
    public static string Do(SharedTown town, Rng chance, long other)
    {
        // A draw gives 0 to 19. From 10 on, half of the time, he just presses something; 0 to 9
        // choose a case below, but only while he is free.
        const int DOORS = 10, DEEDS = 20;
        int deed = chance.Int(DEEDS);
        // The number is drawn before IsFree is asked, so the course of chance moves on by one
        // either way.
        if (deed >= DOORS || !IsFree)
            return PressSomething(chance);
        switch (deed)
        {
            case 0 or 1:
                UIUtils.ShortcutsUI(Shortcuts.FRIEND);
                return "to his friends";
            case 2 or 3:
                UIUtils.ShortcutsUI(Shortcuts.GUILD);
                return "to the guild";
            // Whoever is a friend already, or has been asked, isn't asked again: the 4 then falls
            // through to the default.
            case 4 when !Friends.IsMyFriend(other) && !Friends.IsRequestedFriend(other):
                Web.RequestFriendRequest(other);
                return $"asks {other} to be his friend";
            // This has to stand before the other cases for 5 and 6. Without a guild both numbers
            // end here, so those below are only reached by a member.
            case 5 or 6 when !Guilds.IsGuildJoined():
                return LookForGuild(town, chance, other);
            // Only a leader can do this, and only to somebody in his own guild. For all others a 5
            // or a 6 ends in the default.
            case 5 when Guilds.IsMyGuildLeader() && Guilds.IsCheckMyGuildMember(other):
                Web.RequestGuildDelegation(other, callback: null);
                return $"hands the guild over to {other}";
            case 6 when Guilds.IsMyGuildLeader() && Guilds.IsCheckMyGuildMember(other):
                Web.RequestGuildFired(Guilds.MyGuildID, [other], callback: null);
                return $"sends {other} away";
            case 7 when Guilds.IsGuildJoined():
                UIGuildChatPopup.Open();
                return "to the guild's board";
            case 8 or 9 when Guilds.IsGuildJoined():
                return Fight(town);
            // Also takes each number whose condition failed, such as a 7 without a guild, so that
            // every call does something.
            default:
                return PressSomething(chance);
        }
    }

    /// <summary>Asks for the news.</summary>
    public static void Ask() => Web.RequestUserLobby(_ =>
    {
        // The ID is read inside the callback, after the lobby's answer, and not when the question
        // is sent. Without a guild there is nothing more to ask.
        if (Guilds.MyGuildID > 0)
            Web.RequestMyGuild(callback: null);
    });

    /// <summary>Where his game and the town don't agree about his friends and his guild.</summary>
    public static IEnumerable<string> DifferencesFrom(SharedTown town)
    {
        // As an iterator this runs its queries only when somebody goes through the result, and
        // compares the state of that moment.
        string friends = Join(town.Read<long>($"SELECT other FROM friend WHERE player = {Me} AND isFriend"));
        // No row gives 0, which fails the pattern and reads as "none". Somebody who still waits to
        // be let in counts as having no guild. Single expects exactly one row for the guild's ID.
        string guild = town.Read<long>($"SELECT guild FROM member WHERE player = {Me} AND NOT isWaiting").FirstOrDefault() is > 0 and var id
            ? $"{id}, led by {town.Read<long>($"SELECT leader FROM guild WHERE id = {id}").Single()}, with {Join(town.Read<long>($"SELECT player FROM member WHERE guild = {id} AND NOT isWaiting"))}"
            : "none";
        string shownFriends = Join(Friends.mListFriend.Select(friend => friend.friendKey));
        // Must be worded exactly like the town's text above, since the two are compared as
        // strings: "7, led by 3, with 3 5", for instance.
        string shownGuild = Guilds.IsGuildJoined()
            ? $"{Guilds.MyGuildID}, led by {Guilds.GetMyGuildData().leader}, with {Join(Guilds.GetMyGuildMemberDatas().Select(member => member.userKey))}"
            : "none";
        if (friends != shownFriends)
            yield return $"friends: the game shows {shownFriends}, the town says {friends}";
        if (guild != shownGuild)
            yield return $"guild: the game shows {shownGuild}, the town says {guild}";
    }

    /// <summary>What can't be so, whoever has done what.</summary>
    public static IEnumerable<string> FaultsOf(SharedTown town) =>
    [
        .. town.Read<string>(
            """
            SELECT player || ' is no friend of his friend ' || other FROM friend AS one WHERE isFriend
            AND NOT EXISTS (SELECT 1 FROM friend WHERE player = one.other AND other = one.player AND isFriend)
            """),
        .. town.Read<string>(
            "SELECT name || ' has no leader' FROM guild WHERE NOT EXISTS (SELECT 1 FROM member WHERE player = leader AND guild = id AND NOT isWaiting)"),
        .. town.Read<string>("SELECT player || ' is in a guild that is gone' FROM member WHERE guild NOT IN (SELECT id FROM guild)"),
    ];

    /// <summary>
    /// Sorts the keys, so that 5 and 3 become "3 5" in whatever order they were listed. No keys
    /// give an empty text.
    /// </summary>
    private static string Join(IEnumerable<long> keys) => string.Join(' ', keys.Order());

    /// <summary>Presses what a finger can reach in the window that he sees, or types into it.</summary>
    private static string PressSomething(Rng chance)
    {
        // Both patterns must hold for the code below: a window is seen, and at least one touch
        // area in it has no hindrance. Otherwise the choice goes to Hand.DoAnything.
        if (UIManager.Instance.GetSeenUI() is not { } seen || seen.Node.GetAll<TouchArea>().Where(it => Buttons.Hindrance(it) == "").ToArray() is not { Length: > 0 } all)
            return Hand.DoAnything(chance);
        TouchArea one = all[chance.Int(all.Length)];
        Touch.Tap(one.Middle);
        string deed = Buttons.PathOf(one.Node, App.Current.Root);
        if (one.Node.Get<TextInput>() == null)
            return deed;
        // A field for text has only been touched by now. The word and Enter complete the entry.
        Touch.Type("ok");
        Touch.Press(EditKey.Enter);
        return $"ok in {deed}";
    }

    /// <summary>
    /// Do calls this only for a player without a guild. He looks at the other's guild if there is
    /// one, else he founds his own.
    /// </summary>
    private static string LookForGuild(SharedTown town, Rng chance, long other)
    {
        if (town.Read<long>($"SELECT guild FROM member WHERE player = {other} AND NOT isWaiting").FirstOrDefault() is > 0 and var guild)
        {
            UIGuildInfoPopup.Open(guild);
            return $"looks at the guild of {other}";
        }
        // Names run from "Club 0" to "Club 999", so two guilds may well draw the same one. The
        // second draw gives 0 or 1.
        Web.RequestGuildCreate($"Club {chance.Int(1000)}", "", (short)chance.Int(2), joinLv: 0, GameTableManager.Instance.Rows<GuildBadgeTable>().First().index, language: 0, callback: null);
        return "founds a guild";
    }

    /// <summary>Begins a fight with the guild's boss. Without one he wins stages, which nobody has to see, until one comes.</summary>
    private static string Fight(SharedTown town)
    {
        // Bounds the loop below, in which a boss need not ever come.
        const int MOST_PLAYS = 40;
        if (Guilds.GetCurrentRaidData() is { } boss && GuildManager.IsStanding(boss))
        {
            UIWindowLobby.mInst?.OnStartRaid(boss.mapid, boss.bossKey);
            return "to the boss";
        }
        // There is a boss or a reward, but no standing boss in the data at hand. He only asks for
        // the list, and a later deed can act on it.
        if (Guilds.IsExistRaidBoss() || Guilds.IsExistGuildRaidReward())
        {
            Web.RequestRaidList(callback: null);
            return "looks for the boss";
        }
        bool hasCome = false;
        for (int plays = 0; !hasCome && plays < MOST_PLAYS; plays++)
        {
            // Each round takes the next stage, beginning with the first: with plays at 3 it is
            // FIRST_STAGE + 3.
            short stage = (short)(GameTables.FIRST_STAGE + plays);
            // A start that is refused or not answered ends the search, and hasCome stays false.
            if (Ask<RSStageStartPacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = stage }) == null)
                break;
            // The town's time moves on between start and end. All 40 rounds together pass 1000
            // minutes.
            town.Pass(TimeSpan.FromMinutes(25));
            // A missing answer doesn't match the pattern either, so it counts as no boss and the
            // next stage is tried.
            hasCome = Ask<RSStageEndPacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = stage, result = StageEndData.WON, moveCnt = 10 }) is { newBossKey: > 0 };
        }
        // His game knows nothing of all that.
        App.Current.Quit();
        return hasCome ? "finds a boss" : "finds no boss";
    }

    /// <returns>Null when it is refused or nobody answers.</returns>
    private static T? Ask<T>(string url, PacketBody body) where T : PacketBody
    {
        // Set by the callback while StepUntil runs the game. If time runs out it is still null,
        // and so is the result.
        RSPacket<T>? reply = null;
        Web.Ask<T>(url, body, answer => reply = answer);
        App.Current.StepUntil(() => reply != null, LONGEST_ANSWER);
        return reply?.body;
    }
}
