namespace Shared.Packets;

/// <summary>What a request or its reply says.</summary>
public abstract class PacketBody;
