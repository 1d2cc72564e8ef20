using Server.Contents;

namespace Server.Player;

/// <summary>How long a thing lasts that is held for a time.</summary>
public struct Period : IWorldRow
{
    public static string File => "periods.csv";

    /// <summary>What is held for a time.</summary>
    [Key, RefersTo<ItemTable>] public int item;

    /// <summary>0 means to the end of the month, or for good when there is no other.</summary>
    public long seconds;
}
