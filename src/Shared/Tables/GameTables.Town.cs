namespace Shared.Tables;

// The tower: its floors, what repairs cost, and errands.
public partial class GameTables
{
    /// <summary>Furniture, with the server's word on what is for sale.</summary>
    public readonly Dictionary<int, FloorTable> mFloorTable = [];

    /// <summary>What repairs cost, by floor and step.</summary>
    public readonly Dictionary<int, Dictionary<int, StarCostTable>> mStarCostTable = [];

    /// <summary>Repairs, by theme and step.</summary>
    public readonly Dictionary<int, Dictionary<int, FloorStepTable>> mFloorStepTable = [];

    public Dictionary<int, SubMissionTable>? mSubMissionTable => FindTable<SubMissionTable>();

    /// <summary>The highest floor that has repairs.</summary>
    public int MaxFloor => mStarCostTable.Count == 0 ? 0 : mStarCostTable.Keys.Max();

    public void WrapTownTables()
    {
        mFloorTable.Clear();
        foreach (FloorTable row in Rows<FloorTable>())
            mFloorTable[row.index] = Overlay(row);
        mStarCostTable.Clear();
        foreach (StarCostTable row in Rows<StarCostTable>())
            TableOf(mStarCostTable, row.floor)[row.step] = row;
        mFloorStepTable.Clear();
        foreach (FloorStepTable row in Rows<FloorStepTable>())
            TableOf(mFloorStepTable, row.theme)[row.index - row.theme] = row;
    }

    public List<FloorTable> GetAllFloor() => [.. mFloorTable.Values];

    public bool GetFloorTable(int index, out FloorTable? floor) =>
        (floor = mFloorTable.TryGetValue(index, out FloorTable row) ? row : null) != null;

    public bool GetStarCostTable(int floor, int step, out StarCostTable? cost) =>
        (cost = mStarCostTable.TryGetValue(floor, out var steps) && steps.TryGetValue(step, out StarCostTable row) ? row : null) != null;

    public bool GetFloorStepTable(int themeID, int step, out FloorStepTable? stepTable) => (stepTable =
        mFloorStepTable.TryGetValue(themeID, out var steps) && steps.TryGetValue(step, out FloorStepTable row) ? row : null) != null;

    public bool GetSubMissionTable(int subMissionID, out SubMissionTable? subMissionTable) =>
        FindData(subMissionID, out subMissionTable);

    private FloorTable Overlay(FloorTable row)
    {
        if (mThemeConfigData.TryGetValue(row.index, out ThemeConfigData config))
            (row.themeList, row.saleBeginTime, row.saleEndTime) = (config.onList, config.begin, config.end);
        return row;
    }
}
