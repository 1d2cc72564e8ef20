/*
 * Sends the figure over the board by steps or by a jump, and checks where it stands, how many
 * rounds it counted and that it reports its arrival once.
 */
using Game.Events.Marble;
using Game.Tools;
using static Game.Events.Marble.UIEventMarble_Piece.BehaviorType;

namespace Tests.Game.Events;

/// <summary>The figure on its board of eighteen fields.</summary>
public sealed class MarbleTests : AppTest
{
    /// <summary>
    /// Places run from 0 to 17 and wrap: 16 + 3 is 19, so the figure stands on 1 with one round.
    /// Going back from 0 by 2 leads to 16 and counts no round.
    /// </summary>
    [Theory]
    [InlineData(16, MOVE_FOWARD, 3, false, 1, 1)]
    [InlineData(0, MOVE_FOWARD, 6, false, 6, 0)]
    [InlineData(0, MOVE_BACK, 2, false, 16, 0)]
    [InlineData(1, MOVE_FOWARD, 12, true, 13, 0)]
    [InlineData(10, MOVE_BACK, 6, true, 4, 0)]
    [InlineData(17, MOVE_FOWARD, 1, true, 0, 1)]
    public void TheFigureGoesItsWay(int from, UIEventMarble_Piece.BehaviorType way, int fields, bool isJump, int to, int rounds)
    {
        LoadedGame.Prepare();
        UIEventMarblePopup board = UIManager.Instance.OpenModalWindow<UIEventMarblePopup>()!;
        int counted = 0, arrivals = 0;
        board.mPiece.Initialized(board.mPostionCells, () => counted++);
        // The cells must be known before the figure can be put on one.
        board.mPiece.InitializedPos(from);
        if (isJump)
            board.mPiece.PlayJump(way, fields, () => arrivals++);
        else
            board.mPiece.PlayMove(way, fields, () => arrivals++);

        app.StepFor(4);

        Assert.Equal((to, rounds, 1), (board.mPiece.Place, counted, arrivals));
        // The place is only a number, so the figure itself must also stand on that cell.
        Assert.Equal(board.mPostionCells[to].WorldPosition, board.mPiece.Node.WorldPosition);
    }
}
