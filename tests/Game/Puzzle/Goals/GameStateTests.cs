using Game.Puzzle.Goals;
using Game.Puzzle.Pieces.Obstacles;

namespace Tests.Game.Puzzle.Goals;

public class GameStateTests
{
    /// <summary>Two pieces of one family: b is the base of v.</summary>
    private static TestBoard Board() => new("b v",
        TestPiece.Piece<ObstacleBlock>('b', TestPiece.Obstacle),
        TestPiece.Piece<ObstacleBlock>('v', TestPiece.Obstacle with { baseID = 'b' }));

    [Theory]
    [InlineData('b', true, 2, "bv", true)]
    [InlineData('v', true, 2, "bv", true)] // a variant stands for its family
    [InlineData('v', false, 1, "b", false)]
    [InlineData('v', false, 1, "v", true)]
    [InlineData('b', true, 0, "", false)] // nothing wanted is still something to do
    public void CountsWhatAGoalAsksFor(char collect, bool isBase, int amount, string destroyed, bool isComplete)
    {
        using TestBoard board = Board();
        CollectObstacleBlockGoal goal = new() { collect = collect, isBase = isBase, amount = amount };
        board.Board.CurrentLevel.goals.Add(goal);
        GameState state = new();
        state.SetGoals(1, board.Board.CurrentLevel.goals);

        foreach (char piece in destroyed)
            state.GoalCollectCount(piece, 'b');

        Assert.Equal(isComplete, state.CheckCollectGoalsComplete(board.Board.CurrentLevel));
        Assert.Equal(destroyed.Length, isBase ? state.GetTotalCollectBlockAmount(collect, isBase) : destroyed.Length);
    }

    [Fact]
    public void TwoGoalsOfOneFamilyShareTheirCount()
    {
        using TestBoard board = Board();
        GameState state = new();
        state.SetGoals(1, [new CollectBlockGoal { collect = 'b', amount = 5 }, new CollectBlockGoal { collect = 'v', amount = 5 }]);

        state.GoalCollectCount('v', 'b');

        Assert.Equal(1, state.GetCollectBlockAmount('b', isBaseID: true));
        Assert.Equal(1, state.GetCollectBlockAmount('v', isBaseID: true));
    }

    [Fact]
    public void ABlockThatIsWantedNoMoreServesNoGoal()
    {
        using TestBoard board = Board();
        GameState state = new();
        state.SetGoals(1, [new CollectBlockGoal { collect = 'b', amount = 1 }]);

        string served = "";
        for (int i = 0; i < 3; i++)
        {
            state.GoalCollectCount('b', 'b');
            served += state.TryGoalCollectable('b', 'b', out _) ? "y" : "n";
        }

        Assert.Equal("ynn", served);
    }
}
