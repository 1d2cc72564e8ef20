using Server.Contents;

namespace Server.Shop;

/// <summary>Something that a store sells for real money. What the shop offers there has to be among them.</summary>
public sealed class StoreProduct : IWorldRow, IFaulty
{
    public static string File => "store.csv";

    /// <summary>Its name in the store.</summary>
    [Key] public string product = "";

    /// <summary>Nothing reads it: the store tells its prices.</summary>
    public string price = "";

    /// <summary>Nothing reads it: the same in cents.</summary>
    public int cents;

    public string? Fault => product == "" ? "product: the store can't find it without a name" : null;
}
