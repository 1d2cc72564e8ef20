namespace Shared.Tables;

// What a server says about rows when a player signs in. It holds until the next sign-in; of two settings for one row
// the first counts.
public partial class GameTables
{
    public readonly Dictionary<int, ThemeConfigData> mThemeConfigData = [];
    public readonly Dictionary<int, ItemConfigData> mItemConfigData = [];
    public readonly Dictionary<int, GachaConfigData> mGachaConfigData = [];
    public readonly Dictionary<int, ShopConfigData> mShopConfigData = [];

    /// <summary>How often the player bought what is limited.</summary>
    public ShopLimit[]? mShopLimitDatas;

    public void SetThemeConfigData(ThemeConfigData config) => mThemeConfigData.TryAdd(config.id, config);
    public void SetItemConfigData(ItemConfigData config) => mItemConfigData.TryAdd(config.id, config);
    public void SetGachaConfigData(GachaConfigData config) => mGachaConfigData.TryAdd(config.id, config);
    public void SetShopConfigData(ShopConfigData shopConfigData) => mShopConfigData.TryAdd(shopConfigData.id, shopConfigData);
    public void SetLimitData(ShopLimit[]? limits) => mShopLimitDatas = limits;

    /// <summary>To be called as a player signs in, before the new settings come: those of another login mustn't stay.</summary>
    public void ClearServerSettings()
    {
        mThemeConfigData.Clear();
        mItemConfigData.Clear();
        mGachaConfigData.Clear();
        mShopConfigData.Clear();
        mShopLimitDatas = null;
    }
}
