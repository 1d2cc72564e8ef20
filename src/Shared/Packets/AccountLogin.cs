namespace Shared.Packets;

/// <summary>Signs in, and hands over what was played without the server. Sent without an envelope.</summary>
public sealed class RQLoginPacket : PacketBody
{
    public short loginType;
    public short platform;
    public string timeZone = "";
    public string? token;
    public string uid = "";
    public string udid = "";
    public string os = "";
    public string device = "";
    public string country = "";
    public string language = "";
    public string adid = "";
    public string version = "";
    public string? auth;
    public int authState;
    public string authId = "";
    public string pin = "";
    public long facebook;

    /// <summary>Continues for an advert that the server doesn't know of yet.</summary>
    public short adContUsed;

    /// <summary>What the last login on this device told; "" and 0 on a new one.</summary>
    public string pid = "";
    public long userKey;
    public int battleId;

    /// <summary>Lessons that the server doesn't know of yet.</summary>
    public int[] tutorials = [];

    /// <summary>Plays without the server in their order; null without any.</summary>
    public StageLocalData[]? localLogs;
}

/// <summary>The whole player.</summary>
public sealed class RSLoginPacketBody : PacketBody
{
    public short isJoin;

    /// <summary>Stars for the town.</summary>
    public short star;

    /// <summary>The helper and the picture of the player; 0 for the first character.</summary>
    public short buddy;
    public short avatar;

    /// <summary>The last stages won.</summary>
    public int finalStage;
    public int hardStage;

    /// <summary>How often the name was changed.</summary>
    public int nameCnt;
    public int heart;

    /// <summary>Lessons taken.</summary>
    public int[] tutorials = [];

    /// <summary>Films seen; null leaves those that are known.</summary>
    public int[]? ovaPlayed;

    /// <summary>From when the next heart grows, in server seconds like all times here.</summary>
    public long heartRT;
    public long userKey;
    public long diamond;
    public long gold;
    public long exp;
    public long lastTime;
    public long friendTime;

    /// <summary>When the next free draw comes.</summary>
    public long freeGacha;

    /// <summary>Seconds from the server's time to the player's.</summary>
    public long timeGap;

    /// <summary>When the time zone was last changed.</summary>
    public long tzTime;
    public long time;
    public string name = "";
    public string sessionId = "";

    /// <summary>The id that players see and type.</summary>
    public string pid = "";
    public string timeZone = "";

    /// <summary>A gift for somebody who was away for long; 0 without one.</summary>
    public int rtGiftItem;
    public int rtGiftQty;

    /// <summary>Defeats in a row, and the stage that gave them.</summary>
    public short consDefeats;
    public short consDefStage;

    /// <summary>When the player agreed to notices; 0 if he didn't.</summary>
    public long pushAgreed;
    public long npushAgreed;
    public long rpushAgreed;
    public short withdraw;
    public short withdrawDate;

    /// <summary>1 when today's gift for coming is still to be given.</summary>
    public short isNewAtd;
    public int totalAtd;
    public int seqAtd;
    public int atdIndex;
    public long atnNextTime;

    /// <summary>0 when <see cref="RQLoginPacket.localLogs"/> were accepted.</summary>
    public short localResCode;
    public int itemCount;

    /// <summary>When today's errands end.</summary>
    public long fsmExpire;
    public short[] battleFreeRwds = [];
    public short[] battlePaidRwds = [];
    public InvenChar[] chars = [];
    public InvenItem[] items = [];
    public ShopLimit[] shopLimits = [];
    public SubMission[] fsmToday = [];
    public SubMission[] fsmTomorrow = [];

    /// <summary>The quests of each day, and when they end.</summary>
    public int[][] questDailyMasters = [];
    public long[] questDailyExpires = [];
    public QuestData[] quests = [];
    public ItemConfigData[] itemConfigs = [];
    public ShopConfigData[] shopConfigs = [];
    public GachaConfigData[] gachaConfigs = [];
    public ThemeConfigData[] themeConfigs = [];
    public AdRewardData adreward;

    /// <summary>What the player says about himself.</summary>
    public string memo = "";
}
