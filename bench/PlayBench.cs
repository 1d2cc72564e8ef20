using Game.Shell;
using Game.Stage;
using Game.Tools;

namespace Bench;

/// <summary>
/// Memory while stage after stage is played and drawn: what is left of earlier ones, how much is used up on the way,
/// and whether the game ever stumbles when it tidies up.
/// </summary>
public sealed class PlayBench : IBench
{
    private const short FIRST_STAGE = 10012;
    private const int STAGES = 8;
    private const int FILLING = 2;
    private const float PATIENCE = 600;

    /// <summary>Milliseconds that a busy frame leaves free at 60 pictures a second.</summary>
    private const double LONGEST_STOP = 12;
    private const double MOST_GROWTH = 1.1;

    public string Name => "play";

    public void Run(TextWriter output)
    {
        using App app = new(seed: 4) { IsHeadless = false, LogSink = (_, _) => { } };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 540, 960);
        if (window == null)
        {
            output.WriteLine("no off-screen display");
            return;
        }
        GameSceneManager.Instance.Initialize();
        Node tools = new("tools", app.Root) { Kept = true };
        tools.Add<AutoPlayer>();
        tools.Add<PuzzleKickStart>().stageId = FIRST_STAGE;

        Figures figures = new(), begin = new();
        // Pools and caches fill up in the first two stages, but these mustn't stumble either.
        for (int i = 0; i < FILLING; i++)
            PlayStage(app, begin);
        figures.LongestStop = begin.LongestStop;
        figures.FullCollections = begin.FullCollections;
        double first = Left();
        for (int i = FILLING; i < STAGES; i++)
            PlayStage(app, figures);
        double growth = Left() / first;
        output.WriteLine($"{figures.Bytes / 1024 / figures.Seconds:f0} KB used up in a second of play");
        output.WriteLine($"{figures.FullCollections} full collections, {figures.LongestStop:f1} ms the longest stop to tidy up, at most {LONGEST_STOP:f0}: "
            + (figures.LongestStop <= LONGEST_STOP ? "good" : "IT STUMBLES"));
        output.WriteLine($"{growth:f2} times the memory after {STAGES} stages as after {FILLING}, at most {MOST_GROWTH}: "
            + (growth <= MOST_GROWTH ? "good" : "IT GROWS"));
    }

    private static void PlayStage(App app, Figures figures)
    {
        PuzzleStageManager stage = PuzzleStageManager.Instance;
        app.StepUntil(() => stage.IsPlayersTurn && !stage.HasResult, PATIENCE);
        double begin = app.Now(Clock.Ui);
        int collections = GC.CollectionCount(2);
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        while (!stage.HasResult && app.Now(Clock.Ui) < begin + PATIENCE)
        {
            TimeSpan paused = GC.GetTotalPauseDuration();
            TimeSpan worked = ThreadTime.Now;
            app.Step();
            // A stop lasts longer when other programs want the processor, and the frame's own work is none.
            double stop = Math.Min(
                (GC.GetTotalPauseDuration() - paused).TotalMilliseconds, (ThreadTime.Now - worked).TotalMilliseconds);
            figures.LongestStop = Math.Max(figures.LongestStop, stop);
        }
        figures.Seconds += app.Now(Clock.Ui) - begin;
        figures.FullCollections += GC.CollectionCount(2) - collections;
        figures.Bytes += GC.GetAllocatedBytesForCurrentThread() - bytes;
    }

    private static long Left() => GC.GetTotalMemory(forceFullCollection: true);

    private sealed class Figures
    {
        public double Seconds;
        public double Bytes;
        public double LongestStop;
        public int FullCollections;
    }
}
