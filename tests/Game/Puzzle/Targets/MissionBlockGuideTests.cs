using Game.Puzzle.Goals;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Targets;

namespace Tests.Game.Puzzle.Targets;

public class MissionBlockGuideTests
{
    /// <summary>The goal asks for g. The order of the targets is that of their letters.</summary>
    [Theory]
    [InlineData("R x g", 1, "g")] // goal pieces first
    [InlineData("R x gc", 1, "c")] // or what covers them
    [InlineData("R x B", 1, "x")] // then any obstacle
    [InlineData("R . ]", 1, "R")] // then colours
    [InlineData("R x g", 9, "gxR")]
    [InlineData(". . .", 1, "")]
    public void PicksWhatHelpsMost(string picture, int count, string expected)
    {
        using var board = new TestBoard(picture, TestPiece.Piece<ObstacleBlock>('g', TestPiece.Obstacle));
        board.Stage.CurrentScore.SetGoals(1, [new CollectBlockGoal { collect = 'g', amount = 3 }]);

        List<Tile> targets = new MissionBlockGuide().FoundTargetBlock(board.Board, count);

        Assert.Equal(expected, string.Concat(targets.Select(tile => (char)tile.BlockID)));
    }
}
