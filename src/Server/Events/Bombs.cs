using Server.Player;
using static Server.Events.EventPlays;
using static Shared.Packets.BombCells;

namespace Server.Events;

/// <summary>Bombs from the board open strongboxes. Each needs more than the one before.</summary>
internal sealed class Bombs() : EventRules(LimitedEvent.BOMB)
{
    protected override bool TellsMidnight => false;

    [Operation("api/event/bomb/gacha")]
    public static RSEventBombPacketBody Open(Call call)
    {
        EventData own = call.Enter(LimitedEvent.BOMB);
        (List<long> bombs, List<long> opened) = (own.data[MISSILES], own.data[OPENED]);
        Demand(opened[0] < BOXES && bombs[0] >= call.FindEvent(LimitedEvent.BOMB)!.param1 * (opened[0] + 1));
        opened[0]++;
        return new RSEventBombPacketBody { buyCnt = (short)opened[0], bombCnt = (int)bombs[0], received = call.Draw(GameTables.BOMB_LOTS).Received };
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [0]];

    protected override void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon) =>
        own.data[MISSILES][0] += Math.Clamp(played.userBombCnt, 0, short.MaxValue);
}
