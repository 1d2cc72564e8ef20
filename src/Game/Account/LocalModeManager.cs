namespace Game.Account;

/// <summary>Playing without a server.</summary>
public sealed partial class LocalModeManager : Singleton<LocalModeManager>
{
    /// <summary>Closes a question to send again that lies below the one about going online.</summary>
    public void CheckOverlapOnlineRetryPopup() =>
        UIManager.Instance.FindUIWindow<UIWindowDialogCommon>(active: true, dialog => dialog.IsResendPopup)?.Close();
}
