/*
 * Holds the raid rankings of guilds and players, along with the player's own place in both.
 * SetRaidRankList replaces all four from one packet, and ForgetRanking empties them.
 */
namespace Game.Guilds;

// Who did most in the season's raids.
public sealed partial class GuildManager
{
    public List<GuildRankData> mGuildRankList { get; private set; } = [];
    public List<UserRankData> mUserRankList { get; private set; } = [];

    /// <summary>Null without a guild.</summary>
    public GuildRankData? mMyGuildRankData { get; private set; }
    public UserRankData mMyRankData { get; private set; } = new();

    public void SetRaidRankList(RSRaidRankListPacketBody packet)
    {
        // Sorted here, so the packet's order doesn't matter; a missing list becomes an empty one.
        mGuildRankList = [.. (packet.top100 ?? []).OrderBy(guild => guild.rank)];
        mUserRankList = [.. (packet.usertop100 ?? []).OrderBy(player => player.rank)];
        SetMyGuildRank(packet.deptRank, packet.deptPoint);
        SetMyUserRank(packet.userRank, packet.userPoint);
    }

    /// <summary>
    /// Only rank and points come from the caller. The rest is copied from mMyGuildData, which must
    /// be current beforehand; later changes to it show only after another call.
    /// </summary>
    public void SetMyGuildRank(int guildRank, int guildPoint) => mMyGuildRankData = !IsGuildJoined() ? null : new GuildRankData
    {
        rank = guildRank, point = guildPoint, id = MyGuildID, name = mMyGuildData.name, memberCnt = mMyGuildData.memberCnt,
        badge = mMyGuildData.badge, joinType = mMyGuildData.joinType, language = mMyGuildData.language,
    };

    /// <summary>
    /// Name, avatar and country come from this device and its user, not from the packet.
    /// </summary>
    public void SetMyUserRank(int userRank, int userPoint) => mMyRankData = new UserRankData
    {
        rank = userRank, point = userPoint, userKey = User.GetUserKey(), name = User.GetUserName(), avatar = User.GetAvatar(),
        country = App.Current.Device.Country,
    };

    private void ForgetRanking()
    {
        (mGuildRankList, mUserRankList, mMyGuildRankData, mMyRankData) = ([], [], null, new UserRankData());
    }
}
