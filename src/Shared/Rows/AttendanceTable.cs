namespace Shared.Rows;

/// <summary>The gift of a day.</summary>
public struct AttendanceTable
{
    public int index;

    /// <summary>The day that follows.</summary>
    [RefersTo<AttendanceTable>] public int next;

    /// <summary>The calendar that it stands in.</summary>
    public short attendanceNum;

    /// <summary>From 1.</summary>
    public short week;

    /// <summary>Monday is 1.</summary>
    public short day;
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCount;
}
