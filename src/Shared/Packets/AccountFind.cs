namespace Shared.Packets;

/// <summary>Asks whose account it is. Sent without an envelope.</summary>
public sealed class RQFindLoginPacket : PacketBody
{
    /// <summary>The kind of <see cref="uid"/>; -1 for the device.</summary>
    public short loginType;
    public string uid = "";
    public short platform;
    public string version = "";

    /// <summary>The device that asks, whatever <see cref="uid"/> is.</summary>
    public string udid = "";
}

public sealed class RSFindLoginPacketBody : PacketBody
{
    public short loginType;

    /// <summary>Stages won on the main road.</summary>
    public short lv;
    public short hardStage;

    /// <summary>With which to sign in.</summary>
    public string uid = "";
    public long userKey;
    public string name = "";

    /// <summary>1 while the account is about to be deleted.</summary>
    public short withdraw;

    /// <summary>Until when it can be brought back, in server seconds.</summary>
    public long withdrawDate;

    /// <summary>1 while its player is signed in on another device than the one that asks.</summary>
    public short elsewhere;
}
