using Server.Contents;

namespace Server.Player;

/// <summary>Something that a new player owns.</summary>
public sealed class StartGift : IWorldRow
{
    public static string File => "start.csv";

    /// <summary>Helpers come with a <see cref="level"/>.</summary>
    [RefersTo<ItemTable>] public int item;
    public int count;

    /// <summary>Of a helper.</summary>
    public short level;
}
