namespace Game.Account;

// Finds out at the start whose device this is, so that most players are never asked.
public sealed partial class AuthenticationManager
{
    /// <summary>Whose device it is; null until somebody says so, and once that was acted on.</summary>
    private RSCallBackData? finding;

    /// <summary>The server doesn't know this device: who taps Play wants to begin.</summary>
    private bool isNewcomer;

    /// <summary>How whoever played here last signed in; null when nobody did.</summary>
    private LoginAttempt? lastPlayer;

    /// <summary>What goes on as soon as there is an answer, or none.</summary>
    private Action? whenFound;

    /// <summary>The start waits for the server to say whose device this is.</summary>
    public bool IsWaitingAccountFind { get; private set; }

    /// <summary>Asks whose device this is, unless the player left by choice.</summary>
    public void CheckExistPrevLogin()
    {
        if (IsSelfLogout)
            return;
        RequestFindPrevLogin();
        LogManager.SendOnce("A15_AccountFind1");
    }

    public void RequestFindPrevLogin(Action? whenFound = null)
    {
        this.whenFound = whenFound;
        IsWaitingAccountFind = true;
        lastPlayer = HasLatestLogin ? new LoginAttempt(LatestLoginType, LatestLoginID) : null;
        WhenServerIsKnown(isKnown =>
        {
            if (isKnown)
                WebManager.Instance.RequestAccountFind(OnPrevLoginFound);
            else
                EndWaiting(null);
        });
    }

    /// <summary>Acts on what the server said at the start. False when it said nothing.</summary>
    public bool HandleAccountFind()
    {
        if (finding is not { } reply || !IsAtLogin)
            return false;
        ResetAccountFind();
        if (reply is { code: 0, body: RSFindLoginPacketBody { uid: { Length: > 0 } uid, loginType: >= 0 and var loginType } found })
        {
            // The server doesn't know who has played here without it since.
            if (lastPlayer is { } last && LocalModeManager.Instance.UserKey is not 0 and var key && key != found.userKey)
                AskLoginDialog(last);
            else
                OnFoundAgain(found, new LoginAttempt((LoginType)loginType, uid));
        }
        else if (reply.code == (int)ResponseError.NOT_FOUND_UDID && HasLatestLogin)
            AskLoginDialog(new LoginAttempt(LatestLoginType, LatestLoginID));
        else
            LoginScene.ShowLogin();
        return true;
    }

    /// <summary>Asked once more, the server would say the same.</summary>
    private void OnFoundAgain(RSFindLoginPacketBody found, LoginAttempt attempt)
    {
        LogManager.SendOnce("A43_AccountFind2");
        AccountReplies.Instance.KeepFound(code: 0, found);
        OnSuccessFindAccount(found, attempt);
    }

    public void ResetAccountFind()
    {
        UIWindowSceneLoading.End();
        (finding, IsWaitingAccountFind) = (null, false);
    }

    private void OnPrevLoginFound(RSCallBackData reply)
    {
        isNewcomer = reply.code == (int)ResponseError.NOT_FOUND_UDID;
        if (isNewcomer)
            LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_NEW_USER, true);
        if (reply.success || reply.code is (int)ResponseError.NOT_FOUND_UDID or (int)ResponseError.ACCOUNT_WITHDRAW)
        {
            EndWaiting(reply);
            return;
        }
        OnLoginFail(reply.code);
        EndWaiting(null);
    }

    private void EndWaiting(RSCallBackData? reply)
    {
        (finding, IsWaitingAccountFind) = (reply, false);
        if (GameSceneManager.Instance.GetCurScene() is StartScene start)
            start.CheckChangeScene();
        whenFound?.Invoke();
    }
}
