namespace Game.Passes;

/// <summary>The gifts for coming back each day, and those of the pass that goes with them.</summary>
public static class AttendanceRecord
{
    private const int DAYS_OF_WEEK = 7;
    private const int LAST_ATTENDANCE_EVENT = 28;

    extension(UserManager user)
    {
        private UserAttend Attend => user.Data.mAttend;

        /// <summary>Today's place in the calendar of gifts.</summary>
        private AttendanceTable? Today => GameTableManager.GetNullableData<AttendanceTable>(user.Attend.mConnectAttendDay);

        /// <summary>How many of the day's gifts came by letter.</summary>
        public int mAttendItemReciveMailCount { get => user.Attend.mItemsByLetter; set => user.Attend.mItemsByLetter = value; }

        /// <summary>Whether today's gift hasn't been shown.</summary>
        public bool IsNewConnectAttend() => user.Attend.mNewConnectAttend == 1;
        public void SetNewConnectAttend(short isNew) => user.Attend.mNewConnectAttend = isNew;
        public void SetOffAttendNew() => user.SetNewConnectAttend(0);

        /// <summary>How much of something lies in today's gift while that hasn't been shown.</summary>
        public int GetUnseenGift(GoodsType goods) =>
            user.IsNewConnectAttend() && user.IsOpenAttendance() && user.mAttendItemReciveMailCount == 0
            && user.Today is { } today && today.rewardId == (int)goods ? today.rewardCount : 0;

        public int GetConnectAttendDay() => user.Attend.mConnectAttendDay;
        public void SetConnectAttendIndex(int index) => user.Attend.mConnectAttendDay = index;

        /// <summary>Days in a row.</summary>
        public int GetConAttend() => user.Attend.mConAttendCnt;
        public void SetConAttend(int days) => user.Attend.mConAttendCnt = days;
        public int GetTotalAttend() => user.Attend.mTotalAttendCnt;
        public void SetTotalAttend(int days) => user.Attend.mTotalAttendCnt = days;

        /// <summary>When the next gift is there, in server seconds.</summary>
        public long GetAttendNextTime() => user.Attend.mAttendNextTime;
        public void SetAttendNextTime(long time) => user.Attend.mAttendNextTime = time;
        public bool IsCanAttendance() => user.GetAttendNextTime() <= user.GetCurrentServerTimeLong();

        /// <summary>Whether the player has come far enough to get daily gifts.</summary>
        public bool IsOpenAttendance() =>
            GameTableManager.Instance.ContentsConf is { } conf && user.GetBestStageNormal() > conf.attendanceOpenStage;

        public int GetAttendanceGroup() => user.Today?.attendanceNum ?? 1;
        public int GetTodayWeekNum() => user.Today?.week ?? 1;

        /// <summary>The day of the calendar of gifts; 0 when there is none.</summary>
        public int GetDayNum() => user.Today?.day ?? 0;
        public int GetTodayDayNum() => user.Today is { } today ? GetDayOfWeek(today.day) : 0;

        public Dictionary<int, AttendanceTable>? GetDicAttendanceWeek(int week) =>
            GameTableManager.Instance.GetDicAttendanceWeek(user.GetAttendanceGroup(), week);

        /// <summary>Fetches today's gift when it is there. The callback runs in any case.</summary>
        public void RequestAttendData(Action? afterCallBack = null)
        {
            if (!user.IsCanAttendance())
            {
                afterCallBack?.Invoke();
                return;
            }
            WebManager.Instance.RequestUserAttend(reply =>
            {
                afterCallBack?.Invoke();
                if (reply.code != 0)
                    UIUtils.WebErrPopup(reply.code);
            });
        }

        /// <summary>Shows today's gift, if the player hasn't seen it.</summary>
        public UIBaseWindow? ShowAttendanceUI()
        {
            LogManager.SendOnce("A595_AttendanceChk");
            if (!user.IsOpenAttendance())
                user.SetOffAttendNew();
            if (!user.IsNewConnectAttend() || UIManager.Instance.OpenModalWindow<UIWindowAttendance>() is not { } gifts)
                return null;
            Tell(user.GetDayNum());
            return gifts;
        }

        /// <summary>Gifts of the pass that were taken.</summary>
        public List<short> GetAttendList(bool isFree) => isFree ? user.Attend.mFree ??= [] : user.Attend.mPaid ??= [];

        public void SetAttendList(bool isFree, List<short> taken)
        {
            if (isFree)
                user.Attend.mFree = taken;
            else
                user.Attend.mPaid = taken;
        }

        public bool IsAttendReceive(short index, bool isFree) => user.GetAttendList(isFree).Contains(index);
        public int GetAttendReceiveCount(bool isFree) => user.GetAttendList(isFree).Count;
        public void AddAttendReceiveItem(short index, bool isFree) => user.GetAttendList(isFree).AddOnce(index);
    }

    extension(UserManager)
    {
        /// <summary>From 1 to 7, whatever week the day is in.</summary>
        public static int GetDayOfWeek(int day) => day % DAYS_OF_WEEK is not 0 and var left ? left : DAYS_OF_WEEK;
    }

    extension(UIUtils)
    {
        /// <summary>Whether gifts of the attendance pass wait to be taken.</summary>
        public static bool AttendBadgeCheck()
        {
            UserManager user = UserManager.Instance;
            if (LocalModeManager.IsLocal || !user.IsShowEventNotice()
                || user.GetInventoryItem(ItemType.Special, GameTableManager.Instance.ContentsConf?.attendanceId ?? 0) == null)
                return false;
            int gifts = GameTableManager.Instance.Rows<AttendancePresentTable>().Count();
            return user.GetAttendReceiveCount(isFree: false) < Math.Min(user.GetTotalAttend(), gifts);
        }
    }

    private static void Tell(int day)
    {
        InstallTrackerManager.Instance.SendEvent("checkin_Bonus", isSendOnce: false);
        if (LocalPrefs.GetBoolFromKey("Attend_D"))
            return;
        if (day > LAST_ATTENDANCE_EVENT)
        {
            LocalPrefs.SetBoolFromKey("Attend_D", true);
            return;
        }
        InstallTrackerManager.Instance.SendEvent("Attend_D", day);
        AttributionManager.Instance.SendEvent($"daily_gift_{day}");
    }
}
