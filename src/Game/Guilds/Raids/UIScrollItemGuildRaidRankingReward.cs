namespace Game.Guilds.Raids;

/// <summary>Some places in the ranking of guilds, and what they earn.</summary>
public sealed class UIScrollItemGuildRaidRankingReward : Component
{
    public Label mLabelRanking = null!;
    public Label mLabelRewardCount = null!;
    public Node mItemParent = null!;

    private UIStandardItem? mStandardItem;

    /// <param name="isLast">All places below belong to it, too.</param>
    public void SetInfo(UIGuildRaidRankingRewardInfoPopup.WrappingRaidRankingRewardTable prize, bool isLast)
    {
        mLabelRanking.Text = (prize.minIndex == prize.maxIndex, isLast) switch
        {
            (true, true) => $"{prize.minIndex} ~",
            (true, false) => $"{prize.minIndex}",
            _ => $"{prize.minIndex} ~ {prize.maxIndex}",
        };
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(prize.rewardId, isShowShadow: false);
        mLabelRewardCount.Text = UIUtils.GetCountComma(prize.rewardCount);
    }
}
