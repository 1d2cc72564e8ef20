namespace Shared.Tables;

// Items, and the draws that they come out of.
public partial class GameTables
{
    /// <summary>The last draw whose chances a server may change: those of helpers.</summary>
    private const int LAST_HELPER_DRAW = 1;
    private const int OPEN_ENDED_YEARS = 100;

    public Dictionary<ItemType, List<ItemTable>> ItemTypeTable
    {
        get => field ??= Group(Rows<ItemTable>().Select(Overlay), row => row.invenType);
        private set;
    }

    /// <summary>Items that give endless hearts for a time.</summary>
    public List<int> heartPeriodIdxIndexList
    {
        get => field ??= [.. Rows<ItemTable>().Where(row => row.effect == 1).Select(row => row.index)];
        private set;
    }

    /// <summary>The lots of each draw.</summary>
    public Dictionary<int, List<GachaTable>> GachaTypeTable { get => field ??= SortDraws(); private set; }

    public void ItemTableWrapping() => (ItemTypeTable, heartPeriodIdxIndexList) = (null!, null!);
    public void GachaTableWrapping() => GachaTypeTable = null!;

    public List<ItemTable>? GetItemListOfType(ItemType type) => ItemTypeTable.GetValueOrDefault(type);
    public int GetItemListCountOfType(ItemType type) => GetItemListOfType(type)?.Count ?? 0;

    /// <summary>The item with the server's word on whether it is shown.</summary>
    public ItemTable? GetItemTable(int index) => FindNullableData<ItemTable>(index) is { } row ? Overlay(row) : null;

    public List<GachaTable>? GetGachaGroup(int group) => GachaTypeTable.GetValueOrDefault(group);

    /// <summary>The lots of a draw that can come out.</summary>
    public List<GachaTable>? GetGachaGroupAvailableItem(int group) => GetGachaGroup(group)?.FindAll(row => row.probability > 0);

    /// <summary>The lots of a draw with the chances that hold at a moment.</summary>
    /// <param name="luck">The event that makes one helper come more often, when it runs.</param>
    public List<GachaTable>? GetCharacterGachaGroup(int group, long now, EventMasterData? luck)
    {
        if (GetGachaGroupAvailableItem(group) is not { } lots)
            return null;
        List<GachaTable> chances = [];
        foreach (GachaTable lot in lots)
        {
            // A lot may bear other times by now: those in which the server changes its chance. The table's tell who can come.
            if (FindNullableData<GachaTable>(lot.index)?.IsOpen(now) == false)
                continue;
            GachaTable row = lot;
            if (mGachaConfigData.TryGetValue(row.itemId, out var config) && config.eventProb >= 1 && config.begin < now && now < config.end)
                row.probability = config.eventProb;
            if (luck?.param1 == row.itemId)
                row.probability += luck.param2;
            if (row.probability >= 1)
                chances.Add(row);
        }
        return chances;
    }

    private Dictionary<int, List<GachaTable>> SortDraws()
    {
        long openEnd = DateTimeOffset.FromUnixTimeSeconds(ServerTime).AddYears(OPEN_ENDED_YEARS).ToUnixTimeSeconds();
        return Group(Rows<GachaTable>().Select(row => Overlay(row, openEnd)).Where(row => row.probability >= 1), row => (int)row.type);
    }

    private ItemTable Overlay(ItemTable row)
    {
        if (mItemConfigData.TryGetValue(row.index, out ItemConfigData config))
            row.show = config.show;
        return row;
    }

    private GachaTable Overlay(GachaTable row, long openEnd)
    {
        if (row.type <= LAST_HELPER_DRAW && mGachaConfigData.TryGetValue(row.itemId, out GachaConfigData config))
            (row.probability, row.begin, row.end) = (config.probability, config.begin, config.end);
        if (row.end == 0)
            row.end = openEnd;
        return row;
    }
}
