using Game.Puzzle.Floor;

namespace Scenes;

/// <summary>Floors and frames: a large board with steps and holes, and small ones that touch at corners only.</summary>
public sealed class BoardFloorScene : VisualScene
{
    protected override void Build(Node root)
    {
        Add(root, 80, """
            ..#####..
            .#######.
            #########
            ####.####
            #########
            ##..###.#
            ##..#####
            #########
            .#######.
            """);
        Add(root, -750, """
            #..##.##
            .##.##.#
            """);
    }

    private static void Add(Node root, float y, string picture)
    {
        string[] rows = picture.Split('\n');
        TileGrid grid = new(rows[0].Length, rows.Length, false);
        for (int row = 0; row < rows.Length; row++)
        {
            for (int column = 0; column < rows[0].Length; column++)
                grid[rows.Length - 1 - row, column] = rows[row][column] == '#';
        }
        TileGridMesh floor = TileGridMesh.CreateInstance(() => new SimpleTileset("simple_1"), grid, borderH: true, borderV: true);
        floor.Node.SetParent(root);
        floor.Node.Scale = new Vector2(PuzzleBackground.gridW);
        floor.Node.Position = new Vector2(grid.m_TilesX * -0.5f, grid.m_TilesY * -0.5f) * PuzzleBackground.gridW + new Vector2(0, y);
    }
}
