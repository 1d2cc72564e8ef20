using Server.Player;
using Server.Quests;
using Server.Store;

namespace Server.Passes;

/// <summary>A gift for coming each day. The days that somebody came also open the steps of the pass for coming.</summary>
[Section("attendance")]
public sealed class Attendance
{
    private const int FIRST_ROW = 1;

    /// <summary>The number of the last day that counted.</summary>
    public long day;

    /// <summary>The row of that day in the calendar of gifts; 0 before the first.</summary>
    public int row;
    public int total;

    /// <summary>Days in a row.</summary>
    public int inARow;
    public PassBook pass = new();

    [Operation("api/user/attend")]
    internal static RSUserAttendPacketBody Come(Call call)
    {
        Attendance own = call.Citizen.Get<Attendance>();
        if (own.IsToday(call))
            throw new Refusal(ResponseError.YOU_ALREADY_ATTEND, own.Describe(call));
        own.inARow = own.day == call.Today - 1 ? own.inARow + 1 : 1;
        own.day = call.Today;
        own.total++;
        own.row = call.Tables.FindNullableData<AttendanceTable>(own.row)?.next ?? FIRST_ROW;
        call.Report(QuestSubType.ChainAttend, own.inARow);
        call.Report(QuestSubType.Attend, own.total);
        RSUserAttendPacketBody reply = own.Describe(call);
        reply.isNew = 1;
        if (call.Tables.FindNullableData<AttendanceTable>(own.row) is { } gift)
            reply.received = call.GiveAll(gift.rewardId, gift.rewardCount);
        return reply;
    }

    [Operation("api/battlepass/all")]
    internal static RSUserBattlePassAllPacketBody List(Call call)
    {
        PassBook pass = call.Citizen.Get<Attendance>().pass;
        return new RSUserBattlePassAllPacketBody { free = [.. pass.free], paid = [.. pass.paid] };
    }

    [Operation("api/battlepass/reward")]
    internal static RSUserBattlePassRewardPacketBody TakeGift(Call call, RQUserBattlePassRewardPacketBody asked)
    {
        Attendance own = call.Citizen.Get<Attendance>();
        if (call.Tables.FindNullableData<AttendancePresentTable>(asked.index) is not { } gift || own.total < gift.index)
            throw new Refusal(ResponseError.EVENT_NOT_COMPLETED);
        bool isPaid = own.pass.Take(call, asked.index, asked.isPaid, call.Tables.ContentsConf!.attendanceId);
        return new RSUserBattlePassRewardPacketBody
        {
            received = isPaid ? call.GiveAll(gift.rewardId2, gift.rewardCount2) : call.GiveAll(gift.rewardId, gift.rewardCount),
        };
    }

    [Tells]
    internal static void Tell(Call call, RSLoginPacketBody login)
    {
        Attendance own = call.Citizen.Get<Attendance>();
        login.totalAtd = own.total;
        login.seqAtd = own.inARow;
        login.atdIndex = own.row;
        login.atnNextTime = own.Next(call);
        login.battleFreeRwds = [.. own.pass.free];
        login.battlePaidRwds = [.. own.pass.paid];
    }

    [Tells]
    internal static void Tell(Call call, RSUserDetailPacketBody detail)
    {
        PassBook pass = call.Citizen.Get<Attendance>().pass;
        detail.battleFreeRwds = [.. pass.free];
        detail.battlePaidRwds = [.. pass.paid];
    }

    private RSUserAttendPacketBody Describe(Call call) =>
        new() { index = row, total = total, sequential = inARow, nextTime = Next(call) };

    /// <summary>From when the next day counts.</summary>
    private long Next(Call call) => IsToday(call) ? call.Midnight + (day - call.Today) * TimeSpan.SecondsPerDay : call.Now;

    /// <summary>A day that lies ahead was counted before the clock was set back.</summary>
    private bool IsToday(Call call) => day == call.Today || day == call.Today + 1;
}
