namespace Shared.Packets;

/// <summary>Asks for a token with which this device signs in. Sent without an envelope.</summary>
public sealed class RQAccountDevice : PacketBody
{
    public string udid = "";
    public string version = "";
}

public sealed class RSAccountDevice : PacketBody
{
    public string token = "";
}
