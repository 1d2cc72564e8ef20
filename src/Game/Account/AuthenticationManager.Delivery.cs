namespace Game.Account;

// Platforms answer when they like. Their answers wait until a scene is there that can take them.
public sealed partial class AuthenticationManager
{
    private LoginType mDoingLogin = LoginType.None;
    private Action<bool>? mCallbackPlatformLogin;
    private bool mSuccessPlatformLogin;

    /// <summary>Whether a platform is asking the player who he is. The game comes back from that by itself.</summary>
    public static bool IsDoingPlatformLogin => IsInstance() && Instance.mDoingLogin >= 0;

    /// <summary>A platform has answered. An answer that nobody has taken yet is replaced.</summary>
    private void ReservePlatformLoginCallback(Action<bool>? callback, bool isSuccess)
    {
        (mCallbackPlatformLogin, mSuccessPlatformLogin) = (callback, isSuccess);
        GameSceneManager.Instance.PostMessage(new SigninCallback());
    }

    /// <summary>Hands the last answer to whoever asked.</summary>
    public void DoPlatformLoginCallback()
    {
        Action<bool>? callback = mCallbackPlatformLogin;
        mCallbackPlatformLogin = null;
        mDoingLogin = LoginType.None;
        callback?.Invoke(mSuccessPlatformLogin);
        IsDoingImmediatelyStart = false;
    }
}
