/*
 * Turns a login type into UserID and IDToken, and reports through a callback whether that worked.
 * PlatformLogin picks the path: a stored platform token goes straight to Identify, a device
 * without a usable stored id gets a token from the server first, and other platforms show their
 * own sign-in. Identify hands the token to the identity service, and IsUsable copies the result
 * into the two properties. The PlatformQuestion travels through all of this, and AskPlatform and
 * Identify drop answers once it is no longer open.
 */
using Game.Account.Platforms;

namespace Game.Account;

// Asks the device or a platform who the player is. What the last time gave is tried first.
public sealed partial class AuthenticationManager
{
    /// <summary>Seconds until an identity service that says nothing counts as out of reach.</summary>
    private const float IDENTITY_TIME_OUT = 30;

    /// <summary>Older versions kept tokens that long, which are worth nothing now.</summary>
    private const int LONGEST_DEVICE_TOKEN = 220;

    /// <summary>Seconds for which a server that knew the game is taken to do so still: several steps of one way in want to be sure.</summary>
    private const float ONE_WAY_IN = 60;

    private const int TEXT_NO_USER = 100000116;
    private const int TEXT_NO_TOKEN = 100000117;

    /// <summary>
    /// AllPlatformLogout empties the tokens of these types, too. Tester has no key in
    /// GetPlatformTokenKey, so its token reads as empty and it never counts as quick.
    /// </summary>
    private static readonly LoginType[] QuickKinds =
        [LoginType.DeviceID, LoginType.Facebook, LoginType.GooglePlay, LoginType.AppleLogin, LoginType.Tester];

    private double serverIsKnownUntil;

    private PlatformList Platforms => App.Service<PlatformList>();

    /// <summary>Finds out who the player is. The answer comes in a later frame.</summary>
    public void PlatformLogin(LoginType loginType, Action<bool> callback)
    {
        bool isOnline = WebManager.IsConnectInternet();
        // After a Facebook login, a stored GooglePlay token isn't tried: GooglePlay is asked anew.
        bool isQuick = isOnline && GetPlatformToken(loginType) != "" && loginType == LatestLoginType && QuickKinds.Contains(loginType);
        PlatformQuestion question = lastQuestion = new PlatformQuestion(loginType, callback, isQuick);
        // Ends before the token is erased, so a stored one outlives an attempt without a
        // connection.
        if (!isOnline)
        {
            ReservePlatformLoginCallback(question, isSuccess: false);
            return;
        }
        // Erased before asking, so that a failed or canceled sign-in leaves no old token to be
        // tried next time.
        if (!isQuick)
            SetPlatformToken(loginType, "");
        if (loginType == LoginType.ID)
            ReservePlatformLoginCallback(question, isSuccess: true);
        else if (loginType == LoginType.DeviceID)
            DeviceLogin(question);
        else if (isQuick)
            Identify(question, GetPlatformToken(loginType));
        else
            AskPlatform(question);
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
        // PlatformLogout empties only the latest type's token, and the loop above only reaches
        // linked types.
        foreach (LoginType loginType in QuickKinds)
            SetPlatformToken(loginType, "");
    }

    /// <summary>Lets the player choose anew who he is there.</summary>
    private void PlatformLoginAnew(LoginType loginType, Action<bool> callback)
    {
        UIIndicator.Instance.StartIndicator(isImmediate: true);
        // Must come first: it empties the token if this type was the latest, so PlatformLogin
        // can't take the quick path.
        PlatformLogout(loginType);
        PlatformLogin(loginType, isSuccess =>
        {
            UIIndicator.Instance.StopIndicator();
            callback(isSuccess);
        });
    }

    private void DeviceLogin(PlatformQuestion question)
    {
        // A tester's question isn't quick, so the device's stored id is passed over and the server
        // is asked. A stored id is the uid that OnLoggedIn saved, and needs no identity service;
        // one of 221 characters is too long and is replaced.
        string known = question.IsQuick ? GetPlatformToken(LoginType.DeviceID) : "";
        if (known.Length is > 0 and <= LONGEST_DEVICE_TOKEN)
        {
            UserID = known;
            ReservePlatformLoginCallback(question, isSuccess: true);
            return;
        }
        WhenServerIsKnown(isKnown =>
        {
            if (isKnown)
                WebManager.Instance.RequestAccountDevice(reply => OnDeviceKnown(question, reply), SystemManager.DeviceID);
            else
                ReservePlatformLoginCallback(question, isSuccess: false);
        });
    }

    private void OnDeviceKnown(PlatformQuestion question, RSCallBackData reply)
    {
        if (reply is { success: true, body: RSAccountDevice { token: { Length: > 0 } token } })
            Identify(question, token);
        else
            ReservePlatformLoginCallback(question, isSuccess: false);
    }

    private void AskPlatform(PlatformQuestion question)
    {
        string typed = question.Type == LoginType.Tester ? UIWindowTesterLogin.PlayerPIN ?? LatestTesterID : "";
        Platforms[question.Type].SignIn(typed, answer => App.Post(() =>
        {
            if (IsOpen(question))
                OnPlatformAnswer(question, answer);
        }));
    }

    private void OnPlatformAnswer(PlatformQuestion question, PlatformAnswer answer)
    {
        (question.IsCanceled, question.ErrorText) = (answer.IsCanceled, answer.ErrorText);
        if (answer.Token == "")
        {
            ReservePlatformLoginCallback(question, isSuccess: false);
            return;
        }
        SetPlatformToken(question.Type, answer.Token);
        if (question.Type == LoginType.Tester)
            DeviceLogin(question);
        else
            Identify(question, answer.Token);
    }

    private void Identify(PlatformQuestion question, string token)
    {
        if (!IsOpen(question))
            return;
        UIIndicator.Instance.StartIndicator(isImmediate: true, IDENTITY_TIME_OUT);
        // Silence ends like a refusal: Take gets null, and UserID and IDToken keep their values.
        After(IDENTITY_TIME_OUT, () => Take(null), nameof(Identify), Clock.Ui);
        Platforms.Identity.SignIn(question.Type, token, found => App.Post(() => Take(found)));

        void Take(Identity? found)
        {
            if (!IsOpen(question))
                return;
            CallOff(nameof(Identify));
            UIIndicator.Instance.StopIndicator();
            ReservePlatformLoginCallback(question, IsUsable(question, found));
        }
    }

    private bool IsUsable(PlatformQuestion question, Identity? found)
    {
        if (found == null)
            return false;
        (UserID, IDToken) = (found.UserId, found.IdToken);
        if (UserID != "" && IDToken != "")
            return true;
        // With both missing, the player reads TEXT_NO_USER.
        question.ErrorText = UserID == "" ? TEXT_NO_USER : TEXT_NO_TOKEN;
        return false;
    }

    /// <summary>
    /// May call back before it returns. An answer at second 100 counts until 160: at 159 nothing is
    /// sent, at 160 the server is asked again. Reuse doesn't lengthen that time, and a failure sets
    /// it to 0.
    /// </summary>
    private void WhenServerIsKnown(Action<bool> callback)
    {
        if (WebManager.IsConnectInternet() && App.Now(Clock.Wall) < serverIsKnownUntil)
        {
            callback(true);
            return;
        }
        WebManager.Instance.RequestServerInfoURL(GameSceneManager.Instance.Configuration?.ServerInfoURL ?? "", isKnown =>
        {
            serverIsKnownUntil = isKnown ? App.Now(Clock.Wall) + ONE_WAY_IN : 0;
            callback(isKnown);
        });
    }
}
