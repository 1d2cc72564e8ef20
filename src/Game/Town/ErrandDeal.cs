namespace Game.Town;

/// <summary>Spreads errands over the floors where those who ask for them live, about as many on each.</summary>
internal static class ErrandDeal
{
    /// <param name="before">Where errands are now. They stay there as far as that is even.</param>
    /// <param name="wholeFloors">How many floors could have errands.</param>
    /// <param name="floorsOf">Where somebody lives. Who lives nowhere yet asks for nothing.</param>
    /// <param name="day">Another day, another floor. Within it each errand is found again where it was, whenever the game starts.</param>
    public static List<SubMissionData> Spread(
        IEnumerable<(SubMission Told, SubMissionTable Row)> errands, List<SubMissionData> before,
        int wholeFloors, Func<int, List<int>> floorsOf, int day)
    {
        var wanted = errands.Select(errand => (errand.Told, errand.Row, Floors: floorsOf(errand.Row.provider)))
            .Where(errand => errand.Floors.Count > 0).ToList();
        int share = wholeFloors == 0 ? int.MaxValue : (wanted.Count + wholeFloors - 1) / wholeFloors;
        List<SubMissionData> dealt = [];
        foreach (var (told, row, floors) in wanted)
        {
            List<int> free = floors.FindAll(home => dealt.Count(other => other.floor == home) < share);
            if (free.Count == 0)
                free = floors;
            int floor = before.Find(errand => errand.id == told.missionId)?.floor ?? -1;
            if (!free.Contains(floor))
                floor = free[new Rng((ulong)(day + told.missionId)).Int(free.Count)];
            dealt.Add(new SubMissionData(told.missionId, told.done, row, floor));
        }
        return dealt;
    }
}
