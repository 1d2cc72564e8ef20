namespace Shared.Packets;

/// <summary>A letter to whoever runs the town.</summary>
public sealed class RQCustomerSatisfactionBody : PacketBody
{
    /// <summary>What it is about, from 1.</summary>
    public short type;
    public string request = "";
    public string email = "";
}
