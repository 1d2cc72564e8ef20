namespace Game.Ads;

/// <summary>Shows adverts. There are none yet.</summary>
public sealed class AdManager : MonoSingleton<AdManager>, IPlayerService
{
    public readonly Dictionary<AdApiType, AdRecord> mDicRewardRecord = [];

    /// <summary>Whether one may be shown after the stage.</summary>
    public bool mIsInterstitialReserved { get; private set; }

    /// <summary>When the counts begin anew, in server seconds.</summary>
    public long mTimeRefresh { get; private set; }

    public AdRecord? GetAdRecord(AdApiType type) => mDicRewardRecord.GetValueOrDefault(type);

    /// <summary>How many can yet be watched today.</summary>
    public int GetRewardAdRemainCount(AdApiType type) => GetAdRecord(type)?.RemainCount ?? 0;

    /// <summary>Takes how many were watched today.</summary>
    public void SetRecords(AdRewardData data)
    {
        mTimeRefresh = data.expire;
        foreach (AdApiType type in Enum.GetValues<AdApiType>())
        {
            if (!mDicRewardRecord.TryGetValue(type, out AdRecord? record))
                mDicRewardRecord[type] = record = new AdRecord { mMaxCount = AdLimits.Of(type) };
            record.mUsedCount = AdLimits.UsedOf(type, data);
        }
    }

    /// <summary>Takes how many were watched today for one purpose.</summary>
    public void SetRecord(AdApiType type, int used) => GetAdRecord(type)?.mUsedCount = used;

    /// <summary>Takes how many there can be in a day, once the settings are there.</summary>
    public void SetMaxCount()
    {
        foreach (var (type, record) in mDicRewardRecord)
            record.mMaxCount = AdLimits.Of(type);
    }

    public void Forget()
    {
        mDicRewardRecord.Clear();
        mTimeRefresh = 0;
    }

    public void SetInterstitialReserveFlag(bool isReserved) => mIsInterstitialReserved = isReserved;
}
