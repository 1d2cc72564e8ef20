namespace Game.Account;

// From a button of the title to the account that it leads to. The player is asked only where he has a choice.
public sealed partial class AuthenticationManager
{
    private const int TEXT_NEW_TOWN = 100000100;
    private const int TEXT_LOST_TOWN = 100001106;
    private const int TEXT_GONE = 100000130;
    private const int TEXT_NOBODY = 100000108;
    private const int TEXT_PLAYED_ELSEWHERE = 100000110;

    /// <summary>The player said at the title who he is. "Play" leads to the town of this device, or to a new one.</summary>
    public bool IsNamed { get; private set; }

    /// <summary>The player chose how to sign in.</summary>
    public void AskLogin(LoginType loginType)
    {
        // He is signed in already, and the curtain falls. Whoever left now would stay behind it.
        if (UserManager.Instance.GetSessionId() != "" && UIUtils.IsCurtainDown)
            return;
        // Whatever way in he chose before, it doesn't count any more.
        Leave();
        IsSelfLogout = false;
        IsNamed = loginType != LoginType.DeviceID;
        WebManager.Instance.InitPrevAccountFind();
        switch (loginType)
        {
            // The server was asked for him at the start.
            case LoginType.DeviceID when isNewcomer:
                AskForNewTown(new LoginAttempt(LoginType.DeviceID));
                break;
            case LoginType.DeviceID:
                AskLoginDialog(new LoginAttempt(LoginType.DeviceID, IsAsk: true));
                break;
            case LoginType.ID when UIManager.Instance.FindUIWindow<UIWindowLogin>(active: true) is { } window:
                UserID = window.uid;
                PlatformLoginAsk(LoginType.ID, isAsk: true);
                break;
            case LoginType.Facebook or LoginType.GooglePlay or LoginType.AppleLogin or LoginType.GameCenter or LoginType.Tester:
                PlatformLoginAsk(loginType, isAsk: true);
                break;
        }
    }

    /// <summary>Lets a platform say who the player is, then looks for his account.</summary>
    /// <param name="isAsk">Whether he is asked before an account is loaded.</param>
    public void PlatformLoginAsk(LoginType loginType, bool isAsk) =>
        Prove(loginType, () => AskLoginDialog(new LoginAttempt(loginType, UserID, IDToken, isAsk)));

    private void Prove(LoginType loginType, Action proven)
    {
        IsNeedPushSave = false;
        PlatformLoginAnew(loginType, isSuccess =>
        {
            if (isSuccess)
            {
                proven();
                return;
            }
            bool isPlatform = loginType != LoginType.DeviceID;
            int why = -lastQuestion!.ErrorText;
            // The server alone knows devices.
            OnLoginFail(why == 0 && !isPlatform ? RSCallBackData.NO_REPLY : why, isPlatform);
            PlatformLogout(loginType);
        });
    }

    /// <summary>Looks for the account of a player, or of the device when nobody has said who he is.</summary>
    /// <param name="isCancel">What the game hears that tries to leave its offline mode, when the search can't begin.</param>
    public void AskLoginDialog(LoginAttempt attempt, bool isCancel = false)
    {
        if (WebManager.Instance.IsValidDomain)
            Find(isKnown: true);
        else
            WhenServerIsKnown(Find);

        void Find(bool isKnown)
        {
            if (!isKnown && IsAtLogin)
            {
                OnLoginFail(RSCallBackData.NO_REPLY);
                return;
            }
            if (!isKnown)
            {
                ShowLoginFailMessage();
                LocalModeManager.Instance.CheckFailOnlineFromOffline(isCancel);
                return;
            }
            LogManager.SendOnce("A43_AccountFind2");
            // At the title "Play" means the town that was begun so, whoever was here last. In play he stays who he is.
            WebManager.Instance.RequestAccountFind(
                reply => OnAccountFound(reply, attempt), attempt.Uid != "" || IsAtLogin ? attempt.Type : LoginType.None, attempt.Uid);
        }
    }

    private void OnAccountFound(RSCallBackData reply, LoginAttempt attempt)
    {
        if (reply is { success: true, body: RSFindLoginPacketBody found })
        {
            OnSuccessFindAccount(found, attempt);
        }
        else if (reply.code is (int)ResponseError.NOT_FOUND_UDID or (int)ResponseError.ALREADY_DELETE)
        {
            // The device may have led to an account a moment ago.
            if (attempt.Uid == "" && WebManager.Instance.mRsFindLogin is { } known)
                OnSuccessFindAccount(known, attempt with { Type = (LoginType)known.loginType });
            else if (attempt is { IsAsk: true, Type: >= LoginType.Facebook and <= LoginType.GameCenter })
                LookForOwnTown(attempt);
            else
                AskForNewTown(attempt);
        }
        else if (attempt.Type == LoginType.ID && reply.code == (int)ResponseError.WRONG_DEVICE_ID)
        {
            TellPlayedElsewhere(attempt);
        }
        else
        {
            TellLookupFailure(reply.code);
        }
    }

    /// <summary>A platform knows no town, but the player may have begun one on this device without it. An empty one would look like a loss.</summary>
    private void LookForOwnTown(LoginAttempt platform)
    {
        // The same answer once more wouldn't mean that he has been asked.
        WebManager.Instance.InitPrevAccountFind();
        WebManager.Instance.RequestAccountFind(reply =>
        {
            if (reply.body is RSFindLoginPacketBody { loginType: (short)LoginType.DeviceID, withdraw: 0 } own)
                OnSuccessFindAccount(own, new LoginAttempt(LoginType.DeviceID, IsAsk: true, Platform: platform));
            else if (reply.success || reply.code == (int)ResponseError.NOT_FOUND_UDID)
                AskForNewTown(platform);
            else
                TellLookupFailure(reply.code);
        }, LoginType.DeviceID);
    }

    /// <summary>An id that anybody could read opens its town only where that was played.</summary>
    private void TellPlayedElsewhere(LoginAttempt attempt) =>
        UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_PLAYED_ELSEWHERE, _ => BreakOff(attempt));

    private void TellLookupFailure(int code)
    {
        UIUtils.WebErrPopup(code);
        OnLoginFail(code);
    }

    private void AskForNewTown(LoginAttempt attempt)
    {
        CheckFirstLoading();
        if (!attempt.IsAsk && LocalModeManager.Instance.UserKey != 0)
        {
            TellOfLostTown(attempt);
            return;
        }
        if (attempt.Type == LoginType.ID)
        {
            // The tower gives these names itself, so nobody can begin with one.
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_NOBODY, _ => BreakOff(attempt));
            return;
        }
        if (!attempt.IsAsk || WebManager.Instance.IsSameWithFirstAccountFind())
        {
            FirstLogin(attempt);
            return;
        }
        UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonTwo, TEXT_NEW_TOWN, answer =>
        {
            if (answer == DialogButtonClickType.Confirm)
                FirstLogin(attempt);
            else
                BreakOff(attempt);
        });
    }

    /// <summary>
    /// The player has a save from a town that isn't there any more: its books were lost, or another has taken its place.
    /// </summary>
    private void TellOfLostTown(LoginAttempt attempt) =>
        UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonTwo, TEXT_LOST_TOWN, answer =>
        {
            if (answer != DialogButtonClickType.Confirm)
            {
                BreakOff(attempt);
            }
            else if (IsAtLogin)
            {
                LocalModeManager.Instance.Forget();
                FirstLogin(new LoginAttempt(LoginType.DeviceID));
            }
            else
            {
                // The title lets the game forget all that it knows of him, and needn't ask him again.
                BreakOff(attempt);
                isNewcomer = true;
                UIOptionPopup.SendLoginScene();
            }
        });

    /// <summary>Loads a found account, after the questions that it takes.</summary>
    private void OnSuccessFindAccount(RSFindLoginPacketBody rs, LoginAttempt attempt)
    {
        // What was played here before there was an account may be ahead of it.
        LocalModeManager.Instance.CheckFirstLocalInfo(isFirst: false, UserManager.Instance.ConvertStageIndex(rs.lv), rs.hardStage);
        bool isAsk = (attempt.IsAsk || LocalModeManager.Instance.IsExistFirstLocalInfo) && !WebManager.Instance.IsSameWithFirstAccountFind();
        if (rs.withdraw == 1 && UIUtils.GetUnixTime(rs.withdrawDate) > App.Device.Time.GetUtcNow().UtcDateTime)
        {
            CheckFirstLoading();
            AskToRecover(rs, attempt with { IsAsk = isAsk });
        }
        else if (isAsk)
        {
            CheckFirstLoading();
            UIAccountLoadPopup.Open(rs.name, rs.lv, answer =>
            {
                if (answer == DialogButtonClickType.Confirm)
                    ReLoginFromFindAccount(rs, attempt);
                else
                    BreakOff(attempt);
            });
        }
        else if (attempt.Type == LoginType.Facebook && GetPlatformToken(LoginType.Facebook) == "" && IsAtLogin)
        {
            LoginScene.ShowLogin();
            AskLogin(LoginType.Facebook);
        }
        else
        {
            ReLoginFromFindAccount(rs, attempt);
        }
    }

    private void ReLoginFromFindAccount(RSFindLoginPacketBody rs, LoginAttempt attempt) =>
        AskIfElsewhere(rs, () => OnLogin(attempt with { Type = (LoginType)rs.loginType, Uid = rs.uid }));

    private void AskToRecover(RSFindLoginPacketBody rs, LoginAttempt attempt)
    {
        DateTime end = UIUtils.GetUnixTime(rs.withdrawDate);
        // What waits for the login keeps the touches, and he has to answer.
        UIIndicator.Instance.StopIndicator();
        UIAccountRecoverPopup.Open(end, answer =>
        {
            if (answer != DialogButtonClickType.Confirm)
                BreakOff(attempt);
            else if (end <= App.Device.Time.GetUtcNow().UtcDateTime)
                OnRecoverFail(attempt);
            else
                WebManager.Instance.RequestUserRecover((LoginType)rs.loginType, rs.uid, OnRecovered);
        });

        void OnRecovered(RSCallBackData reply)
        {
            if (reply.success)
            {
                (rs.withdraw, rs.withdrawDate) = (0, 0);
                if (LocalModeManager.Instance.IsExistFirstLocalInfo)
                    OnSuccessFindAccount(rs, attempt);
                else
                    ReLoginFromFindAccount(rs, attempt);
                return;
            }
            UIUtils.WebErrPopup(reply.code);
            if (reply.code == (int)ResponseError.ALREADY_DELETE)
            {
                OnRecoverFail(attempt);
                return;
            }
            PlatformLogout(attempt.Type);
            OnLoginFail(reply.code);
        }
    }

    private void OnRecoverFail(LoginAttempt attempt)
    {
        PlatformLogout(attempt.Type);
        UIWindowDialogCommon.SystemMessageOpen(DialogButtonOptionType.ButtonOne, TEXT_GONE);
        OnLoginFail(0);
    }

    /// <summary>The player wants none of what was offered. By a platform he can still begin anew.</summary>
    private void BreakOff(LoginAttempt attempt)
    {
        if (attempt.Platform is { } platform)
        {
            AskForNewTown(platform);
            return;
        }
        PlatformLogout(attempt.Type);
        LocalModeManager.Instance.CheckFailOnlineFromOffline(isCancel: true);
    }
}
