namespace Game.Player;

/// <summary>Playing on when the server is out of reach.</summary>
public sealed partial class LocalModeManager : Singleton<LocalModeManager>
{
    private bool isLocal;

    /// <summary>Whether the game is played without the server now.</summary>
    public static bool IsLocal => IsInstance() && Instance.isLocal;

    /// <summary>Plays on without the server.</summary>
    public void SetLocalMode() => Set(isLocal: true);

    /// <summary>Tries to return to the server.</summary>
    public void OnClickOffline(Action? onlineCallback, bool ask)
    {
        if (!IsLocal)
            return;
        if (ask)
            UIWindowDialogOffline.Open(isOffline: true, answer => GoOnline(onlineCallback, answer));
        else
            GoOnline(onlineCallback, DialogButtonClickType.Cancel);
    }

    /// <summary>A stage has ended, and the server knows of it or not. There is nothing to be sent later yet.</summary>
    public void OnEndSync(bool success) { }

    /// <summary>Closes a question to send again that lies below the one about going online.</summary>
    public void CheckOverlapOnlineRetryPopup() =>
        UIManager.Instance.FindUIWindow<UIWindowDialogCommon>(active: true, dialog => dialog.IsResendPopup)?.Close();

    private void Set(bool isLocal)
    {
        this.isLocal = isLocal;
        UIEvent.Invoke<EventLocalMode>();
    }

    // The dialog's second button is the way back.
    private void GoOnline(Action? callback, DialogButtonClickType answer)
    {
        if (answer != DialogButtonClickType.Cancel || !WebManager.IsConnectInternet())
            return;
        Set(isLocal: false);
        callback?.Invoke();
    }
}
