using Engine.Drawing;
using Game.Puzzle.Board;
using Game.Puzzle.Pieces;
using Game.Stage;
using Game.Tools;

namespace Bench;

/// <summary>The busiest frame while a whole board bursts, falls and goes on bursting, with all effects, update and drawing.</summary>
public sealed class CascadeBench : IBench
{
    private const int SIZE = 9;
    private const int LARGE_BOMB = 1131;
    private const int ROUNDS = 30;
    private const int FRAMES = 240;
    private const double MOST = 2;

    public string Name => "cascade";

    public void Run(TextWriter output)
    {
        using App app = new(seed: 1) { IsHeadless = false };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 540, 960);
        if (window == null)
        {
            output.WriteLine("no off-screen display");
            return;
        }
        PuzzleSimulateTask task = EndlessStage.Start(app, SIZE, SIZE, moves: 1000);
        task.OnChangeStageState(StageState.Paused);
        PuzzleBoard board = task.CurrentPhaseBoard!;
        board.ShowsEffects = true;
        FxPools pools = new Node("effects", app.Root).Add<FxPools>();
        pools.InitializePools();
        app.Step(100);

        // The round that the rest of the machine disturbed least.
        double busiest = double.MaxValue;
        int collections = GC.CollectionCount(2);
        for (int round = 0; round < ROUNDS; round++)
            busiest = Math.Min(busiest, Burst(app, board));
        collections = GC.CollectionCount(2) - collections;
        output.WriteLine($"{busiest:f2} ms of processor time in the busiest frame, at most {MOST:f0}: "
            + $"{(busiest <= MOST ? "good" : "TOO SLOW")}; {collections} full collections in {ROUNDS} cascades");
    }

    private static double Burst(App app, PuzzleBoard board)
    {
        Tile bomb = board.CreateTileFromIndex(SIZE / 2, SIZE / 2, LARGE_BOMB, group: 0, usePool: true, playSpawn: true)!;
        board.ExplodeGeneratedRainbowCombo([bomb], 0, skipDelay: false);
        double busiest = 0;
        for (int frame = 0; frame < FRAMES; frame++)
        {
            TimeSpan before = ThreadTime.Now;
            app.Step();
            busiest = Math.Max(busiest, (ThreadTime.Now - before).TotalMilliseconds);
        }
        while (!board.CurrentlyHandleInput())
            app.Step();
        return busiest;
    }
}
