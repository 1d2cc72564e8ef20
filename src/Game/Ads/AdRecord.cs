namespace Game.Ads;

/// <summary>The adverts that were watched for one purpose.</summary>
public sealed class AdRecord
{
    /// <summary>How many there can be in a day.</summary>
    public int mMaxCount;

    /// <summary>How many were watched today.</summary>
    public int mUsedCount;

    /// <summary>Earned, but not yet played with.</summary>
    public int RewardCount { get; set; }

    public int RemainCount => mMaxCount - mUsedCount;

    /// <summary>Takes what an advert brought into this play. False when there is nothing.</summary>
    public bool UsePlayReward()
    {
        if (RewardCount < 1)
            return false;
        RewardCount--;
        return true;
    }
}
