using Server.Player;
using Server.Store;

namespace Server.Stage;

/// <summary>Three stages a day with borrowed helpers. They follow the day of the year and the player.</summary>
[Section("special")]
public sealed class SpecialStages
{
    public long day;

    /// <summary>Today's, as they were told: a win may let the player know other boards. Null or none before guests come to him.</summary>
    public List<int>? today;

    /// <summary>Today's stars by stage.</summary>
    public Dictionary<short, short> grades = [];

    internal static SpecialStages Of(Call call)
    {
        SpecialStages own = call.Citizen.Get<SpecialStages>();
        if (own.day != call.Today)
        {
            own.day = call.Today;
            own.grades = [];
            own.today = null;
        }
        if (own.today is not { Count: > 0 })
            own.today = On(call, call.Today);
        return own;
    }

    internal static bool IsToday(Call call, short stage) => Of(call).today!.Contains(stage);

    [Operation("api/specialmission/all")]
    internal static RSSpecialMissionStagePacketBody List(Call call) =>
        new() { expire = call.Midnight, today = Today(call), tomorrow = Tomorrow(call) };

    [Tells]
    internal static void Tell(Call call, RSUserLobbyPacketBody lobby)
    {
        lobby.smExpire = call.Midnight;
        lobby.smToday = Today(call);
        lobby.smTomorrow = Tomorrow(call);
    }

    private static SpecialMission[] Today(Call call)
    {
        SpecialStages own = Of(call);
        return [.. own.today!.Select(stage => new SpecialMission { id = (short)stage, grade = own.grades.GetValueOrDefault((short)stage) })];
    }

    private static SpecialMission[] Tomorrow(Call call) =>
        [.. On(call, call.Today + 1).Select(stage => new SpecialMission { id = (short)stage })];

    /// <summary>
    /// Guests explain nothing. Until the player has won on all boards that the calendar has for a day, others take turns, whose
    /// boards he knows; before he knows enough for a day, nobody comes.
    /// </summary>
    private static List<int> On(Call call, long day)
    {
        int[] due = call.Tables.FindNullableData<SpecialSchedule>(DateTime.UnixEpoch.AddDays(day).DayOfYear)?.specialStage ?? [];
        SpecialStageTable[] all = [.. call.Tables.Rows<SpecialStageTable>().OrderBy(stage => stage.stage)];
        int known = all.Count(stage => stage.stage <= call.Citizen.FinalStage);
        if (known < due.Length)
            return [];
        int[] turns = [.. all.Take(known).Select(stage => stage.index)];
        return due.All(turns.Contains) ? [.. due] : [.. due.Select((_, i) => turns[(day * due.Length + i) % known])];
    }
}
