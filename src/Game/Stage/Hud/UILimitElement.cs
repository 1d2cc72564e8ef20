namespace Game.Stage.Hud;

/// <summary>The moves or seconds left. Near the end it beats.</summary>
public sealed class UILimitElement : Component
{
    private const int LAST_MOVES = 5;
    private const int LAST_SECONDS = 10;
    private const int SOUND_LOW = 10304;

    [Required]
    public Label? mLimitText;

    /// <summary>Has a parameter "action".</summary>
    public Animator? mWarning;

    private int mAniIndex;

    public void SetLimit(int amount)
    {
        SetAni(amount);
        mLimitText.SetText($"{amount}");
    }

    public void SetAni(int amount)
    {
        int last = PuzzleStageManager.Instance.CurrentStage.limitType == LimitType.Time ? LAST_SECONDS : LAST_MOVES;
        int level = amount >= 1 && amount <= last ? 1 : 0;
        if (mWarning == null || level == mAniIndex)
            return;
        mAniIndex = level;
        mWarning.Set("action", level);
        if (level == 1)
            SoundManager.Instance.PlaySound(SOUND_LOW);
    }

    protected override void OnShown() => mAniIndex = 0;
}
