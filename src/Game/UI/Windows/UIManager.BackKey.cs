namespace Game.UI.Windows;

// The back key goes through the windows from the top down until one takes it.
public sealed partial class UIManager
{
    private const int TEXT_QUIT = 100000089;
    private const int TEXT_STAY = 100000083;
    private const int TEXT_LEAVE = 100000084;

    /// <summary>Asks whether to leave the game. The large green button never leaves: it is pressed without reading.</summary>
    public static void CallApplicationQuitDialog(Action? cancelCallBack = null)
    {
        var dialog = UIWindowDialogCommon.Open(
            DialogButtonOptionType.EdgeAndButtonTwo, TEXT_QUIT, _ => cancelCallBack?.Invoke(), SortingLayerType.Top);
        dialog?.SetButtonLabel(0, TEXT_STAY);
        dialog?.SetButtonLabel(1, TEXT_LEAVE);
        dialog?.ButtonClickEvent(1, GameSceneManager.QuitGame);
    }

    private void OnEscape()
    {
        if (UIUtils.GetClickLock())
            return;
        if (MoviePlayerManager.Instance.IsPlaying())
        {
            MoviePlayerManager.Instance.StopMovie();
            return;
        }
        SoundManager.Instance.PlaySound(SoundManager.mButtonClickSound);
        bool isTaken = FindFromTop(window => CanAnswer(window) && window.OnKeyEscapeExcute()) != null;
        if (!isTaken && !IsWaiting && !QuitDialogLocked)
            CallApplicationQuitDialog();
    }

    // Only the top window hears it: what lies below can't be seen well enough to agree to.
    private void OnConfirm()
    {
        if (!MoviePlayerManager.Instance.IsPlaying())
            FindFromTop(window => CanAnswer(window) && (window.OnKeyConfirmExcute() || window.IsKeyEscapeExcute()));
    }

    private static bool IsWaiting => UIIndicator.IsInstance() && UIIndicator.Instance.IsShown;
    private static bool CanAnswer(UIBaseWindow window) => !IsWaiting || IsAboveIndicator(window);

    // The busy sign lies just below the dialogs. What it covers can't be closed while an answer is awaited.
    private static bool IsAboveIndicator(UIBaseWindow window) => window.mCurrentLayer == SortingLayerType.Top
        || (window.mCurrentLayer == SortingLayerType.Middle && window.mCurrentOrder == LayerInOrderType.Front);
}
