/*
 * Keeps the members of the player's guild in a single list, which holds both those who have joined
 * and those who wait to be let in. The state of each entry tells them apart, and the getters
 * filter by it. Setting or adding members sorts the list by points, highest first.
 */
namespace Game.Guilds;

// The people of the player's guild, and whom its leader has marked among them.
public sealed partial class GuildManager
{
    /// <param name="guildMemberDatas">None empties the list.</param>
    public void SetMyGuildMemberDatas(GuildMemberData[]? guildMemberDatas)
    {
        mMyGuildMemberDatas = [.. guildMemberDatas ?? []];
        SortMyGuildMemberDatas();
    }

    /// <summary>
    /// Builds a new list, so a reference to the former one goes stale. Points changed on a member
    /// take effect in the order only after this is called.
    /// </summary>
    public void SortMyGuildMemberDatas() => mMyGuildMemberDatas = [.. mMyGuildMemberDatas.OrderByDescending(member => member.point)];

    public void AddMyGuildMemberData(GuildMemberData? guildMemberData)
    {
        // A key already present is skipped, even if that player is still waiting;
        // ChangeMyGuildMemberState is what turns such an entry into a member.
        if (guildMemberData == null || IsCheckMyGuildMember(guildMemberData.userKey))
            return;
        mMyGuildMemberDatas.Add(guildMemberData);
        SortMyGuildMemberDatas();
    }

    public void RemoveMyGuildMemberData(long userKey)
    {
        if (GetMyGuildMemberData(userKey) is { } member)
            mMyGuildMemberDatas.Remove(member);
    }

    public void ChangeMyGuildMemberState(long userKey, GuildJoinState state) => GetMyGuildMemberData(userKey)?.state = (short)state;
    public GuildMemberData? GetMyGuildMemberData(long userKey) => mMyGuildMemberDatas.Find(member => member.userKey == userKey);
    public bool IsCheckMyGuildMember(long userKey) => GetMyGuildMemberData(userKey) != null;
    public List<GuildMemberData> GetMyGuildMemberDatas() => InState(GuildJoinState.JOINED);
    /// <summary>
    /// Counts only JOINED: eight joined and two waiting give 8.
    /// </summary>
    public int GetMyGuildMemberCount() => GetMyGuildMemberDatas().Count;
    public List<GuildMemberData> GetMyGuildJoinWaitMemberDatas() => InState(GuildJoinState.JOINWAIT);

    /// <summary>Whether somebody waits for the player's answer.</summary>
    public bool IsExistMyGuildJoinWaitMember() =>
        IsGuildContentOpen() && IsMyGuildLeader() && (mIsJoinWait || GetMyGuildJoinWaitMemberDatas().Count > 0);

    public void SetMyGuildMemberMarking(long userKey, bool isMark) => GetMyGuildMemberData(userKey)?.isMark = isMark;
    public void ClearMyGuildMarkingMember() => mMyGuildMemberDatas.ForEach(member => member.isMark = false);
    /// <summary>
    /// Goes by the mark alone, whatever the member's state.
    /// </summary>
    public List<long> GetMyGuildMarkingMember() => [.. mMyGuildMemberDatas.Where(member => member.isMark).Select(member => member.userKey)];

    /// <summary>
    /// The list is new but its entries are shared, so changing one changes the guild's own data.
    /// </summary>
    private List<GuildMemberData> InState(GuildJoinState state) => mMyGuildMemberDatas.FindAll(member => member.state == (short)state);
}
