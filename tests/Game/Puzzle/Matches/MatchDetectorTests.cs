/*
 * Draws a board, runs a detector over it and compares each match in one line of text: extent,
 * centre and the special block it makes. The ordinary pass also flags the tiles it takes, and
 * these flags must agree with the matches. The look-ahead detectors are created by type and must
 * leave no flags behind.
 */
using Game.Puzzle.Matches;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Specials;

namespace Tests.Game.Puzzle.Matches;

/// <summary>What one pass finds on a board at rest: extent, centre and special block of each match.</summary>
public class MatchDetectorTests
{
    /// <summary>
    /// A line gives up five tiles at most to one match: of eight, the first five centre on 2 and
    /// the other three on 6, while of six the last one is left over. With an even number the centre
    /// is the right one of the middle two. The last picture shows that matches come by rank and not
    /// by place, the square before the line above it.
    /// </summary>
    [Theory]
    [InlineData("R R R", "3x0 at 1,0")]
    [InlineData("R R R R", "4x0 at 2,0 makes |")]
    [InlineData("R R R R R R", "5x0 at 2,0 makes @")]
    [InlineData("R R R R R R R R", "5x0 at 2,0 makes @; 3x0 at 6,0")]
    [InlineData("R R x R", "")]
    [InlineData("R Rc R", "")]
    [InlineData("R R\nR R", "2x2 at 0,0 makes !")]
    [InlineData("R R R\n. R .\n. R .", "3x3 at 1,0 makes *")]
    [InlineData(". . R\nR R R\n. . R", "3x3 at 2,1 makes *")]
    [InlineData("R . .\nR . .\nR R R", "3x3 at 0,2 makes *")]
    [InlineData(". R .\nR R R\n. R .", "3x3 at 1,1 makes *")]
    [InlineData("R R R\nG G .\nG G B", "2x2 at 0,1 makes !; 3x0 at 1,0")]
    public void FindsMatches(string picture, string expected)
    {
        using TestBoard board = new(picture);

        List<Match> matches = board.Board.DetectMatchesFromLevel();

        Assert.Equal(expected, string.Join("; ", matches.Select(Describe)));
        int marked = board.Board.CenterLayer.Count(tile => tile?.HasFlag(TileFlags.Matching) == true);
        // Equal sums mean that no tile is counted in two matches and none is flagged without
        // belonging to one.
        Assert.Equal(matches.Sum(match => match.tileObjects.Count), marked);
    }

    [Fact]
    public void AShieldKeepsAMatchPlain()
    {
        using TestBoard board = new("R R R R");
        // Without the shield these four would make a | as above; one shielded tile is enough to
        // leave priority -1 and no block.
        board.At(1, 0)!.CurrentShield = 1;

        Match match = Assert.Single(board.Board.DetectMatchesFromLevel());

        Assert.Equal((-1, 0), (match.priority, match.matchBlock));
    }

    /// <summary>The detectors for boards that aren't played yet take whole lines, and leave the tiles unmarked.</summary>
    [Theory]
    [InlineData(typeof(HorizontalRegenMatchDetector), "R R R R R R\nG G G . . .", "6x0 at 3,0 makes @")]
    [InlineData(typeof(VerticalRegenMatchDetector), "G\nG\nG\nR", "0x3 at 0,1")]
    [InlineData(typeof(SwapSpecialMatchDetector), "- | R -\nR R - R", "0x0 at 0,0 makes +")]
    [InlineData(typeof(SwapSpecialMatchDetector), "- R\n| -", "0x0 at 0,0 makes +")]
    public void LooksAheadWithoutMarks(Type detector, string picture, string expected)
    {
        using TestBoard board = new(picture,
            TestPiece.Piece<SpecialBomb>('+', TestPiece.Special with { matching = 9, recipe = ['-', '|'] }));
        // The + has both blocks in its recipe. In the last picture the | touches a - above and
        // another to its right, yet a single match comes out, at 0,0.
        board.Board.CurrentLevel.availableColors.Add(BlockColor.Red);

        List<Match> matches = ((MatchDetector)Activator.CreateInstance(detector)!).DetectMatches(board.Board);

        Assert.Equal(expected, string.Join("; ", matches.Select(Describe)));
        Assert.DoesNotContain(board.Board.CenterLayer, tile => tile?.HasFlag(TileFlags.Matching) == true);
    }

    /// <summary>
    /// An extent of 0 means that the match doesn't run that way, so 4x0 is a plain row. Block ids
    /// on these boards are the signs of the picture, which is why the cast gives a readable name.
    /// </summary>
    private static string Describe(Match match) =>
        $"{match.matchCounts[0]}x{match.matchCounts[1]} at {match.centerX},{match.centerY}"
        + (match.IsMatchCompleted() ? $" makes {(char)match.matchBlock}" : "");
}
