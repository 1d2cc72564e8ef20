namespace Game.Passes;

/// <summary>The gifts for coming back each day.</summary>
public sealed class UserAttend
{
    /// <summary>1 while today's gift hasn't been shown.</summary>
    public short mNewConnectAttend;

    /// <summary>Today's row of the table.</summary>
    public int mConnectAttendDay;

    /// <summary>Days in a row.</summary>
    public int mConAttendCnt;
    public int mTotalAttendCnt;

    /// <summary>When the next gift is there, in server seconds.</summary>
    public long mAttendNextTime;

    /// <summary>How many of the day's gifts came by letter.</summary>
    public int mItemsByLetter;

    // Gifts of the pass that were taken.
    public List<short>? mFree;
    public List<short>? mPaid;
}
