namespace Game.Account;

/// <summary>The title of the game, where the player chooses how to sign in.</summary>
[Window(20001)]
public sealed class UIWindowLogin : UITypedLoginWindow
{
    private const string LOGO = "images/logo/pundlewick_logo_";
    private const string LOGO_OF_ALL = LOGO + "en";
    private const int TEXT_NO_BROWSER = 100001104;

    /// <summary>Where a player ID is typed.</summary>
    public Node? mIdLoginGroup;
    public Picture? mLogo;

    protected override LoginType TypedLogin => LoginType.ID;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        string logo = LOGO + LocailManager.Instance.LanguageTypeToCountryCode();
        mLogo.SetTexture(ResourcesManager.LoadResource<Page>(App.Assets.Has(logo) ? logo : LOGO_OF_ALL));
    }

    public void OnClickDeviceLogin()
    {
        AttributionManager.Instance.SendEvent("login_button");
        LogManager.SendOnce("A41_LoginTab");
        AuthenticationManager.Instance.AskLogin(LoginType.DeviceID);
    }

    public void OnLogInGoogle() => AskPlatform(LoginType.GooglePlay, "login_Google");

    public void OnLogInFacebook()
    {
        SystemManager system = SystemManager.Instance;
        if (system.IsFacebookInstalled() || !system.IsLegacyBrowser())
            AskPlatform(LoginType.Facebook, "login_Facebook");
        else
            UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, TEXT_NO_BROWSER);
    }

    public void OnClickOpenIdLogin() => mIdLoginGroup.SetActiveSelf(true);
    public void OnClickCloseIdLogin() => mIdLoginGroup.SetActiveSelf(false);

    /// <summary>Testers sign in behind the version, but not in what players have.</summary>
    public void OnClickVersion()
    {
        if (GameConfiguration.DomainType_Static != DomainType.Production)
            UIManager.Instance.OpenModalWindow<UIWindowTesterLogin>();
    }

    public override bool OnKeyEscapeExcute()
    {
        if (!IsKeyEscapeExcute())
            return false;
        OnClickCloseIdLogin();
        return true;
    }

    public override bool OnKeyConfirmExcute()
    {
        if (!IsKeyEscapeExcute())
            OnClickDeviceLogin();
        return true;
    }

    public override bool IsKeyEscapeExcute() => mIdLoginGroup is { Active: true };

    protected override void OnCreated()
    {
        base.OnCreated();
        mInput!.Show(AuthenticationManager.Instance.LatestLoginID);
        OnChangeLoginID();
        mIdLoginGroup.SetActiveSelf(false);
        LogManager.SendOnce("A40_LoginView");
    }

    private static void AskPlatform(LoginType loginType, string eventName)
    {
        AttributionManager.Instance.SendEvent(eventName);
        LogManager.SendOnce("A42_LoginTabSNS");
        AuthenticationManager.Instance.AskLogin(loginType);
    }
}
