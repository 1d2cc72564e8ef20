namespace Game.Account;

// Finds out at the start whose device this is, so that most players are never asked.
public sealed partial class AuthenticationManager
{
    /// <summary>No answer to the question at the start, or one that was used up.</summary>
    private const int NO_ANSWER = -2;

    private RSFindLoginPacketBody? RSFindLogin;
    private int CodeFindLogin = NO_ANSWER;

    /// <summary>The server doesn't know this device: who taps Play wants to begin.</summary>
    private bool isNewcomer;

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
        WhenServerIsKnown(isKnown =>
        {
            if (isKnown)
                WebManager.Instance.RequestAccountFind(OnPrevLoginFound);
            else
                EndWaiting(null, NO_ANSWER);
        });
    }

    /// <summary>Acts on what the server said at the start. False when it said nothing.</summary>
    public bool HandleAccountFind()
    {
        if (CodeFindLogin == NO_ANSWER || GameSceneManager.Instance.GetCurSceneType() != GameSceneType.LoginScene)
            return false;
        (int code, RSFindLoginPacketBody? found) = (CodeFindLogin, RSFindLogin);
        ResetAccountFind();
        if (code == 0 && found is { uid: { Length: > 0 } uid, loginType: >= 0 })
        {
            AskLoginDialog((LoginType)found.loginType, uid, "", isConfirmedPlatform: true, isAsk: false);
        }
        else if (code == (int)ResponseError.NOT_FOUND_UDID && HasLatestLogin)
        {
            UserID = LatestLoginID;
            AskLoginDialog(LatestLoginType, LatestLoginID, "", isConfirmedPlatform: true, isAsk: false);
        }
        else
        {
            LoginScene.ShowLogin();
        }
        return true;
    }

    public void ResetAccountFind()
    {
        UIWindowSceneLoading.End();
        (RSFindLogin, CodeFindLogin, IsWaitingAccountFind) = (null, NO_ANSWER, false);
    }

    private void OnPrevLoginFound(RSCallBackData reply)
    {
        isNewcomer = reply.code == (int)ResponseError.NOT_FOUND_UDID;
        if (isNewcomer)
            LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_NEW_USER, true);
        if (reply.success || reply.code is (int)ResponseError.NOT_FOUND_UDID or (int)ResponseError.ACCOUNT_WITHDRAW)
        {
            EndWaiting(reply.body as RSFindLoginPacketBody, reply.code);
            return;
        }
        OnLoginFail(reply.code, isFailPlatform: false);
        EndWaiting(null, NO_ANSWER);
    }

    private void EndWaiting(RSFindLoginPacketBody? found, int code)
    {
        (RSFindLogin, CodeFindLogin, IsWaitingAccountFind) = (found, code, false);
        if (GameSceneManager.Instance.GetCurScene() is StartScene start)
            start.CheckChangeScene();
        whenFound?.Invoke();
    }
}
