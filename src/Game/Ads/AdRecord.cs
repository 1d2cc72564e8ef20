namespace Game.Ads;

/// <summary>The adverts that were watched for one purpose.</summary>
public sealed class AdRecord
{
    /// <summary>Earned, but not yet played with.</summary>
    public int RewardCount { get; set; }

    /// <summary>Takes what an advert brought into this play. False when there is nothing.</summary>
    public bool UsePlayReward()
    {
        if (RewardCount < 1)
            return false;
        RewardCount--;
        return true;
    }
}
