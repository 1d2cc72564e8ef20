namespace Shared.Packets;

/// <summary>Tells where notices reach the player.</summary>
public sealed class RQUserToken : PacketBody
{
    public string token = "";
}
