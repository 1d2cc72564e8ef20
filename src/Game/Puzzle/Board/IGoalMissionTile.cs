namespace Game.Puzzle.Board;

/// <summary>A piece to which collected tiles fly.</summary>
public interface IGoalMissionTile
{
    /// <summary>Where the flight ends, in world space.</summary>
    Vector2 GetGoalPosition();

    void OnCompleteGoalMovement(bool isLastCollect);
}
