using Game.Puzzle.Board;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>The hook above a column and the rope that hangs from it down to a climber.</summary>
public sealed class ClimbHookIcon : Component
{
    private const string SPAWN = "Spawn";
    private const float LOWER_DELAY = 0.5f;
    private const float LOWER_TIME = 0.65f;

    /// <summary>How far the rope hangs out of the board for a climber who is still to come, in cells.</summary>
    private const int ROPE_BELOW = 2;

    /// <summary>The rope; it repeats its picture.</summary>
    public SpriteRenderer? mBodyRenderer;

    private ClimbHeadBlock? mClimbHeadBlock;
    private float cell;
    private bool isLowering;

    public void Create(ClimbHeadBlock head)
    {
        mClimbHeadBlock = head;
        cell = head.Board.GetTileSize() * App.UNITS_PER_WORLD;
        isLowering = false;
        FollowClimber();
    }

    /// <summary>Lets the rope down, past the lower edge of the board.</summary>
    public void OnMoveTileToCreatePosition(Action callback)
    {
        isLowering = true;
        SetLength(0);
        Node.Get<Animator>(Search.BelowWithHidden)?.Fire(SPAWN);
        Run(LowerRope(callback));
    }

    /// <summary>Goes back to its pool.</summary>
    public void Destroy()
    {
        mClimbHeadBlock = null;
        Node.ReturnOrDestroy();
    }

    protected override void OnLateFrame()
    {
        if (!isLowering)
            FollowClimber();
    }

    private IEnumerator<Wait> LowerRope(Action callback)
    {
        float length = (mClimbHeadBlock!.mY - mClimbHeadBlock.CompletColumn + ROPE_BELOW) * cell;
        yield return Wait.Seconds(LOWER_DELAY);
        yield return Wait.For(Change(Node, share => SetLength(length * share), LOWER_TIME));
        isLowering = false;
        callback();
    }

    /// <summary>The rope ends in the climber's hands, wherever those are just now.</summary>
    private void FollowClimber()
    {
        if (mClimbHeadBlock is { } head)
            SetLength((Node.WorldPosition.Y - head.Node.WorldPosition.Y) * App.UNITS_PER_WORLD - cell);
    }

    private void SetLength(float length)
    {
        if (mBodyRenderer == null)
            return;
        length = Math.Max(0, length);
        mBodyRenderer.Size = new Vector2(cell, length);
        mBodyRenderer.Node.Position = new Vector2(0, -(cell + length) / 2);
    }
}
