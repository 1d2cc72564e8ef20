namespace Shared.Tables;

// What is offered in the shop, and how often the player has bought it.
public partial class GameTables
{
    /// <summary>Stands for no product in a store.</summary>
    private const string NO_PRODUCT = "0";

    /// <summary>What each tab offers, in the order in which it shows.</summary>
    public Dictionary<int, List<ShopWrppingTable>> ShopOfTapTable { get => field ??= LayOutShop(); private set; }

    /// <summary>What is sold for real money.</summary>
    public List<ShopTable> mInAppPurchaseList
    {
        get => field ??= [.. Offered().Where(row => row.moneyType == (int)GoodsType.Cash && HasProduct(row.productId_i) && HasProduct(row.productId_g))];
        private set;
    }

    public void ShopTableWrapping() => (ShopOfTapTable, mInAppPurchaseList) = (null!, null!);

    /// <summary>Tells an offer how often it was bought.</summary>
    public void ShopTableWrapping(ShopLimit limit) => GetShopWrappingTable(limit.productId)?.mLimit = limit;

    /// <summary>Takes over what a purchase has changed.</summary>
    public void ShopTableLimitDataChange(ShopLimit limit)
    {
        for (int i = 0; i < mShopLimitDatas?.Length; i++)
        {
            if (mShopLimitDatas[i].productId == limit.productId)
                mShopLimitDatas[i] = limit;
        }
        ShopTableWrapping(limit);
    }

    public void ShopTableSortingAll()
    {
        foreach (var offers in ShopOfTapTable.Values)
            offers.Sort(ShopWrppingTableSorting);
    }

    /// <summary>Moves an offer down once it is sold out. While it isn't, its tab stays as it is.</summary>
    public void ShopTableSorting(int index)
    {
        if (GetShopWrappingTable(index) is { } offer && IsBuyAllShopItem(offer))
            ShopOfTapTable[offer.mTable.tab].Sort(ShopWrppingTableSorting);
    }

    public int ShopWrppingTableSorting(ShopWrppingTable x, ShopWrppingTable y) =>
        (x.IsSoldOut, -(long)x.mTable.sort, x.mTable.index).CompareTo((y.IsSoldOut, -(long)y.mTable.sort, y.mTable.index));

    public bool IsBuyAllShopItem(ShopWrppingTable wrppingTable) => wrppingTable.IsSoldOut;

    public ShopWrppingTable? GetShopWrappingTable(int index) => FindNullableData<ShopTable>(index) is { } row
        && ShopOfTapTable.TryGetValue(row.tab, out var offers) ? offers.Find(offer => offer.mTable.index == index) : null;

    public ShopWrppingTable? GetTabShopTable(ShopTabTalbeType tab, int index) =>
        index >= 0 && index < GetShopTableCount(tab) ? ShopOfTapTable[(int)tab][index] : null;

    public int GetShopTableCount(ShopTabTalbeType shopTabTable) => GetTabShopTableList(shopTabTable)?.Count ?? 0;

    public List<ShopWrppingTable>? GetTabShopTableList(ShopTabTalbeType shopTabTable) =>
        ShopOfTapTable.GetValueOrDefault((int)shopTabTable);

    private static bool HasProduct(string? id) => id != NO_PRODUCT;

    private IEnumerable<ShopTable> Offered() => Rows<ShopTable>().Select(Overlay).Where(row => row.onSale >= 1);

    private Dictionary<int, List<ShopWrppingTable>> LayOutShop() => Group(
        Offered().Select(row => new ShopWrppingTable { mTable = row }).Order(Comparer<ShopWrppingTable>.Create(ShopWrppingTableSorting)),
        offer => (int)offer.mTable.tab);

    private ShopTable Overlay(ShopTable row)
    {
        if (mShopConfigData.TryGetValue(row.index, out ShopConfigData config))
            (row.onSale, row.sort) = (config.onSale, config.sort);
        return row;
    }
}
