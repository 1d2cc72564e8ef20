using Game.Puzzle.Board;
using Game.Puzzle.Goals;

namespace Game.Stage.Skills;

/// <summary>Whoever runs the board on which skills act: the stage on the screen, or the automatic player.</summary>
public interface ISkillStage
{
    PuzzleBoard? CurrentPhaseBoard { get; }
    StageTableBase CurrentStage { get; }
    Referee Referee { get; }

    /// <summary>Whether somebody looks on. Where nobody does, skills find their own targets and act at once.</summary>
    bool IsWatched { get; }

    bool IsEndGame();
    void OnChangedBoostMode(BoosterModeType mode, SkillCastingInput? castingState = null);

    /// <summary>The helper uses the skill.</summary>
    void OnSkillUsed();

    /// <summary>Gives moves or seconds.</summary>
    void SkillAddTurn(int count, Action? finishCallBack);
}
