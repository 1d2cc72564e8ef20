using Server.Player;
using Server.Store;

namespace Server.Stage;

/// <summary>Three stages a day with borrowed helpers. They follow the day of the year.</summary>
[Section("special")]
public sealed class SpecialStages
{
    public long day;

    /// <summary>Today's stars by stage.</summary>
    public Dictionary<short, short> grades = [];

    internal static SpecialStages Of(Call call)
    {
        SpecialStages own = call.Citizen.Get<SpecialStages>();
        if (own.day != call.Today)
        {
            own.day = call.Today;
            own.grades = [];
        }
        return own;
    }

    internal static bool IsToday(Call call, short stage) => On(call, call.Today).Contains(stage);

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
        return [.. On(call, call.Today).Select(stage => new SpecialMission { id = (short)stage, grade = own.grades.GetValueOrDefault((short)stage) })];
    }

    private static SpecialMission[] Tomorrow(Call call) =>
        [.. On(call, call.Today + 1).Select(stage => new SpecialMission { id = (short)stage })];

    private static int[] On(Call call, long day) =>
        call.Tables.FindNullableData<SpecialSchedule>(DateTime.UnixEpoch.AddDays(day).DayOfYear)?.specialStage ?? [];
}
