namespace Game.Tables;

// Windows, and what the goods bar shows above them.
public sealed partial class GameTableManager
{
    /// <summary>Windows from here on are downloaded.</summary>
    public const int mStartBundleIndex = 30000;

    /// <summary>Windows to make ahead of use, the downloaded ones first.</summary>
    public readonly Dictionary<PreLoadType, List<iUIPrefab>> mUIPreLoading = [];

    /// <summary>Goods bars by the name of the window below.</summary>
    public readonly Dictionary<string, GoodsShowWidgetTable> mGoodsShowWidget = [];

    public void LoadUIPrefabTable()
    {
        Load(TableGroup.Windows);
        PreLoadingDataWrpping();
    }

    public void PreLoadingDataWrpping()
    {
        mUIPreLoading.Clear();
        var windows = Rows<UIPrefabTable>().Cast<iUIPrefab>().Concat(Rows<ResourceUIPrefabTable>().Cast<iUIPrefab>());
        foreach (iUIPrefab window in windows)
        {
            PreLoadType when = window.GetPreloadState();
            if (when == PreLoadType.None)
                continue;
            ListOf(mUIPreLoading, when).Add(window);
        }
    }

    public List<iUIPrefab>? GetUIPreLoadingData(PreLoadType preLoad) => mUIPreLoading.GetValueOrDefault(preLoad);

    public static iUIPrefab? GetPrefabData(int index) => index < mStartBundleIndex
        ? GetNullableData<ResourceUIPrefabTable>(index)
        : GetNullableData<UIPrefabTable>(index);

    public void LoadWidgetSwitchTable()
    {
        Load(TableGroup.Widgets);
        WrapWidgetSwitchTable();
    }

    public void WrapWidgetSwitchTable()
    {
        mGoodsShowWidget.Clear();
        foreach (GoodsShowWidgetTable row in Rows<GoodsShowWidgetTable>())
            mGoodsShowWidget[row.prefabName] = row;
    }

    public GoodsShowWidgetTable? GetWidgetSwitchTable(string prefabName) =>
        mGoodsShowWidget.TryGetValue(prefabName, out var row) ? row : null;
}
