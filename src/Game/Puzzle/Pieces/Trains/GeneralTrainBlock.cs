namespace Game.Puzzle.Pieces.Trains;

/// <summary>A car of a train that drives one cell for each hit on any of its cars.</summary>
public sealed class GeneralTrainBlock : TrainBlock
{
    private const int SOUND_HIT = 10311;

    public GeneralTrainBlock() => TrainType = TrainType.General;

    public override int CalcExplodeDamage(int hitCount, bool isBooster)
    {
        if (!IsArrivedStation)
        {
            SoundManager.Instance.PlaySound(SOUND_HIT);
            FirstTrain().UpdateMoveCount();
        }
        return base.CalcExplodeDamage(hitCount, isBooster);
    }

    public override void UpdateMoveCount()
    {
        if (IsAvailable())
            NextMoveCount++;
    }

    public override bool IsNextMovementCheck() => NextMoveCount > 0;
}
