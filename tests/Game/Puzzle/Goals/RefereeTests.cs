using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Pieces.Obstacles;

namespace Tests.Game.Puzzle.Goals;

/// <summary>Two boards, each of which wants two x destroyed and the plant v gone.</summary>
public sealed class RefereeTests : IDisposable
{
    private readonly TestBoard[] boards = [Board(), Board()];
    private readonly PuzzleBoardScroller scroller;
    private readonly Referee referee = new();

    public RefereeTests()
    {
        scroller = new Node("boards", boards[1].App.Root).Add<PuzzleBoardScroller>();
        scroller.PuzzleBoards.AddRange(boards.Select(board => board.Board));
        referee.Start(scroller, LimitType.Moves, 10);
        referee.TakeGoals();
    }

    /// <param name="play">x: one destroyed; v: all plants gone; >: on to the next board; !: a climber is at the top.</param>
    [Theory]
    [InlineData("x", 1, Ruling.PlayOn)]
    [InlineData("x", 0, Ruling.LimitOut)]
    [InlineData("xx", 1, Ruling.PlayOn)]
    [InlineData("xxv", 1, Ruling.NextBoard)]
    [InlineData("xxv", 0, Ruling.LimitOut)]
    [InlineData("xxxxv>v", 1, Ruling.PlayOn)] // what was too much on the first board is none for the second
    [InlineData("xxv>xx", 1, Ruling.PlayOn)] // nor are the plants gone from both
    [InlineData("xxv>xxv", 1, Ruling.Won)]
    [InlineData("xxv>xxv", 0, Ruling.Won)]
    [InlineData("xxv>x!xv", 1, Ruling.NextBoard)] // too late
    public void Judges(string play, int left, Ruling ruling)
    {
        Play(play);
        referee.SetLimit(left, isAwarding: false);

        Assert.Equal(ruling, referee.Judge(referee.IsLimitOut));
        Assert.Equal(ruling == Ruling.Won && left > 0, referee.EndsInAward);
    }

    [Theory]
    [InlineData("xxxx", 2)]
    [InlineData("xxxx>", 2)]
    [InlineData("xx>x", 3)]
    [InlineData("xx>xxx", 4)]
    public void ShowsTheGoalsOfAllBoardsAsOne(string play, int shown)
    {
        Play(play);

        Assert.Equal(shown, referee.Score.GetTotalCollectBlockAmount('x', isBaseID: true));
    }

    [Fact]
    public void KnowsWhyAStageWasLost()
    {
        Assert.True(referee.AllowsReshuffle(mostInARow: 1));
        referee.CountReshuffle();
        Assert.False(referee.AllowsReshuffle(mostInARow: 1));
        referee.Lose();
        Assert.Equal(Defeat.NoMove, referee.Defeat);

        referee.Extend(5);
        referee.Lose();
        Assert.Equal(Defeat.Overrun, referee.Defeat);
    }

    [Fact]
    public void ASkillIsChargedByItsBlocksAndSpentWhole()
    {
        SkillCharge skill = new(needed: 3, ['x', 'x']);
        skill.Count('v');
        skill.Count('x');
        Assert.False(skill.Use());
        skill.Count('x');
        Assert.Equal(3, skill.Collected);
        Assert.True(skill.Use());
        Assert.Equal((0, 1), (skill.Collected, skill.Uses));
    }

    public void Dispose()
    {
        foreach (TestBoard board in boards)
            board.Dispose();
    }

    private static TestBoard Board() => new("x v", level => level.goals.AddRange(
    [
        new CollectBlockGoal { collect = 'x', amount = 2 }, new DestroyAllProliferationGoal { collect = 'v' },
    ]), kinds: TestPiece.Piece<ObstacleBlock>('v', TestPiece.Obstacle));

    private void Play(string play)
    {
        foreach (char step in play)
        {
            switch (step)
            {
                case 'x':
                    referee.Score.GoalCollectCount('x', 'x');
                    break;
                case 'v':
                    scroller.GetCurPhaseBoard()!.CurrentLevel.goals.OfType<DestroyAllProliferationGoal>().Single().completed = true;
                    break;
                case '>':
                    scroller.NextPhase(null);
                    break;
                case '!':
                    referee.Lose();
                    break;
            }
        }
    }
}
