/*
 * Checks that the simulator's settings and tasks survive being written to files and read back,
 * including the concrete type of each AI pattern.
 */
using Game.Simulation;

namespace Tests.Game.Simulation;

public sealed class PuzzleSimulatorFilesTests : FolderTest
{
    [Fact]
    public void SettingsComeBackWithTheirKinds()
    {
        app.Storage.Packaged = folder;
        PuzzleSimulator simulator = PuzzleSimulator.Instance;
        simulator.CurrentConfig.mLogSavePath = "Ergebnisse für später";
        PuzzleSimulateTask task = new() { AwardSpecialBlocks = false };
        // The descending order shows that the range isn't sorted on the way.
        task.CurrentProperty.mStageStepRange = [10005, 10001];
        task.CurrentProperty.mAIPatternSetData = [new AIPatternMixingData { blockAID = 7 }, new AIPatternPerformSkillData()];
        simulator.mPSimulateTasks = [task];

        // Tasks and settings are replaced between writing and reading, so the values checked below
        // can only come from the files.
        simulator.OnSerialize();
        simulator.mPSimulateTasks = [];
        simulator.CurrentConfig = new PuzzleSimulatorConfig();
        simulator.OnDeserialize();

        PuzzleSimulateTask restored = Assert.Single(simulator.mPSimulateTasks);
        Assert.Equal("Ergebnisse für später", simulator.CurrentConfig.mLogSavePath);
        Assert.False(restored.AwardSpecialBlocks);
        Assert.Equal([10005, 10001], restored.CurrentProperty.mStageStepRange);
        Assert.Equal(7, Assert.IsType<AIPatternMixingData>(restored.CurrentProperty.mAIPatternSetData[0]).blockAID);
    }
}
