/*
 * Draws two kinds of row for the battery event: a gift with the progress towards its battery
 * count, and the battery of one guest. Both get their data and a callback through SetInfo and
 * leave the request to whoever gave the callback.
 */
namespace Game.Events.Wake;

/// <summary>A gift for a number of batteries.</summary>
public sealed class UIScrollItemReward_EventWake : UIEventGift
{
    internal void SetInfo(EventWakeTable gift, EventData? own, int from, Action<EventWakeTable> take)
    {
        SetReward(gift.rewardId, gift.rewardCount);
        SetProgress(own?.last ?? 0, from, gift.requireCount, own.HasWakeGift(gift.requireCount), () => take(gift));
    }
}

/// <summary>A battery that a star guest charges.</summary>
public sealed class UIScrollItemReward_EventWakeBattery : Component
{
    /// <summary>Empty, charged, and in the clock.</summary>
    public Node[] mStates = [];

    private short mIndex;
    private RewardStage mState;
    private Action<short>? mReciveCallBack;

    internal void SetInfo(SpecialMissionEventData guest, Action<short> reciveCallBack)
    {
        (mIndex, mReciveCallBack) = (guest.mSpecialMission.id, reciveCallBack);
        // Used goes before charged: a guest of grade 3 gives RECIVE, COMPLETE once his battery is
        // used, and grade 2 gives NONE.
        mState = guest.isComplete ? RewardStage.COMPLETE : guest.IsCharged ? RewardStage.RECIVE : RewardStage.NONE;
        mStates.ShowGroupArrayObject((int)mState);
    }

    public void OnRecive()
    {
        if (mState == RewardStage.RECIVE)
            mReciveCallBack?.Invoke(mIndex);
    }
}
