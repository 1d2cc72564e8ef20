/*
 * Met once the score of all phases together equals or exceeds a threshold.
 */
namespace Game.Puzzle.Goals;

public sealed class ReachScoreGoal : Goal
{
    public int score;

    public override bool IsComplete(GameState state) => state.score >= score;
    public override string ToString() => $"Reach {score} points";
}
