namespace Game.Stage.Result;

/// <summary>Asks how the player likes the game.</summary>
[Window(30041)]
public sealed class UIWindowDialogAppraise : UIOpinionDialog
{
    private const float BETWEEN = 0.3f;

    /// <summary>Asks, and then for a review or for advice. Offline, or while a store looks at the game, nobody is asked.</summary>
    public static void OpenAppraise()
    {
        if (LocalModeManager.IsLocal || GameSceneManager.Instance.Configuration is { mAppReview: true })
            return;
        Open(answer =>
        {
            bool isLiked = answer == DialogButtonClickType.Confirm;
            if (!isLiked)
                Remember();
            UIUtils.DelayUnScaledTime(BETWEEN, () => UIWindowDialogReview.Ask(isLiked));
        });
    }

    public static void Open(Action<DialogButtonClickType> callback) =>
        UIManager.Instance.OpenModalWindow<UIWindowDialogAppraise>()?.SetCallBack(callback);
}
