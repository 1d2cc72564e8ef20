using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Pieces;

namespace Game.Stage.Hud;

/// <summary>Lets copies of collected pieces fly to the goal that counts them.</summary>
public sealed class UIGoalPanel : Panel
{
    private const string FLYING_TEMPLATE = $"{ResourceUtils.BOARD_DIR}/puzzle_goal_element";
    private const int LEAST_POOLED = 5;
    private const int SOUND_ARRIVED = 700;

    private ObjectPool? mObjectPool;

    /// <summary>Makes everything ready for a stage; what still flies is taken back.</summary>
    public void Initialize()
    {
        if (mObjectPool == null)
            return;
        if (mObjectPool.InvalidPoolPrefab())
            mObjectPool.Initialize(
                Math.Max(LEAST_POOLED, mObjectPool.mInitialSize), ResourcesManager.LoadBundle<Template>(FLYING_TEMPLATE));
        mObjectPool.Reset();
    }

    public IGoalElement? GetGoalElement(Tile tile) =>
        PuzzleStageManager.Instance.CurrentScore.TryGoalCollectable(tile, out CollectBlockGoal? goal)
            ? UIWindowStageScreen.Instance?.GetGoalElement(goal.collect)
            : null;

    /// <summary>False when no goal on show counts the tile.</summary>
    public bool AttachGoalElement(Tile? tile)
    {
        if (tile == null || GetGoalElement(tile) is not UIGoalElement element || TakeCopy(tile) is not { } flight)
            return false;
        element.Expect();
        flight.Move(() => Local(flight, element.GetGoalPosition()), () => element.Live?.Land(), () =>
        {
            SoundManager.Instance.PlaySound(SOUND_ARRIVED);
            mObjectPool!.ReturnObject(flight.Node);
        });
        return true;
    }

    public bool AttachGoalElementForBlockTarget(Tile? tile, IGoalMissionTile? goalBlock, bool isLastCollect, float delay)
    {
        if (tile == null || goalBlock == null || TakeCopy(tile) is not { } flight)
            return false;
        flight.MoveForBlockTarget(() => Local(flight, goalBlock.GetGoalPosition()), delay,
            () => goalBlock.OnCompleteGoalMovement(isLastCollect), () => mObjectPool!.ReturnObject(flight.Node));
        return true;
    }

    protected override void OnCreated() => mObjectPool = Node.Get<ObjectPool>(Search.BelowWithHidden);

    private UIGoalMovement? TakeCopy(Tile tile)
    {
        if (mObjectPool?.GetObject() is not { } copy)
            return null;
        if (copy.Get<Sprite>(Search.Below) is { } picture)
        {
            picture.Image = Path.GetFileNameWithoutExtension(tile.TileData.icon);
            picture.Snap();
        }
        copy.WorldPosition = tile.Node.WorldPosition;
        copy.Rotation = 0;
        copy.Scale = Vector2.One;
        return copy.Get<UIGoalMovement>() ?? copy.Add<UIGoalMovement>();
    }

    private static Vector2 Local(UIGoalMovement flight, Vector2 world) => flight.Node.Parent!.ToLocal(world);
}
