namespace Game.Events.Marble;

/// <summary>A gift for a number of rounds.</summary>
public sealed class UIEventMarble_Gauge : UIEventGift
{
    /// <param name="startCount">The rounds of the gift before it.</param>
    public void SetInfo(EventMarble table, int turnCount, int startCount, bool isRewardReceived, Action<EventMarble> rewardCallBack)
    {
        SetReward(table.rewardId, table.rewardCount);
        SetProgress(turnCount, startCount, table.requireCount, isRewardReceived, () => rewardCallBack(table));
    }
}
