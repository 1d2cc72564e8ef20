using Server.Contents;
using Server.Player;

namespace Server.Quests;

/// <summary>The quests of a weekday.</summary>
public sealed class DailyPlan : IWorldRow, IFaulty
{
    public static string File => "daily_quests.csv";

    /// <summary>0 is Sunday.</summary>
    [Key] public int weekday;

    /// <summary>What that day asks for.</summary>
    [RefersTo<QuestTable>] public int[]? quests;

    public string? Fault => weekday > (int)DayOfWeek.Saturday ? $"weekday: there is no day {weekday}, but 0 for Sunday to 6 for Saturday" : null;

    /// <summary>What a player is given today. Others take the place of quests that he can't do any more.</summary>
    internal static int[] Deal(Call call)
    {
        int weekday = (int)DateTime.UnixEpoch.AddDays(call.Today).DayOfWeek;
        int[] planned = call.Tables.Own<DailyPlan>().FirstOrDefault(it => it.weekday == weekday)?.quests ?? [];
        return [.. planned.Union(call.Tables.mMissions.Keys).Where(id => call.CanDo(call.Tables.mMissions[id])).Take(planned.Length)];
    }
}
