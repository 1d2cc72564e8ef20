namespace Game.Events.Roulette;

/// <summary>A gift for a number of spins.</summary>
public sealed class UIScrollItemReward_EventRouletteGauge : UIEventGift
{
    /// <param name="from">The spins of the gift before it.</param>
    public void SetInfo(EventRouletteBase table, long nowValue, int from, bool isRewardReceived, Action<EventRouletteBase> reciveCallBack)
    {
        SetReward(table.rewardId, table.rewardCount);
        SetProgress(nowValue, from, table.requireCount, isRewardReceived, () => reciveCallBack(table));
    }
}
