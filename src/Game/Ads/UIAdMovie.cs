namespace Game.Ads;

/// <summary>A button that leads to coins for a film, and how many of them there are still today.</summary>
public sealed class UIAdMovie : Component
{
    public Label mLabelCount = null!;

    /// <summary>One could be watched now.</summary>
    public Node mObjNew = null!;

    public void UpdateCount()
    {
        GameTableManager tables = GameTableManager.Instance;
        // Those of yesterday no longer count, whether or not the shop was open since.
        tables.ShopDataRefrsh(ShopTabTalbeType.Gold);
        ShopWrppingTable? offer = tables.GetShopWrappingTable(tables.ContentsConf?.freeGold ?? 0);
        int most = offer?.mTable.limitCount ?? 0, watched = offer?.mLimit?.count ?? 0;
        if (offer?.mLimit is { } limit)
            mObjNew.Active = UserManager.Instance.GetCurrentServerTimeLong() >= limit.cooltime;
        Node.Active = watched < most;
        mLabelCount.Text = $"{(UserManager.Instance.IsHaveUserkey() ? most - watched : "*")}/{most}";
    }
}
