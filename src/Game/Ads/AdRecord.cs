namespace Game.Ads;

/// <summary>The adverts that were watched for one purpose.</summary>
public sealed class AdRecord(AdApiType type)
{
    public AdApiType AdType { get; } = type;

    /// <summary>How many there can be in a day.</summary>
    public int mMaxCount { get; private set; }

    /// <summary>How many were watched today.</summary>
    public int mUsedCount { get; private set; }

    /// <summary>Earned, but not yet played with.</summary>
    public int RewardCount { get; set; }

    public int RemainCount => mMaxCount - mUsedCount;
    public bool HasReward() => RewardCount > 0;

    public void SetMaxCount(int count)
    {
        mMaxCount = count;
        Tell();
    }

    public void SetUsedCount(int count)
    {
        mUsedCount = count;
        Tell();
    }

    /// <summary>One more was watched.</summary>
    public void Deduction() => SetUsedCount(mUsedCount + 1);

    /// <summary>Takes what an advert brought into this play. False when there is nothing.</summary>
    public bool UsePlayReward()
    {
        if (RewardCount < 1)
            return false;
        RewardCount--;
        return true;
    }

    private void Tell()
    {
        if (AdType == AdApiType.STAGE_CONTINUE)
            UIEvent.Invoke<EventFreeContinueAdCount>();
        else if (AdType == AdApiType.SHOP_GOLD)
            UIEvent.Invoke<EventFreeGoldAdCount>();
    }
}
