namespace Game.Stage.Popups;

/// <summary>Shown while a board without a move is mixed anew.</summary>
[Window(40006)]
public sealed class UIRegenLevelPopup : UIBasePopup
{
    private const int TEXT_SHUFFLING = 1200002;
    [SoundId] private const int SHUFFLE_SOUND = 10115;
    private const float DOT_TIME = 0.4f;
    private const int MOST_DOTS = 3;
    private const float OPEN_TIME = 0.1f;
    private const float CLOSE_TIME = 0.2f;

    public Label? mTextLabel;

    private Routine? mAnimateTextRoutine;

    /// <param name="openCallback">Called as soon as the notice can be seen.</param>
    public void OpenPopup(Action openCallback, Action? closeCallback)
    {
        OpenPopup(closeCallback);
        CallOff(nameof(ClosePopup));
        mAnimateTextRoutine?.Stop();
        mAnimateTextRoutine = Run(AnimateTextRoutine());
        SoundManager.Instance.PlaySound(SHUFFLE_SOUND);
        After(OPEN_TIME, openCallback, nameof(OpenPopup));
    }

    /// <summary>The board is ready.</summary>
    public void CloseTrigger()
    {
        mAnimateTextRoutine?.Stop();
        CallOff(nameof(OpenPopup));
        After(CLOSE_TIME, ClosePopup, nameof(ClosePopup));
    }

    // Only the board's end closes the notice.
    public override bool OnKeyEscapeExcute() => true;

    private IEnumerator<Wait> AnimateTextRoutine()
    {
        string text = GameTableManager.GetText(TEXT_SHUFFLING);
        for (int dots = 1; ; dots = dots % MOST_DOTS + 1)
        {
            mTextLabel.SetDots(text, dots, MOST_DOTS);
            yield return Wait.Seconds(DOT_TIME);
        }
    }
}
