namespace Shared.Packets;

/// <summary>A letter.</summary>
public struct Mail
{
    /// <summary>A <see cref="MailType"/>.</summary>
    public short type;

    /// <summary>What lies in it.</summary>
    public int itemId;
    public int quantity;
    public int gm;

    /// <summary>A text; 0 when the content serves as title.</summary>
    public int title;
    public long id;

    /// <summary>The sender's user key.</summary>
    public long sender;

    /// <summary>Seconds since 1970, as is the next.</summary>
    public long arrived;
    public long expire;
    public string? content;
}
