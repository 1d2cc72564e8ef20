using Game.Puzzle.Board;
using Game.Puzzle.Resume;

namespace Game.Stage;

/// <summary>Lets a stage go on that was interrupted. Nothing is kept on disk yet, so nothing outlives the program.</summary>
public sealed class CrashPuzzleDataManager : Singleton<CrashPuzzleDataManager>
{
    /// <summary>How far the stage had come that goes on now.</summary>
    public CrashPuzzleCache? Continued { get; private set; }

    public bool IsCrashContinueStatus() => Continued != null;

    /// <summary>The next stage is the interrupted one.</summary>
    public void Continue(CrashPuzzleCache stage, LevelCache board)
    {
        Continued = stage;
        App.Current.Service<ResumedStage>().Level = board;
    }

    /// <summary>Keeps the running stage.</summary>
    public void SaveCrashPuzzleStageData() { }

    /// <summary>The stage is over.</summary>
    public void ClearCrashInGameStageData()
    {
        Continued = null;
        App.Current.Service<ResumedStage>().Level = null;
    }
}
