namespace Shared.Packets;

/// <summary>A character that the player owns.</summary>
public sealed class InvenChar
{
    public short charId;
    public short lv;
    public short exp;

    /// <summary>Server seconds.</summary>
    public long created;
}
