using Game.Puzzle.Board;

namespace Game.Puzzle.Pieces.Trains;

/// <summary>A car of a train that ignores hits and drives by itself as far as its track is laid.</summary>
public sealed class ExpressTrainBlock : TrainBlock
{
    public ExpressTrainBlock() => TrainType = TrainType.Express;

    public override bool IsWorthHitting => false;

    public override List<Tile> Explode(bool isHandleMatches) => [];

    public override void OnDamage(BlockAnchor dirType) { }

    public override void UpdateMoveCount()
    {
        if (IsAvailable() && IsHeadTrain())
            NextMoveCount = GetLastRailStepCount();
    }

    public override bool IsNextMovementCheck() => GetLastRailStepCount() > 0;

    public override void DoMovement()
    {
        UpdateMoveCount();
        base.DoMovement();
    }

    /// <summary>Cells up to the end of the laid track. When that is the station, enough for every wagon to get there.</summary>
    private int GetLastRailStepCount()
    {
        int at = GetCoordToWaypoint();
        if (at < 0 || IsArrivedStation)
            return 0;
        int count = 0;
        while (GetWaypoint(at + count + 1) is var (x, y)
            && Board.GetTile(TileLayer.Lower, x, y).GetAvailableTile()?.GetBlockSubType() == BlockSubType.TrainRail)
            count++;
        return at + count + 2 < RailWaypoints.Count ? count : count + AllocTailCount + 2;
    }
}
