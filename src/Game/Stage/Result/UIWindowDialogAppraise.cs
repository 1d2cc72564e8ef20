namespace Game.Stage.Result;

/// <summary>Asks how the player likes the game.</summary>
[Window(30041)]
public sealed class UIWindowDialogAppraise : UIBaseWindow
{
    private const float BETWEEN = 0.3f;

    private Action<DialogButtonClickType>? mCallBack;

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
        UIManager.Instance.OpenModalWindow<UIWindowDialogAppraise>()?.mCallBack = callback;

    /// <summary>The player has answered, and needn't be asked again.</summary>
    internal static void Remember() => LocalPrefs.SetIntFromKey(LocalPrefs.PREFS_SETTING_APPRAISE, 1);

    public void OnConfirmClick() => Answer(DialogButtonClickType.Confirm);
    public void OnClose() => Answer(DialogButtonClickType.Cancel);

    public override bool OnKeyEscapeExcute()
    {
        Remember();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    private void Answer(DialogButtonClickType answer)
    {
        Action<DialogButtonClickType>? callback = mCallBack;
        mCallBack = null;
        callback?.Invoke(answer);
        Close();
    }
}
