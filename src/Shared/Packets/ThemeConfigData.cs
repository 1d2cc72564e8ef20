namespace Shared.Packets;

/// <summary>What the server says of a floor's furniture.</summary>
public struct ThemeConfigData
{
    public int id;

    /// <summary>Whether it is for sale.</summary>
    public short onList;

    /// <summary>When these settings hold.</summary>
    public long begin;
    public long end;
}
