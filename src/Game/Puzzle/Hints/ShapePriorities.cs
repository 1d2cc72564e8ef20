/*
 * Looks up the priority of each line length, T, L and square in the constructor, so that
 * ColorField.HasMatch only compares numbers.
 */
namespace Game.Puzzle.Hints;

/// <summary>How good each shape is after the match table, looked up once for many tries.</summary>
internal sealed class ShapePriorities
{
    private const int SHORTEST = 3;
    /// <summary>
    /// Index 0 stands for length 3 and index 2 for length 5. Other lengths throw, so callers must
    /// stay within 3 to 5.
    /// </summary>
    private readonly int[] horizontal = new int[3];
    private readonly int[] vertical = new int[3];

    public ShapePriorities()
    {
        for (int i = 0; i < horizontal.Length; i++)
        {
            horizontal[i] = Look(BlockMatchType.Horizontal, SHORTEST + i, 0);
            vertical[i] = Look(BlockMatchType.Vertical, 0, SHORTEST + i);
        }
        TShape = Look(BlockMatchType.TShape, 3, 3);
        LShape = Look(BlockMatchType.LShape, 3, 3);
        Square = Look(BlockMatchType.Square, 2, 2);
    }

    public int TShape { get; }
    public int LShape { get; }
    public int Square { get; }

    /// <summary>Lines count up to five.</summary>
    public int Horizontal(int length) => horizontal[length - SHORTEST];
    public int Vertical(int length) => vertical[length - SHORTEST];

    /// <summary>
    /// A shape missing from the table gets 0; for a square that means HasMatch never tries it.
    /// </summary>
    private static int Look(BlockMatchType type, int across, int down) =>
        GameTableManager.Instance.GetMatchData(type, [across, down])?.priority ?? 0;
}
