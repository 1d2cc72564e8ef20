namespace Game.Events.Marble;

/// <summary>The figure that hops round the board, climbs the ladder and comes down the slide.</summary>
public sealed class UIEventMarble_Piece : Component
{
    public enum BehaviorType { NONE, MOVE_FOWARD, MOVE_BACK }

    /// <summary>How a move looks; the values of the animator's "moveAniType".</summary>
    public enum AniMoveType { NONE, UP, LADDER, SLIDE }

    private const string IDLE = "idle";
    private const string WAIT = "wait";
    private const string PLAY = "play";
    private const string MOVE = "moveAniType";

    /// <summary>How far the slide swings out to each side.</summary>
    private const float SWING = 46;

    /// <summary>Has a parameter "play" and a "moveAniType". A state of its own stands for each <see cref="AniMoveType"/>.</summary>
    public Animator mAni = null!;

    private Node[] mPosList = [];
    private int mCurrentPosIndx;
    private BehaviorType mType;
    private AniMoveType mLook;

    /// <summary>Moves still to be made, and the fields that each of them takes.</summary>
    private int mMoveCount;
    private int mStride;
    private bool isMoving;
    private Vector2 mStartPos;
    private Vector2 mMovePos;
    private Action? mTurnCallBack;
    private Action? mAniEndCallBack;

    public int Place => mCurrentPosIndx;

    protected override bool Idle => !isMoving;

    /// <param name="trunCallBack">Called for each round.</param>
    public void Initialized(Node[] posList, Action trunCallBack) => (mPosList, mTurnCallBack) = (posList, trunCallBack);

    /// <summary>Puts the figure on a field, whatever it was doing.</summary>
    public void InitializedPos(int pos)
    {
        (mCurrentPosIndx, mMoveCount, isMoving, mAniEndCallBack) = (0, 0, false, null);
        SetPos(pos);
    }

    /// <summary>Walks field by field.</summary>
    /// <param name="aniEndCallBack">Called once, at the end of the way.</param>
    public void PlayMove(BehaviorType moveType, int count, Action aniEndCallBack) => Play(moveType, AniMoveType.UP, count, stride: 1, aniEndCallBack);

    /// <summary>Takes the ladder or the slide, which lead past the fields between.</summary>
    public void PlayJump(BehaviorType moveType, int fields, Action aniEndCallBack) =>
        Play(moveType, moveType == BehaviorType.MOVE_BACK ? AniMoveType.SLIDE : AniMoveType.LADDER, count: 1, fields, aniEndCallBack);

    protected override void OnCreated()
    {
        mAni.Entered.Add(OnEntered);
        mAni.Left.Add(_ => EndMove());
    }

    protected override void OnFrame()
    {
        // Whoever has seen enough sends the figure there at once.
        if (!isMoving || !App.Input.Pressed)
            return;
        while (mMoveCount > 0)
        {
            isMoving = true;
            EndMove();
        }
        mAni.Set(PLAY, false);
        mAni.Play(IDLE);
    }

    protected override void OnLateFrame()
    {
        if (!isMoving)
            return;
        float part = Math.Min(mAni.Time, 1);
        Node.WorldPosition = mStartPos + mMovePos * part;
        if (mLook == AniMoveType.SLIDE)
            Node.Position += new Vector2(SWING * MathF.Sin(2 * MathF.PI * part), 0);
    }

    private void Play(BehaviorType type, AniMoveType look, int count, int stride, Action aniEndCallBack)
    {
        mType = type;
        if (type == BehaviorType.NONE)
            return;
        (mLook, mMoveCount, mStride, mAniEndCallBack) = (look, count, stride, aniEndCallBack);
        mAni.Set(PLAY, true);
    }

    private void OnEntered(string state)
    {
        if (state == IDLE)
            Once.Call(ref mAniEndCallBack);
        else if (state != WAIT)
            BeginMove();
        else if (mMoveCount > 0)
            mAni.Set(MOVE, (int)mLook);
        else
            mAni.Set(PLAY, false);
    }

    private void BeginMove()
    {
        mAni.Set(MOVE, (int)AniMoveType.NONE);
        mStartPos = Node.WorldPosition;
        mMovePos = mPosList[NextPos].WorldPosition - mStartPos;
        isMoving = true;
    }

    private int NextPos => (mCurrentPosIndx + (mType == BehaviorType.MOVE_BACK ? mPosList.Length - mStride : mStride)) % mPosList.Length;

    private void EndMove()
    {
        if (!isMoving)
            return;
        isMoving = false;
        mMoveCount--;
        int next = NextPos;
        if (mType == BehaviorType.MOVE_FOWARD && next < mCurrentPosIndx)
            mTurnCallBack?.Invoke();
        SetPos(next);
    }

    private void SetPos(int pos)
    {
        if (mPosList.Length == 0)
            return;
        mCurrentPosIndx = pos % mPosList.Length;
        Node.WorldPosition = mPosList[mCurrentPosIndx].WorldPosition;
    }
}
