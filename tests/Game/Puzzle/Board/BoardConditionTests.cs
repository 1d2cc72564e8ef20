/*
 * Checks how holds close the board to input and what a reload does to work still going on. A
 * BoardHold closes the board until it is disposed of, and several may overlap. CloseLevel followed
 * by LoadLevel begins a new game on the same board object, so holds, routines and moves of the old
 * game must lose their effect on it.
 */
using Game.Puzzle.Board;

namespace Tests.Game.Puzzle.Board;

/// <summary>Input stays closed while anybody holds the board, and opens however the holder ends.</summary>
public class BoardConditionTests
{
    [Fact]
    public void TheLastHolderOpensTheBoard()
    {
        using TestBoard test = new("R G B");
        BoardHold first = test.Board.Hold(PBCondiType.Rearranging);
        BoardHold second = test.Board.Hold(PBCondiType.Rearranging);

        first.Dispose();
        // Disposing of the same hold twice must count once, or it would let go of the second
        // holder's claim as well.
        first.Dispose();
        Assert.False(test.Board.CurrentlyHandleInput());

        second.Dispose();
        Assert.True(test.Board.CurrentlyHandleInput());
    }

    [Fact]
    public void AStoppedRoutineLetsGo()
    {
        using TestBoard test = new("R G B");
        Routine routine = test.Board.Run(HoldForever(test.Board));
        // No frame has run yet: Run itself carries the routine to its first wait, so the hold is
        // already taken.
        Assert.False(test.Board.CurrentlyHandleInput());

        // Stopping must also leave the routine's using block, for its wait never ends by itself.
        routine.Stop();

        Assert.True(test.Board.CurrentlyHandleInput());
    }

    [Fact]
    public void AHoldFromBeforeALoadDoesNotOpenTheNewBoard()
    {
        using TestBoard test = new("R G B");
        BoardHold old = test.Board.Hold(PBCondiType.Rearranging);
        test.Board.CloseLevel();
        test.Board.LoadLevel(test.Board.CurrentLevel.id);
        using BoardHold current = test.Board.Hold(PBCondiType.Rearranging);

        // The old hold has the same condition as the current one, but belongs to the closed game
        // and must not take away the new game's claim.
        old.Dispose();

        Assert.True(test.Board.CurrentlyRearranging());
    }

    /// <summary>Whatever the board is doing when the player starts over, nothing of it reaches the new game.</summary>
    [Fact]
    public void AGameStartedOverInTheMiddleOfAMovePlaysOn()
    {
        const string PICTURE = """
            R G G G O
            G B * - B
            O R G B R
            """;
        // Starts over at 40 moments, from frame 0 to 117, so that the reload meets the swap, the
        // explosion and the fall.
        for (int frames = 0; frames < 120; frames += 3)
        {
            using TestBoard test = new(PICTURE, refill: true);
            // The swap brings G to the corner and makes a row of four.
            test.Board.MoveOnto(test.At(0, 0)!, test.At(0, 1)!);
            test.App.Step(frames);

            test.Board.CloseLevel();
            test.Board.LoadLevel(test.Board.CurrentLevel.id);
            string fresh = test.Draw();
            test.App.Step(100);

            // Nothing of the old move may stir the new board in 100 frames; the swap after it
            // shows that the board isn't simply dead.
            Assert.Equal(fresh, test.Draw());
            test.Swap(2, 1, 3, 1);
            Assert.NotEqual(fresh, test.Draw());
        }
    }

    /// <summary>What the player had begun in the old game is no move of the new one: no obstacle may act for it.</summary>
    [Fact]
    public void AGameStartedOverInTheMiddleOfACascadeHasNoMoveYet()
    {
        const string PICTURE = """
            # # R #
            # # G #
            # # G #
            R R O G
            """;
        for (int frames = 0; frames < 150; frames += 3)
        {
            using TestBoard test = new(PICTURE);
            // The swap puts G under the two others in the third column. When they are gone, R
            // falls down beside the two in the bottom row, and a second match follows.
            test.Board.MoveOnto(test.At(2, 3)!, test.At(3, 3)!);
            test.App.Step(frames);
            test.Board.CloseLevel();
            test.Board.LoadLevel(test.Board.CurrentLevel.id);
            List<bool> settled = [];
            test.Board.GetEvent<LevelRearrangeEndEvent>()!.AddListener(settled.Add);

            // This explosion is no move of the player, so the board must come to rest once, report
            // false and leave the turn counter at 0.
            test.Board.ExplodeGeneratedBooster([test.At(0, 3)!], delay: 0, explodeCount: 1, isNearExplodeMatch: false, null);
            test.Settle();

            Assert.Equal([false], settled);
            Assert.Equal(0, test.Board.CurrentTurnAccumulNumber);
        }
    }

    /// <summary>
    /// Holds the board until the routine is stopped, as its condition never comes true.
    /// </summary>
    private static IEnumerator<Wait> HoldForever(PuzzleBoard board)
    {
        using BoardHold hold = board.Hold(PBCondiType.Rearranging);
        yield return Wait.Until(() => false);
    }
}
