namespace Game.Account;

/// <summary>Lets testers sign in with the PIN that they were given.</summary>
[Window(20006)]
public sealed class UIWindowTesterLogin : UIBaseWindow
{
    public Label? mVersion;

    [Required]
    public TextInput? mInput;

    private readonly TypedFilter filter = new();

    /// <summary>The PIN that was sent last.</summary>
    public string uid { get; private set; } = "";

    /// <summary>Null when no tester has signed in here.</summary>
    public static string? PlayerPIN => UIManager.Instance.FindUIWindow<UIWindowTesterLogin>(active: false)?.uid;

    public void OnChangeLoginID() => filter.Apply(mInput!);

    public void OnKeySubmitLogin()
    {
        if (mInput!.Text == "")
            return;
        uid = mInput.Text;
        SoundManager.Instance.PlaySound(SoundManager.mButtonClickSound);
        AuthenticationManager.Instance.AskLogin(LoginType.Tester);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mVersion.SetText(UIWindowLogin.VersionLine());
    }
}
