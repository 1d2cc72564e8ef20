namespace Game.Stage.Result;

/// <summary>Asks whoever likes the game for a review, and whoever doesn't for advice.</summary>
[Window(30042)]
public sealed class UIWindowDialogReview : UIBaseWindow
{
    /// <summary>For those who like it, and those who don't.</summary>
    public Node[] mViewObject = [];

    private Action<DialogButtonClickType>? mCallBack;

    /// <summary>Nobody takes letters yet, so only those who like it are asked.</summary>
    internal static void Ask(bool isLiked)
    {
        if (!isLiked)
            return;
        Open(0, answer =>
        {
            if (answer != DialogButtonClickType.Confirm)
                return;
            UIWindowDialogAppraise.Remember();
            App.Current.Device.OpenLink(GameSceneManager.Instance.Configuration?.GoogleStoreURL ?? "");
        });
    }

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
