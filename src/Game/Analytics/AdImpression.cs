using System.Globalization;

namespace Game.Analytics;

/// <summary>An advert that was seen, as those who show it tell of it. What they don't know stays empty.</summary>
public sealed record AdImpression(string Network, string Unit, string Placement)
{
    private const string CURRENCY = "USD";

    /// <summary>Who chose among the makers of adverts.</summary>
    public string Platform { get; init; } = "house";
    public string Auction { get; init; } = "";

    /// <summary>The advert itself.</summary>
    public string Name { get; init; } = "";
    public string Id { get; init; } = "";
    public string Country { get; init; } = "";
    public string Precision { get; init; } = "";
    public string Variant { get; init; } = "";
    public string Segment { get; init; } = "";
    public string EncryptedPrice { get; init; } = "";

    /// <summary>What it paid, if it did.</summary>
    public double? Revenue { get; init; }
    public double? LifetimeRevenue { get; init; }

    internal Dictionary<string, LogData> Attributes => new()
    {
        ["action"] = Network, ["label"] = Placement, ["value"] = Write(Revenue), ["currency"] = CURRENCY, ["adPartners"] = Platform,
        ["auction_id"] = Auction, ["ad_unit"] = Unit, ["ad_network"] = Network, ["instance_name"] = Name, ["instance_id"] = Id, ["country"] = Country,
        ["placement"] = Placement, ["revenue"] = Write(Revenue), ["precision"] = Precision, ["ab"] = Variant, ["segment_name"] = Segment,
        ["lifetime_revenue"] = Write(LifetimeRevenue), ["encrypted_cpm"] = EncryptedPrice,
    };

    internal Dictionary<string, LogData> Summary => new()
    {
        ["ad_platform"] = Platform, ["ad_source"] = Network, ["ad_unit_name"] = Unit, ["ad_format"] = Name, ["currency"] = CURRENCY, ["value"] = Write(Revenue),
    };

    private static string Write(double? money) => money?.ToString(CultureInfo.InvariantCulture) ?? "";
}
