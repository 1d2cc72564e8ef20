namespace Game.Shop;

/// <summary>Packs that are for sale while an event runs: how many the player can buy yet, and where.</summary>
public static class EventPacks
{
    private const string PACK_SHOWN = "PREFS_WEEKLY_ACKAGE_VIEW";
    private const int TEXT_OVER = 1019036;
    private const int TEXT_CLOSED = 1019198;

    extension(UserManager user)
    {
        /// <summary>Whether it is the day of the sale and the player hasn't bought this week's pack. A new week brings a new one.</summary>
        public bool IsWeeklyPackageEvntActive(EventMasterData master)
        {
            WeeklySale sale = new(master);
            DateTime now = TimeManager.Instance.GetLocalTime();
            return sale.IsOpen(now) && IsPackLeft(master, ServerClock.ToSeconds(sale.NextPart(now, master.param1)) - user.mTimeGap);
        }

        /// <summary>Whether the player hasn't bought the pack for hard stages. When its time is over there is a new one.</summary>
        public bool IsDoNotGiveUpActive(EventMasterData master) => IsPackLeft(master, master.end);

        public void SetWeeklyPackageReward(long id) => TakePack(id);
        public void SetDoNotGiveUpReward(long id) => TakePack(id);
    }

    extension(UIUtils)
    {
        /// <summary>Opens the sale of the week, when there is one and the player hasn't bought its pack.</summary>
        public static UIBaseWindow? ShowWeeklyPackage()
        {
            UserManager user = UserManager.Instance;
            if (!user.IsShowEventNotice() || user.IsOpenedEvent(LimitedEvent.WEEKLYPACKAGE) == 0)
                return null;
            EventMasterData master = user.GetEventMasterData(LimitedEvent.WEEKLYPACKAGE)!;
            if (master.rewardItem.Length == 0)
                return UIWindowToast.Open(GameTableManager.GetText(TEXT_OVER), 1);
            if (!new WeeklySale(master).IsOpen(TimeManager.Instance.GetLocalTime()))
                return UIWindowToast.Open(GameTableManager.GetText(TEXT_CLOSED), 1);
            return user.IsWeeklyPackageEvntActive(master) ? UIUtils.CreatePackageUI(master, exit: null) : null;
        }

        /// <summary>Offers the pack of an event.</summary>
        /// <param name="exit">Runs when the player leaves without buying.</param>
        public static UIBaseWindow? CreatePackageUI(EventMasterData master, Action? exit)
        {
            UIPackageItemBuyPopUp? offer = UIManager.Instance.OpenModalWindow<UIPackageItemBuyPopUp>();
            offer?.SetPackageItem(UserManager.Instance.GetEventData(master.id), master.rewardItem[0], exit);
            return offer;
        }
    }

    /// <summary>Shows the pack of the week, now and then, to whoever comes into the lobby.</summary>
    internal static UIBaseWindow? Greet()
    {
        UserManager user = UserManager.Instance;
        long now = ServerClock.Seconds;
        if (user.IsOpenedEvent(LimitedEvent.WEEKLYPACKAGE) == 0
            || user.GetEventMasterData(LimitedEvent.WEEKLYPACKAGE) is not { rewardItem.Length: > 0 } master
            || !user.IsWeeklyPackageEvntActive(master) || LocalPrefs.GetLongFromKey(PACK_SHOWN, 0) >= now)
            return null;
        LocalPrefs.SetLongFromKey(PACK_SHOWN, now + master.param2);
        return UIUtils.ShowWeeklyPackage();
    }

    /// <param name="end">The end of the time for which there is one pack, if that has just begun.</param>
    private static bool IsPackLeft(EventMasterData master, long end)
    {
        if (UserManager.Instance.GetEventData(master.id) is not { } record)
            return false;
        if (record.GetEventValue(PackCells.RENEWAL, 0) < ServerClock.Seconds)
        {
            record.SetFirst(PackCells.RENEWAL, end);
            record.SetFirst(PackCells.LEFT, 1);
        }
        return record.GetEventValue(PackCells.LEFT, 0) > 0;
    }

    private static void TakePack(long id)
    {
        EventData? record = UserManager.Instance.GetEventData(id);
        record.SetEventDataValue(PackCells.LEFT, 0, record.GetEventValue(PackCells.LEFT, 0) - 1);
    }
}
