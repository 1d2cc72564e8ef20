namespace Game.Stage.Result;

/// <summary>Asks whoever likes the game for a review, and whoever doesn't for advice.</summary>
[Window(30042)]
public sealed class UIWindowDialogReview : UIBaseWindow
{
    private const float BEFORE_LETTER = 0.3f;

    /// <summary>For those who like it, and those who don't.</summary>
    public Node[] mViewObject = [];

    private Action<DialogButtonClickType>? mCallBack;

    internal static void Ask(bool isLiked) => Open(isLiked ? 0 : 1, answer =>
    {
        if (answer != DialogButtonClickType.Confirm)
            return;
        if (!isLiked)
        {
            UIUtils.DelayUnScaledTime(BEFORE_LETTER, () => UIManager.Instance.OpenModalWindow<UIServiceCenterPopup>());
            return;
        }
        UIWindowDialogAppraise.Remember();
        App.Current.Device.OpenLink(GameSceneManager.Instance.Configuration?.GoogleStoreURL ?? "");
    });

    public static void Open(int index, Action<DialogButtonClickType> callback)
    {
        if (UIManager.Instance.OpenModalWindow<UIWindowDialogReview>() is not { } dialog)
            return;
        dialog.mViewObject.ShowGroupArrayObject(index);
        dialog.mCallBack = callback;
    }

    public void OnConfirmClick() => Answer(DialogButtonClickType.Confirm);
    public void OnClose() => Answer(DialogButtonClickType.Cancel);

    public override bool OnKeyEscapeExcute()
    {
        UIWindowDialogAppraise.Remember();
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
