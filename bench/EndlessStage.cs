/*
 * Builds a stage in memory and starts the simulator on it, so that a caller only has to step the
 * app. Start opens the simulator, has AddStage mount the level and enter it in the tables, and
 * sets the limits and the single task. StartEvent comes last, when all of that is in place. The
 * returned task is the caller's handle for counting moves or reaching the board.
 */
using Game.Puzzle.Goals;
using Game.Puzzle.Levels;
using Game.Tables;
using Game.Simulation;

namespace Bench;

/// <summary>A full board of five colours with a goal that no play reaches.</summary>
internal static class EndlessStage
{
    /// <summary>
    /// Ties the level's file name, both table rows and the task's step range together, so all must
    /// use this one number.
    /// </summary>
    private const int STAGE = 1;

    /// <summary>Lets the simulator play it for a number of moves.</summary>
    public static PuzzleSimulateTask Start(App app, int width, int height, int moves)
    {
        // What the simulator tells of its tasks has no place among the figures.
        app.LogSink = (level, line) =>
        {
            // Lines of any other level go to the error stream, where they stay visible without
            // mixing with the figures.
            if (level != LogLevel.Info)
                Console.Error.WriteLine(line);
        };
        PuzzleSimulator simulator = PuzzleSimulator.Open(app);
        AddStage(app, width, height);
        simulator.CurrentConfig.mLogSavePath = Path.GetTempPath();
        simulator.CurrentConfig.mDefaultLimitCount = moves;
        simulator.CurrentConfig.mRegenLimitCount = int.MaxValue;
        PuzzleSimulateTask task = new();
        task.CurrentProperty.mStageStepType = StageStepType.Single;
        task.CurrentProperty.mStageStepRange = [STAGE];
        simulator.mPSimulateTasks = [task];
        simulator.StartEvent();
        return task;
    }

    private static void AddStage(App app, int width, int height)
    {
        Level level = new() { width = width, height = height, goals = [new ReachScoreGoal { score = int.MaxValue }] };
        level.availableColors.AddRange(
            [BlockColor.Blue, BlockColor.Green, BlockColor.Orange, BlockColor.Red, BlockColor.Yellow]);
        foreach (BlockColor color in level.availableColors)
            level.availableProbs[color] = 1;
        // Cells are counted row by row: on a board 9 wide, cell 10 becomes x = 10 % 9 = 1 and y =
        // 10 / 9 = 1.
        level.tileLayers[TileLayer.Center] = [.. Enumerable.Range(0, width * height).Select(cell =>
            new ColorTile { x = cell % width, y = cell / width, index = 1, color = BlockColor.Random })];
        // The key must equal the groupID of the spawner below, and the list holds 0 to width - 1.
        level.spawnerGroups[1] = [.. Enumerable.Range(0, width)];
        level.spawners.Add(new ColorLevelSpawner { groupID = 1 });
        app.Assets.Mount(new AssetTexts { [$"levels/{STAGE}.json"] = LevelFile.Write(level) });

        GameTableManager.Instance.FindTable<NormalStageTable>()![STAGE] =
            new NormalStageTable { index = STAGE, stage = STAGE, limitType = LimitType.Moves };
        GameTableManager.Instance.FindTable<StageMapTable>()![STAGE] = new StageMapTable { index = STAGE, mapId = [STAGE] };
    }
}
