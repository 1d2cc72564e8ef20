using Game.Puzzle.Goals;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

/// <summary>What shows a running stage: limit, goals, score, phase and praise.</summary>
public interface IPuzzleScreen
{
    void InitLevel(StageTableBase stage, StageMapTable mapTable, List<CollectBlockGoal> goals);
    void SetLimit(int amount);
    void SetPhase(int phaseNum);
    void SetScore(int score);

    /// <summary>Flies a copy of the tile to the goal that counts it. False when no goal does.</summary>
    bool SetGoalElement(Tile tile);

    /// <summary>Flies a copy of the tile to a piece that collects. On false the caller completes the collection itself.</summary>
    bool SetGoalElementForBlockTarget(Tile tile, IGoalMissionTile goalMissionTile, bool isLastCollect, float delay);

    void SetCompliment(int consecutiveCount);
    void UpdateGoals(GameState state);
    IGoalElement? GetGoalElement(int collect);
    void ShowAwardSpecialSkipBtn(bool isShow);
    void ShowStageFinishFrame(bool isShow, Action? callback);
    void SetSkillChargeCount(int nSkillChargeCount);
    int GetSkillChargetCount();
}
