/*
 * Draws one row of the run's list and passes a tap on its gift to the popup. SetInfo fills the row
 * and may be called again for another flag; OnRecive hands back the flag it was last given.
 */
namespace Game.Events.Run;

/// <summary>A flag in the list, and the gift at its foot.</summary>
public sealed class UIScrollItemReward_EventRun : Component
{
    private static readonly string[] Flags = ["run_flag_1", "run_flag_2", "run_flag_3"];

    public Label mStage = null!;
    public Label mCount = null!;
    public Node mItemParent = null!;

    /// <summary>Shown while the gift can be taken.</summary>
    public Node mComplete = null!;

    /// <summary>Shown when it was taken.</summary>
    public Node mReward = null!;
    public Sprite mFlag = null!;
    public Motion mHoist = null!;
    public Motion mCheck = null!;

    private EventRunTable mTable;
    private UIStandardItem? mStandardItem;
    private Action<EventRunTable>? mReciveCallBack;

    public void SetInfo(in EventRunTable table, bool isRewardReceived, int startNumber, Action<EventRunTable> reciveCallBack)
    {
        (mTable, mReciveCallBack) = (table, reciveCallBack);
        // Made once and kept, so that a row which is filled again only changes what its item
        // shows.
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(table.rewardId, isShowShadow: true);
        mStage.Text = $"{table.stage + startNumber}";
        mCount.Text = $"x{UIUtils.GetCountComma(table.rewardCount)}";
        // Pictures go round by step: 1 gives run_flag_2, 3 gives run_flag_1 again.
        mFlag.Image = Flags[table.step % Flags.Length];
        // A row is drawn with its motions finished; they play only when Celebrate restarts them.
        mHoist.Progress = mCheck.Progress = 1;
        mReward.Active = isRewardReceived;
        mComplete.Active = !isRewardReceived && startNumber + table.stage <= UserManager.Instance.StagesWon;
    }

    /// <summary>The gift was taken just now.</summary>
    public void Celebrate()
    {
        mHoist.Restart();
        mCheck.Restart();
    }

    public void OnRecive()
    {
        // mComplete is also the lock: a tap counts only while SetInfo found the flag reached and
        // its gift not taken.
        if (mComplete.Active)
            mReciveCallBack?.Invoke(mTable);
    }
}
