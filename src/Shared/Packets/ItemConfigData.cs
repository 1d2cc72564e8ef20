namespace Shared.Packets;

/// <summary>What the server says of an item.</summary>
public struct ItemConfigData
{
    public int id;
    public short show;
}
