namespace Game.Events.Florist;

/// <summary>Something that can be had for flowers.</summary>
public sealed class UIScrollItemReward_EventFlorist : Component
{
    private const int TEXT_LEFT = 1004003;
    private const int TEXT_LEFT_TODAY = 1004006;

    public Label mLimitExplain = null!;

    /// <summary>The price, as each look writes it.</summary>
    public Label[] mBuyNeedCount = [];
    public Node mItemParent = null!;
    public Label[] mRewardItemExplain = [];

    /// <summary>What can't be bought now, what can be had every day, and what only once.</summary>
    public Node[] mBaseObjects = [];

    private Action<int>? mRecivedClickCallBack;
    private UIStandardItem? mStandardItem;
    private int mIndex;
    private bool mCanReciveItem;

    public void SetInfo(EventFloristTable product, int flowers, int bought, Action<int> buy)
    {
        (mIndex, mRecivedClickCallBack) = (product.index, buy);
        foreach (Label price in mBuyNeedCount)
            price.Text = UIUtils.GetCountComma(product.price);
        int left = Math.Max(0, product.limitCount - bought);
        mLimitExplain.Text = product.limitType switch
        {
            LimitDayType.Once => UIUtils.StringFormat(TEXT_LEFT, left, product.limitCount),
            LimitDayType.Day => UIUtils.StringFormat(TEXT_LEFT_TODAY, left, product.limitCount),
            _ => "",
        };
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(product.itemId, isShowShadow: true);
        foreach (Label name in mRewardItemExplain)
            name.Text = UIUtils.GetItemNameQuantity(product.itemId, product.itemCount);
        mCanReciveItem = CanReciveItem(product, bought, flowers);
        mBaseObjects.ShowGroupArrayObject(!mCanReciveItem ? 0 : product.limitType == LimitDayType.Once ? 2 : 1);
    }

    public void OnClickRecive()
    {
        if (mCanReciveItem)
            mRecivedClickCallBack?.Invoke(mIndex);
    }

    private static bool CanReciveItem(EventFloristTable product, int bought, int flowers) =>
        bought < product.limitCount && flowers >= product.price;
}
