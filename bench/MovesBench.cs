using System.Diagnostics;
using System.Text;
using Engine.Contents;
using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Tables;
using Game.Tables.Rows;
using Game.Tools;

namespace Bench;

/// <summary>How many whole moves a second the automatic player makes on one core: swap, cascades, refill, hint search.</summary>
public sealed class MovesBench : IBench
{
    private const int WANTED = 1000;
    private const int MOVES = 3000;
    private const int WARM_UP = 600;
    private const int STAGE = 1;
    private static readonly (int Width, int Height)[] sizes = [(6, 6), (7, 7), (8, 8), (9, 9), (9, 11)];

    public string Name => "moves";

    public void Run(TextWriter output)
    {
        foreach ((int width, int height) in sizes)
        {
            using App app = App.Headless(seed: 1);
            PuzzleSimulator simulator = PuzzleSimulator.Open(app);
            simulator.CurrentConfig.mLogSavePath = Path.GetTempPath();
            AddStage(app, width, height);
            PuzzleSimulateTask task = new();
            task.CurrentProperty.mStageStepType = StageStepType.Single;
            task.CurrentProperty.mStageStepRange = [STAGE];
            simulator.CurrentConfig.mDefaultLimitCount = WARM_UP + MOVES + 1;
            simulator.CurrentConfig.mRegenLimitCount = int.MaxValue;
            simulator.mPSimulateTasks = [task];
            simulator.StartEvent();
            PlayTo(app, task, WARM_UP);

            long memory = GC.GetAllocatedBytesForCurrentThread();
            long start = Stopwatch.GetTimestamp();
            PlayTo(app, task, WARM_UP + MOVES);
            double speed = MOVES / Stopwatch.GetElapsedTime(start).TotalSeconds;
            memory = (GC.GetAllocatedBytesForCurrentThread() - memory) / MOVES;
            simulator.StopSimulator();
            string verdict = speed >= WANTED ? "good" : $"BELOW {WANTED}";
            output.WriteLine($"{width}x{height}: {speed,6:f0} moves a second, {memory / 1024.0:f0} KB each: {verdict}");
        }
    }

    private static void PlayTo(App app, PuzzleSimulateTask task, int moves)
    {
        while (task.MoveCount < moves)
        {
            if (!app.StepToNext())
                throw new InvalidOperationException("The board has come to a standstill");
        }
    }

    /// <summary>A full board of five colours with a goal that no play reaches.</summary>
    private static void AddStage(App app, int width, int height)
    {
        Level level = new() { width = width, height = height, goals = [new ReachScoreGoal { score = int.MaxValue }] };
        level.availableColors.AddRange(
            [BlockColor.Blue, BlockColor.Green, BlockColor.Orange, BlockColor.Red, BlockColor.Yellow]);
        foreach (BlockColor color in level.availableColors)
            level.availableProbs[color] = 1;
        level.tileLayers[TileLayer.Center] = [.. Enumerable.Range(0, width * height).Select(cell =>
            new ColorTile { x = cell % width, y = cell / width, index = 1, color = BlockColor.Random })];
        level.spawnerGroups[1] = [.. Enumerable.Range(0, width)];
        level.spawners.Add(new ColorLevelSpawner { groupID = 1 });
        app.Assets.Mount(new OneLevel($"levels/{STAGE}.json", LevelFile.Write(level)));

        GameTableManager.Instance.FindTable<NormalStageTable>()![STAGE] =
            new NormalStageTable { index = STAGE, stage = STAGE, limitType = LimitType.Moves, limitValue = MOVES };
        GameTableManager.Instance.FindTable<StageMapTable>()![STAGE] = new StageMapTable { index = STAGE, mapId = [STAGE] };
    }

    private sealed class OneLevel(string path, string text) : IAssetSource
    {
        public IReadOnlyList<string> Names => [path];
        public byte[]? Read(string name) => name == path ? Encoding.UTF8.GetBytes(text) : null;
    }
}
