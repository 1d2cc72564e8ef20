namespace Shared.Packets;

/// <summary>The guild's bosses of this season.</summary>
public sealed class RSRaidListPacketBody : PacketBody
{
    /// <summary>The season's kind.</summary>
    public int bossId;

    /// <summary>When the season ends, in server seconds.</summary>
    public long end;
    public List<RaidBossData> raidbosss = [];

    /// <summary>The player's place in the last season, as long as its gift wasn't shown.</summary>
    public int lastrank;
}

public sealed class RaidBossData
{
    public long bossKey;
    public long season;
    public short bossId;
    public short lv;
    public long remainHp;
    public long damageSum;

    /// <summary>When he leaves.</summary>
    public long expire;
    public long created;
    public string summoner = "";
    public int mapid;

    /// <summary>0 while he stands, 1 beaten, 2 gone.</summary>
    public short result;
    public bool rewarded;

    /// <summary>Whether the player took part.</summary>
    public bool part;
    public long maxHp;
}
