/*
 * Shows the attendance calendar one week at a time, with a tab for each week. SetInfo reads
 * whether today's gift is new, clears that flag and picks a tab; ShowWeek then fills the days from
 * the table and stamps those up to today. The stamp of a new day comes down only once, which
 * mIsDirectedReward remembers across tab changes.
 */
namespace Game.Passes;

/// <summary>A gift for each day on which the player comes.</summary>
[Window(30015)]
public sealed class UIWindowAttendance : UINoticeWindow, IDayWindow
{
    private const int TEXT_WEEK = 1010002;

    /// <summary>The first is the first week.</summary>
    public Toggle[] mWeekTab = [];

    /// <summary>The first is the first day.</summary>
    public UIAttendanceReward[] mArrayReward = [];

    private int mWeekTabIndex;

    /// <summary>Whether today's stamp has come down already.</summary>
    private bool mIsDirectedReward = true;

    protected override void OnCreated()
    {
        base.OnCreated();
        for (int i = 0; i < mArrayReward.Length; i++)
            mArrayReward[i].SetDay(i + 1);
        for (int i = 0; i < mWeekTab.Length; i++)
        {
            foreach (Label label in mWeekTab[i].Node.GetAll<Label>(Search.BelowWithHidden))
                label.SetText(UIUtils.StringFormat(TEXT_WEEK, i + 1));
        }
    }

    public override void SetInfo(IUIInfoData? data)
    {
        // Must be read before the next line clears the flag, or the stamp would never come down.
        mIsDirectedReward = !UserManager.Instance.IsNewConnectAttend();
        UserManager.Instance.SetOffAttendNew();
        base.SetInfo(data);
        // A new gift leads to its own week, so week 2 picks tab 1; otherwise the last tab shown
        // stays.
        SelectWeekTab(mIsDirectedReward ? mWeekTabIndex : UserManager.Instance.GetTodayWeekNum() - 1);
    }

    public void ShowNewDay() => UserManager.Instance.RequestAttendData(() =>
    {
        // A stamp that is coming down belongs to the new day already, and has to land.
        if (!App.Input.Locks.Any)
            ShowAnew();
    });

    public void OnChangeTabClick()
    {
        if (Array.FindIndex(mWeekTab, tab => tab.On) is >= 0 and var week)
            ShowWeek(week);
    }

    private void SelectWeekTab(int week)
    {
        if (mWeekTab.ElementAtOrDefault(week) is not { } tab)
            return;
        // A tab that is already on brings no change to react to, so its week is drawn directly.
        if (tab.On)
            ShowWeek(week);
        else
            tab.On = true;
    }

    private void ShowWeek(int week)
    {
        mWeekTabIndex = week;
        UserManager user = UserManager.Instance;
        if (user.GetDicAttendanceWeek(week + 1) is not { } days)
            return;
        // Both count from 0: calendar day 14 is day 7 of its week, so today is 6. Without a row
        // for today they are -1 and 0, and no day gets a stamp.
        int today = user.GetTodayDayNum() - 1, thisWeek = user.GetTodayWeekNum() - 1;
        for (int day = 0; day < mArrayReward.Length; day++)
        {
            if (!days.TryGetValue(day + 1, out AttendanceTable gift))
                continue;
            bool isToday = week == thisWeek && day == today;
            mArrayReward[day].SetReward(gift.rewardId, gift.rewardCount);
            mArrayReward[day].SetCheck(week < thisWeek || (week == thisWeek && day <= today), isToday && !mIsDirectedReward);
            // Set only after SetCheck has read it, so coming back to this tab shows the stamp at
            // rest.
            mIsDirectedReward |= isToday;
        }
    }
}
