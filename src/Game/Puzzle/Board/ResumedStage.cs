using Game.Puzzle.Resume;

namespace Game.Puzzle.Board;

/// <summary>The board record of an interrupted stage while that stage is being continued. The stage's side fills it in.</summary>
public sealed class ResumedStage
{
    public LevelCache? Level { get; set; }

    /// <summary>Where chance stood before each of the boards was filled.</summary>
    public long[][] Chances { get; set; } = [];

    /// <summary>The phase that the record holds, from 1; 0 when no stage is continued.</summary>
    public int PhaseNum => Level?.phaseNum ?? 0;
}
