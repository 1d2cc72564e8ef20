/*
 * Asks with one id and is answered with two rankings, guilds and players, each a rank and points
 * next to a list whose rows carry their own rank.
 */
namespace Shared.Packets;

/// <summary>The best guilds and players of the season.</summary>
public sealed class RQRaidRankListPacketBody : PacketBody
{
    public long id;
}

public sealed class RSRaidRankListPacketBody : PacketBody
{
    public int deptRank;
    public int deptPoint;
    public List<GuildRankData> top100 = [];
    public int userRank;
    public int userPoint;
    public List<UserRankData> usertop100 = [];
}

public sealed class GuildRankData
{
    public int rank;
    public long id;
    public string name = "";
    public int memberCnt;
    public int point;
    /// <summary>
    /// Badge, join type and language have the same types as in RQGuildJoinChangePacketBody, which
    /// changes them; keep both alike.
    /// </summary>
    public int badge;
    public short joinType;
    public short language;
}

public sealed class UserRankData
{
    public int rank;
    public long userKey;
    public string name = "";
    public int avatar;
    public string country = "";
    public int point;
}
