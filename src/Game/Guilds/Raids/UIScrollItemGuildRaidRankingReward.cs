/*
 * Fills one row of the prize list from a range of places, choosing the label by the range's width
 * and whether it is the last.
 */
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
        string first = UIUtils.GetCountComma(prize.minIndex);
        // Place 5 alone reads "5", or "5 ~" when last. A range from 11 to 20 reads "11 ~ 20", even
        // when last.
        mLabelRanking.Text = (prize.minIndex == prize.maxIndex, isLast) switch
        {
            (true, true) => $"{first} ~",
            (true, false) => first,
            _ => $"{first} ~ {UIUtils.GetCountComma(prize.maxIndex)}",
        };
        // Kept and reused when SetInfo runs again, so items don't pile up under the parent.
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(prize.rewardId, isShowShadow: false);
        mLabelRewardCount.Text = UIUtils.GetCountComma(prize.rewardCount);
    }
}
