namespace Game.Events;

/// <summary>An event's entry beside the tower.</summary>
public class UIEventWidget : Component
{
    private const float TIME_HEIGHT = 30;
    private const float ROOM_FOR_TIME = 20;

    public Node mBadge = null!;
    public Sprite mIcon = null!;
    public UICustomLabel mName = null!;
    public Label mRemainTime = null!;

    /// <summary>Holds the name, and has room for the time below it.</summary>
    public Backing mPlate = null!;

    /// <summary>What the entry takes in its column.</summary>
    public Area mRoom = null!;

    private string mEventName = "";
    private long mEndDate;

    public void SetEventData(EventMasterData master)
    {
        mEventName = master.name;
        Node.Name = mEventName.ToLowerInvariant();
        mIcon.SetSprite($"e_{Node.Name}");
        mName.mStringKey = EventKind.Of(master)?.Name ?? -1;
        // Another event may have stood here before.
        SetEndDate(0);
    }

    /// <param name="endDate">In server seconds; 0 shows no time.</param>
    public void SetEndDate(long endDate)
    {
        if (mEndDate == endDate)
            return;
        float more = (endDate > 0 ? 1 : 0) - (mEndDate > 0 ? 1 : 0);
        mEndDate = endDate;
        mRemainTime.Node.Active = endDate > 0;
        mPlate.Rim += new Vector2(0, more * TIME_HEIGHT);
        mPlate.Smallest += new Vector2(0, more * TIME_HEIGHT);
        mRoom.Height += more * ROOM_FOR_TIME;
    }

    public void SetAlarm(bool isShowAlarm) => mBadge.Active = isShowAlarm;

    public virtual void OnClick()
    {
        if (Enum.TryParse(mEventName, ignoreCase: true, out Shortcuts shortcut))
            UIUtils.ShortcutsUI(shortcut);
    }

    protected override void OnShown() => Run(ShowTime());

    /// <summary>How the time is told that is left.</summary>
    protected virtual string Write(long seconds) => seconds >= TimeSpan.SecondsPerDay
        ? UIUtils.GetRemainTime(seconds, oneLine: true)
        : UIUtils.GetTimeString(seconds, TimeStringType.LongTimePattern3);

    private IEnumerator<Wait> ShowTime()
    {
        while (true)
        {
            yield return Wait.Until(() => mEndDate > 0);
            long seconds = Math.Max(0, mEndDate - ServerClock.Seconds);
            mRemainTime.Text = Write(seconds);
            yield return Wait.Seconds(1, Clock.Wall);
        }
    }
}
