namespace Game.Account;

// The ways that lead to one account.
public sealed partial class AuthenticationManager
{
    private readonly List<LoginType> ListLink = [];

    /// <summary>A platform that is to lead to the account, too, as soon as the player is known.</summary>
    private LoginType? newWay;

    /// <summary>Whether the server has told of all ways since the login.</summary>
    public bool IsCheckedLinks { get; private set; }

    public void ResetAccountLinks()
    {
        IsCheckedLinks = false;
        ListLink.Clear();
    }

    /// <summary>Learns once after each login how else the player can sign in, then calls back.</summary>
    public void CheckLinkPlatform(Action callback)
    {
        if (IsCheckedLinks)
        {
            callback();
            return;
        }
        WebManager.Instance.RequestAccountAll(reply =>
        {
            if (reply is { success: true, body: RSAccountAllPacketBody { accounts: { } accounts } })
            {
                IsCheckedLinks = true;
                foreach (AccountData account in accounts)
                {
                    if ((LoginType)account.loginType is >= LoginType.DeviceID and <= LoginType.GameCenter and var loginType)
                        SetIsConnectedPlatform(loginType, isConnect: true);
                }
            }
            UIEvent.Invoke<EventConnectedPlatform>();
            callback();
        });
    }

    public bool IsConnectedPlatform(LoginType loginType) => ListLink.Contains(loginType);

    /// <summary>Whether the account would outlive this device.</summary>
    public bool IsConnectedPlatform() => UserManager.Instance.IsHaveUserkey() && IsAosConnectedPlayform();

    public bool IsAosConnectedPlayform() => ListLink.Contains(LoginType.Facebook) || ListLink.Contains(LoginType.GooglePlay);

    public void SetIsConnectedPlatform(LoginType loginType, bool isConnect)
    {
        ListLink.Remove(loginType);
        if (isConnect)
            ListLink.Add(loginType);
    }

    public void OnGoogleLink(Action<bool> callback) => OnPlatformLink(LoginType.GooglePlay, callback);

    /// <summary>Lets the player choose an account of the platform, and ties it to his town.</summary>
    public void OnPlatformLink(LoginType loginType, Action<bool> callback) => PlatformLoginAnew(loginType, isSuccess =>
    {
        if (isSuccess)
            RequestAccountLink(loginType, callback);
        else
            callback(false);
    });

    public void RequestAccountLink(LoginType loginType, Action<bool> callback) =>
        WebManager.Instance.RequestAccountLink(loginType, UserID, IDToken, reply =>
        {
            if (!reply.success)
            {
                PlatformLogout(loginType);
                SetPlatformToken(loginType, "");
                callback(false);
                return;
            }
            if (reply.body is RSAccountLinkPacketBody { lv: >= 0 } other && other.name != UserManager.Instance.GetUserName())
            {
                PlatformLogout(loginType);
                SetPlatformToken(loginType, "");
                AskLoginAnotherID(other.lv, other.name);
            }
            else
            {
                SetLatestLoginInfo(loginType, UserID);
                SetIsConnectedPlatform(loginType, isConnect: true);
                QuestManager.Instance.UpdateQuest(QuestSubType.AccountLink, 1, 0);
            }
            callback(true);
        });

    /// <summary>Tells that the platform's account has a town of its own.</summary>
    public static void AskLoginAnotherID(int lv, string name) => UIAccountLoadPopup.Open(name, lv, null, isOnlyNotice: true);

    [Hears]
    private static void Hear(RSLoginPacketBody login)
    {
        if (Instance.newWay is not { } platform)
            return;
        Instance.newWay = null;
        Instance.RequestAccountLink(platform, _ => { });
    }

    public void Logout(Action<int> callback) => WebManager.Instance.RequestLogOut(reply =>
    {
        // Until the server knows of it, the way back must stay open.
        if (reply.code is 0 or (int)ResponseError.SESSION_WRONG)
        {
            AllPlatformLogout();
            LatestLoginID = "";
            CryptoLocalPrefs.DeleteKey(CryptoLocalPrefs.USER_KEY);
            CryptoLocalPrefs.DeleteKey(CryptoLocalPrefs.PID);
            UserManager.Instance.SetSessionId("");
        }
        callback(reply.code);
    });

    /// <summary>Deletes the account, and all that is kept of it here.</summary>
    public void Withdraw(Action<bool> callback) => WebManager.Instance.RequestUserWithDraw(reply =>
    {
        if (!reply.success)
        {
            callback(false);
            UIUtils.WebErrPopup(reply.code);
            return;
        }
        LocalModeManager.Instance.DeleteCurUserData();
        AllPlatformLogout();
        SetLatestLoginInfo(LoginType.None, "");
        callback(true);
    });
}
