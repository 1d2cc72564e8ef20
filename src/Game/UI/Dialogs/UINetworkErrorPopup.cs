namespace Game.UI.Dialogs;

/// <summary>Says that the server can't be reached. There is never more than one.</summary>
[Window(10006)]
public sealed class UINetworkErrorPopup : UINoticeWindow
{
    private const int TEXT_TITLE = 100000099;
    private const int TEXT_NO_ANSWER = 100000094;
    private const int TEXT_AGAIN = 100000079;

    public Label? mTitle;
    public Label? mDescription;
    public Label? mButtonName;

    /// <summary>The texts are text ids. The callback runs when the popup closes, by whatever way.</summary>
    public static UINetworkErrorPopup? Open(
        [TextId] int title = TEXT_TITLE, [TextId] int description = TEXT_NO_ANSWER, [TextId] int buttonName = TEXT_AGAIN,
        Action? callBack = null, int errNum = -1)
    {
        if (UIManager.Instance.OpenModalWindow<UINetworkErrorPopup>() is not { } popup)
            return null;
        popup.mTitle.SetText(GameTableManager.GetText(title));
        popup.mDescription.SetText(errNum >= 0 ? UIUtils.WithCode(description, errNum) : GameTableManager.GetText(description));
        popup.mButtonName.SetText(GameTableManager.GetText(buttonName));
        popup.SetCloseCallBack(callBack);
        return popup;
    }

    /// <summary>Opens the popup unless it is open already.</summary>
    public static UINetworkErrorPopup? OpenModal(
        [TextId] int title = TEXT_TITLE, [TextId] int description = TEXT_NO_ANSWER, [TextId] int buttonName = TEXT_AGAIN, Action? callBack = null) =>
        UIManager.Instance.FindUIWindow<UINetworkErrorPopup>(active: true, popup => !popup.mIsClose) == null
            ? Open(title, description, buttonName, callBack)
            : null;

    public override void SetInfo(IUIInfoData? data)
    {
        SetUseStagePause();
        base.SetInfo(data);
    }

    /// <summary>Whoever plays without the server is signed in again. Anybody else can ask once more for what he wanted.</summary>
    public void OnAgain()
    {
        Close();
        LocalModeManager.Instance.OnClickOffline(callbackOnline: null, isAsk: false);
    }

    public override bool OnKeyConfirmExcute()
    {
        OnAgain();
        return true;
    }
}
