namespace Shared.Packets;

/// <summary>The offer that is made to the player now.</summary>
public sealed class SpecialOfferInfo
{
    /// <summary>The kind of offer.</summary>
    public string subType = "";

    /// <summary>Server seconds.</summary>
    public long expire;

    /// <summary>A row of the shop.</summary>
    public int packageIndex;
}
