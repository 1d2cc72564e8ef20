using Game.Player.Saves;

namespace Game.Player;

// The way back to the server, and what becomes of the plays without it.
public sealed partial class LocalModeManager
{
    private const int RECONNECT_SOUND = 110000001;
    private const int FAILED = -1;
    private const int CANCELLED = -2;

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

    public bool TryConnectOnline(Action? callbackOnline = null)
    {
        if (!isLocal || IsNeedVersionUp)
            return false;
        IsTryingConnectOnline = true;
        GameSceneType scene = GameSceneManager.Instance.GetCurSceneType();
        // A stage goes on, even if its player gets his account only now.
        if (scene == GameSceneType.StageScene || (UserKey != 0 && scene > GameSceneType.LoginScene))
        {
            AuthenticationManager.Instance.OnAutoLoginFromLobby(isOnline =>
            {
                if (isOnline)
                    callbackOnline?.Invoke();
            }, isCancel: false);
        }
        else
        {
            AuthenticationManager.Instance.AskLoginDialog(new LoginAttempt(LoginType.DeviceID));
        }
        return true;
    }

    /// <summary>A login has failed. If it was one in play, whoever waits for it is told.</summary>
    public void CheckFailOnlineFromOffline(bool isCancel = false)
    {
        if ((AuthenticationManager.Instance.isDoingLoginOnGaming || mIsTryingConnectOnline)
            && GameSceneManager.Instance.GetCurSceneType() is GameSceneType.LobbyScene or GameSceneType.StageScene)
            AuthenticationManager.Instance.OnFailRelogin(isCancel ? CANCELLED : FAILED);
        IsTryingConnectOnline = false;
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
        StageLocalData? running = GameSceneManager.Instance.GetCurSceneType() == GameSceneType.StageScene ? Save.mListLocal.LastOrDefault() : null;
        // This machine's own save goes over only once the server has taken it.
        UserKey = IsExistFirstLocalInfo ? 0 : found?.userKey ?? 0;
        // The end of a stage is worth nothing to a server that hasn't heard of its start.
        if (running is { type: StageLocalData.START } && !Save.mListLocal.Contains(running))
            AddPlay(running);
    }

    /// <summary>The player is signed in. What he has won without the server counts.</summary>
    public void SetOnlineMode()
    {
        if (WebManager.Instance.mRSLogin is not { } reply)
            return;
        bool isTaken = ListLocal.Count > 0 && reply is { localResCode: 0, heart: not -1 };
        var (normal, hard, helper) = (NormalBestStage, HardBestStage, BuddyId);
        ForgetPlays(reply.localResCode);
        // A town begins to count its players from 1. What lies here under a newcomer's number is from another one.
        if (reply.isJoin == 1)
            new SaveFolder(reply.userKey).PutAside();
        WebManager.Instance.SetUserData();
        if (isTaken)
        {
            UserManager.Instance.SetBestStageIndex(StageModeType.Normal, normal);
            UserManager.Instance.SetBestStageIndex(StageModeType.Hard, hard);
            if (helper != 0)
                UserManager.Instance.SetEquip(helper);
        }
        SaveBestStage();
        if (AuthenticationManager.Instance.isDoingLoginOnGaming)
            QuickLoginAfterRequestUserLobby();
        else
            LoginAfterRequestUserLobby();
    }

    /// <summary>The server has answered. Were its plays told again, they might be paid for again.</summary>
    private void ForgetPlays(short localResCode)
    {
        if (localResCode != 0)
            Log.Error($"The server didn't take {Save.mListLocal.Count} plays without it: {localResCode}");
        Save.mListLocal.Clear();
        WriteNow();
        if (localResCode == 0)
            EarlyProgress.Forget();
    }

    private void LoginAfterRequestUserLobby()
    {
        ResetLocalInfo();
        WebManager.Instance.RequestUserLobby(reply =>
        {
            if (!reply.success)
                SetLocalMode();
            // The lobby needn't ask once more.
            UserManager.Instance.mIsLoginProcess = true;
            GameSceneManager.Instance.ChangeScene(GameSceneType.PatchScene, LobbyScene.Data());
        });
    }

    private void QuickLoginAfterRequestUserLobby() => WebManager.Instance.RequestUserLobby(reply =>
    {
        if (reply.code != 0)
        {
            AuthenticationManager.Instance.OnFailRelogin(reply.code);
            // The player may try again.
            IsTryingConnectOnline = false;
            return;
        }
        ResetLocalInfo();
        // Until the tables are there, what came stays with those who heard it, and the lobby calls.
        if (InventoryManager.IsReady)
            PlayerViews.Rebuild();
        UIEvent.Invoke<EventGoodsChange>();
        AuthenticationManager.Instance.OnRelogin();
    }, isRelogin: true);

    /// <summary>The server is there again, and knows all.</summary>
    private void ResetLocalInfo()
    {
        IsLocalMode = false;
        IsTryingConnectOnline = false;
        IsExistFirstLocalInfo = false;
        WebManager.Instance.OnToldAnew();
        if (UserKey != 0)
            DeleteTargetUserData(0);
    }
}
