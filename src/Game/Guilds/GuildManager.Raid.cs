namespace Game.Guilds;

// The bosses that the guild fights.
public sealed partial class GuildManager
{
    /// <summary>The result of a boss who has nothing left.</summary>
    private const short BEATEN = 1;

    /// <summary>The season's newest. Those before him stay in the list as long as they owe the player something.</summary>
    public RaidBossData? mCurrentRaidData { get; private set; }

    /// <summary>In server seconds.</summary>
    public long mRaidSeasonEnd { get; private set; }
    public RaidBossTable? mSeasonBossData { get; private set; }

    /// <summary>Newest first.</summary>
    public List<RaidBossData> mRaidBossList { get; private set; } = [];

    /// <summary>Whether a boss or his gift waits, as far as the lobby told. The list of bosses knows better.</summary>
    public bool mIsExistRaidBoss { get; set; }

    /// <param name="bossId">Whose season it is.</param>
    /// <param name="end">When it ends, in server seconds.</param>
    public void SetRaidInfo(int bossId, long end, IEnumerable<RaidBossData>? raidboss)
    {
        (mSeasonBossData, mRaidSeasonEnd, mIsExistRaidBoss) = (GameTableManager.GetNullableData<RaidBossTable>(bossId), end, false);
        mRaidBossList = [.. (raidboss ?? []).OrderByDescending(boss => boss.created)];
        mRaidBossList.ForEach(WrappingRaidBossData);
        mCurrentRaidData = mRaidBossList.Find(boss => boss.bossId == mSeasonBossData?.bossId);
    }

    public void WrappingRaidBossData(RaidBossData raidData) =>
        raidData.maxHp = GameTableManager.GetNullableData<RaidLevelTable>(raidData.lv)?.bossHP ?? 0;

    public long GetRaidSeasonRemainSeconds() => mRaidSeasonEnd - User.GetCurrentServerTimeLong();

    /// <summary>Whether there is a boss to fight.</summary>
    public bool IsExistRaidBoss() =>
        mIsExistRaidBoss || (mCurrentRaidData is { } boss && IsStanding(boss) && GetRaidSeasonRemainSeconds() > 0);

    /// <summary>Whether a beaten boss has left a gift for the player.</summary>
    public bool IsExistGuildRaidReward() => mRaidBossList.Exists(IsOwing);

    /// <summary>Whether a boss can still be fought.</summary>
    public static bool IsStanding(RaidBossData boss) => boss.result != BEATEN && boss.expire > User.GetCurrentServerTimeLong();

    /// <summary>Whether a beaten boss has left a gift for the player that he hasn't taken.</summary>
    public static bool IsOwing(RaidBossData boss) => boss is { part: true, rewarded: false, result: BEATEN };

    public RaidBossData? GetCurrentRaidData() => mCurrentRaidData;

    /// <summary>The boss of the stage that was chosen last.</summary>
    public RaidBossData? GetChosenRaidData()
    {
        User.GetLastSelectStage(out _, out _, out long bossKey);
        return GetRaidData(bossKey);
    }

    public RaidBossData? GetRaidData(long bossKey) => mRaidBossList.Find(boss => boss.bossKey == bossKey);
    public List<RaidBossData> GetRaidList() => mRaidBossList;
    public RaidBossTable? GetRaidSeasonBossData() => mSeasonBossData;

    public void SetRewardedRaidBoss(long bossKey)
    {
        mRaidBossList.Find(boss => boss.bossKey == bossKey && IsOwing(boss))?.rewarded = true;
        UIEvent.Invoke<EventGuildBadgeRefresh>();
    }

    private void ClearRaid()
    {
        (mCurrentRaidData, mSeasonBossData, mRaidSeasonEnd, mIsExistRaidBoss) = (null, null, 0, false);
        mRaidBossList.Clear();
    }
}
