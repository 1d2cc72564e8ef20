/*
 * Shows the first item of an opened box, set by UIEventBombPopup before the box bursts.
 */
namespace Game.Events.Bombs;

/// <summary>What jumps out of a strongbox.</summary>
public sealed class UIEventBombPopup_Reward : Component
{
    public Label mCount = null!;
    public Node mItemParent = null!;

    private UIStandardItem? mStandardItem;

    public void SetRewardItem(int itemIndex, int itemCount)
    {
        // Made once; later boxes only change its content.
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(itemIndex, isShowShadow: true);
        mCount.Text = UIUtils.GetCountComma(itemCount);
    }
}
