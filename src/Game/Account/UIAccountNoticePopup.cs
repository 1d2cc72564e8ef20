namespace Game.Account;

/// <summary>A notice about the account with two answers. Nobody is shown it at present.</summary>
[Window(30099)]
public sealed class UIAccountNoticePopup : UIBaseWindow
{
    private Action? mConfirmCallBack;
    private Action? mCloseCallBack;

    public static void Open(Action? confirmCallBack, Action? closeCallBack) =>
        UIManager.Instance.OpenModalWindow<UIAccountNoticePopup>()?.SetCallBack(confirmCallBack, closeCallBack);

    public void SetCallBack(Action? confirmCallBack, Action? closeCallBack) =>
        (mConfirmCallBack, mCloseCallBack) = (confirmCallBack, closeCallBack);

    public void OnClickConfirm() => Answer(mConfirmCallBack);
    public void OnClose() => Answer(mCloseCallBack);

    private void Answer(Action? callback)
    {
        SetCallBack(null, null);
        callback?.Invoke();
        Close();
    }
}
