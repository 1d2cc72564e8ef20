namespace Game.Events.Bingo;

/// <summary>What a full line pays.</summary>
public sealed class UIEventBingoPopup_Reward : Component
{
    private const float REWARDED_AFTER = 0.5f;
    private const float EFFECT_TIME = 0.7f;

    public Label mCount = null!;
    public Node mItemParent = null!;

    /// <summary>Shown when it was taken.</summary>
    public Node mRewarded = null!;

    /// <summary>Shown for a moment while it is taken.</summary>
    public Node mDirectRewarded = null!;

    /// <summary>Shown while it can be taken.</summary>
    public Node mComplete = null!;

    private UIStandardItem? mStandardItem;

    public void SetInfo(in EventBingoRewardTable line, bool isTaken, bool isReady)
    {
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(line.rewardId, isShowShadow: true);
        mCount.Text = UIUtils.GetCountComma(line.rewardCount);
        mRewarded.Active = isTaken;
        mComplete.Active = isReady && !isTaken;
        mDirectRewarded.Active = false;
    }

    public void Celebrate()
    {
        mComplete.Active = mRewarded.Active = false;
        mDirectRewarded.Active = true;
        After(REWARDED_AFTER, () => mRewarded.Active = true);
        After(EFFECT_TIME, () => mDirectRewarded.Active = false);
    }
}
