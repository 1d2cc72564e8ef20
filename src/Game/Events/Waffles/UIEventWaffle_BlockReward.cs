namespace Game.Events.Waffles;

/// <summary>A box that can be had for waffles.</summary>
public sealed class UIEventWaffle_BlockReward : Component
{
    public Label[] mPrice = [];

    /// <summary>Seen when the waffles are enough, and when they aren't.</summary>
    public Node mBadge = null!;
    public Node mTooFew = null!;

    private Action<EventWaffleGachaTable>? mClickCallback;
    private EventWaffleGachaTable mTable;

    public void SetInfo(EventData? own, EventWaffleGachaTable table, Action<EventWaffleGachaTable> clickCallBack)
    {
        (mTable, mClickCallback) = (table, clickCallBack);
        foreach (Label price in mPrice)
            price.Text = UIUtils.GetCountComma(table.gachaPrice);
        mBadge.Active = own.Waffles >= table.gachaPrice;
        mTooFew.Active = !mBadge.Active;
    }

    public void OnRewardClick()
    {
        if (mBadge.Active)
            mClickCallback?.Invoke(mTable);
    }
}

/// <summary>A gift for a number of waffles.</summary>
public sealed class UIEventWaffle_AddReward : UIEventGift
{
    internal void SetInfo(EventWaffleTable gift, EventData? own, int from, Action<EventWaffleTable> take)
    {
        SetReward(gift.rewardId, gift.rewardCount);
        SetProgress(own.AllWaffles, from, gift.requireCount, own.HasWaffleGift(gift.index), () => take(gift));
    }
}
