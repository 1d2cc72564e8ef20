using Game.Puzzle.Board;

namespace Tests.Game.Puzzle.Pieces;

/// <summary>Each stage with obstacles is played once. Whatever its pieces hold, they let go of it before the next move.</summary>
public class EveryStageTests
{
    /// <summary>What a board keeps for good.</summary>
    private const PBCondiType LASTING = PBCondiType.AccumulEmptyTiles;

    [Theory]
    [InlineData(10029, 10048)]
    [InlineData(10049, 10066)]
    [InlineData(10067, 10084)]
    [InlineData(10085, 10100)]
    public void NothingStaysHeld(short first, short last)
    {
        for (short stage = first; stage <= last; stage++)
        {
            using PlayedStage play = new(stage, seed: 8);
            while (!play.IsOver)
            {
                play.Step();
                if (play.IsAtRest)
                    Assert.False(play.Board.HasPBCondition(~LASTING), $"Stage {stage}: {play.Board.DescribeConditions()}");
            }
            Assert.Equal((stage, 0), (stage, play.Task.StuckCount));
            Assert.Empty(play.Errors);
        }
    }
}
