using Game.Puzzle.Floor;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>The hook above a column and the rope that hangs from it down to a climber.</summary>
public sealed class ClimbHookIcon : Component
{
    private const string SPAWN = "Spawn";
    private const float LOWER_DELAY = 0.5f;
    private const float LOWER_TIME = 0.65f;
    private const float CELL = PuzzleBackground.gridH;

    /// <summary>How far the rope hangs out of the board for a climber who is still to come, in cells.</summary>
    private const int ROPE_BELOW = 2;

    /// <summary>The rope; it repeats its picture.</summary>
    public SpriteRenderer? mBodyRenderer;

    private ClimbHeadBlock? mClimbHeadBlock;
    private bool isLowering;

    public void Create(ClimbHeadBlock head)
    {
        mClimbHeadBlock = head;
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
        float length = (mClimbHeadBlock!.mY - mClimbHeadBlock.CompletColumn + ROPE_BELOW) * CELL;
        yield return Wait.Seconds(LOWER_DELAY);
        yield return Wait.For(Change(Node, share => SetLength(length * share), LOWER_TIME));
        isLowering = false;
        callback();
    }

    /// <summary>The rope ends in the climber's hands, wherever those are just now.</summary>
    private void FollowClimber()
    {
        if (mClimbHeadBlock is { } head)
            SetLength(-Node.ToLocal(head.Node.WorldPosition).Y - CELL);
    }

    private void SetLength(float length)
    {
        if (mBodyRenderer == null)
            return;
        length = Math.Max(0, length);
        mBodyRenderer.Size = new Vector2(CELL, length);
        mBodyRenderer.Node.Position = new Vector2(0, -(CELL + length) / 2);
    }
}
