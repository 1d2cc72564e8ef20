namespace Game.Account;

// Platforms answer when they like. Their answers wait until a scene is there that can take them.
public sealed partial class AuthenticationManager
{
    private const int MOST_GOOGLE_FAILURES = 2;
    private const double GOOGLE_FAILS_WITHIN = 2;

    private LoginType mDoingLogin = LoginType.None;
    private Action<bool>? mCallbackPlatformLogin;
    private bool mSuccessPlatformLogin;
    private double mTimeStartGoogleLogin;
    private int mCntFailGoogleLogin;

    /// <summary>Whether a platform is asking the player who he is. The game comes back from that by itself.</summary>
    public static bool IsDoingPlatformLogin => IsInstance() && Instance.mDoingLogin >= 0;

    /// <summary>Hands the last answer to whoever asked.</summary>
    public void DoPlatformLoginCallback()
    {
        if (mCallbackPlatformLogin is not { } callback || IsGoogleTriedAgain(callback))
            return;
        mCallbackPlatformLogin = null;
        int answered = attempt;
        callback(mSuccessPlatformLogin);
        // Whoever was called may have begun another attempt, which is still on.
        if (answered != attempt)
            return;
        IsDoingImmediatelyStart = false;
        IsCanceledOnPlatformLogin = false;
        mDoingLogin = LoginType.None;
    }

    /// <summary>
    /// A platform has answered. When what was kept of the last time is worth nothing any more, the player is asked
    /// anew, once.
    /// </summary>
    private void ReservePlatformLoginCallback(Action<bool> callback, bool isSuccess)
    {
        if (mIsDoingQuickLogin && !isSuccess)
        {
            mIsDoingQuickLogin = false;
            SetPlatformToken(mDoingLogin, "");
            if (WebManager.IsConnectInternet())
            {
                PlatformLogin(mDoingLogin, callback);
                return;
            }
        }
        (mCallbackPlatformLogin, mSuccessPlatformLogin) = (callback, isSuccess);
        new SigninCallback().PostMessage();
    }

    /// <summary>Google fails at once now and then for no reason.</summary>
    private bool IsGoogleTriedAgain(Action<bool> callback)
    {
        if (mDoingLogin != LoginType.GooglePlay)
            return false;
        bool isSoon = App.Now(Clock.Wall) < mTimeStartGoogleLogin + GOOGLE_FAILS_WITHIN;
        if (mSuccessPlatformLogin || ++mCntFailGoogleLogin > MOST_GOOGLE_FAILURES || !isSoon)
        {
            mCntFailGoogleLogin = 0;
            return false;
        }
        PlatformLogin(LoginType.GooglePlay, callback);
        return true;
    }
}
