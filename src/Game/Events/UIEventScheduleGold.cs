namespace Game.Events;

/// <summary>The same with what it multiplies. Only the server pays more than once.</summary>
public sealed class UIEventScheduleGold : UIEventSchedule
{
    public Label mEventParm = null!;

    public override void Refresh(IEvent? data)
    {
        base.Refresh(data);
        mEventParm.Text = mEventData is { } plan ? $"x{plan.param1}" : "";
    }

    public override void SetActiveSelfButton(bool active) => base.SetActiveSelfButton(active && !LocalModeManager.IsLocal);
}
