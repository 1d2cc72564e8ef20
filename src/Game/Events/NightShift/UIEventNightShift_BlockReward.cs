/*
 * Draws one task of the day and, below, one gift for points. The popup calls SetInfo with a place
 * in the day's row; block, needed count and reward are read from that same place in parallel
 * arrays. A click only passes the place back to the popup, which sends the request.
 */
namespace Game.Events.NightShift;

/// <summary>A task of the night shift: pieces of one kind are wanted.</summary>
public sealed class UIEventNightShift_BlockReward : Component
{
    public Label mTitle = null!;
    public Sprite mBlockSprite = null!;
    public Slider mProgressBar = null!;
    public Label mCount = null!;
    public Node mRewardParent = null!;
    public Label mRewardCount = null!;

    /// <summary>What is seen in each <see cref="RewardStage"/>.</summary>
    public Node[] mStateButton = [];

    private UIStandardItem? mStandardItem;
    private Action<int>? mClickCallback;
    private int mIndex;
    private bool mIsRewared;

    public void SetInfo(EventData? own, int index, Action<int> clickCallBack)
    {
        (mIndex, mClickCallback, mIsRewared) = (index, clickCallBack, false);
        // Cells beyond the day's tasks are hidden. Their mIsRewared is already false by then, so
        // nothing stays from an earlier day.
        Node.Active = own.Tasks is { } tasks && tasks.target.IsInOfRange(index);
        if (!Node.Active)
            return;
        EventNightShiftQuestTable row = own.Tasks!.Value;
        (int block, int needed) = (row.target![index], row.require![index]);
        // Capped for display: 42 found of 30 needed shows as 30 of 30.
        long found = Math.Min(needed, own.GetEventValue(NightShiftCells.FOUND, index));
        mIsRewared = own.IsPaid(block);
        SetBlock(block, row.questid);
        // A task that needs nothing has a full bar instead of a division by zero.
        mProgressBar.Show(needed > 0 ? found / (float)needed : 1);
        mCount.Text = UIUtils.GetCountOf(found, needed);
        mStandardItem ??= UIUtils.CreateItem(mRewardParent);
        mStandardItem?.SetItem(row.rewardId![index], isShowShadow: true);
        mRewardCount.Text = UIUtils.GetCountComma(row.rewardCount![index]);
        // Paid is asked first, because the count stays at or above the need after the reward is
        // taken.
        mStateButton.ShowGroupArrayObject((int)(mIsRewared ? RewardStage.COMPLETE : found >= needed ? RewardStage.RECIVE : RewardStage.NONE));
    }

    public bool GetRewarded() => mIsRewared;

    public void OnRewardClick() => mClickCallback?.Invoke(mIndex);

    // Names of blocks stand in the texts under their own numbers.
    private void SetBlock(int index, [TextId] int title)
    {
        if (GameTableManager.GetNullableData<BlockData>(index) is not { } block)
            return;
        mBlockSprite.SetSprite(block.icon);
        mTitle.Text = UIUtils.StringFormat(title, GameTableManager.GetText(block.index));
    }
}

/// <summary>A gift for a number of points.</summary>
public sealed class UIEventNightShift_AddReward : UIEventGift
{
    internal void SetInfo(EventNightShiftTable gift, EventData? own, int from, Action<EventNightShiftTable> take)
    {
        SetReward(gift.rewardId, gift.rewardCount);
        SetProgress(own.Points, from, gift.requireCount, own.HasGift(gift.index), () => take(gift));
    }
}
