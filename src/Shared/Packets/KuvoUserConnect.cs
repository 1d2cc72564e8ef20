namespace Shared.Packets;

/// <summary>Links the player's account in the partner club.</summary>
public sealed class RQKuvoUserConnect : PacketBody
{
    /// <summary>An e-mail address.</summary>
    public string id = "";
    public string password = "";
}

public sealed class RSKuvoUserConnect : PacketBody
{
    /// <summary>1 once it is linked.</summary>
    public short state;
    public string userId = "";
}
