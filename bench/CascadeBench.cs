using Game.Puzzle.Board;
using Game.Puzzle.Pieces;
using Game.Stage;
using Game.Simulation;

namespace Bench;

/// <summary>
/// The busiest frame while a whole board bursts, falls and goes on bursting, with all effects, update and drawing.
/// The same cascade is played several times: of each of its frames counts the time that the rest of the machine
/// disturbed least.
/// </summary>
public sealed class CascadeBench : IBench
{
    private const int SIZE = 9;
    private const int LARGE_BOMB = 1131;
    private const int ROUNDS = 5;
    private const int FRAMES = 240;
    private const double MOST = 2;

    public string Name => "cascade";

    public void Run(TextWriter output)
    {
        double[] frames = new double[FRAMES];
        Array.Fill(frames, double.MaxValue);
        int collections = 0;
        for (int round = 0; round < ROUNDS; round++)
        {
            using App app = new(seed: 1) { IsHeadless = false };
            using GameWindow? window = GameWindow.OpenOffScreen(app, 540, 960);
            if (window == null)
            {
                output.WriteLine("no off-screen display");
                return;
            }
            PuzzleBoard board = OpenBoard(app);
            // The first one brings pictures to the graphics card and fills the pools.
            Burst(app, board, new double[FRAMES]);
            // What the earlier rounds left behind is none of this one's.
            GC.Collect();
            int before = GC.CollectionCount(2);
            Burst(app, board, frames);
            collections += GC.CollectionCount(2) - before;
        }
        double busiest = frames.Max();
        output.WriteLine($"{busiest:f2} ms of processor time in the busiest frame, {frames.Average():f2} in all, at most {MOST:f0}: "
            + $"{(busiest <= MOST ? "good" : "TOO SLOW")}; {collections} full collections in {ROUNDS} cascades");
    }

    private static PuzzleBoard OpenBoard(App app)
    {
        PuzzleSimulateTask task = EndlessStage.Start(app, SIZE, SIZE, moves: 1000);
        task.OnChangeStageState(StageState.Paused);
        PuzzleBoard board = task.CurrentPhaseBoard!;
        board.ShowsEffects = true;
        FxPools pools = new Node("effects", app.Root).Add<FxPools>();
        pools.InitializePools();
        app.Step(100);
        return board;
    }

    private static void Burst(App app, PuzzleBoard board, double[] frames)
    {
        Tile bomb = board.CreateTileFromIndex(SIZE / 2, SIZE / 2, LARGE_BOMB, group: 0, usePool: true, playSpawn: true)!;
        board.ExplodeGeneratedRainbowCombo([bomb], 0, skipDelay: false);
        for (int frame = 0; frame < FRAMES; frame++)
        {
            TimeSpan before = ThreadTime.Now;
            app.Step();
            frames[frame] = Math.Min(frames[frame], (ThreadTime.Now - before).TotalMilliseconds);
        }
        while (!board.CurrentlyHandleInput())
            app.Step();
    }
}
