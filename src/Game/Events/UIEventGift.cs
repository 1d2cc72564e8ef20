namespace Game.Events;

/// <summary>A gift on the track of an event, with the part of the track that leads to it.</summary>
public class UIEventGift : Component
{
    /// <summary>What is seen in each <see cref="RewardStage"/>.</summary>
    public Node[] mStateButtons = [];
    public Node mItemParent = null!;
    public Label mItemCount = null!;

    /// <summary>How far it is to the gift, as each look writes it.</summary>
    public Label[] mProgressCount = [];
    public Slider mProgressBar = null!;

    /// <summary>Ticks off what was taken.</summary>
    public Motion mCheck = null!;

    private UIStandardItem? mStandardItem;
    private RewardStage mState;
    private Action? mReciveCallBack;

    /// <summary>Whether the player has come far enough, and hasn't taken it.</summary>
    public bool IsWaiting => mState == RewardStage.RECIVE;

    /// <summary>Whether a gift can be taken now.</summary>
    public static bool Waits(long now, int need, bool isTaken) => now >= need && !isTaken;

    /// <summary>Puts gifts on the places of a track. What is left of the places goes.</summary>
    /// <param name="needOf">What a gift takes.</param>
    /// <param name="show">Given a place, its gift, and what the gift before it takes.</param>
    /// <returns>What the last one takes.</returns>
    public static int ShowTrack<TPlace, TGift>(TPlace[] places, IReadOnlyList<TGift> gifts, Func<TGift, int> needOf, Action<TPlace, TGift, int> show)
        where TPlace : UIEventGift
    {
        int from = 0;
        for (int i = 0; i < places.Length; i++)
        {
            places[i].Node.Active = i < gifts.Count;
            if (i >= gifts.Count)
                continue;
            show(places[i], gifts[i], from);
            from = needOf(gifts[i]);
        }
        return from;
    }

    public void SetReward(int item, long count)
    {
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(item, isShowShadow: false);
        mItemCount.Text = UIUtils.GetCountComma(count);
    }

    /// <param name="from">Where the gift before it stands, from which the track begins to fill.</param>
    public void SetProgress(long now, int from, int need, bool isTaken, Action take)
    {
        mReciveCallBack = take;
        mStateButtons.ShowStage(ref mState, isTaken ? RewardStage.COMPLETE : Waits(now, need, isTaken) ? RewardStage.RECIVE : RewardStage.NONE, mCheck);
        foreach (Label count in mProgressCount)
            count.Text = UIUtils.GetCountComma(need);
        mProgressBar.Show(need > from ? (now - from) / (float)(need - from) : 1);
    }

    public void OnRecive()
    {
        if (IsWaiting)
            mReciveCallBack?.Invoke();
    }
}
