/*
 * Checks how many pieces a spawner drops into a row with three empty cells between two D's. Board
 * sets the two limits, and each start of gravity followed by Settle is one chance to drop.
 */
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Resume;

namespace Tests.Game.Puzzle.Spawners;

/// <summary>D is what drops in.</summary>
public class AssignmentSpawnerTests
{
    private static readonly TestPiece Dropped = TestPiece.Piece<ObstacleBlock>('D', TestPiece.Obstacle with { moveCheck = 1 });

    /// <summary>
    /// The expected number leaves out the two D's of the picture, but the first limit counts them:
    /// with 3 at a time there is room for just one more.
    /// </summary>
    [Theory]
    [InlineData(3, 10, 1)] // few at the same time
    [InlineData(10, 2, 2)] // so many in a phase
    [InlineData(10, 10, 3)] // as many as there is room for
    public void KeepsItsLimits(int atOnce, int inPhase, int expected)
    {
        using TestBoard test = Board(atOnce, inPhase);

        test.Board.StartApplyGravityWaitAsync();
        test.Settle();
        test.Board.StartApplyGravityWaitAsync();
        test.Settle();

        Assert.Equal(2 + expected, test.Board.CollectTilesByID('D', isBaseID: false).Count);
    }

    [Fact]
    public void AStoredStageRemembersWhatDropped()
    {
        using TestBoard test = Board(10, 2);
        test.Board.StartApplyGravityWaitAsync();
        test.Settle();
        LevelCache stored = new();
        test.Board.SaveLevelCache(stored);

        test.Board.LoadLevelFromCache(stored);
        // Two have dropped, so four stand here and three after this. A count lost in loading would
        // let new ones in.
        test.Find<ObstacleBlock>().Destroy(isExplosion: false, isScore: false);
        test.Board.StartApplyGravityWaitAsync();
        test.Settle();

        Assert.Equal(3, test.Board.CollectTilesByID('D', isBaseID: false).Count);
    }

    private static TestBoard Board(int atOnce, int inPhase) => new("D . . . D", level =>
    {
        level.spawnerGroups[1] = [1, 2, 3];
        level.spawners.Add(new AssignmentLevelSpawner { groupID = 1, blockID = 'D', activityLimitCount = atOnce, maxSpawnCount = inPhase });
    }, 1, Dropped);
}
