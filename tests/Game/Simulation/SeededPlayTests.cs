/*
 * Plays a stage three times with one seed and compares the outcomes as text. Play runs the stage
 * to its end with the given way of stepping and returns wins, points, moves and the final board
 * from Grid. A difference in any of them means that timing or drawing has influenced the game.
 */
using Game.Puzzle.Board;
using Game.Simulation;
using Tests.Game.Puzzle;

namespace Tests.Game.Simulation;

/// <summary>The same seed gives the same game, whether frames are skipped, taken one by one or drawn.</summary>
public class SeededPlayTests
{
    private const int FRAMES_PER_PICTURE = 100;

    [Theory]
    [InlineData(10010)]
    [InlineData(10057)]
    [InlineData(10096)]
    public void PlaysAlikeSkippedSteppedAndDrawn(short stage)
    {
        string skipped = Play(stage, isHeadless: true, (app, _) => app.StepToNext());
        string stepped = Play(stage, isHeadless: true, (app, _) => app.Step());
        string drawn = Play(stage, isHeadless: false, (app, frame) =>
        {
            app.Step();
            if (frame % FRAMES_PER_PICTURE == 0)
                Screenshot.Take(app, 270, 480).Dispose();
        });

        Assert.Equal(skipped, stepped);
        Assert.Equal(skipped, drawn);
    }

    private static string Play(short stage, bool isHeadless, Action<App, int> step)
    {
        using PlayedStage play = new(stage, seed: 5, isHeadless);
        // Frames count from 1, so the first picture is taken at frame 100, and a stage that ends
        // sooner is never drawn.
        for (int frame = 1; !play.IsOver; frame++)
            step(play.App, frame);
        PuzzleSimulateTask task = play.Task;
        return $"{task.CurrentAnalytics.mTotalSuccCount} won, {task.CurrentScore.score} points, "
            + $"{task.CurrentPerformMove} moves\n{Grid(play.Board)}";
    }

    private static string Grid(PuzzleBoard board)
    {
        var level = board.CurrentLevel;
        // Rows are written from y = 0 on, with 0 for a place without a tile, so a gap can't shift
        // the rest of its row.
        return string.Join('\n', Enumerable.Range(0, level.height).Select(y => string.Join(' ', Enumerable.Range(0, level.width)
            .Select(x => $"{board.GetCenterTile(x, y)?.TileData.index ?? 0}"))));
    }
}
