namespace Game.Events.Treasure;

/// <summary>A place on the map: a cross while the player digs, then a chest.</summary>
public sealed class UIScrollItem_EventTreasure : Component
{
    public Label mNowCountLabel = null!;
    public Label mMaxCountLabel = null!;

    /// <summary>Shown until the chest is dug up.</summary>
    public Node mDigObj = null!;

    /// <summary>Shown while it can be opened.</summary>
    public Node mOpenObj = null!;

    /// <summary>Shown when it was opened.</summary>
    public Node mCompleteObj = null!;

    /// <summary>What digs here, wherever it is shown.</summary>
    public Sprite[] mBlocks = [];

    private int mIndex;
    private Action<int>? mReciveCallBack;

    public void SetInfo(in EventTreasureTable table, int index, int count, bool IsComplete, Action<int> reciveCallBack)
    {
        (mIndex, mReciveCallBack) = (index, reciveCallBack);
        int found = Math.Min(table.require, count);
        mNowCountLabel.Text = $"{found}";
        mMaxCountLabel.Text = $"/{table.require}";
        mCompleteObj.Active = IsComplete;
        mOpenObj.Active = !IsComplete && found >= table.require;
        mDigObj.Active = !IsComplete && !mOpenObj.Active;
        foreach (Sprite block in mBlocks)
            block.Image = GameTableManager.Instance.GetBlockData(table.index)?.resource ?? "";
    }

    public void OnRecieveReward() => mReciveCallBack?.Invoke(mIndex);
}
