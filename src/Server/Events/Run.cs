using Server.Mail;
using Server.Player;
using static Server.Events.EventPlays;
using static Shared.Packets.RunCells;

namespace Server.Events;

/// <summary>Gifts for new stages on the main road.</summary>
internal sealed class Run() : EventRules(LimitedEvent.RUN)
{
    /// <summary>Who has fewer stages ahead at its start isn't invited, and gets tickets for draws instead.</summary>
    private const int ROOM = 30;
    private const int TICKETS = 2;

    /// <summary>The title of the letter with them.</summary>
    [TextId] private const int INSTEAD = 4500021;
    private const int DAYS_TO_TAKE = 7;

    protected override bool TellsMidnight => false;

    /// <summary>Whether it isn't for the player.</summary>
    public static bool IsClosed(EventData own) => own.name == nameof(LimitedEvent.RUN) && own.data.Count == 0;

    public static RewardItem[] TakeGift(Call call, int index)
    {
        EventData own = call.Enter(LimitedEvent.RUN);
        Demand(!IsClosed(own));
        EventRunTable gift = call.Tables.FindNullableData<EventRunTable>(index) ?? default;
        return call.GiveOnce(
            own.data[TAKEN], index, gift.index > 0 && call.Citizen.FinalStage >= own.data[START][0] + gift.stage, gift.rewardId, gift.rewardCount);
    }

    /// <summary>It begins at the last stage won.</summary>
    protected override long[][] Begin(Call call, EventMasterData plan)
    {
        if (call.Tables.GetNormalMaxStage() - call.Citizen.FinalStage >= ROOM)
            return [[call.Citizen.FinalStage], []];
        int ticket = call.Tables.ContentsConf!.goldGachaTicket;
        call.Mail(ticket, TICKETS, INSTEAD, DAYS_TO_TAKE);
        return [];
    }
}
