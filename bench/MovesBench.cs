/*
 * Plays five board sizes in turn, each in a headless app of its own with the same seed, and writes
 * speed and memory per move. PlayTo does the stepping, first through the warm-up and then through
 * the measured moves.
 */
using Game.Simulation;

namespace Bench;

/// <summary>How many whole moves a second the automatic player makes on one core: swap, cascades, refill, hint search.</summary>
public sealed class MovesBench : IBench
{
    private const int WANTED = 1000;
    private const int MOVES = 3000;
    private const int WARM_UP = 600;
    private static readonly (int Width, int Height)[] Sizes = [(6, 6), (7, 7), (8, 8), (9, 9), (9, 11)];

    public string Name => "moves";

    public void Run(TextWriter output)
    {
        foreach ((int width, int height) in Sizes)
        {
            using App app = App.Headless(seed: 1);
            app.Poses = false;
            // One move more than the 600 + 3000 that are played, so the limit isn't used up while
            // time is taken.
            PuzzleSimulateTask task = EndlessStage.Start(app, width, height, WARM_UP + MOVES + 1);
            PlayTo(app, task, WARM_UP);

            long memory = GC.GetAllocatedBytesForCurrentThread();
            TimeSpan start = ThreadTime.Now;
            PlayTo(app, task, WARM_UP + MOVES);
            double speed = MOVES / (ThreadTime.Now - start).TotalSeconds;
            memory = (GC.GetAllocatedBytesForCurrentThread() - memory) / MOVES;
            PuzzleSimulator.Instance.StopSimulator();
            string verdict = speed >= WANTED ? "good" : $"BELOW {WANTED}";
            output.WriteLine($"{width}x{height}: {speed,6:f0} moves a second, {memory / 1024.0:f0} KB each: {verdict}");
        }
    }

    /// <summary>
    /// The number is a total since the task began, not an addition, which is why the second call
    /// passes 3600.
    /// </summary>
    private static void PlayTo(App app, PuzzleSimulateTask task, int moves)
    {
        while (task.MoveCount < moves)
        {
            // Without this check a board that can't go on would keep the loop running for ever.
            if (!app.StepToNext())
                throw new InvalidOperationException("The board has come to a standstill");
        }
    }
}
