using Server.Player;
using static Server.Events.EventPlays;
using static Shared.Packets.MagicPotCells;

namespace Server.Events;

/// <summary>What broken blocks and adverts bring is brewed into something.</summary>
internal sealed class MagicPot() : EventRules(LimitedEvent.MAGICPOT)
{
    [Operation("api/event/magicpot/get")]
    public static RSEventMagicpotGetPacketBody Fill(Call call, RQEventMagicpotAddPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.MAGICPOT);
        List<long> today = own.data[TODAY];
        int[] needed = call.Tables.ContentsConf!.eMagicpotRequire!;
        int kind = asked.type == RQEventMagicpotAddPacketBody.BY_ADVERT ? ADVERTS : STEPS;
        Demand(asked.no == today[kind] + 1);
        Demand(kind == ADVERTS ? today[ADVERTS] < MOST_ADVERTS : today[STEPS] < needed.Length && today[PIECES] >= needed[today[STEPS]]);
        today[kind]++;
        own.data[SPOONFULS][0] += call.Tables.ContentsConf.eMagicpotCount;
        return new RSEventMagicpotGetPacketBody { data = own };
    }

    [Operation("api/event/magicpot/gacha")]
    public static RSEventMagicpotGacahPacketBody Brew(Call call, RQEventMagicpotGacahPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.MAGICPOT);
        EventMagicpotTable? pot = call.Tables.FindNullableData<EventMagicpotTable>(asked.type);
        Demand(pot != null && own.data[SPOONFULS][0] >= pot.Value.gachaPrice);
        own.data[SPOONFULS][0] -= pot!.Value.gachaPrice;
        return call.Draw<RSEventMagicpotGacahPacketBody>(own, pot.Value.gachaType);
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [0], [0, 0, 0]];

    protected override void StartDay(Call call, EventMasterData plan, EventData own) => own.data[TODAY] = [0, 0, 0];

    protected override void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon) =>
        own.data[TODAY][PIECES] += Math.Max((short)0, played.crashBlockCnt);
}
