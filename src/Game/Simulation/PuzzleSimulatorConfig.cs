namespace Game.Simulation;

/// <summary>What holds for all tasks of the simulator.</summary>
public sealed class PuzzleSimulatorConfig
{
    public LogForamtType mLogFormatType = LogForamtType.Raw;

    /// <summary>Where the result files go; empty for the usual folder.</summary>
    public string mLogSavePath = "";
    public int mDefaultLimitCount = 300;

    /// <summary>Reshuffles allowed in a row before a play is lost.</summary>
    public int mRegenLimitCount = 4;
}
