namespace Game.Player;

// The way back to the server.
public sealed partial class LocalModeManager
{
    /// <summary>Tries to return to the server.</summary>
    public void OnClickOffline(Action? callbackOnline, bool isAsk)
    {
        if (!isLocal)
            return;
        if (isAsk)
            UIWindowDialogOffline.Open(isOffline: true, answer => GoOnline(callbackOnline, answer));
        else
            GoOnline(callbackOnline, DialogButtonClickType.Cancel);
    }

    // The dialog's second button is the way back.
    private void GoOnline(Action? callback, DialogButtonClickType answer)
    {
        if (answer != DialogButtonClickType.Cancel || !WebManager.IsConnectInternet())
            return;
        IsLocalMode = false;
        callback?.Invoke();
    }
}
