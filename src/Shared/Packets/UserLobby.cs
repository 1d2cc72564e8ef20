namespace Shared.Packets;

/// <summary>Asks for everything in the lobby that can change by itself.</summary>
public sealed class RQUserLobbyPacketBody : PacketBody
{
    /// <summary>1 after a login in the middle of the game.</summary>
    public short relogin;
}

public sealed class RSUserLobbyPacketBody : PacketBody
{
    /// <summary>1 when the hard road is open.</summary>
    public short hardOn;

    /// <summary>The last stages won.</summary>
    public short hardStage;
    public short finalStage;

    /// <summary>Repairs of the top floor.</summary>
    public short floorStep;
    public int mailCount;

    /// <summary>When today's special stages end, in server seconds like all times here.</summary>
    public long smExpire;
    public long time;

    // The town, as in RSFloorAllPacketBody.
    public int[] themes = [];
    public int[] floorRwds = [];
    public int[] floorFrwds = [];
    public int[] floors = [];

    public BannerData[] banners = [];
    public GiftData[] returnGifts = [];
    public SpecialMission[] smToday = [];
    public SpecialMission[] smTomorrow = [];
    public EventMasterData[] eventMasters = [];
    public FriendData[] friends = [];

    /// <summary>Friendships that the player asked for.</summary>
    public FriendData[] friendReqs = [];

    /// <summary>Friendships that others offer to him.</summary>
    public FriendData[] friendRecs = [];

    /// <summary>Grades by stage. A missing one counts as three stars.</summary>
    public StageCleared[] clearedStages = [];
    public EventData[] events = [];

    /// <summary>What came while the player was away.</summary>
    public RewardItem[] heartreceived = [];

    // The challenge: stages won, its season, and the rank in the last one.
    public short finalStep;
    public long challengeSeason;
    public int challengeRank;

    /// <summary>Null without a guild.</summary>
    public GuildData? departmentData;

    /// <summary>A <see cref="GuildState"/>.</summary>
    public short departmentState;

    /// <summary>From when the guild can be asked for hearts again.</summary>
    public long departmentheartRT;
    public bool departmentRequest;
    public bool departmentRaid;
    public long deptChatTime;

    // The pass for playing: gifts taken, medals now and in all, and the stages that count.
    public short[] freePlayPass = [];
    public short[] paidPlayPass = [];
    public short medalPlayPass;
    public short totalPlayPass;
    public PlayPassStageData[] normalPlayPass = [];
    public PlayPassStageData[] spPlayPass = [];
    public SpecialOfferInfo[] spoffers = [];
}
