namespace Game.Account;

// From a button of the title to the account that it leads to. The player is asked only where he has a choice.
public sealed partial class AuthenticationManager
{
    private const int TEXT_NEW_TOWN = 100000100;
    private const int TEXT_LOST_TOWN = 100001106;
    private const int TEXT_GONE = 100000130;
    private const int TEXT_NOBODY = 100000108;

    /// <summary>A device login takes the place of a platform that didn't work.</summary>
    private bool IsDoingFirstPlatformLogin;

    /// <summary>The player chose how to sign in.</summary>
    public void AskLogin(LoginType loginType)
    {
        IsSelfLogout = false;
        mIsMakingAccount = false;
        IsDoingImmediatelyStart = false;
        WebManager.Instance.InitPrevAccountFind();
        switch (loginType)
        {
            case LoginType.DeviceID:
                AskLoginDialog(LoginType.DeviceID, "", "", isConfirmedPlatform: false, isAsk: !isNewcomer);
                break;
            case LoginType.ID when UIManager.Instance.FindUIWindow<UIWindowLogin>(active: true) is { } window:
                UserID = window.uid;
                PlatformLoginAsk(LoginType.ID, isLogout: true, isAsk: true);
                break;
            case LoginType.Facebook or LoginType.GooglePlay or LoginType.AppleLogin or LoginType.GameCenter or LoginType.Tester:
                PlatformLoginAsk(loginType, isLogout: true, isAsk: true);
                break;
        }
    }

    /// <summary>Lets a platform say who the player is, then looks for his account.</summary>
    /// <param name="isLogout">Whether he may choose anew there.</param>
    /// <param name="isAsk">Whether he is asked before an account is loaded.</param>
    public void PlatformLoginAsk(LoginType loginType, bool isLogout, bool isAsk)
    {
        UIIndicator.Instance.StartIndicator(isImmediate: true);
        if (isLogout)
            PlatformLogout(loginType);
        PlatformLogin(loginType, isSuccess =>
        {
            UIIndicator.Instance.StopIndicator();
            if (isSuccess)
                AskLoginDialog(loginType, UserID, IDToken, isConfirmedPlatform: true, isAsk);
            else
                OnPlatformFailed(loginType, isAsk);
        });
    }

    /// <summary>Looks for the account of a player, or of the device when no platform has confirmed him.</summary>
    /// <param name="isCancel">What the game hears that tries to leave its offline mode, when the search can't begin.</param>
    public void AskLoginDialog(
        LoginType loginType, string uid, string idToken, bool isConfirmedPlatform, bool isAsk, bool isCancel = false)
    {
        if (!isConfirmedPlatform)
            IsDoingImmediatelyStart = true;
        if (WebManager.Instance.IsValidDomain)
            Find(isKnown: true);
        else
            WhenServerIsKnown(Find);

        void Find(bool isKnown)
        {
            if (!isKnown)
            {
                if (!CheckFirstLoading(isCloseLoading: true))
                    ShowLoginFailMessage();
                LocalModeManager.Instance.CheckFailOnlineFromOffline(isCancel);
                return;
            }
            LogManager.SendOnce("A43_AccountFind2");
            // At the title "Play" means the town that was begun so, whoever was here last. In play he stays who he is.
            WebManager.Instance.RequestAccountFind(
                reply => OnAccountFound(reply, loginType, uid, idToken, isConfirmedPlatform, isAsk),
                isConfirmedPlatform || IsAtLogin ? loginType : LoginType.None, uid);
        }
    }

    private void OnPlatformFailed(LoginType loginType, bool isAsk)
    {
        OnLoginFail(0, isFailPlatform: !LocalModeManager.IsLocal && loginType != LoginType.DeviceID);
        PlatformLogout(loginType);
        if (IsDoingFirstPlatformLogin)
        {
            IsDoingFirstPlatformLogin = false;
            PlatformLoginAsk(LoginType.DeviceID, isLogout: true, isAsk);
        }
        else if (LocalModeManager.Instance.CheckLocalMode())
        {
            LocalModeManager.Instance.CheckFailOnlineFromOffline();
        }
    }

    private void OnAccountFound(
        RSCallBackData reply, LoginType loginType, string uid, string idToken, bool isConfirmedPlatform, bool isAsk)
    {
        if (reply.success)
        {
            if (!OnSuccessFindAccount(reply.body as RSFindLoginPacketBody, loginType, idToken, isConfirmedPlatform, isAsk))
                OnLoginFail(0, isFailPlatform: false);
        }
        else if (reply.code is (int)ResponseError.NOT_FOUND_UDID or (int)ResponseError.ALREADY_DELETE)
        {
            // The device may have led to an account a moment ago.
            if (IsDoingImmediatelyStart && WebManager.Instance.mRsFindLogin is { } known)
                OnSuccessFindAccount(known, (LoginType)known.loginType, "", isConfirmedPlatform, isAsk);
            else
                AskForNewTown(loginType, uid, idToken, isConfirmedPlatform, isAsk);
        }
        else
        {
            // The game's own codes are the numbers of texts.
            if (reply.code < -1)
                mErrMsg = GameTableManager.GetText(-reply.code);
            else
                UIUtils.WebErrPopup(reply.code);
            OnLoginFail(reply.code, isFailPlatform: false);
        }
    }

    private void AskForNewTown(LoginType loginType, string uid, string idToken, bool isConfirmedPlatform, bool isAsk)
    {
        CheckFirstLoading(isCloseLoading: true);
        if (!isAsk && LocalModeManager.Instance.UserKey != 0)
        {
            TellOfLostTown(loginType);
            return;
        }
        if (loginType == LoginType.ID)
        {
            // The tower gives these names itself, so nobody can begin with one.
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_NOBODY, _ => BreakOff(loginType));
            return;
        }
        if (!isAsk || WebManager.Instance.IsSameWithFirstAccountFind())
        {
            FirstLogin(loginType, uid, idToken, isConfirmedPlatform);
            return;
        }
        UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonTwo, TEXT_NEW_TOWN, answer =>
        {
            if (answer == DialogButtonClickType.Confirm)
                FirstLogin(loginType, uid, idToken, isConfirmedPlatform);
            else
                BreakOff(loginType);
        });
    }

    /// <summary>
    /// The player has a save from a town that isn't there any more: its books were lost, or another has taken its place.
    /// </summary>
    private void TellOfLostTown(LoginType loginType) =>
        UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonTwo, TEXT_LOST_TOWN, answer =>
        {
            if (answer != DialogButtonClickType.Confirm)
            {
                BreakOff(loginType);
            }
            else if (IsAtLogin)
            {
                LocalModeManager.Instance.Forget();
                FirstLogin(LoginType.DeviceID, "", "", isConfirmedPlatform: false);
            }
            else
            {
                // The title lets the game forget all that it knows of him, and needn't ask him again.
                BreakOff(loginType);
                isNewcomer = true;
                UIOptionPopup.SendLoginScene();
            }
        });

    /// <summary>Loads a found account, after the questions that it takes. False when there is none.</summary>
    private bool OnSuccessFindAccount(
        RSFindLoginPacketBody? rs, LoginType loginType, string idToken, bool isConfirmedPlatform, bool isAsk)
    {
        if (rs == null)
            return false;
        // What was played here before there was an account may be ahead of it.
        LocalModeManager.Instance.CheckFirstLocalInfo(isFirst: false, UserManager.Instance.ConvertStageIndex(rs.lv), rs.hardStage);
        isAsk = (isAsk || LocalModeManager.Instance.IsExistFirstLocalInfo) && !WebManager.Instance.IsSameWithFirstAccountFind();
        if (rs.withdraw == 1 && UIUtils.GetUnixTime(rs.withdrawDate) > App.Device.Time.GetUtcNow().UtcDateTime)
        {
            CheckFirstLoading(isCloseLoading: true);
            AskToRecover(rs, loginType, idToken, isConfirmedPlatform, isAsk);
        }
        else if (isAsk)
        {
            CheckFirstLoading(isCloseLoading: true);
            UIAccountLoadPopup.Open(rs.name, rs.lv, answer =>
            {
                if (answer == DialogButtonClickType.Confirm)
                    ReLoginFromFindAccount(rs, idToken, isConfirmedPlatform);
                else
                    BreakOff(loginType);
            });
        }
        else if (loginType == LoginType.Facebook && GetPlatformToken(loginType) == "" && IsAtLogin)
        {
            LoginScene.ShowLogin();
            AskLogin(LoginType.Facebook);
        }
        else
        {
            ReLoginFromFindAccount(rs, idToken, isConfirmedPlatform);
        }
        return true;
    }

    private void AskToRecover(
        RSFindLoginPacketBody rs, LoginType loginType, string idToken, bool isConfirmedPlatform, bool isAsk)
    {
        DateTime end = UIUtils.GetUnixTime(rs.withdrawDate);
        UIAccountRecoverPopup.Open(end, answer =>
        {
            if (answer != DialogButtonClickType.Confirm)
                BreakOff(loginType);
            else if (end <= App.Device.Time.GetUtcNow().UtcDateTime)
                OnRecoverFail(loginType);
            else
                WebManager.Instance.RequestUserRecover((LoginType)rs.loginType, rs.uid, OnRecovered);
        });

        void OnRecovered(RSCallBackData reply)
        {
            if (reply.success)
            {
                (rs.withdraw, rs.withdrawDate) = (0, 0);
                if (LocalModeManager.Instance.IsExistFirstLocalInfo)
                    OnSuccessFindAccount(rs, loginType, idToken, isConfirmedPlatform, isAsk);
                else
                    ReLoginFromFindAccount(rs, idToken, isConfirmedPlatform);
                return;
            }
            UIUtils.WebErrPopup(reply.code);
            if (reply.code == (int)ResponseError.ALREADY_DELETE)
            {
                OnRecoverFail(loginType);
                return;
            }
            PlatformLogout(loginType);
            OnLoginFail(reply.code, isFailPlatform: false);
        }
    }

    private void OnRecoverFail(LoginType loginType)
    {
        PlatformLogout(loginType);
        UIWindowDialogCommon.SystemMessageOpen(DialogButtonOptionType.ButtonOne, TEXT_GONE);
        OnLoginFail(NO_ANSWER, isFailPlatform: false);
    }

    /// <summary>The player wants none of what was offered.</summary>
    private void BreakOff(LoginType loginType)
    {
        PlatformLogout(loginType);
        LocalModeManager.Instance.CheckFailOnlineFromOffline(isCancel: true);
    }
}
