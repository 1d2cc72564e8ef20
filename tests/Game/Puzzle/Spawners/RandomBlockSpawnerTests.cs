/*
 * Checks which blocks a random spawner hands out for the cells of its group, without placing them
 * on the board.
 */
using Game.Puzzle.Levels;
using Game.Puzzle.Spawners;

namespace Tests.Game.Puzzle.Spawners;

public class RandomBlockSpawnerTests
{
    /// <summary>The level asks for so many of one block; the others fill up in turn, from the second on.</summary>
    [Theory]
    [InlineData(2, "GB", 6, "BBGGRR")]
    [InlineData(10, "GB", 4, "RRRR")]
    [InlineData(1, "G", 3, "GGR")]
    public void HidesTheMainBlockAmongOthers(int mainCount, string others, int cells, string expected)
    {
        using var board = new TestBoard(string.Join(' ', Enumerable.Repeat('.', cells)));
        Level level = board.Board.CurrentLevel;
        // The group covers the whole row, so a main count of 10 in 4 cells gives just 4.
        level.spawnerGroups[7] = [.. Enumerable.Range(0, cells)];
        level.spawners.Add(new RandomLevelSpawner
        {
            groupID = 7, mainBlockID = 'R', mainBlockCount = mainCount, subBlockIDs = [.. others.Select(letter => (int)letter)],
        });

        List<RandomBlockSpawner> spawners = RandomBlockSpawner.CreateRandomBlockSpawners(level, board.Board);
        // Sorted by letter, since only the numbers count and not the cells. With 2 R in 6 cells,
        // the other 4 are shared equally by G and B.
        string placed = string.Concat(Enumerable.Range(0, cells)
            .Select(x => (char)RandomBlockSpawner.CreateTileFromRandomSpawner(spawners, TileLayer.Center, x, 0)!.BlockID).Order());

        Assert.Equal(expected, placed);
    }
}
