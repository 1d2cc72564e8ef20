/*
 * Fills a column with one widget for each event that leads somewhere, and keeps those widgets
 * current. ShowEventData rebuilds the list in the user's sorted order, reusing widgets by
 * position; LookForNews then only updates what that call listed. Both rely on the widget and the
 * event at the same index belonging together.
 */
namespace Game.Lobby;

/// <summary>A column of events beside the tower. Only those are shown that open something.</summary>
public abstract class WidgetDataInfoBase : Component
{
    public Template mEvnetWidget = null!;
    public Node mEvnetWidgetParent = null!;

    /// <summary>
    /// Grows but never shrinks, so it may be longer than the list of events. After five events and
    /// then three, the last two widgets are hidden and wait for reuse.
    /// </summary>
    private readonly List<UIEventWidget> mWidgetList = [];
    private readonly List<EventMasterData> shown = [];

    private protected static UserManager User => UserManager.Instance;

    /// <summary>Shows the events of a side anew. Without the server all stays as it was.</summary>
    public virtual void ShowEventData(bool isLeft)
    {
        if (LocalModeManager.IsLocal)
            return;
        shown.Clear();
        foreach (EventMasterData master in User.GetSortEventMasterData(isLeft))
        {
            if (!Leads(master))
                continue;
            User.CheckEventData(master);
            // The count is the next free position, so the widget must be made before the event is
            // added.
            CreateEventWidget(shown.Count, master);
            shown.Add(master);
        }
        foreach (UIEventWidget left in mWidgetList.Skip(shown.Count))
            left.Node.Active = false;
    }

    /// <summary>Sees to the red dots, and to events that are over.</summary>
    public void LookForNews()
    {
        if (LocalModeManager.IsLocal)
            return;
        for (int i = 0; i < shown.Count; i++)
        {
            // An event that is over is hidden in place, which keeps the indices of both lists
            // aligned.
            mWidgetList[i].Node.Active = User.IsActiveEvent(shown[i]);
            mWidgetList[i].SetAlarm(User.IsShowEventAlarm(shown[i]));
        }
    }

    private static bool Leads(EventMasterData master) => User.IsShowEventNotice()
        && Enum.TryParse(master.name, out Shortcuts shortcut) && UIUtils.HasShortcut(shortcut) && User.IsShowEvent(master);

    private void CreateEventWidget(int position, EventMasterData master)
    {
        // The position is never beyond the end of the list, so one new widget is enough.
        if (position == mWidgetList.Count)
            mWidgetList.Add(mEvnetWidget.Create(mEvnetWidgetParent).Get<UIEventWidget>()!);
        UIEventWidget widget = mWidgetList[position];
        widget.Node.Active = true;
        widget.SetEventData(master);
        widget.SetAlarm(User.IsShowEventAlarm(master));
        widget.SetEndDate(EndOf(master));
    }

    private static long EndOf(EventMasterData master) => master.name.ToEnum<LimitedEvent>() switch
    {
        LimitedEvent.PLAYPASS => GameTableManager.Instance.GetPlayPassEndDateOfMonth(),
        LimitedEvent.WEEKLYPACKAGE => EndOfSale(new WeeklySale(master)),
        _ => 0,
    };

    /// <summary>
    /// A start at 1000, a length of 600 and a gap of 30 give 1570.
    /// </summary>
    private static long EndOfSale(WeeklySale sale) =>
        ServerClock.ToSeconds(sale.StartAt(TimeManager.Instance.GetLocalTime())) + sale.Seconds - User.mTimeGap;
}
