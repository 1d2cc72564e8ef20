/*
 * Plays one stage three times from one seed, each time advancing the app differently, and compares
 * wins, score and moves at the end.
 */
using Game.Tests.Puzzle;
using Game.Tools;

namespace Game.Tests.Tools;

/// <summary>The same seed gives the same game, whether frames are skipped, taken one by one or drawn.</summary>
public class SeededPlayTests
{
    private const short STAGE = 10010;
    private const int FRAMES_PER_PICTURE = 100;

    [Fact]
    public void PlaysAlikeSkippedSteppedAndDrawn()
    {
        string skipped = Play(isHeadless: true, (app, _) => app.StepToNext());
        string stepped = Play(isHeadless: true, (app, _) => app.Step());
        // Taking a picture every hundredth frame shows that drawing doesn't disturb the course of
        // the game.
        string drawn = Play(isHeadless: false, (app, frame) =>
        {
            app.Step();
            if (frame % FRAMES_PER_PICTURE == 0)
                Screenshot.Take(app, 270, 480).Dispose();
        });

        Assert.Equal(skipped, stepped);
        Assert.Equal(skipped, drawn);
    }

    private static string Play(bool isHeadless, Action<App, int> step)
    {
        using PlayedStage play = new(STAGE, seed: 5, isHeadless);
        // Counts calls of step, which are single frames only when the step is app.Step; StepToNext
        // may pass over several.
        for (int frame = 1; !play.IsOver; frame++)
            step(play.App, frame);
        PuzzleSimulateTask task = play.Task;
        return $"{task.CurrentAnalytics.mTotalSuccCount} won, {task.CurrentScore.score} points, {task.CurrentPerformMove} moves";
    }
}
