namespace Game.UI.Dialogs;

/// <summary>Says that the server can't be reached. There is never more than one.</summary>
[Window(10006)]
public sealed class UINetworkErrorPopup : UINoticeWindow
{
    private const int TEXT_TITLE = 100000099;
    private const int TEXT_NO_ANSWER = 100000094;
    private const int TEXT_READ = 100000079;
    private const int TEXT_AGAIN = 100000145;

    public Label? mTitle;
    public Label? mDescription;
    public Label? mButtonName;
    public TouchArea? mButton;

    /// <summary>For whoever plays without the server, and needn't have it back.</summary>
    public Node? mPlayOn;

    private Action? mAgain;

    public static bool IsOpen =>
        UIManager.Instance.FindUIWindow<UINetworkErrorPopup>(active: true, popup => !popup.mIsClose) != null;

    /// <summary>The texts are text ids. The callback runs when the popup closes, by whatever way.</summary>
    /// <param name="again">Asks once more for what the player wanted. The button then does so, and says it.</param>
    public static UINetworkErrorPopup? Open(
        [TextId] int title = TEXT_TITLE, [TextId] int description = TEXT_NO_ANSWER, [TextId] int buttonName = TEXT_READ,
        Action? callBack = null, int errNum = -1, Action? again = null)
    {
        if (UIManager.Instance.OpenModalWindow<UINetworkErrorPopup>() is not { } popup)
            return null;
        popup.mTitle.SetText(GameTableManager.GetText(title));
        popup.mDescription.SetText(errNum >= 0 ? UIUtils.WithCode(description, errNum) : GameTableManager.GetText(description));
        popup.Offer(again);
        popup.mButtonName.SetText(GameTableManager.GetText(popup.mAgain != null ? TEXT_AGAIN : buttonName));
        popup.SetCloseCallBack(callBack);
        return popup;
    }

    /// <summary>Opens the popup unless it is open already.</summary>
    public static UINetworkErrorPopup? OpenModal(
        [TextId] int title = TEXT_TITLE, [TextId] int description = TEXT_NO_ANSWER, [TextId] int buttonName = TEXT_READ,
        Action? callBack = null, Action? again = null) =>
        IsOpen ? null : Open(title, description, buttonName, callBack, again: again);

    public override void SetInfo(IUIInfoData? data)
    {
        SetUseStagePause();
        base.SetInfo(data);
    }

    public void OnAgain()
    {
        Action? again = mAgain;
        Close();
        again?.Invoke();
    }

    public override bool OnKeyConfirmExcute()
    {
        OnAgain();
        return true;
    }

    /// <summary>Whoever plays without the server has to be signed in first.</summary>
    private void Offer(Action? again)
    {
        bool isAlone = LocalModeManager.IsLocal && !LocalModeManager.Instance.IsNeedVersionUp;
        mPlayOn.SetActiveSelf(isAlone);
        mAgain = isAlone ? () => LocalModeManager.Instance.OnClickOffline(again, isAsk: false) : again;
        // What he wanted may cost something.
        mButton?.Dear = again != null;
    }
}
