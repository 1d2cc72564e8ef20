namespace Server.Events;

/// <summary>Who wins one new stage after the other begins with more and more help.</summary>
internal sealed class Boosters() : EventRules(LimitedEvent.BOOSTER)
{
    protected override bool TellsMidnight => false;

    /// <summary>The step that the player has reached; 0 while the event doesn't run.</summary>
    public static short StepOf(Call call) => call.FindEvent(LimitedEvent.BOOSTER) is { } plan ? (short)Find(call, plan).last : (short)0;

    /// <summary>Who begins anew has lost.</summary>
    public static void GiveUp(Call call, short stage, short mode)
    {
        if (call.FindEvent(LimitedEvent.BOOSTER) is { } plan && IsNew(call, stage, mode))
            Find(call, plan).last = 0;
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [];

    protected override void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon)
    {
        if (IsNew(call, played.stageId, played.mode))
            own.last = isWon ? Math.Min(own.last + 1, call.Tables.ContentsConf!.eBoosterMax) : 0;
    }

    private static bool IsNew(Call call, short stage, short mode) => (StageModeType)mode switch
    {
        // The first stages teach the game, and bombs would get in the way.
        StageModeType.Normal => stage > Math.Max(call.Citizen.FinalStage, call.Tables.ContentsConf!.eventStart),
        StageModeType.Hard => stage > call.Citizen.HardStage,
        _ => false,
    };
}
