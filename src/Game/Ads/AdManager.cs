namespace Game.Ads;

/// <summary>
/// Counts the adverts of a day and shows them. There are none of other makers: a helper sings in their place, and the
/// player gets what he was promised.
/// </summary>
public sealed partial class AdManager : MonoSingleton<AdManager>, IPlayerService
{
    /// <summary>After the day's end, so that the server has begun the next one as well.</summary>
    private const float AFTER_DAYS_END = 0.1f;

    public readonly Dictionary<AdApiType, AdRecord> mDicRewardRecord = [];

    /// <summary>When the counts begin anew, in server seconds.</summary>
    public long mTimeRefresh { get; private set; }

    public AdRecord? GetAdRecord(AdApiType type) => mDicRewardRecord.GetValueOrDefault(type);

    /// <summary>How many can yet be watched today.</summary>
    public int GetRewardAdRemainCount(AdApiType type) => GetAdRecord(type)?.RemainCount ?? 0;

    /// <summary>Takes how many were watched today.</summary>
    public void SetRecords(AdRewardData data)
    {
        foreach (AdApiType type in Enum.GetValues<AdApiType>())
        {
            if (!mDicRewardRecord.TryGetValue(type, out AdRecord? record))
            {
                mDicRewardRecord[type] = record = new AdRecord(type);
                record.SetMaxCount(AdLimits.Of(type));
            }
            record.SetUsedCount(AdLimits.UsedOf(type, data));
        }
        if (data.expire == mTimeRefresh)
            return;
        mTimeRefresh = data.expire;
        ReserveResetCount();
    }

    /// <summary>Takes how many were watched today for one purpose.</summary>
    public void SetRecord(AdApiType type, int used) => GetAdRecord(type)?.SetUsedCount(used);

    /// <summary>Takes how many there can be in a day, once the settings are there.</summary>
    public void SetMaxCount()
    {
        foreach (var (type, record) in mDicRewardRecord)
            record.SetMaxCount(AdLimits.Of(type));
    }

    /// <summary>The counts begin anew with the server's next day.</summary>
    public void ReserveResetCount()
    {
        CallOff(nameof(ResetCount));
        if (LocalModeManager.IsLocal || !UserManager.Instance.IsResponseServeTime())
            return;
        long next = mTimeRefresh;
        TimeManager.Instance.UpdateLimitTime(LimitDayType.Day, ref next);
        mTimeRefresh = next;
        After(mTimeRefresh - ServerClock.Seconds + AFTER_DAYS_END, ResetCount, nameof(ResetCount), Clock.Wall);
    }

    public void Forget()
    {
        CallOff(nameof(ResetCount));
        mDicRewardRecord.Clear();
        mTimeRefresh = 0;
    }

    private void ResetCount()
    {
        foreach (AdRecord record in mDicRewardRecord.Values)
        {
            record.SetUsedCount(0);
            record.RewardCount = 0;
        }
        ReserveResetCount();
    }
}
