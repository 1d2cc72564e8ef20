/*
 * Checks that hits on a generator turn colour blocks into copies, up to the limit in the level.
 * Hits only order the copies; they are made when the test invokes the board's rearrange event by
 * hand.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces.Obstacles;

namespace Tests.Game.Puzzle.Spawners;

/// <summary>The generator N makes two copies k whenever it is hit.</summary>
public class GeneratorBlockSpawnerTests
{
    [Theory]
    [InlineData(1, 10, 2)]
    [InlineData(2, 10, 4)]
    [InlineData(2, 3, 3)] // never more than the level allows
    public void MakesCopiesOfColourBlocks(int hits, int most, int expected)
    {
        using TestBoard test = new("N R G B R G B", level =>
        {
            // Lists as available the colours that TestBoard gave a probability.
            foreach (BlockColor color in level.availableProbs.Keys)
                level.availableColors.Add(color);
            level.spawners.Add(new GeneratorLevelSpawner { groupID = 1, blockID = 'N', maxSpawnCount = most });
        }, 1,
            TestPiece.Piece<GeneratorBlock>('N', TestPiece.Obstacle with { transitionStep = 2, cloneBlockID = 'k', cloneBlockCount = 2 }),
            TestPiece.Piece<ObstacleBlock>('k', TestPiece.Obstacle));
        var generator = test.Find<GeneratorBlock>();
        for (int i = 0; i < hits; i++)
            generator.ExplodeDamage(1, isBooster: false);

        test.Board.GetEvent<LevelRearrangePostEvent>()!.Invoke(false);

        Assert.Equal(expected, test.Board.CollectTilesByID('k', isBaseID: false).Count);
        // The generator is finished only if the limit was reached: two hits ask for 4 copies, a
        // limit of 3 cuts that short, a limit of 10 doesn't.
        Assert.Equal(expected == most, generator.IsTerminated);
    }
}
