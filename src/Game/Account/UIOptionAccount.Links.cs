/*
 * Links the account to a sign-in platform, logs out and opens the way to leave the game. Linking
 * and leaving pass through WhenConnected, which runs an action only once there is a connection,
 * after a sign-in if the player was in local mode. UpdateLink draws badges and toggles from what
 * AuthenticationManager knows, and runs again whenever that may have changed.
 */
namespace Game.Account;

// The ways into the account, and out of it.
public sealed partial class UIOptionAccount
{
    private const int TEXT_LOG_OUT = 1000020;

    /// <summary>Each shows whether that way is open, or a button that opens it.</summary>
    public UICustomToggleObject? mGoogleLogin;
    public UICustomToggleObject? mFacebookLogin;

    /// <summary>The account would be lost with this device.</summary>
    public Node[] mAccountLinkBadge = [];

    private static AuthenticationManager SignIn => AuthenticationManager.Instance;

    public void OnGoogleLogin() => Link(LoginType.GooglePlay);
    public void OnFacebookLogin() => Link(LoginType.Facebook);

    public void OnLogOut() => UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, TEXT_LOG_OUT, answer =>
    {
        if (answer != DialogButtonClickType.Confirm)
            return;
        // With a session, the server is asked first and OnLoggedOut goes on to the login scene.
        // Without one there is nothing to wait for.
        if (User.IsHaveUserkey() && WebManager.Instance.IsLoggedIn)
        {
            SignIn.Logout(OnLoggedOut);
            return;
        }
        User.SetSessionId("");
        UIOptionPopup.SendLoginScene();
    });

    public void OnLeaveGame() => WhenConnected(() => UIManager.Instance.OpenModalWindow<UIWindowWithdraw>());

    private static void OnLoggedOut(int code)
    {
        // A session that the server calls wrong counts as ended, so the player leaves as after a
        // success.
        if (code is 0 or (int)ResponseError.SESSION_WRONG)
            UIOptionPopup.SendLoginScene();
        else if (code == RSCallBackData.NO_REPLY)
            UINetworkErrorPopup.OpenModal();
    }

    private void Link(LoginType loginType) => WhenConnected(() =>
    {
        // On a platform that is already linked, the button offers to log out.
        if (SignIn.IsConnectedPlatform(loginType))
        {
            OnLogOut();
            return;
        }
        SignIn.OnPlatformLink(loginType, isSuccess =>
        {
            UpdateLink();
            if (!isSuccess)
                SignIn.ShowLoginFailMessage();
        });
    });

    /// <summary>Changes to the account need the server. Whoever plays without it is signed in first.</summary>
    private void WhenConnected(Action action)
    {
        if (!LocalModeManager.IsLocal)
        {
            // Another try goes through WhenConnected again, so mode and connection are checked
            // anew.
            if (WebManager.IsConnectInternet())
                action();
            else
                UINetworkErrorPopup.OpenModal(again: () => WhenConnected(action));
            return;
        }
        WebManager.Instance.OnWebRequestQuickLogin(isOnline => UpdateLink_Check(() =>
        {
            // The sign-in takes time, and the options may be gone when it ends.
            if (!isOnline || mOption.Live is not { } option)
                return;
            // Draws name, memo and face again for the account now signed in, before the action
            // uses the page.
            ShowPage(option, isShow: true);
            action();
        }));
    }

    private void UpdateLink_Check(Action? callback)
    {
        // Draws at once what is known, then again when the check has ended.
        UpdateLink();
        SignIn.CheckLinkPlatform(() =>
        {
            UpdateLink();
            callback?.Invoke();
        });
    }

    private void UpdateLink()
    {
        bool isLinked = SignIn.IsConnectedPlatform();
        foreach (Node badge in mAccountLinkBadge)
            badge.Active = !isLinked;
        mOption.Live?.BadgetRefresh();
        mGoogleLogin?.SetToggleActive(SignIn.IsConnectedPlatform(LoginType.GooglePlay));
        mFacebookLogin?.SetToggleActive(SignIn.IsConnectedPlatform(LoginType.Facebook));
        if (!isLinked)
            TutorialManager.Instance.AccountTutorial();
    }
}
