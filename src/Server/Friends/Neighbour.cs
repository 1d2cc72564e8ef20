using Server.Contents;
using Server.Store;

namespace Server.Friends;

/// <summary>Somebody who lives in the town without being a player. He gets on slowly, and always at the same pace.</summary>
public sealed class Neighbour : IWorldRow
{
    /// <summary>Players' keys never get there.</summary>
    internal const long FIRST_KEY = 1_000_000_000;

    /// <summary>Stages that earn the stars for a floor.</summary>
    private const int STAGES_PER_FLOOR = 14;
    private const double PARTS = 1_000_000;

    public static string File => "townsfolk.csv";

    public int index;

    /// <summary>The place of his language among the buttons for it.</summary>
    public short language;

    /// <summary>The row of his guild; 0 as long as he has none.</summary>
    public int guild;

    /// <summary>What he talks about.</summary>
    public int topic;
    public string name = "";

    /// <summary>The helper whose face he shows.</summary>
    [RefersTo<CharacterTable>] public short helper;

    /// <summary>That one's level.</summary>
    public short level;

    /// <summary>The number of the stage that he had reached when the town was founded.</summary>
    public int stage;

    /// <summary>How many he takes for another one.</summary>
    public int days;

    public long Key => FIRST_KEY + index;

    public static bool Is(long key) => key >= FIRST_KEY;

    /// <summary>Lists name hundreds of them, and nearly always each stands where his number says.</summary>
    public static Neighbour? Find(IReadOnlyList<Neighbour> all, long key) =>
        key - FIRST_KEY - 1 is var place && place >= 0 && place < all.Count && all[(int)place] is var neighbour && neighbour.Key == key
            ? neighbour
            : all.FirstOrDefault(it => it.Key == key);

    internal short StageAt(Call call) =>
        (short)Math.Min(call.Tables.GetNormalMaxStage(), Citizen.NO_STAGE + stage + Math.Max(0, call.Now - call.Founded) / TimeSpan.SecondsPerDay / days);

    internal int[] FloorsAt(Call call) =>
        [.. call.Tables.GetAllFloor().Take(2 + (StageAt(call) - Citizen.NO_STAGE) / STAGES_PER_FLOOR).Select(row => row.index)];

    /// <summary>Something that looks like chance and is the same whenever it is asked for.</summary>
    public int Whim(long player, long day, int limit) => (int)((ulong)HashCode(player, day) % (ulong)limit);

    /// <summary>How much he has done since a season began. Most do little, and very few as much as possible.</summary>
    /// <param name="bend">The larger, the fewer do much.</param>
    public int DoneBy(long now, long begin, long end, int most, double bend) =>
        (int)(AimFor(end, most, bend) * Math.Clamp((now - begin) / (double)(end - begin), 0, 1));

    /// <summary>When he had done so much of it.</summary>
    public long TimeOf(int done, long begin, long end, int most, double bend) =>
        begin + (long)Math.Ceiling((end - begin) * done / AimFor(end, most, bend));

    private double AimFor(long end, int most, double bend) => most * Math.Pow(Whim(0, end, (int)PARTS) / PARTS, bend);

    private long HashCode(long player, long day)
    {
        ulong mixed = (ulong)(player * 31 + day) * 0x9e3779b97f4a7c15 + (ulong)index * 0xbf58476d1ce4e5b9;
        return (long)((mixed ^ (mixed >> 29)) * 0x94d049bb133111eb >> 33);
    }
}
