namespace Game.Guilds;

// The bosses that the guild fights.
public sealed partial class GuildManager
{
    /// <summary>The newest of them.</summary>
    public RaidBossData? mCurrentRaidData { get; private set; }

    /// <summary>In server seconds.</summary>
    public long mRaidSeasonEnd { get; private set; }
    public RaidBossTable? mSeasonBossData { get; private set; }

    /// <summary>Newest first.</summary>
    public List<RaidBossData> mRaidBossList { get; private set; } = [];

    /// <summary>Whether a boss or his gift waits, as far as the lobby told.</summary>
    public bool mIsExistRaidBoss { get; set; }

    /// <summary>Whether there is a boss to fight.</summary>
    public bool IsExistRaidBoss() => mIsExistRaidBoss;

    /// <summary>Whether a beaten boss has left a gift for the player.</summary>
    public bool IsExistGuildRaidReward() => mRaidBossList.Exists(boss => boss is { part: true, rewarded: false, result: 1 });

    private void ClearRaid()
    {
        (mCurrentRaidData, mSeasonBossData, mRaidSeasonEnd, mIsExistRaidBoss) = (null, null, 0, false);
        mRaidBossList.Clear();
    }
}
