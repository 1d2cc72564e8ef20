using Server.Player;
using Server.Requests;
using static Server.Events.EventPlays;

namespace Server.Events;

/// <summary>What broken blocks and adverts bring is brewed into something.</summary>
internal sealed class MagicPot() : EventRules(LimitedEvent.MAGICPOT)
{
    private const short BY_ADVERT = 1;
    private const int MOST_ADVERTS = 3;

    // In the third list; the second one holds what can be brewed.
    private const int BLOCKS = 0;
    private const int STEPS = 1;
    private const int ADVERTS = 2;

    [Operation("api/event/magicpot/get")]
    public static RSEventMagicpotGetPacketBody Fill(Call call, RQEventMagicpotAddPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.MAGICPOT);
        List<long> today = own.data[2];
        int[] needed = call.Tables.ContentsConf!.eMagicpotRequire!;
        int kind = asked.type == BY_ADVERT ? ADVERTS : STEPS;
        Demand(asked.no == today[kind] + 1);
        Demand(kind == ADVERTS ? today[ADVERTS] < MOST_ADVERTS : today[STEPS] < needed.Length && today[BLOCKS] >= needed[today[STEPS]]);
        today[kind]++;
        own.data[1][0] += call.Tables.ContentsConf.eMagicpotCount;
        return new RSEventMagicpotGetPacketBody { data = own };
    }

    [Operation("api/event/magicpot/gacha")]
    public static RSEventMagicpotGacahPacketBody Brew(Call call, RQEventMagicpotGacahPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.MAGICPOT);
        EventMagicpotTable? pot = call.Tables.FindNullableData<EventMagicpotTable>(asked.type);
        Demand(pot != null && own.data[1][0] >= pot.Value.gachaPrice);
        own.data[1][0] -= pot!.Value.gachaPrice;
        return call.Draw<RSEventMagicpotGacahPacketBody>(own, pot.Value.gachaType);
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [0], [0, 0, 0]];

    protected override void StartDay(Call call, EventMasterData plan, EventData own) => own.data[2] = [0, 0, 0];

    protected override void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon) =>
        own.data[2][BLOCKS] += Math.Max((short)0, played.crashBlockCnt);
}
