namespace Game.Ads;

/// <summary>Shows adverts. There are none yet.</summary>
public sealed class AdManager : MonoSingleton<AdManager>
{
    public readonly Dictionary<AdApiType, AdRecord> mDicRewardRecord = [];

    /// <summary>Whether one may be shown after the stage.</summary>
    public bool mIsInterstitialReserved { get; private set; }

    /// <summary>When the counts begin anew, in server seconds.</summary>
    public long mTimeRefresh { get; private set; }

    public AdRecord? GetAdRecord(AdApiType type) => mDicRewardRecord.GetValueOrDefault(type);

    /// <summary>How many can yet be watched today.</summary>
    public int GetRewardAdRemainCount(AdApiType type) => GetAdRecord(type)?.RemainCount ?? 0;
    public void SetInterstitialReserveFlag(bool isReserved) => mIsInterstitialReserved = isReserved;
}
