namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>Falls with the pieces and is collected at a goal post.</summary>
public sealed class GoalCollectBlock : ObstacleBlock
{
    public override bool IsIrreplaceable => true;
}
