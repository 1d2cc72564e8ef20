using Server.Contents;
using Server.Store;

namespace Server.Friends;

/// <summary>Somebody who lives in the town without being a player. He gets on slowly, and always at the same pace.</summary>
public sealed class Neighbour : IWorldRow
{
    /// <summary>Players' keys never get there.</summary>
    private const long FIRST_KEY = 1_000_000_000;

    /// <summary>The start of 2026.</summary>
    private const long START = 1_767_225_600;
    private const long DAY = 24 * 60 * 60;

    /// <summary>Stages that earn the stars for a floor.</summary>
    private const int STAGES_PER_FLOOR = 14;

    public static string File => "townsfolk.csv";

    public int index;
    public string name = "";
    [RefersTo<CharacterTable>] public short helper;
    public short level;

    /// <summary>The number of the stage that he had reached at the start of 2026.</summary>
    public int stage;

    /// <summary>How many he takes for another one.</summary>
    public int days;

    public long Key => FIRST_KEY + index;

    public static bool Is(long key) => key >= FIRST_KEY;

    public short StageAt(long now, GameTables tables) =>
        (short)Math.Min(tables.GetNormalMaxStage(), Citizen.NO_STAGE + stage + Math.Max(0, now - START) / DAY / days);

    public int[] FloorsAt(long now, GameTables tables) =>
        [.. tables.GetAllFloor().Take(2 + (StageAt(now, tables) - Citizen.NO_STAGE) / STAGES_PER_FLOOR).Select(row => row.index)];

    /// <summary>Something that looks like chance and is the same whenever it is asked for.</summary>
    public int Whim(long player, long day, int limit) => (int)((ulong)HashCode(player, day) % (ulong)limit);

    /// <summary>How much he has done since a season began. Over the whole of it, it's as much as he is good for.</summary>
    public int DoneBy(long now, long begin, long end, int most) =>
        (int)(Whim(0, end, most + 1) * Math.Clamp((now - begin) / (double)(end - begin), 0, 1));

    private long HashCode(long player, long day)
    {
        ulong mixed = (ulong)(player * 31 + day) * 0x9e3779b97f4a7c15 + (ulong)index * 0xbf58476d1ce4e5b9;
        return (long)((mixed ^ (mixed >> 29)) * 0x94d049bb133111eb >> 33);
    }
}
