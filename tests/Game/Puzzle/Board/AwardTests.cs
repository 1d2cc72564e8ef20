/*
 * Checks the award for moves left over at a win: they are used up, the specials go off, and only
 * then does the stage get its result, whether or not the player skips the show.
 */
using Game.Puzzle.Board;

namespace Tests.Game.Puzzle.Board;

/// <summary>A stage is won with moves left.</summary>
public class AwardTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryMoveLeftBecomesASpecialThatGoesOff(bool isSkipped)
    {
        using TestBoard test = new("""
            R G B O
            G x O R
            B O R |
            """);
        GameTableManager.Instance.SystemConf = new SystemConfiguration { awardSpecialBlocks = ['*'] };
        test.Stage.SetLimit(3);

        test.Board.AwardSpecialBlocks();
        // A second call while the award is running must change nothing.
        test.Board.AwardSpecialBlocks();
        if (isSkipped)
            test.Board.AddPBCondition(PBCondiType.AwardSkiped);

        Assert.True(test.App.StepUntil(() => test.Stage.Result != null, seconds: 20));
        Assert.Equal(((short)1, 0), (test.Stage.Result, test.Stage.CurrentLimit));
        // No special may remain, for one that hadn't gone off would be an award lost. Input stays
        // closed, as the stage is over.
        Assert.DoesNotContain(test.Board.CenterLayer, tile => tile.IsAvailableSpecialBlock());
        Assert.False(test.Board.CurrentlyHandleInput());
        Assert.Empty(test.Errors);
    }
}
