using Server.Player;
using Server.Store;

namespace Server.Town;

/// <summary>What people on finished floors ask for, some things each day. They follow the day and the player.</summary>
[Section("errands")]
public sealed class Errands
{
    /// <summary>With three stars an errand is done.</summary>
    private const short DONE = 3;

    /// <summary>By day, as they were told: another floor may be whole by then.</summary>
    public Dictionary<long, List<int>> plans = [];

    /// <summary>Today's stars.</summary>
    public Dictionary<int, short> grades = [];
    public long day;

    [Operation("api/floor/submission/all")]
    internal static RSFloorSubMissionAllPack List(Call call)
    {
        Errands own = Of(call);
        return new RSFloorSubMissionAllPack { expire = call.Midnight, today = own.On(call, call.Today), tomorrow = own.On(call, call.Today + 1) };
    }

    [Tells]
    internal static void Tell(Call call, RSLoginPacketBody login)
    {
        RSFloorSubMissionAllPack all = List(call);
        (login.fsmExpire, login.fsmToday, login.fsmTomorrow) = (all.expire, all.today, all.tomorrow);
    }

    [Tells]
    internal static void Tell(Call call, RSUserDetailPacketBody detail)
    {
        RSFloorSubMissionAllPack all = List(call);
        (detail.fsmExpire, detail.fsmToday, detail.fsmTomorrow) = (all.expire, all.today, all.tomorrow);
    }

    /// <summary>Whether somebody asks for it today, with that stage.</summary>
    internal static bool IsOpen(Call call, int errand, short stage) => Of(call).PlanFor(call, call.Today).Contains(errand)
        && Of(call).grades.GetValueOrDefault(errand) < DONE && call.Tables.GetSubMissionTable(errand, out SubMissionTable? row) && row!.stageId == stage;

    /// <summary>Whether it was run today, with whatever stars.</summary>
    internal static bool IsKnown(Call call, int errand) => Of(call).grades.ContainsKey(errand);

    /// <summary>Notes the stars of an errand; gives those that it had before.</summary>
    internal static short Note(Call call, int errand, short grade)
    {
        Errands own = Of(call);
        short before = own.grades.GetValueOrDefault(errand);
        own.grades[errand] = Math.Max(before, grade);
        return before;
    }

    private static Errands Of(Call call)
    {
        Errands own = call.Citizen.Get<Errands>();
        if (own.day == call.Today)
            return own;
        own.day = call.Today;
        own.grades = [];
        foreach (long past in own.plans.Keys.Where(planned => planned < call.Today || planned > call.Today + 1).ToArray())
            own.plans.Remove(past);
        return own;
    }

    private SubMission[] On(Call call, long planned) =>
    [
        .. PlanFor(call, planned).Select(errand => new SubMission
        {
            missionId = errand, done = planned == day ? grades.GetValueOrDefault(errand) : (short)0,
        }),
    ];

    private List<int> PlanFor(Call call, long planned)
    {
        if (plans.TryGetValue(planned, out var plan))
            return plan;
        Tower tower = call.Citizen.Get<Tower>();
        int turn = (int)((planned + call.Citizen.Key) % int.MaxValue);
        SubMissionTable[][] people =
        [
            .. tower.floors.Take(tower.CountWhole(call.Repairs))
                .SelectMany(theme => call.Tables.FindNullableData<FloorTable>(theme)?.npcList ?? []).Distinct()
                .Select(person => KnownOf(call, person))
                .Where(errands => errands.Length > 0),
        ];
        int count = Math.Min(people.Length, call.Tables.ContentsConf!.subMissionRegen);
        plan = [.. Enumerable.Range(turn, count).Select(i => people[i % people.Length]).Select(errands => errands[turn % errands.Length].index)];
        // A beginner has nothing to run yet, but may have within the day.
        if (plan.Count > 0)
            plans[planned] = plan;
        return plan;
    }

    /// <summary>What somebody asks for on boards that the player has won. Others would tell him in advance what the road has for him.</summary>
    private static SubMissionTable[] KnownOf(Call call, int person) =>
    [
        .. call.Tables.Rows<SubMissionTable>().Where(row => row.provider == person
            && call.Tables.GetStageTable(StageModeType.Mission, row.stageId)?.stage <= call.Citizen.FinalStage),
    ];
}
