using Game.Puzzle.Board;
using Game.Puzzle.Pieces.Obstacles;

namespace Game.Puzzle.Pieces.Trains;

/// <summary>Tools for the track: breaking them lays the next piece of it.</summary>
public sealed class RailItemBlock : ObstacleBlock
{
    public override void Destroy(bool isExplosion, bool isScore)
    {
        bool isCollected = isExplosion && !IsDestroyed && !Board.CurrentlyAwarding();
        base.Destroy(isExplosion, isScore);
        if (isCollected)
            Board.GetEvent<TrainRailItemCollect>()?.Invoke(Node.Id);
    }
}
