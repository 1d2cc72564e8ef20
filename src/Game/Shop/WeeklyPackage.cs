namespace Game.Shop;

/// <summary>A pack that is for sale on one day of each week.</summary>
internal sealed class WeeklyPackage() : EventKind(LimitedEvent.WEEKLYPACKAGE, name: 4800821)
{
    public override bool IsOpen(EventMasterData master) => User.IsWeeklyPackageEvntActive(master);

    public override long EndOf(EventMasterData master)
    {
        WeeklySale sale = new(master);
        return ServerClock.ToSeconds(sale.StartAt(TimeManager.Instance.GetLocalTime())) + sale.Seconds - User.mTimeGap;
    }

    [Opens(Shortcuts.WEEKLYPACKAGE)]
    private static void Open() => UIUtils.ShowWeeklyPackage();
}
