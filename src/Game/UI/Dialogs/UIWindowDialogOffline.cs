/*
 * Puts a modal question and hands the answer to the callback given to Open. SetInfo keeps that
 * callback and arranges nodes and label for the online or offline case. OnConfirmClick and
 * OnReconnectClick both lead to Choose, which lets one answer through, calls back and closes.
 */
namespace Game.UI.Dialogs;

public sealed class UIWindowDialogOfflineData : IUIInfoData
{
    public bool isOffline;
    public Action<DialogButtonClickType>? callBack;
}

/// <summary>Asks whether to play on without the server, or to return to it.</summary>
[Window(20007)]
public sealed class UIWindowDialogOffline : UIBaseDialogWindow
{
    private const int TEXT_NO_ANSWER = 100000094;
    private const int TEXT_AGAIN = 100000145;
    private const int TEXT_GO_ONLINE = 100001108;

    public Node[] mObjsOnline = [];
    public Node[] mObjsOffline = [];

    private bool mIsSelected;
    private Action<DialogButtonClickType>? mCallBack;

    public static UIWindowDialogOffline? Open(bool isOffline, Action<DialogButtonClickType>? callBack) =>
        UIManager.Instance.OpenModalWindow<UIWindowDialogOffline>(
            new UIWindowDialogOfflineData { isOffline = isOffline, callBack = callBack });

    public override void SetInfo(IUIInfoData? data)
    {
        var info = data as UIWindowDialogOfflineData;
        bool isOffline = info?.isOffline == true;
        mCallBack = info?.callBack;
        // Choose ignores clicks while this is set, so each new question has to clear it.
        mIsSelected = false;
        foreach (Node thing in mObjsOnline)
            thing.Active = !isOffline;
        foreach (Node thing in mObjsOffline)
            thing.Active = isOffline;
        // The index must match the one in OnCreated, which ties this button to OnReconnectClick.
        SetButtonLabel(1, isOffline ? TEXT_GO_ONLINE : TEXT_AGAIN);
        SetUseStagePause();
        if (!isOffline)
            LocalModeManager.Instance.CheckOverlapOnlineRetryPopup();
        base.SetInfo(data);
    }

    /// <summary>
    /// Never reaches Choose, so the back key gives no answer.
    /// </summary>
    public override bool OnKeyEscapeExcute() => true;
    public override bool IsKeyEscapeExcute() => true;

    public override void OnConfirmClick() => Choose(DialogButtonClickType.Confirm);

    public void OnReconnectClick()
    {
        // Returning to the server is reported as Cancel, and only with a connection; otherwise the
        // question stays open under a toast.
        if (WebManager.IsConnectInternet())
            Choose(DialogButtonClickType.Cancel);
        else if (!mIsSelected)
            UIWindowToast.Open(GameTableManager.GetText(TEXT_NO_ANSWER), 1, SortingLayerType.Top, LayerInOrderType.Front);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ButtonClickEvent(1, OnReconnectClick);
    }

    private void Choose(DialogButtonClickType answer)
    {
        if (mIsSelected)
            return;
        // Set before the callback runs, so that a click during it can't answer twice.
        mIsSelected = true;
        mCallBack?.Invoke(answer);
        Close();
    }
}
