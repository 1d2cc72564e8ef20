namespace Game.Stage.Hud;

/// <summary>The face of the friend who watches: calm at first, worried near the end, happy about every success.</summary>
public sealed class UIExpressionAniEvent : Component
{
    private const int GOOD_FACES = 2;
    private const int BAD_FACES = 5;

    /// <summary>Has a state for each expression, by its name in small letters.</summary>
    [Required]
    public Animator? mAni;

    private readonly Rng looks = new();
    private ExpressionAni? mCurState;
    private bool mIsProgressActionRun;

    // In hundredths of a move or second.
    private int mIdeleBad1;
    private int mIdeleBad2;

    private static PuzzleStageManager Stage => PuzzleStageManager.Instance;

    public void SetLimitValue()
    {
        SystemConfiguration? conf = GameTableManager.Instance.SystemConf;
        mIdeleBad1 = Stage.CurrentStage.limitValue * (conf?.miravoTurnA ?? 0);
        mIdeleBad2 = Stage.CurrentStage.limitValue * (conf?.miravoTurnB ?? 0);
    }

    /// <summary>Looks as the moves left suggest.</summary>
    public void IdeleAniCheck()
    {
        if (Stage.CurrentPhaseBoard is not { } board || board.CurrentlyAwarding())
            return;
        int left = Stage.CurrentLimit * 100;
        SetExpressionState(left > mIdeleBad1 ? ExpressionAni.IDLE
            : left > mIdeleBad2 ? ExpressionAni.IDLE_BAD1
            : ExpressionAni.IDLE_BAD2);
    }

    public void ExpressionCompliment(ComplimentType type)
    {
        ExpressionAni face = ExpressionAni.BAD + (int)type;
        if (type != ComplimentType.None && mCurState < face)
            SetExpressionState(face);
    }

    /// <summary>Something happened; a stronger feeling isn't given up for it.</summary>
    public void ChangeExpression(ExpressionAni expression)
    {
        mIsProgressActionRun |= expression == ExpressionAni.PROGRESS;
        if (mCurState == null || expression > mCurState)
            SetExpressionState(expression);
    }

    /// <summary>A move that brought neither praise nor progress disappoints.</summary>
    public void CheckExpression()
    {
        if (!mIsProgressActionRun)
            SetExpressionState(ExpressionAni.BAD);
        mIsProgressActionRun = false;
    }

    public void SetExpressionState(ExpressionAni expression)
    {
        if (mCurState == expression)
            return;
        mCurState = expression;
        string state = expression.ToString().ToLowerInvariant();
        // Which of several faces it is has no part in the game, and mustn't disturb its draws.
        mAni?.Play(expression switch
        {
            ExpressionAni.GOOD => $"{state}{looks.Int(GOOD_FACES) + 1}",
            ExpressionAni.BAD => $"{state}{looks.Int(BAD_FACES) + 1}",
            _ => state,
        });
    }

    protected override void OnCreated() => Own(UIEvent.AddEvent<EventChangeExpression>(OnEvent), forLife: true);

    private void OnEvent(IEvent? data)
    {
        if (data is ExpressionData { mExpression: var expression })
            ChangeExpression((ExpressionAni)expression);
    }
}
