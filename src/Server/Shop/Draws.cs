/*
 * Draws a helper for a player, free after a wait or for gold, gems or a ticket, and reports the
 * new state. Both operations settle the cost first and then share the private Draw, which picks a
 * lot by chance and gives it. If Draw refuses because nobody can grow, the Refusal also undoes the
 * payment or the new waiting time.
 */
using Server.Events;
using Server.Player;
using Server.Quests;
using Server.Store;

namespace Server.Shop;

/// <summary>Draws helpers: one a day is free, the others cost gold, gems or a ticket.</summary>
[Section("draws")]
public sealed class Draws
{
    private const int FOR_GOLD = 0;
    private const int FOR_DIAMONDS = 1;

    public long nextFree;

    [Operation("api/shop/freegacha")]
    internal static RSShopFreeGachaPacketBody DrawFree(Call call)
    {
        Draws own = call.Citizen.Get<Draws>();
        long wait = call.Tables.ContentsConf!.freeGachaTime;
        if (call.Sane(own.nextFree, wait) > call.Now)
            throw new Refusal(ResponseError.PURCHASED_LIMIT);
        // At second 1000 with a wait of 600, nextFree becomes 1600, and the next draw is refused
        // only before that second.
        own.nextFree = call.Now + wait;
        RewardItem drawn = Draw(call, FOR_GOLD);
        return new RSShopFreeGachaPacketBody
        {
            itemId = drawn.itemId, quantity = drawn.quantity, total = drawn.total, lv = drawn.lv, exp = drawn.exp, freeGacha = own.nextFree,
        };
    }

    [Operation("api/shop/gacha")]
    internal static RSShopGachaPacketBody Draw(Call call, RQBShopGachaPacketBody asked)
    {
        ContentsConfiguration rules = call.Tables.ContentsConf!;
        // Gems are looked at first, so useTicket only counts for the other draws. A running GACHA
        // event replaces the gem price with its param2.
        if (asked.type == FOR_DIAMONDS)
            call.Take((int)GoodsType.Diamond, call.FindEvent(LimitedEvent.GACHA)?.param2 ?? rules.gachaPriceDia);
        else if (asked.useTicket > 0)
            call.Take(rules.goldGachaTicket, 1);
        else
            call.Take((int)GoodsType.Gold, rules.gachaPriceGold);
        // Any type but FOR_DIAMONDS draws from the gold group, in step with the payment above.
        RewardItem drawn = Draw(call, asked.type == FOR_DIAMONDS ? FOR_DIAMONDS : FOR_GOLD);
        return new RSShopGachaPacketBody
        {
            itemId = drawn.itemId, quantity = drawn.quantity, total = drawn.total, lv = drawn.lv, exp = drawn.exp,
            ticketCnt = (int)call.Belongings.CountOf(rules.goldGachaTicket),
            gold = call.Belongings.CountOf((int)GoodsType.Gold), diamond = call.Belongings.CountOf((int)GoodsType.Diamond),
        };
    }

    [Tells]
    internal static void Tell(Call call, RSLoginPacketBody login) => login.freeGacha = call.Citizen.Get<Draws>().nextFree;

    /// <summary>Whether somebody can still come without gems. When all have their highest level, nobody does.</summary>
    internal static bool AreOpen(Call call) => HasAnybody(call, Lots(call, FOR_GOLD));

    /// <summary>
    /// A group without lots gives an empty list, for which HasAnybody is false: Draw then refuses
    /// and AreOpen says no.
    /// </summary>
    private static List<GachaTable> Lots(Call call, int group) =>
        call.Tables.GetCharacterGachaGroup(group, call.Now, call.FindEvent(LimitedEvent.PROBUP)) ?? [];

    private static bool HasAnybody(Call call, List<GachaTable> lots) => lots.Exists(lot => call.CanGrow(lot.itemId));

    private static RewardItem Draw(Call call, int group)
    {
        List<GachaTable> lots = Lots(call, group);
        if (!HasAnybody(call, lots))
            throw new Refusal(ResponseError.ALL_CHARACTER_MAX_LEVEL);
        // Pick gets the probabilities in the order of lots and its result is an index into lots,
        // so neither may be filtered or sorted alone.
        GachaTable drawn = lots[call.Dice.Pick([.. lots.Select(lot => lot.probability)])];
        call.Report(QuestSubType.UseGacha);
        return call.Give(drawn.itemId, drawn.count);
    }
}
