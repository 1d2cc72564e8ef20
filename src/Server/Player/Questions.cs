using Server.Friends;
using Server.Store;

namespace Server.Player;

/// <summary>What players ask about themselves and about others.</summary>
internal static class Questions
{
    [Operation("api/user/asset")]
    public static RSUserAssetPacketBody TellDiamonds(Call call) =>
        new() { diamond = call.Belongings.CountOf((int)GoodsType.Diamond), paidDiamond = call.Belongings.boughtGems };

    [Operation("api/user/find")]
    public static RSUserFindPacketBody Find(Call call, RQUserFindPacketBody asked)
    {
        if ((call.Citizens.FindByName(asked.name) ?? FindNameless(call, asked.name)) is not { } found)
            return FindNeighbour(call, asked.name);
        short helper = found.Get<Profile>().buddy;
        return new RSUserFindPacketBody
        {
            friendKey = found.Key, name = call.CallingOf(found), lastStage = found.FinalStage, lastTime = found.Visit,
            buddy = helper, buddyLv = found.Get<Belongings>().helpers.TryGetValue(helper, out Helper? grown) ? grown.level : (short)0,
        };
    }

    private static RSUserFindPacketBody FindNeighbour(Call call, string name)
    {
        Neighbour neighbour = call.Tables.Own<Neighbour>().FirstOrDefault(it => Citizens.Fold(it.name) == Citizens.Fold(name))
            ?? throw new Refusal(ResponseError.USER_NOT_FOUND);
        FriendData who = new FriendBook(call).Describe(neighbour.Key)!;
        return new RSUserFindPacketBody
        {
            friendKey = who.friendKey, name = who.name, lastStage = who.lastStage, lastTime = who.lastTime, buddy = who.avatar, buddyLv = who.charlv,
        };
    }

    private static Citizen? FindNameless(Call call, string name) =>
        long.TryParse(string.Concat(name.Where(char.IsAsciiDigit)), out long key) && call.Citizens.Find(key) is { } citizen
            && Citizens.Fold(call.CallingOf(citizen)) == Citizens.Fold(name) ? citizen : null;
}
