/*
 * Asks by a boss's key and is answered with a list of entries, each tying one user to a character,
 * damage and a battle count.
 */
namespace Shared.Packets;

/// <summary>Who fought a boss.</summary>
public sealed class RQRaidBossLogPacketBody : PacketBody
{
    public long bossKey;
}

public sealed class RSRaidBossLogPacketBody : PacketBody
{
    public List<RaidBossLogData> raidBossLogs = [];
}

public sealed class RaidBossLogData
{
    public long userKey;
    public string userName = "";
    public int charId;
    public int charlv;
    public int damage;
    public int battlecnt;
}
