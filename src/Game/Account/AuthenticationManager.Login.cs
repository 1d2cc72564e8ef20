namespace Game.Account;

// The login itself, and what is done when it fails.
public sealed partial class AuthenticationManager
{
    private const int TEXT_FAILED = 100000107;
    private const int TEXT_PLAYED_ELSEWHERE = 100000110;
    private const float TOAST_TIME = 1;

    /// <summary>What the player is told when it fails; empty for nothing in particular.</summary>
    private string mErrMsg = "";

    private static bool IsAtLogin => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LoginScene;

    /// <summary>Says that it didn't work, and why if anybody knows.</summary>
    public void ShowLoginFailMessage()
    {
        if (IsCanceledOnPlatformLogin || WebManager.Instance.IsSystemChecking)
            return;
        // Whoever has heard the reason needn't be told to try again: it may be in vain.
        if (mErrMsg != "")
            UIWindowDialogCommon.SystemMessageOpen(DialogButtonOptionType.EdgeAndButtonOne, mErrMsg);
        // The game tries by itself, too, while he plays on without the server.
        else if (!isDoingLoginOnGaming || WebManager.Instance.IsNetworkErrorBackupQueue())
            UIWindowToast.Open(GameTableManager.GetText(TEXT_FAILED), TOAST_TIME);
        mErrMsg = "";
    }

    private void ReLoginFromFindAccount(RSFindLoginPacketBody rs, string idToken, bool isConfirmedPlatform)
    {
        var loginType = (LoginType)rs.loginType;
        if (!isConfirmedPlatform && loginType < LoginType.DeviceID)
            idToken = "";
        if (!isConfirmedPlatform && loginType != LoginType.DeviceID && IsDoingImmediatelyStart)
            IsDoingFirstPlatformLogin = true;
        OnLogin(loginType, rs.uid, idToken, WebManager.Instance.CallbackCheckLocal);
    }

    /// <summary>Makes an account. The device has to prove itself first.</summary>
    private void FirstLogin(LoginType loginType, string uid, string idToken, bool isConfirmedPlatform)
    {
        if (!isConfirmedPlatform)
        {
            PlatformLoginAsk(LoginType.DeviceID, isLogout: true, isAsk: false);
            return;
        }
        IsNeedPushSave = true;
        if (!UITermsOfServicePopup.IsKor())
        {
            PushManager push = PushManager.Instance;
            push.IsManage = push.IsNight = push.IsHeartFull = true;
        }
        if (UITermsOfServicePopup.IsFirstAgree && UITermsOfServicePopup.Instance == null && LoginScene.ShowFirstAgree(loginType, uid, idToken))
            return;
        FirstLoginFinal(loginType, uid, idToken);
    }

    /// <summary>Sends the login that makes the account.</summary>
    public void FirstLoginFinal(LoginType loginType, string uid, string idToken)
    {
        mIsMakingAccount = true;
        if (loginType != LoginType.ID && idToken == "")
            PlatformLogin(loginType, FirstLoginCallBack);
        else
            OnLogin(loginType, uid, idToken, FirstLoginCallBack);
    }

    private void FirstLoginCallBack() => WebManager.Instance.CallbackCheckLocalFinal(isFirst: true);

    /// <summary>Finds out who the player is, and signs him in to the server.</summary>
    private void PlatformLogin(LoginType loginType, Action successCallback)
    {
        UIIndicator.Instance.StartIndicator(isImmediate: true);
        PlatformLogin(loginType, isSuccess =>
        {
            UIIndicator.Instance.StopIndicator();
            if (!isSuccess)
                OnLoginFail(0, isFailPlatform: true);
            else if (loginType == LoginType.ID)
                OnLogin(loginType, LatestLoginID, "", successCallback);
            else
                OnLogin(loginType, UserID, IDToken, successCallback);
            IsDoingFirstPlatformLogin = false;
        });
    }

    private void OnLogin(LoginType loginType, string uid, string idToken, Action successCallback)
    {
        mErrMsg = "";
        WhenServerIsKnown(isKnown =>
        {
            if (!isKnown)
            {
                OnLoginFail(0, isFailPlatform: false);
                return;
            }
            ResetAccountLinks();
            RequestLogin(loginType, uid, idToken, successCallback);
        });
    }

    private void RequestLogin(LoginType loginType, string uid, string idToken, Action successCallback)
    {
        if (uid == "")
        {
            mErrMsg = GameTableManager.GetText(TEXT_NO_USER);
            OnLoginFail(NO_ANSWER, isFailPlatform: false);
            return;
        }
        WebManager.Instance.RequestLogin(loginType, uid, idToken, reply =>
        {
            if (reply.success)
            {
                OnLoggedIn(loginType, uid, successCallback);
            }
            else
            {
                CheckResetUidOnFail(loginType, uid);
                SetPlatformToken(loginType, "");
                if (loginType == LoginType.ID && reply.code == (int)ResponseError.WRONG_DEVICE_ID && IsAtLogin && UIWindowLoading.IsEnded())
                    UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_PLAYED_ELSEWHERE, _ => BreakOff(loginType));
                else
                    OnLoginFail(reply.code, isFailPlatform: false);
            }
            IsDoingFirstPlatformLogin = false;
        });
    }

    private void OnLoggedIn(LoginType loginType, string uid, Action successCallback)
    {
        isNewcomer = false;
        if (loginType == LoginType.DeviceID)
            SetPlatformToken(loginType, uid);
        LocalModeManager.Instance.UID = uid;
        if (!mIsNeedPushSave)
        {
            successCallback();
            return;
        }
        PushManager push = PushManager.Instance;
        WebManager.Instance.RequestPushAgree(push.IsManage, push.IsNight, push.IsRaid, reply =>
        {
            push.IsHeartFull = push.IsManage;
            mIsNeedPushSave = false;
            if (!reply.success)
                UIUtils.WebErrPopup(reply.code, isSystemMsg: true);
            successCallback();
        });
    }

    /// <summary>Forgets the last login if it is the one that failed, so that the next start doesn't repeat it.</summary>
    private void CheckResetUidOnFail(LoginType loginType, string uid)
    {
        if (loginType == LatestLoginType && uid == LatestLoginID)
            SetLatestLoginInfo(LoginType.None, "");
    }

    /// <summary>Where any way in ends that leads nowhere: at the title, or in a game without the server.</summary>
    private void OnLoginFail(int errCode, bool isFailPlatform)
    {
        LocalModeManager local = LocalModeManager.Instance;
        GameSceneType scene = GameSceneManager.Instance.GetCurSceneType();
        bool knowsWhy = false;
        if (!CheckFirstLoading(isCloseLoading: true))
        {
            knowsWhy = mErrMsg != "";
            ShowLoginFailMessage();
        }
        local.CheckLocalMode();
        if (isDoingLoginOnGaming && scene is GameSceneType.LobbyScene or GameSceneType.StageScene
            && WebManager.Instance.IsNetworkErrorBackupQueue())
        {
            local.CheckFailOnlineFromOffline(isCancel: true);
            return;
        }
        bool isCanceled = false;
        if (LocalModeManager.IsLocal)
        {
            // The game goes on without the server.
        }
        else if (WebManager.Instance.IsSystemChecking || local.IsNeedVersionUp)
        {
            CheckFirstLoading(isCloseLoading: true);
        }
        else if ((!isFailPlatform || IsDoingImmediatelyStart) && !isDoingLoginOnGaming)
        {
            local.CheckLocalMode(checkNetwork: false);
        }
        else if ((!isFailPlatform || IsDoingImmediatelyStart) && errCode > 0)
        {
            UIUtils.WebErrPopup(errCode, isSystemMsg: true);
        }
        else if (IsCanceledOnPlatformLogin)
        {
            isCanceled = true;
        }
        else if (!knowsWhy)
        {
            TellPlatformFailure();
        }
        // The game begins without the server: there is nothing to try again.
        if (LocalModeManager.IsLocal && !isDoingLoginOnGaming)
            CloseToast();
        local.CheckFailOnlineFromOffline(isCanceled);
    }

    /// <summary>A window takes the toast's place. With a connection, it isn't that which failed.</summary>
    private static void TellPlatformFailure()
    {
        CloseToast();
        if (WebManager.IsConnectInternet())
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_FAILED);
        else
            UINetworkErrorPopup.OpenModal();
    }

    private static void CloseToast() => UIManager.Instance.FindUIWindow<UIWindowToast>(active: true)?.CloseImmediate();

    /// <summary>Whether the login scene still waits behind its loading window; with the flag, the title takes its place.</summary>
    private static bool CheckFirstLoading(bool isCloseLoading)
    {
        if (LocalModeManager.IsLocal || !IsAtLogin || UIWindowLoading.IsEnded())
            return false;
        if (isCloseLoading)
            LoginScene.ShowLogin();
        return true;
    }
}
