namespace Game.Stage.Result;

/// <summary>Asks whoever likes the game for a review, and whoever doesn't for advice.</summary>
[Window(30042)]
public sealed class UIWindowDialogReview : UIOpinionDialog
{
    private const float BEFORE_LETTER = 0.3f;

    /// <summary>For those who like it, and those who don't.</summary>
    public Node[] mViewObject = [];

    internal static void Ask(bool isLiked)
    {
        string store = GameSceneManager.Instance.Configuration?.GoogleStoreURL ?? "";
        // A game that no store sells can't be reviewed there.
        if (isLiked && store == "")
        {
            Remember();
            return;
        }
        Open(isLiked ? 0 : 1, answer =>
        {
            if (answer != DialogButtonClickType.Confirm)
                return;
            if (!isLiked)
            {
                UIUtils.DelayUnScaledTime(BEFORE_LETTER, () => UIManager.Instance.OpenModalWindow<UIServiceCenterPopup>());
                return;
            }
            Remember();
            App.Current.Device.OpenLink(store);
        });
    }

    public static void Open(int index, Action<DialogButtonClickType> callback)
    {
        if (UIManager.Instance.OpenModalWindow<UIWindowDialogReview>() is not { } dialog)
            return;
        dialog.mViewObject.ShowGroupArrayObject(index);
        dialog.SetCallBack(callback);
    }
}
