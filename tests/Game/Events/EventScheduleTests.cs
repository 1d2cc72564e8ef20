/*
 * Follows the sign of the GOLD event through its time: hidden before, shown during and hidden
 * after. The sign reacts to the event EventLimitedBtn and to the passing of time, and in local
 * mode it must stay hidden throughout.
 */
namespace Tests.Game.Events;

public sealed class EventScheduleTests : AppTest
{
    private const long NOW = 1_767_800_000;

    /// <summary>Without the server, wins pay as always.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASignHangsThereWhileTheEventRuns(bool hasServer)
    {
        if (!hasServer)
            LocalModeManager.Instance.SetLocalMode();
        UserManager user = UserManager.Instance;
        user.SetServerTime(NOW);
        user.SetBestStageIndex(StageModeType.Normal, GameTables.FIRST_STAGE + 50);
        // The node starts inactive so that the schedule has its type, sign and label before it
        // wakes.
        Node node = new("sale", app.Root) { Active = false }, sign = new("sign", node);
        UIEventScheduleGold schedule = node.Add<UIEventScheduleGold>();
        (schedule.mType, schedule.mObject, schedule.mEventParm) = (LimitedEvent.GOLD, sign, sign.Add<Label>());
        node.Active = true;
        Assert.False(sign.Active);

        // The event lies 10 to 20 seconds ahead. The text is already set while the sign still
        // hides, and the two waits end 11 and 22 seconds later, just past either edge.
        user.mArrayEventMasterData = [new EventMasterData { name = "GOLD", begin = NOW + 10, end = NOW + 20, param1 = 2 }];
        UIEvent.Invoke<EventLimitedBtn>();
        Assert.Equal((false, "x2"), (sign.Active, schedule.mEventParm.Text));
        app.StepFor(11);
        Assert.Equal(hasServer, sign.Active);
        app.StepFor(11);
        Assert.False(sign.Active);
    }
}
