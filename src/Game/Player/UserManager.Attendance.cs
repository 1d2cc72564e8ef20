namespace Game.Player;

// The gifts for coming back each day, and those of the pass that goes with them.
public sealed partial class UserManager
{
    private const int DAYS_OF_WEEK = 7;

    private UserAttend Attend => Data.mAttend;

    /// <summary>Today's place in the calendar of gifts.</summary>
    private AttendanceTable? Today => GameTableManager.GetNullableData<AttendanceTable>(Attend.mConnectAttendDay);

    /// <summary>How many of the day's gifts came by letter.</summary>
    public int mAttendItemReciveMailCount;

    /// <summary>Whether today's gift hasn't been shown.</summary>
    public bool IsNewConnectAttend() => Attend.mNewConnectAttend == 1;
    public void SetNewConnectAttend(short isNew) => Attend.mNewConnectAttend = isNew;
    public void SetOffAttendNew() => SetNewConnectAttend(0);

    public int GetConnectAttendDay() => Attend.mConnectAttendDay;
    public void SetConnectAttendIndex(int index) => Attend.mConnectAttendDay = index;

    /// <summary>Days in a row.</summary>
    public int GetConAttend() => Attend.mConAttendCnt;
    public void SetConAttend(int days) => Attend.mConAttendCnt = days;
    public int GetTotalAttend() => Attend.mTotalAttendCnt;
    public void SetTotalAttend(int days) => Attend.mTotalAttendCnt = days;

    /// <summary>When the next gift is there, in server seconds.</summary>
    public long GetAttendNextTime() => Attend.mAttendNextTime;
    public void SetAttendNextTime(long time) => Attend.mAttendNextTime = time;
    public bool IsCanAttendance() => GetAttendNextTime() <= GetCurrentServerTimeLong();

    /// <summary>Whether the player has come far enough to get daily gifts.</summary>
    public bool IsOpenAttendance() =>
        GameTableManager.Instance.ContentsConf is { } conf && GetBestStageNormal() > conf.attendanceOpenStage;

    public int GetAttendanceGroup() => Today?.attendanceNum ?? 1;
    public int GetTodayWeekNum() => Today?.week ?? 1;
    public int GetTodayDayNum() => Today is { } today ? GetDayOfWeek(today.day) : 0;

    /// <summary>From 1 to 7, whatever week the day is in.</summary>
    public static int GetDayOfWeek(int day) => day % DAYS_OF_WEEK is not 0 and var left ? left : DAYS_OF_WEEK;

    public Dictionary<int, AttendanceTable>? GetDicAttendanceWeek(int week) =>
        GameTableManager.Instance.GetDicAttendanceWeek(GetAttendanceGroup(), week);

    /// <summary>Fetches today's gift when it is there. The callback runs in any case.</summary>
    public void RequestAttendData(Action? afterCallBack = null)
    {
        if (!IsCanAttendance())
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

    /// <summary>Gifts of the pass that were taken.</summary>
    public List<short> GetAttendList(bool isFree) => isFree ? Attend.mFree ??= [] : Attend.mPaid ??= [];

    public void SetAttendList(bool isFree, List<short> taken)
    {
        if (isFree)
            Attend.mFree = taken;
        else
            Attend.mPaid = taken;
    }

    public bool IsAttendReceive(short index, bool isFree) => GetAttendList(isFree).Contains(index);
    public int GetAttendReceiveCount(bool isFree) => GetAttendList(isFree).Count;
    public void AddAttendReceiveItem(short index, bool isFree) => AddOnce(GetAttendList(isFree), index);
}
