using Server.Contents;

namespace Server.Player;

/// <summary>Something that a new player owns.</summary>
public sealed class StartGift : IWorldRow
{
    public static string File => "start.csv";

    [RefersTo<ItemTable>] public int item;
    public int count;

    /// <summary>Of a helper.</summary>
    public short level;
}
