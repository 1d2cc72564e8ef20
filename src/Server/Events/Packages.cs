using Server.Player;

namespace Server.Events;

/// <summary>Packages that are only for sale while their event runs.</summary>
internal abstract class Packages(LimitedEvent kind) : EventRules(kind)
{
    private static readonly Dictionary<int, LimitedEvent> Products = new()
    {
        [950705] = LimitedEvent.DONOTGIVEUP, [950706] = LimitedEvent.WEEKLYPACKAGE, [950801] = LimitedEvent.GOLDENPIGGY,
    };

    protected override bool TellsMidnight => false;

    public static bool MayBuy(Call call, int product) => !Products.TryGetValue(product, out LimitedEvent kind)
        || (call.FindEvent(kind) is { } plan && (kind != LimitedEvent.GOLDENPIGGY || GoldenPiggy.IsFull(plan, Find(call, plan))));

    public static void NotePurchase(Call call, int product)
    {
        // What was paid for in time may be handed over when the event has ended.
        if (!Products.TryGetValue(product, out LimitedEvent kind) || call.FindEvent(kind) is not { } plan)
            return;
        EventData own = Find(call, plan);
        (List<long> cells, int left) = kind == LimitedEvent.GOLDENPIGGY
            ? (own.data[GoldenPiggyCells.CELLS], GoldenPiggyCells.LEFT)
            : (own.data[PackCells.LEFT], 0);
        cells[left] = Math.Max(0, cells[left] - 1);
    }
}

internal sealed class DoNotGiveUp() : Packages(LimitedEvent.DONOTGIVEUP)
{
    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [1]];

    protected override void StartDay(Call call, EventMasterData plan, EventData own) =>
        (own.data[PackCells.RENEWAL][0], own.data[PackCells.LEFT][0]) = (call.Midnight, 1);
}

internal sealed class WeeklyPackage() : Packages(LimitedEvent.WEEKLYPACKAGE)
{
    protected override long[][] Begin(Call call, EventMasterData plan) => [[0, 0], [1]];

    protected override void StartDay(Call call, EventMasterData plan, EventData own)
    {
        (_, long end) = Calendar.WeekOf(call.Now);
        if (own.data[PackCells.RENEWAL][0] != end)
            own.data = [[end, 0], [1]];
    }
}

/// <summary>A piggy bank that fills with wins. Who buys the full one gets what is in it.</summary>
internal sealed class GoldenPiggy() : Packages(LimitedEvent.GOLDENPIGGY)
{
    public static bool IsFull(EventMasterData plan, EventData own) =>
        own.data[GoldenPiggyCells.CELLS] is var cells && cells[GoldenPiggyCells.LEFT] > 0 && cells[GoldenPiggyCells.WINS] >= plan.param2;

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0, 1]];

    protected override void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon)
    {
        List<long> cells = own.data[GoldenPiggyCells.CELLS];
        if (isWon)
            cells[GoldenPiggyCells.WINS] = Math.Min(cells[GoldenPiggyCells.WINS] + 1, call.FindEvent(Kind)!.param2);
    }
}
