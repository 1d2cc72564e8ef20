namespace Shared.Packets;

/// <summary>Asks how another player presents himself.</summary>
public sealed class RQFriendInfo : PacketBody
{
    public long friendKey;
}

public sealed class RSFriendInfo : PacketBody
{
    /// <summary>What he says about himself.</summary>
    public string memo = "";

    // His guild.
    public string deptName = "";
    public int badge;

    /// <summary>His place in the challenge; 0 for none.</summary>
    public int crank;

    // What he has done for his guild, in all and in this season.
    public int point;
    public int spoint;

    /// <summary>How many floors his town has, and their furniture.</summary>
    public short floor;
    public int[] floors = [];
    public short hardStage;
    public short lastStage;
    public long lastTime;
}
