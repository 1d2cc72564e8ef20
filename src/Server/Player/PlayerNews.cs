using Server.Account;
using Server.Passes;
using Server.Store;

namespace Server.Player;

/// <summary>What a login tells about the player himself and what he owns.</summary>
internal static class PlayerNews
{
    [Tells]
    public static void Tell(Call call, RSLoginPacketBody login)
    {
        Citizen citizen = call.Citizen;
        Profile profile = citizen.Get<Profile>();
        login.userKey = citizen.Key;
        login.name = call.CallingOf(citizen);
        login.time = call.Now;
        login.lastTime = citizen.Visit;
        login.buddy = profile.buddy;
        login.avatar = profile.avatar;
        login.nameCnt = profile.nameChanges;
        login.memo = profile.memo;
        login.tutorials = [.. profile.tutorials];
        login.timeZone = profile.timeZone;
        login.tzTime = profile.timeZoneChanged;
        login.timeGap = profile.timeGap;

        Papers papers = citizen.Get<Papers>();
        login.pushAgreed = papers.push;
        login.npushAgreed = papers.nightPush;
        login.rpushAgreed = papers.raidPush;

        call.CountHearts();
        Belongings own = call.Belongings;
        login.heart = (int)own.CountOf((int)GoodsType.Heart);
        login.heartRT = own.heartsSince;
        login.gold = own.CountOf((int)GoodsType.Gold);
        login.diamond = own.CountOf((int)GoodsType.Diamond);
        login.star = (short)own.CountOf((int)GoodsType.Star);
        login.chars = HelpersOf(own);
        login.items = ItemsOf(call);
        login.itemCount = login.items.Length;
    }

    [Tells]
    public static void Tell(Call call, RSUserDetailPacketBody detail)
    {
        detail.chars = HelpersOf(call.Belongings);
        detail.items = ItemsOf(call);
        detail.itemCount = detail.items.Length;
    }

    [Tells]
    public static void Tell(Call call, RSUserLobbyPacketBody lobby) => lobby.time = call.Now;

    [Operation("api/char/all")]
    public static RSCharAllPacketBody ListHelpers(Call call) => new() { chars = HelpersOf(call.Belongings) };

    [Operation("api/item/all")]
    public static RSItemAllPacketBody ListItems(Call call, RQItemAllPacketBody _)
    {
        InvenItem[] items = ItemsOf(call);
        return new RSItemAllPacketBody { count = items.Length, items = items };
    }

    private static InvenChar[] HelpersOf(Belongings own) => [.. own.helpers.Select(it => new InvenChar
    {
        charId = it.Key, lv = it.Value.level, exp = it.Value.drawn, created = it.Value.since,
    })];

    // Hearts, coins and gems are told by themselves. The game takes a pass that it knows of for a valid one.
    private static InvenItem[] ItemsOf(Call call)
    {
        call.OpenPassesForAll();
        return
        [
            .. call.Belongings.items.Where(it => call.Tables.FindNullableData<ItemTable>(it.Key)?.invenType is not ItemType.Goods && call.CountOf(it.Key) > 0)
                .Select(it => new InvenItem { itemId = it.Key, quantity = (int)it.Value.count, expire = it.Value.expire }),
        ];
    }
}
