namespace Game.Puzzle.Floor;

/// <summary>Four by four tiles: two floors, and the frame for every kind of neighbourhood.</summary>
public sealed class SimpleTileset(string name) : Tileset(name, 4, 4, 2)
{
    // By frame type; the first two are the floors.
    private static readonly byte[] s_Tiles =
    [
        0, 8, 2, 66, 130, 194, 19, 83, 3, 67, 131, 195, 11, 75, 139, 203, 10, 74, 138, 202, 18, 82, 146, 210,
        26, 90, 154, 218, 1, 65, 129, 193, 9, 73, 137, 201, 17, 81, 25, 89, 153, 217, 24, 27, 91, 155, 219, 16,
    ];

    public override float CornerReach => 40f / 220;
    public override float CornerSize => 100f / 220;

    public override TileCode GetEmpty(byte type) => new(s_Tiles[type]);
    public override TileCode GetSolid(int x, int y) => new(s_Tiles[((x ^ y) & 1) != 0 ? 1 : 0]);
}
