/*
 * Holds the wanted and the reached amount of one goal and decides when it is met. Fill has to come
 * first, since UpdateGoal does nothing without a goal.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Goals;

namespace Game.Simulation;

/// <summary>Follows one goal where nobody looks.</summary>
public sealed class GoalElement : IGoalElement
{
    public bool IsCompleted;
    public Goal? CurrentGoal;
    public int collectAmount;
    public int currentAmount;

    public bool IsGoalCollect(int collect) => CurrentGoal is CollectBlockGoal goal && goal.collect == collect;

    public void Fill(Goal goal)
    {
        CurrentGoal = goal;
        if (goal is CollectBlockGoal collect)
            collectAmount = collect.totalCount;
    }

    public void UpdateGoal(GameState state)
    {
        if (CurrentGoal is DestroyAllProliferationGoal all)
        {
            // The amounts are made equal at once; here the board alone decides, and completion can
            // be taken back.
            currentAmount = collectAmount;
            IsCompleted = state.IsGoneEverywhere(all.collect);
        }
        else if (collectAmount != currentAmount && CurrentGoal is CollectBlockGoal goal)
        {
            int collected = state.GetTotalCollectBlockAmount(goal.collect, goal.isBase);
            if (collected == 0)
                return;
            // With 10 wanted and 12 collected, the amount stops at 10 and the goal is complete.
            // Equal amounts then skip this branch on later updates.
            currentAmount = Math.Min(collected, collectAmount);
            IsCompleted |= collected >= collectAmount;
        }
    }

    public void SetCollectAmount(int collectCount) => collectAmount = collectCount;
    public Vector2 GetGoalPosition() => Vector2.Zero;
}
