using Game.Puzzle.Goals;

namespace Game.Puzzle.Board;

/// <summary>The display of one goal.</summary>
public interface IGoalElement
{
    bool IsGoalCollect(int collect);
    void Fill(Goal goal);
    void UpdateGoal(GameState state);

    /// <summary>Shows this count in place of the counted one.</summary>
    void SetCollectAmount(int collectCount);

    Vector2 GetGoalPosition();
}
