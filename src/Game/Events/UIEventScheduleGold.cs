namespace Game.Events;

/// <summary>The same with what it multiplies.</summary>
public sealed class UIEventScheduleGold : UIEventSchedule
{
    public Label mEventParm = null!;

    public override void Refresh(IEvent? data)
    {
        base.Refresh(data);
        mEventParm.Text = mEventData is { } plan ? $"x{plan.param1}" : "";
    }
}
