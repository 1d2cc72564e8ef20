using Game.Puzzle.Board;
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
        string drawn = Play(isHeadless: false, (app, frame) =>
        {
            app.Step();
            if (frame % FRAMES_PER_PICTURE == 0)
                Screenshot.Take(app, 270, 480).Dispose();
        });

        Assert.NotEmpty(skipped);
        Assert.Equal(skipped, stepped);
        Assert.Equal(skipped, drawn);
    }

    private static string Play(bool isHeadless, Action<App, int> step)
    {
        using App app = new(seed: 5) { IsHeadless = isHeadless };
        LoadedGame.Prepare();
        new Node("boards", app.Root).Add<PuzzleBoardScroller>();
        PuzzleSimulator simulator = PuzzleSimulator.Instance;
        simulator.CurrentConfig = new PuzzleSimulatorConfig { mLogSavePath = Path.Combine(Path.GetTempPath(), "seeded-plays") };
        simulator.mPSimulateTasks =
        [
            new PuzzleSimulateTask
            {
                CurrentProperty = new PuzzleSimulateProperty
                {
                    mStageStepType = StageStepType.Single,
                    mStageLimitTurnType = StageLimitTurnType.Limit,
                    mStageStepRange = [STAGE],
                },
            },
        ];
        string result = "";
        simulator.Played.Add(play => result = $"{play.Result}, {play.Task.CurrentScore.score} points, {play.Task.CurrentPerformMove} moves");
        simulator.StartEvent();
        for (int frame = 1; result == "" && frame < 100_000; frame++)
            step(app, frame);
        return result;
    }
}
