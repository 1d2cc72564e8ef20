namespace Game.Puzzle.Board;

/// <summary>What a board is busy with. Rearranging and TileMoving are counted, see <see cref="PuzzleBoard.Hold"/>.</summary>
[Flags]
public enum PBCondiType
{
    Idle = 0,
    Rearranging = 1,
    ApplyGravity = 2,
    MatchDetected = 4,
    TileExploed = 8,
    TileSwapping = 16,
    Awarding = 32,
    AwardSkiped = 64,
    AccumulEmptyTiles = 128,
    TileMoving = 256,
}
