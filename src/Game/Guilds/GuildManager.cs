namespace Game.Guilds;

/// <summary>What the player knows about guilds: his own with its people and its board, and those that he could join.</summary>
public sealed partial class GuildManager : Singleton<GuildManager>, IPlayerService
{
    public enum GuildJoinState
    {
        NONE = GuildState.None,
        JOINED = GuildState.Joined,
        JOINWAIT = GuildState.Waiting,
        FIRED = GuildState.SentAway,
        DEFUSED = GuildState.Dissolved,
    }

    private const int MOST_RECOMMENDED = 20;

    public GuildData mMyGuildData { get; private set; } = new();

    /// <summary>Members and applicants, those who did most first.</summary>
    public List<GuildMemberData> mMyGuildMemberDatas { get; private set; } = [];
    public List<GuildData> mRecommendGuildDatasAll { get; private set; } = [];

    /// <summary>Those that are shown.</summary>
    public List<GuildData> mRecommendGuildDatas { get; private set; } = [];

    public GuildJoinState mGuildJoinState { get; private set; } = GuildJoinState.NONE;

    /// <summary>Whether somebody has asked to join the player's guild, as far as the lobby told.</summary>
    public bool mIsJoinWait { get; set; }

    /// <summary>Whether the player has lost his guild without knowing it.</summary>
    public bool IsSentAway { get; set; }

    /// <summary>0 without a guild.</summary>
    public long MyGuildID => mMyGuildData.id;

    private static UserManager User => UserManager.Instance;

    /// <param name="guildData">None leaves the state as it was.</param>
    public void SetMyGuildData(GuildData? guildData, GuildJoinState state)
    {
        mMyGuildData = guildData ?? new GuildData();
        if (guildData != null)
            mGuildJoinState = state;
    }

    public GuildData GetMyGuildData() => mMyGuildData;

    public void ClearMyGuildData()
    {
        mMyGuildData = new GuildData();
        mMyGuildMemberDatas.Clear();
        mGuildJoinState = GuildJoinState.NONE;
        ClearRaid();
    }

    public bool IsGuildJoined() => MyGuildID > 0 && mGuildJoinState == GuildJoinState.JOINED;
    public bool IsMyGuild(long guildId) => guildId == MyGuildID && mGuildJoinState == GuildJoinState.JOINED;
    public bool IsMyGuildLeader() => IsMyGuildLeader(User.GetUserKey());
    public bool IsMyGuildLeader(long userKey) => userKey == mMyGuildData.leader;

    /// <summary>Whether the player has come far enough for guilds.</summary>
    public bool IsGuildContentOpen() => User.GetBestStageNormal() >= GameTableManager.Instance.ContentsConf?.teamStart;

    /// <summary>Whether the player should look after his guild, or find one.</summary>
    public bool IsAnythingWaiting() => IsGuildContentOpen() && !LocalModeManager.IsLocal
        && (MyGuildID == 0 || IsExistMyGuildJoinWaitMember() || IsNewGuildChat() || IsExistRaidBoss() || IsExistGuildRaidReward());

    /// <summary>The lowest stage that a guild can ask for.</summary>
    public int GetGuildJoinMinLv() => Math.Max(1, (GameTableManager.Instance.ContentsConf?.teamStart ?? 0) - (User.mStartStageIndex - 1));

    /// <param name="guildDatas">None changes nothing.</param>
    public void SetRecommendGuildDatas(GuildData[]? guildDatas)
    {
        if (guildDatas != null)
            mRecommendGuildDatasAll = [.. guildDatas.Where(guild => guild.id != MyGuildID)];
    }

    public void RemoveRecommendGuildData(long id)
    {
        mRecommendGuildDatasAll.RemoveAll(guild => id != 0 && guild.id == id);
        mRecommendGuildDatas.RemoveAll(guild => id != 0 && guild.id == id);
    }

    /// <summary>Chooses anew which of the recommended guilds are shown. The smallest come first.</summary>
    public void ShuffleRecommendGuildData()
    {
        if (mRecommendGuildDatasAll.Count == 0)
            return;
        mRecommendGuildDatasAll.ShuffleRandom();
        mRecommendGuildDatas = [.. mRecommendGuildDatasAll.Take(MOST_RECOMMENDED).OrderBy(guild => guild.memberCnt)];
    }

    public List<GuildData> GetRecommendGuildDatas() => mRecommendGuildDatas;

    public void Forget()
    {
        ClearMyGuildData();
        mRecommendGuildDatasAll = [];
        mRecommendGuildDatas = [];
        mIsJoinWait = IsSentAway = false;
        ForgetChat();
        ForgetRanking();
    }
}
