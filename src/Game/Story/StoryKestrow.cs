namespace Game.Story;

/// <summary>Somebody with a point that has its own place in the scene for either side, and keeps it while he comes and goes.</summary>
public sealed class StoryKestrow : StoryCharacterBase
{
    private static readonly Vector2 mLeftPoint = new(0.127f, 0.381f);
    private static readonly Vector2 mRightPoint = new(0.085f, 0.375f);

    public Node? mPoint;

    private Vector2 place;

    public override void SetChacterDirection(Direction dir)
    {
        place = dir == Direction.Right ? mRightPoint : mLeftPoint;
        mPoint?.WorldPosition = place;
        base.SetChacterDirection(dir);
    }

    protected override void OnLateFrame() => mPoint?.WorldPosition = place;
}
