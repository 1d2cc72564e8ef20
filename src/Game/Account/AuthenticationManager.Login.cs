namespace Game.Account;

// The login itself, and what is done when it fails.
public sealed partial class AuthenticationManager
{
    private const int TEXT_FAILED = 100000107;
    private const float TOAST_TIME = 1;

    private static bool IsAtLogin => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LoginScene;

    /// <summary>Says that a platform didn't let the player in, and why if anybody knows.</summary>
    public void ShowLoginFailMessage() => ShowLoginFailMessage(lastQuestion?.ErrorText ?? 0);

    /// <param name="why">0 when nobody knows.</param>
    private void ShowLoginFailMessage([TextId] int why)
    {
        if (IsCanceledOnPlatformLogin || WebManager.Instance.IsSystemChecking)
            return;
        // Whoever has heard the reason needn't be told to try again: it may be in vain.
        if (why != 0)
            UIWindowDialogCommon.SystemMessageOpen(DialogButtonOptionType.EdgeAndButtonOne, why);
        // He may have read already that nobody answers. The game tries by itself, too, while he plays on without the server.
        else if (!UINetworkErrorPopup.IsOpen && (!isDoingLoginOnGaming || WebManager.Instance.IsNetworkErrorBackupQueue()))
            UIWindowToast.Open(GameTableManager.GetText(TEXT_FAILED), TOAST_TIME);
    }

    /// <summary>Makes an account. Whoever wants it has to prove himself first, if only with his device.</summary>
    private void FirstLogin(LoginAttempt attempt)
    {
        if (attempt.IdToken == "")
        {
            // Only a platform can name somebody else than whom the server was just asked for.
            if (attempt.Type == LoginType.DeviceID)
                Prove(attempt.Type, () => FirstLogin(attempt with { Uid = UserID, IdToken = IDToken }));
            else
                PlatformLoginAsk(attempt.Type, isAsk: false);
            return;
        }
        IsNeedPushSave = true;
        PushManager push = PushManager.Instance;
        push.IsManage = push.IsNight = push.IsHeartFull = !UITermsOfServicePopup.IsKor();
        if (UITermsOfServicePopup.IsFirstAgree && UITermsOfServicePopup.Instance == null && LoginScene.ShowFirstAgree(attempt))
            return;
        FirstLoginFinal(attempt);
    }

    /// <summary>Sends the login that makes the account.</summary>
    public void FirstLoginFinal(LoginAttempt attempt) => OnLogin(attempt);

    private void OnLogin(LoginAttempt attempt) => WhenServerIsKnown(isKnown =>
    {
        if (!isKnown)
        {
            OnLoginFail(RSCallBackData.NO_REPLY);
            return;
        }
        ResetAccountLinks();
        if (attempt.Uid == "")
            OnLoginFail(RSCallBackData.NOT_SENT);
        else
            WebManager.Instance.RequestLogin(attempt.Type, attempt.Uid, attempt.IdToken, reply => OnLoginAnswer(attempt, reply));
    });

    private void OnLoginAnswer(LoginAttempt attempt, RSCallBackData reply)
    {
        if (reply.success)
        {
            OnLoggedIn(attempt);
            return;
        }
        // Without an answer it is still he who wants in.
        if (reply.code != RSCallBackData.NO_REPLY)
            CheckResetUidOnFail(attempt);
        SetPlatformToken(attempt.Type, "");
        if (attempt.Type == LoginType.ID && reply.code == (int)ResponseError.WRONG_DEVICE_ID && IsAtLogin && UIWindowLoading.IsEnded())
            TellPlayedElsewhere(attempt);
        else
            OnLoginFail(reply.code);
    }

    private void OnLoggedIn(LoginAttempt attempt)
    {
        isNewcomer = false;
        newWay = attempt.Platform?.Type;
        if (attempt.Type == LoginType.DeviceID)
            SetPlatformToken(attempt.Type, attempt.Uid);
        LocalModeManager.Instance.UID = attempt.Uid;
        LocalModeManager.NoteTown(attempt.Type, WebManager.Instance.mRSLogin!.userKey);
        if (!IsNeedPushSave)
        {
            WebManager.Instance.CallbackCheckLocal();
            return;
        }
        PushManager push = PushManager.Instance;
        WebManager.Instance.RequestPushAgree(push.IsManage, push.IsNight, push.IsRaid, reply =>
        {
            IsNeedPushSave = !reply.success;
            if (!reply.success)
                UIUtils.WebErrPopup(reply.code, isSystemMsg: true);
            WebManager.Instance.CallbackCheckLocal();
        });
    }

    /// <summary>Forgets the last login if it is the one that was refused, so that the next start doesn't repeat it.</summary>
    private void CheckResetUidOnFail(LoginAttempt attempt)
    {
        if (attempt.Type == LatestLoginType && attempt.Uid == LatestLoginID)
            SetLatestLoginInfo(LoginType.None, "");
    }

    /// <summary>Where any way in ends that leads nowhere: at the title, or in a game without the server.</summary>
    /// <param name="errCode">What the server or the game itself says to it; 0 for nothing in particular.</param>
    private void OnLoginFail(int errCode, bool isFailPlatform = false)
    {
        // The game's own codes are the numbers of texts.
        int why = errCode < RSCallBackData.NO_REPLY ? -errCode : 0;
        LocalModeManager local = LocalModeManager.Instance;
        GameSceneType scene = GameSceneManager.Instance.GetCurSceneType();
        bool knowsWhy = false;
        if (!CheckFirstLoading())
        {
            knowsWhy = why != 0;
            ShowLoginFailMessage(why);
        }
        local.CheckLocalMode();
        if ((isDoingLoginOnGaming || LocalModeManager.IsTryingConnectOnline) && scene is GameSceneType.LobbyScene or GameSceneType.StageScene
            && WebManager.Instance.IsNetworkErrorBackupQueue())
        {
            local.CheckFailOnlineFromOffline(isCancel: errCode != RSCallBackData.NO_REPLY);
            return;
        }
        bool isCanceled = false;
        if (LocalModeManager.IsLocal)
        {
            // The game goes on without the server.
        }
        else if (WebManager.Instance.IsSystemChecking || local.IsNeedVersionUp)
        {
            CheckFirstLoading();
        }
        else if (!isFailPlatform && !isDoingLoginOnGaming)
        {
            // At the title he can ask once more for his town.
            if (!local.CheckLocalMode(checkNetwork: false) && IsAtLogin && errCode == RSCallBackData.NO_REPLY)
                TellNoConnection();
        }
        else if (!isFailPlatform && errCode > 0)
        {
            UIUtils.WebErrPopup(errCode, isSystemMsg: true);
        }
        else if (IsCanceledOnPlatformLogin)
        {
            isCanceled = true;
        }
        // When nobody answers in play, whoever wanted the session tells it.
        else if (isFailPlatform && !knowsWhy)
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
        if (!WebManager.IsConnectInternet())
        {
            TellNoConnection();
            return;
        }
        CloseToast();
        UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_FAILED);
    }

    private static void TellNoConnection()
    {
        CloseToast();
        UINetworkErrorPopup.OpenModal();
    }

    private static void CloseToast() => UIManager.Instance.FindUIWindow<UIWindowToast>(active: true)?.CloseImmediate();

    /// <summary>The title takes the place of the loading window behind which the login scene has waited so far. False when it didn't.</summary>
    private static bool CheckFirstLoading()
    {
        if (LocalModeManager.IsLocal || !IsAtLogin || UIWindowLoading.IsEnded())
            return false;
        LoginScene.ShowLogin();
        return true;
    }
}
