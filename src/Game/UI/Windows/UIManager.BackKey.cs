namespace Game.UI.Windows;

// The back key goes through the windows from the top down until one takes it.
public sealed partial class UIManager
{
    private const int TEXT_QUIT = 100000089;
    private const int TEXT_LEAVE = 100000084;

    /// <summary>Asks whether to leave the game.</summary>
    public static void CallApplicationQuitDialog(Action? cancelCallBack = null) => UIWindowDialogCommon.Open(
        DialogButtonOptionType.EdgeAndButtonTwo,
        TEXT_QUIT,
        answer =>
        {
            if (answer == DialogButtonClickType.Confirm)
                GameSceneManager.QuitGame();
            else if (answer == DialogButtonClickType.Cancel)
                cancelCallBack?.Invoke();
        },
        SortingLayerType.Top)?.SetButtonLabel(0, TEXT_LEAVE);

    private void OnEscape()
    {
        if (UIUtils.GetClickLock())
            return;
        if (MoviePlayerManager.Instance.IsPlaying)
        {
            MoviePlayerManager.Instance.OnClickStopMovie();
            return;
        }
        SoundManager.Instance.PlaySound(SoundManager.mButtonClickSound);
        bool isWaiting = UIIndicator.IsInstance() && UIIndicator.Instance.IsShown;
        bool isTaken = FindFromTop(window => (!isWaiting || IsAboveIndicator(window)) && window.OnKeyEscapeExcute()) != null;
        if (!isTaken && !isWaiting && !QuitDialogLocked)
            CallApplicationQuitDialog();
    }

    // The busy sign lies just below the dialogs. What it covers can't be closed while an answer is awaited.
    private static bool IsAboveIndicator(UIBaseWindow window) => window.mCurrentLayer == SortingLayerType.Top
        || (window.mCurrentLayer == SortingLayerType.Middle && window.mCurrentOrder == LayerInOrderType.Front);
}
