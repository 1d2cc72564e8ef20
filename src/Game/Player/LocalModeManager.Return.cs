namespace Game.Player;

// The way back to the server, and what becomes of the plays without it.
public sealed partial class LocalModeManager
{
    private const int RECONNECT_SOUND = 110000001;

    private bool mIsTryingConnectOnline;

    /// <summary>Whether the game is signing in again to return to the server.</summary>
    public static bool IsTryingConnectOnline
    {
        get => IsInstance() && Instance.mIsTryingConnectOnline;
        set
        {
            Instance.mIsTryingConnectOnline = value;
            if (!value)
                AuthenticationManager.Instance.isDoingLoginOnGaming = false;
        }
    }

    /// <summary>The player taps the sign that says he is offline.</summary>
    /// <param name="callbackOnline">Called once the server is back.</param>
    public void OnClickOffline(Action? callbackOnline, bool isAsk = true)
    {
        if (IsTryingConnectOnline || !isLocal || IsNeedVersionUp)
            return;
        if (isAsk)
        {
            UIWindowDialogOffline.Open(isOffline: true, answer =>
            {
                // The dialog's second button is the way back.
                if (answer == DialogButtonClickType.Cancel)
                    OnClickOffline(callbackOnline, isAsk: false);
            });
            return;
        }
        SoundManager.Instance.PlaySound(RECONNECT_SOUND);
        TryConnectOnline(callbackOnline);
    }

    private void TryConnectOnline(Action? callbackOnline)
    {
        if (!WebManager.IsConnectInternet())
            return;
        IsLocalMode = false;
        callbackOnline?.Invoke();
    }

    /// <summary>The way back ended before it led there. Only a game that is being played has to be told.</summary>
    public void CheckFailOnlineFromOffline(bool isCancel = false)
    {
        AuthenticationManager signIn = AuthenticationManager.Instance;
        if (signIn.isDoingLoginOnGaming
            && GameSceneManager.Instance.GetCurSceneType() is GameSceneType.LobbyScene or GameSceneType.StageScene)
            signIn.OnFailRelogin(isCancel ? -2 : -1);
    }

    /// <summary>Closes a question to send again that lies below the one about going online.</summary>
    public void CheckOverlapOnlineRetryPopup() =>
        UIManager.Instance.FindUIWindow<UIWindowDialogCommon>(active: true, dialog => dialog.IsResendPopup)?.Close();

    /// <summary>Finds out whether this machine's own save holds more than the account that was found.</summary>
    /// <param name="isFirst">The account is being made.</param>
    public void CheckFirstLocalInfo(bool isFirst, short normalBestStage, short hardBestStage = -1) =>
        IsExistFirstLocalInfo = UserKey == 0 && ListLocal.Count > 0
            && (isFirst || normalBestStage < NormalBestStage || (hardBestStage >= 0 && hardBestStage < HardBestStage));

    /// <summary>Opens the save of the account that signs in, whose plays the login takes along.</summary>
    /// <param name="found">The account as it was looked up; null when it is being made.</param>
    public void SetSyncData(RSFindLoginPacketBody? found)
    {
        CheckFirstLocalInfo(isFirst: found == null, UserManager.Instance.ConvertStageIndex(found?.lv ?? 0), found?.hardStage ?? -1);
        // This machine's own save goes over only once the server has taken it.
        UserKey = IsExistFirstLocalInfo ? 0 : found?.userKey ?? 0;
    }
}
