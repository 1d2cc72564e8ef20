using Game.Account.Platforms;

namespace Game.Account;

// Asks the device or a platform who the player is. What the last time gave is tried first.
public sealed partial class AuthenticationManager
{
    /// <summary>Seconds until an identity service that says nothing counts as out of reach.</summary>
    private const float IDENTITY_TIME_OUT = 30;

    /// <summary>Older versions kept tokens that long, which are worth nothing now.</summary>
    private const int LONGEST_DEVICE_TOKEN = 220;

    private const int TEXT_NO_USER = 100000116;
    private const int TEXT_NO_TOKEN = 100000117;

    private static readonly LoginType[] QuickKinds =
        [LoginType.DeviceID, LoginType.Facebook, LoginType.GooglePlay, LoginType.AppleLogin, LoginType.Tester];

    private bool mIsDoingQuickLogin;

    /// <summary>Counts the attempts, so that an answer that comes too late is nobody's.</summary>
    private int attempt;

    /// <summary>The player himself broke off, and needn't be told that it failed.</summary>
    public bool IsCanceledOnPlatformLogin { get; private set; }

    private PlatformList Platforms => App.Service<PlatformList>();

    /// <summary>Finds out who the player is. The answer comes in a later frame.</summary>
    public void PlatformLogin(LoginType loginType, Action<bool> callback)
    {
        attempt++;
        IsCanceledOnPlatformLogin = false;
        mErrMsg = "";
        mIsNeedPushSave = false;
        mDoingLogin = loginType;
        mIsDoingQuickLogin = false;
        if (!WebManager.IsConnectInternet())
        {
            ReservePlatformLoginCallback(callback, isSuccess: false);
            return;
        }
        mIsDoingQuickLogin = GetPlatformToken(loginType) != "" && loginType == LatestLoginType && QuickKinds.Contains(loginType);
        if (!mIsDoingQuickLogin)
            SetPlatformToken(loginType, "");
        if (loginType == LoginType.ID)
            ReservePlatformLoginCallback(callback, isSuccess: true);
        else if (loginType == LoginType.DeviceID)
            DeviceLogin(callback);
        else
            AskPlatform(loginType, callback);
    }

    public void PlatformLogout(LoginType loginType, Action? callback = null)
    {
        if (loginType == LatestLoginType)
            SetPlatformToken(loginType, "");
        Platforms.Identity.SignOut();
        Platforms[loginType].SignOut();
        callback?.Invoke();
    }

    public void AllPlatformLogout()
    {
        foreach (LoginType loginType in ListLink.ToArray())
            PlatformLogout(loginType);
        foreach (LoginType loginType in QuickKinds)
            SetPlatformToken(loginType, "");
    }

    private void DeviceLogin(Action<bool> callback)
    {
        string known = mIsDoingQuickLogin ? GetPlatformToken(LoginType.DeviceID) : "";
        if (known.Length is > 0 and <= LONGEST_DEVICE_TOKEN)
        {
            UserID = known;
            ReservePlatformLoginCallback(callback, isSuccess: true);
            return;
        }
        WhenServerIsKnown(isKnown =>
        {
            if (isKnown)
                WebManager.Instance.RequestAccountDevice(reply => OnDeviceKnown(reply, callback), SystemManager.DeviceID);
            else
                ReservePlatformLoginCallback(callback, isSuccess: false);
        });
    }

    private void OnDeviceKnown(RSCallBackData reply, Action<bool> callback)
    {
        if (reply is { success: true, body: RSAccountDevice { token: { Length: > 0 } token } })
            Identify(LoginType.DeviceID, token, callback);
        else
            ReservePlatformLoginCallback(callback, isSuccess: false);
    }

    private void AskPlatform(LoginType loginType, Action<bool> callback)
    {
        mTimeStartGoogleLogin = App.Now(Clock.Wall);
        if (mIsDoingQuickLogin)
        {
            Identify(loginType, GetPlatformToken(loginType), callback);
            return;
        }
        int asked = attempt;
        string typed = loginType == LoginType.Tester ? UIWindowTesterLogin.PlayerPIN ?? LatestTesterID : "";
        Platforms[loginType].SignIn(typed, answer => App.Post(() =>
        {
            if (asked == attempt)
                OnPlatformAnswer(loginType, answer, callback);
        }));
    }

    private void OnPlatformAnswer(LoginType loginType, PlatformAnswer answer, Action<bool> callback)
    {
        IsCanceledOnPlatformLogin = answer.IsCanceled;
        if (answer.ErrorText != 0)
            mErrMsg = GameTableManager.GetText(answer.ErrorText);
        if (answer.Token == "")
        {
            ReservePlatformLoginCallback(callback, isSuccess: false);
            return;
        }
        SetPlatformToken(loginType, answer.Token);
        if (loginType == LoginType.Tester)
            DeviceLogin(callback);
        else
            Identify(loginType, answer.Token, callback);
    }

    private void Identify(LoginType loginType, string token, Action<bool> callback)
    {
        int asked = ++attempt;
        UIIndicator.Instance.StartIndicator(isImmediate: true, IDENTITY_TIME_OUT);
        After(IDENTITY_TIME_OUT, () => Take(null), nameof(Identify), Clock.Ui);
        Platforms.Identity.SignIn(loginType, token, found => App.Post(() => Take(found)));

        void Take(Identity? found)
        {
            if (asked != attempt)
                return;
            attempt++;
            CallOff(nameof(Identify));
            UIIndicator.Instance.StopIndicator();
            ReservePlatformLoginCallback(callback, IsUsable(found));
        }
    }

    private bool IsUsable(Identity? found)
    {
        if (found == null)
            return false;
        (UserID, IDToken) = (found.UserId, found.IdToken);
        if (UserID != "" && IDToken != "")
            return true;
        mErrMsg = GameTableManager.GetText(UserID == "" ? TEXT_NO_USER : TEXT_NO_TOKEN);
        return false;
    }

    private static void WhenServerIsKnown(Action<bool> callback) =>
        WebManager.Instance.RequestServerInfoURL(GameSceneManager.Instance.Configuration?.ServerInfoURL ?? "", callback);
}
