/*
 * Stands in for the puzzle's screen when there is nothing to draw. InitLevel makes a GoalElement
 * for each goal, UpdateGoals passes them the game state, and GetGoalElement finds one by what it
 * collects. The other members ignore their arguments and return false, 0 or nothing.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Pieces;

namespace Game.Simulation;

/// <summary>The screen of a simulated stage: it follows the goals and shows nothing.</summary>
public sealed class PuzzleSimulateScreen : IPuzzleScreen
{
    public readonly List<GoalElement> goalElements = [];

    public void InitLevel(StageTableBase stage, StageMapTable mapTable, List<CollectBlockGoal> goals)
    {
        // The list is reused, so the goals of the level before must go first.
        goalElements.Clear();
        foreach (CollectBlockGoal goal in goals)
        {
            GoalElement element = new();
            element.Fill(goal);
            goalElements.Add(element);
        }
    }

    public void UpdateGoals(GameState state)
    {
        foreach (GoalElement element in goalElements)
            element.UpdateGoal(state);
    }

    /// <summary>
    /// The first match in the order of the goals, or null if none collects this.
    /// </summary>
    public IGoalElement? GetGoalElement(int collect) => goalElements.Find(element => element.IsGoalCollect(collect));

    /// <summary>
    /// No tile is accepted here; the amounts come from the game state in UpdateGoals.
    /// </summary>
    public bool SetGoalElement(Tile tile) => false;

    public bool SetGoalElementForBlockTarget(
        Tile tile, IGoalMissionTile goalMissionTile, bool isLastCollect, float delay) => false;

    public int GetSkillChargetCount() => 0;
    public void SetLimit(int amount) { }
    public void SetPhase(int phaseNum) { }
    public void SetScore(int score) { }
    public void SetCompliment(int consecutiveCount) { }
    public void ShowAwardSpecialSkipBtn(bool isShow) { }
    public void ShowStageFinishFrame(bool isShow, Action? callback) { }
    public void SetSkillChargeCount(int nSkillChargeCount) { }
}
