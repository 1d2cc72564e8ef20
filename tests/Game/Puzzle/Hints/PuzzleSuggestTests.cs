/*
 * Draws small boards, starts the suggestion at once, steps the headless app and reads back what
 * the board proposes. A hint is a map from tiles to directions: the piece to move carries Left or
 * Right, its partners carry Center. Where nothing can be proposed the stage must count one
 * reshuffle instead. The last test uses a real stage and checks the special swaps that the same
 * suggestion object has gathered.
 */
using Game.Puzzle.Pieces;

namespace Tests.Game.Puzzle.Hints;

/// <summary>After a while of quiet the best move shows itself; a board without any asks to be mixed.</summary>
public class PuzzleSuggestTests
{
    /// <summary>
    /// Cells are column,row from the top left. In the first picture the R at 1,1 goes left to 0,1
    /// and closes a column with the reds at 0,0 and 0,2; with the wall between those two cells the
    /// same step is barred.
    /// </summary>
    [Theory]
    [InlineData("the piece that moves and those that it meets", """
        R G B G
        G R O P
        R B P O
        """, "1,1 Left; 0,0 Center; 0,2 Center")]
    [InlineData("four rather than three", """
        R G B G G
        G R O P P
        R B G O P
        R O P G O
        """, "1,1 Left; 0,0 Center; 0,2 Center; 0,3 Center")]
    [InlineData("a special block before all else", """
        R G B G
        G R O P
        R B P -
        """, "3,2 Center")]
    [InlineData("into an empty cell", """
        R . R R
        x x x x
        """, "0,0 Right; 2,0 Center; 3,0 Center")]
    [InlineData("a wall stands in the way", """
        R  G B
        G] R O
        R  B P
        """, "")]
    public void Hints(string rule, string picture, string expected)
    {
        using TestBoard test = new(picture);

        test.Board.CurrentSuggest.StartSuggestedMatch(0);
        test.App.Step(100);

        string hint = string.Join("; ", test.Board.CurrentSuggest.SuggestedMatch
            .Select(tile => $"{tile.Key.mX},{tile.Key.mY} {tile.Value}"));
        Assert.True(expected == hint, $"{rule}: {hint}");
        // An empty expectation thus asks for two things: no hint, and exactly one mix of the
        // board.
        Assert.Equal(expected == "" ? 1 : 0, test.Stage.Reshuffles);
    }

    [Fact]
    public void NoHintComesIntoABlast()
    {
        using TestBoard test = new("""
            R G B G
            G R O P
            R B P -
            """);
        test.Board.CurrentSuggest.StartSuggestedMatch(0);
        test.App.Step(70);

        // The input comes before the hint has shown, so the count must still be zero ten steps
        // later.
        test.Board.SimulatorInput();
        test.App.Step(10);

        Assert.Equal(0, test.Stage.Hints);
    }

    /// <summary>Without a partner in the game's own table a rainbow is no move, and a board that has no other is mixed.</summary>
    [Fact]
    public void ARainbowGoesWithEverythingThatHasAColour()
    {
        const int RAINBOW = 1107;
        using PlayedStage play = new(stage: 10001, seed: 1);
        while (!play.IsAtRest)
            play.Step();
        foreach (int colored in GameTableManager.Instance.GetBlockIndexByType(BlockType.Normal))
        {
            // Both cells are filled anew for each colour and lie side by side, so the pair is a
            // possible swap. The check below compares the tiles themselves, so a rainbow swap
            // elsewhere on the stage can't satisfy it.
            Tile rainbow = play.Board.CreateTileFromIndex(3, 3, RAINBOW)!;
            Tile partner = play.Board.CreateTileFromIndex(4, 3, colored)!;

            play.Board.CurrentSuggest.OnDetectPossibleSwaps();

            Assert.True(play.Board.CurrentSuggest.GetMatchableSpecialSwaps()
                .Exists(swap => swap.tileA == rainbow && swap.tileB == partner), $"Block {colored}");
        }
    }
}
