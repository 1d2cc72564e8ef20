/*
 * Fills one reward entry through SetInfo, which may be called again and then reuses the item made
 * the first time.
 */
namespace Game.Stage.Popups;

/// <summary>What one star of a stage brings, and whether it was reached.</summary>
public sealed class UISubMissionReward : Component
{
    public Node? mCheck;
    public Label? mRewardCnt;
    public Sprite? mBalloon;

    /// <summary>Where the item is shown.</summary>
    public Node? mItemParent;
    public Node? mStarIcon;
    public Color mCompleteBallloon = Color.Parse("#ffcc00");

    private UIStandardItem? mStandardItem;

    public void SetInfo(int itemId, int count, bool complete)
    {
        // An id missing from the item table hides the item and empties the count, but the check,
        // the star and the balloon's colour still follow complete.
        bool isKnown = GameTableManager.IsContainsData<ItemTable>(itemId);
        if (isKnown && mItemParent != null)
            mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem.SetActiveSelf(isKnown);
        if (isKnown)
            mStandardItem?.SetItem(itemId, isShowShadow: true);
        mRewardCnt.SetText(isKnown ? $"x{UIUtils.GetCountComma(count)}" : "");
        mCheck.SetActiveSelf(complete);
        mStarIcon.SetActiveSelf(complete);
        mBalloon?.Tint = complete ? mCompleteBallloon : Color.White;
    }
}
