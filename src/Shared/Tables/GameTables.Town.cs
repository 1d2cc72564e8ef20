/*
 * Builds lookups of furniture, repair costs and repair steps from the loaded rows when they are
 * first read, and keeps them until WrapTownTables drops them. The getters look up those views and
 * report a missing key with false and null. Furniture also takes in mThemeConfigData, so settings
 * that arrive after the first read show only once the view is dropped. Errands come straight from
 * their table and need no such reset.
 */
namespace Shared.Tables;

// The tower: its floors, what repairs cost, and errands.
public partial class GameTables
{
    /// <summary>Furniture, with the server's word on what is for sale.</summary>
    public Dictionary<int, FloorTable> mFloorTable
    {
        // ToDictionary throws if two rows share an index, unlike SortSteps below.
        get => field ??= Rows<FloorTable>().ToDictionary(row => row.index, Overlay);
        private set;
    }

    /// <summary>What repairs cost, by floor and step.</summary>
    public Dictionary<int, Dictionary<int, StarCostTable>> mStarCostTable
    {
        get => field ??= SortSteps(Rows<StarCostTable>(), row => (row.floor, row.step));
        private set;
    }

    /// <summary>Repairs, by theme and step.</summary>
    public Dictionary<int, Dictionary<int, FloorStepTable>> mFloorStepTable
    {
        // The step is how far the index lies above the theme: theme 200 with index 203 gives step
        // 3.
        get => field ??= SortSteps(Rows<FloorStepTable>(), row => (row.theme, row.index - row.theme));
        private set;
    }

    public Dictionary<int, SubMissionTable>? mSubMissionTable => FindTable<SubMissionTable>();

    /// <summary>The highest floor that has repairs.</summary>
    public int MaxFloor => mStarCostTable.Count == 0 ? 0 : mStarCostTable.Keys.Max();

    /// <summary>
    /// Setting null only clears the backing fields; the next read of each property builds it again.
    /// </summary>
    public void WrapTownTables() => (mFloorTable, mStarCostTable, mFloorStepTable) = (null!, null!, null!);

    public List<FloorTable> GetAllFloor() => [.. mFloorTable.Values];

    public bool GetFloorTable(int index, out FloorTable? floor) =>
        (floor = mFloorTable.TryGetValue(index, out FloorTable row) ? row : null) != null;

    public bool GetStarCostTable(int floor, int step, out StarCostTable? cost) =>
        (cost = mStarCostTable.TryGetValue(floor, out var steps) && steps.TryGetValue(step, out StarCostTable row) ? row : null) != null;

    public bool GetFloorStepTable(int themeID, int step, out FloorStepTable? stepTable) => (stepTable =
        mFloorStepTable.TryGetValue(themeID, out var steps) && steps.TryGetValue(step, out FloorStepTable row) ? row : null) != null;

    public bool GetSubMissionTable(int subMissionID, out SubMissionTable? subMissionTable) =>
        FindData(subMissionID, out subMissionTable);

    private static Dictionary<int, Dictionary<int, T>> SortSteps<T>(IEnumerable<T> rows, Func<T, (int Place, int Step)> placeOf)
    {
        Dictionary<int, Dictionary<int, T>> places = [];
        foreach (T row in rows)
        {
            var (place, step) = placeOf(row);
            // Of two rows with the same place and step, the later one stays.
            TableOf(places, place)[step] = row;
        }
        return places;
    }

    private FloorTable Overlay(FloorTable row)
    {
        // Furniture without a setting keeps the values of its own row.
        if (mThemeConfigData.TryGetValue(row.index, out ThemeConfigData config))
            (row.themeList, row.saleBeginTime, row.saleEndTime) = (config.onList, config.begin, config.end);
        return row;
    }
}
