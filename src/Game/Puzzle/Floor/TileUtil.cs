namespace Game.Puzzle.Floor;

/// <summary>Which piece of frame fits a cell beside the board, after its eight neighbours.</summary>
public static class TileUtil
{
    private const int NORTH = 64, WEST = 16, EAST = 8, SOUTH = 2;
    private const int NORTH_WEST = 128, NORTH_EAST = 32, SOUTH_WEST = 4, SOUTH_EAST = 1;

    // The neighbourhoods in the order of their types, which begin at 2: 0 needs no frame and 1 is a floor.
    private static readonly byte[] Masks =
    [
        16, 64, 8, 2, 66, 24, 18, 80, 72, 10, 50, 81, 76, 138, 48, 65, 12, 130, 17, 68, 136, 34, 49, 69, 140, 162,
        4, 128, 32, 1, 132, 160, 33, 5, 36, 129, 133, 164, 161, 37, 165, 74, 26, 82, 88, 90,
    ];

    private static readonly byte[] s_Types = BuildTypes();

    public static byte GetType(int mask) => s_Types[mask];

    /// <summary>The neighbourhood of a cell that the board touches at one corner only.</summary>
    public static int CornerMask(int dx, int dy) =>
        dy < 0 ? (dx < 0 ? NORTH_WEST : NORTH_EAST) : (dx < 0 ? SOUTH_WEST : SOUTH_EAST);

    /// <summary>A corner neighbour shows only where neither side next to it belongs to the board.</summary>
    private static int Reduce(int mask)
    {
        if ((mask & (NORTH | WEST)) != 0)
            mask &= ~NORTH_WEST;
        if ((mask & (NORTH | EAST)) != 0)
            mask &= ~NORTH_EAST;
        if ((mask & (SOUTH | WEST)) != 0)
            mask &= ~SOUTH_WEST;
        if ((mask & (SOUTH | EAST)) != 0)
            mask &= ~SOUTH_EAST;
        return mask;
    }

    private static byte[] BuildTypes()
    {
        byte[] types = new byte[256];
        for (int mask = 1; mask < types.Length; mask++)
            types[mask] = (byte)(Array.IndexOf(Masks, (byte)Reduce(mask)) + 2);
        return types;
    }
}
