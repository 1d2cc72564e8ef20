namespace Game.Shop;

/// <summary>The shop as it stands for this player now, with limits that end by the clock, and the red dots for what is free.</summary>
public static class ShopViews
{
    private static readonly ShopTabTalbeType[] TabsWithGifts =
    [
        ShopTabTalbeType.Characters, ShopTabTalbeType.Heart, ShopTabTalbeType.Gold, ShopTabTalbeType.Diamond, ShopTabTalbeType.Package,
    ];

    extension(GameTableManager tables)
    {
        /// <summary>Lays out the shop anew, for this player and this moment.</summary>
        public void WrappingShopData()
        {
            tables.ShopTableWrapping();
            foreach (ShopLimit limit in tables.mShopLimitDatas ?? [])
                tables.ShopTableWrapping(limit);
            tables.ShopTableSortingAll();
            tables.SetShopBadgAllCheck();
        }

        /// <summary>What was limited for a time that has passed can be bought again.</summary>
        public void ShopAllItemDateRefrsh()
        {
            foreach (ShopTabTalbeType tab in TabsWithGifts)
                tables.ShopDataRefrsh(tab);
            tables.SetShopBadgAllCheck();
        }

        public void ShopDataRefrsh(ShopTabTalbeType tab)
        {
            foreach (ShopWrppingTable offer in tables.GetTabShopTableList(tab) ?? [])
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
                tables.SetShopBadgeCheck(tab);
        }

        public void SetShopBadgCheck(int index)
        {
            if (tables.FindNullableData<ShopTable>(index) is { } row)
                tables.SetShopBadgeCheck((ShopTabTalbeType)row.tab);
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

    extension(ShopWrppingTable offer)
    {
        /// <summary>Whether all was bought in a period that has ended since, so that the count is an old one.</summary>
        internal bool IsCountOld => offer is { IsSoldOut: true, mLimit: { } limit }
            && offer.mTable.limitType is LimitDayType.Day or LimitDayType.Week or LimitDayType.Month
            && TimeManager.Instance.IsLimitTImeOver(limit.time);
    }

    extension(UIUtils)
    {
        /// <summary>Whether a tab of the shop holds a gift that the player can take now.</summary>
        public static bool FreeItemCheck(ShopTabTalbeType tab) => !LocalModeManager.IsLocal
            && GameTableManager.Instance.GetTabShopTableList(tab)?.Exists(offer => offer.mTable.price == 0 && !IsWaiting(offer)) == true;
    }

    private static bool IsWaiting(ShopWrppingTable offer) => (offer.IsSoldOut && !offer.IsCountOld)
        || (offer.mTable.moneyType == (int)GoodsType.Advertisement && offer.mLimit?.cooltime > UserManager.Instance.GetCurrentServerTimeLong());
}
