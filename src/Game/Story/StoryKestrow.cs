namespace Game.Story;

/// <summary>Somebody with a point that has its own place in the scene for either side.</summary>
public sealed class StoryKestrow : StoryCharacterBase
{
    private static readonly Vector2 mLeftPoint = new(122, 366);
    private static readonly Vector2 mRightPoint = new(82, 360);

    public Node? mPoint;

    public override void SetChacterDirection(Direction dir)
    {
        mPoint?.WorldPosition = dir == Direction.Right ? mRightPoint : mLeftPoint;
        base.SetChacterDirection(dir);
    }
}
