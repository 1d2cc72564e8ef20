namespace Game.Events;

/// <summary>Shows a sign while an event runs that has no window of its own, such as a sale. Who is new sees none yet.</summary>
public class UIEventSchedule : Component
{
    public LimitedEvent mType;
    public Node mObject = null!;

    /// <summary>What the event does.</summary>
    [TextId] public int mText;

    protected EventMasterData? mEventData { get; private set; }

    /// <summary>Takes the event as the server last told it.</summary>
    public virtual void Refresh(IEvent? data)
    {
        mEventData = UserManager.Instance.GetEventMasterData(mType);
        SetActiveSelfButton(UserManager.Instance.IsShowEventNotice() && mEventData is { } plan && plan.begin <= ServerClock.Seconds && ServerClock.Seconds <= plan.end);
    }

    public virtual void SetActiveSelfButton(bool active) => mObject.SetActiveSelf(active);

    /// <summary>Tells what the sign means, and how long it hangs there.</summary>
    public void Explain()
    {
        if (mEventData is { } plan)
            UIWindowToast.Open(UIUtils.GoOn(mText, UIUtils.GetRemainTime(plan.end - ServerClock.Seconds, oneLine: true)), 1);
    }

    protected override void OnShown()
    {
        Own(UIEvent.AddEvent<EventLimitedBtn>(Refresh));
        Run(Watch());
    }

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            Refresh(null);
            yield return Wait.Seconds(1, Clock.Wall);
        }
    }
}
