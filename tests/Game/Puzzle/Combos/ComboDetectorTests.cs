using Game.Puzzle.Combos;
using Game.Puzzle.Pieces.Obstacles;

namespace Tests.Game.Puzzle.Combos;

public class ComboDetectorTests
{
    [Theory]
    [InlineData("R G", null)]
    [InlineData("- R", typeof(SpecialBombWithColorCombo))]
    [InlineData("R -", typeof(SpecialBombWithColorCombo))]
    [InlineData("! R", null)] // a missile waits for a tap
    [InlineData("@ R", typeof(RainbowBombWithColorCombo))]
    [InlineData("- @ R", typeof(RainbowBombWithSpecialBombCombo))]
    [InlineData("- x", null)] // the obstacle can't move
    [InlineData("- m", typeof(SpecialBombWithObstacleCombo))]
    public void KnowsWhatTwoPiecesDo(string picture, Type? combo)
    {
        using var board = new TestBoard(picture,
            TestPiece.Piece<ObstacleBlock>('m', TestPiece.Obstacle with { moveCheck = 1 }));

        Assert.Equal(combo, new ComboDetector().GetCombo(board.At(0, 0)!, board.At(1, 0)!)?.GetType());
    }
}
