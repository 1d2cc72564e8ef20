namespace Game.Tables;

// The shop, with its limits that end by the clock, and the red dots for what is free.
public sealed partial class GameTableManager
{
    private static readonly ShopTabTalbeType[] TabsWithGifts =
    [
        ShopTabTalbeType.Characters, ShopTabTalbeType.Heart, ShopTabTalbeType.Gold, ShopTabTalbeType.Diamond, ShopTabTalbeType.Package,
    ];

    public void LoadShopTable() => Load(TableGroup.Shop);

    /// <summary>Lays out the shop anew, for this player and this moment.</summary>
    public void WrappingShopData()
    {
        ShopTableWrapping();
        foreach (ShopLimit limit in mShopLimitDatas ?? [])
            ShopTableWrapping(limit);
        ShopTableSortingAll();
        SetShopBadgAllCheck();
    }

    /// <summary>What was limited for a time that has passed can be bought again.</summary>
    public void ShopAllItemDateRefrsh()
    {
        foreach (ShopTabTalbeType tab in TabsWithGifts)
            ShopDataRefrsh(tab);
        SetShopBadgAllCheck();
    }

    public void ShopDataRefrsh(ShopTabTalbeType tab)
    {
        foreach (ShopWrppingTable offer in GetTabShopTableList(tab) ?? [])
        {
            if (offer.mLimit is not { } limit)
                continue;
            if (TimeManager.Instance.UpdateLimitTime(offer.mTable.limitType, ref limit.time))
                limit.count = 0;
            offer.mLimit = limit;
        }
    }

    public void SetShopBadgAllCheck()
    {
        foreach (ShopTabTalbeType tab in TabsWithGifts)
            SetShopBadgeCheck(tab);
    }

    public void SetShopBadgCheck(int index)
    {
        if (FindNullableData<ShopTable>(index) is { } row)
            SetShopBadgeCheck((ShopTabTalbeType)row.tab);
    }

    public void SetShopBadgeCheck(ShopTabTalbeType tab)
    {
        switch (tab)
        {
            case ShopTabTalbeType.Diamond: UIEvent.ShopFreeDiamondBadge = UIUtils.FreeItemCheck(tab); break;
            case ShopTabTalbeType.Gold: UIEvent.ShopFreeGoldBadge = UIUtils.FreeItemCheck(tab); break;
            case ShopTabTalbeType.Heart: UIEvent.ShopFreeHeartBadge = UIUtils.FreeItemCheck(tab); break;
            case ShopTabTalbeType.Characters: UIEvent.ShopFreeCharactersBadge = UIUtils.FreeItemCheck(tab); break;
            case ShopTabTalbeType.Package: UIEvent.ShopFreePackageBadge = UIUtils.FreeItemCheck(tab); break;
        }
    }
}
