using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>A lock over a piece. It turns by a step with every move, and only while it is open is the piece free.</summary>
public sealed class LockTransformBlock : ObstacleBlock
{
    public const int CLOSE_STEP = 1;
    public const int OPEN_STEP = 2;

    private const float TURN_TIME = 0.2f;

    public override bool IsOpenCover => IsOpen();

    /// <summary>An open one is looked through, and a shut one keeps whoever aims away from its cell.</summary>
    public override bool IsBoosterTarget => false;

    public bool IsOpen() => CurrentTransStep == OPEN_STEP;
    public override bool IsMatchCheck() => base.IsMatchCheck() && IsOpen();
    public override bool IsMoveable() => IsOpen();

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        base.Create(board, x, y, index, group, shield, layer);
        if (board.CurrentLevel.GetTile(LayerType, x, y) is LockTransformTile record
            && TileData.transitionAnimStep is { Length: > 0 } steps)
        {
            int at = (record.startStep - 1) % steps.Length;
            CurrentTransStep = at < 0 ? 0 : steps[at];
            SetTransitionAnimation(CurrentTransStep, skipPlay: true);
        }
        Keep(board.GetEvent<LevelRearrangePostEvent>()?.AddListener(OnLevelPostRearranged));
    }

    public override void CreateFromCache(PuzzleBoard board, TileCache tileCache)
    {
        base.CreateFromCache(board, tileCache);
        // The level may have shown another step than the stored one.
        SetTransitionAnimation(CurrentTransStep, skipPlay: true);
    }

    /// <summary>Goes round: the first step follows the last.</summary>
    public override int MoveNextTransition(int step)
    {
        if (!IsFinalTransition())
            return base.MoveNextTransition(step);
        CurrentTransStep = TileData.transitionAnimStep is { Length: > 0 } steps ? steps[0] : CLOSE_STEP;
        SetTransitionAnimation(CurrentTransStep, skipPlay: false);
        return 1;
    }

    private void OnLevelPostRearranged(bool isPerformMove)
    {
        if (isPerformMove)
            Run(Turn());
    }

    private IEnumerator<Wait> Turn()
    {
        using (Board.Hold(PBCondiType.Rearranging))
        {
            MoveNextTransition(1);
            // What was held may fall or match now.
            Board.ReserveApplyGravity();
            yield return Wait.Seconds(TURN_TIME);
        }
    }
}
