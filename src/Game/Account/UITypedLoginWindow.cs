namespace Game.Account;

/// <summary>A window in which somebody can type who he is.</summary>
public abstract class UITypedLoginWindow : UIBaseWindow
{
    private const int TEXT_VERSION = 1000140;

    public Label? mVersion;

    [Required]
    public TextInput? mInput;

    /// <summary>Pale as long as nothing is typed.</summary>
    public Button? mSignIn;

    private readonly TypedFilter filter = new();

    /// <summary>What was sent last.</summary>
    public string uid { get; private set; } = "";

    protected abstract LoginType TypedLogin { get; }

    public void OnChangeLoginID()
    {
        filter.Apply(mInput!);
        mSignIn.SetButtonEnable_image(mInput!.Text != "", "button_green", "button_disabled");
    }

    public void OnKeySubmitLogin()
    {
        if (mInput!.Text == "")
            return;
        uid = mInput.Text;
        SoundManager.Instance.PlaySound(SoundManager.mButtonClickSound);
        AuthenticationManager.Instance.AskLogin(TypedLogin);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnChangeLoginID();
        // What players have is the only version that they know.
        string domain = GameSceneManager.Instance.Configuration is { DomainType: not DomainType.Production } other
            ? $" ({other.GetServerInfoDomainType()})"
            : "";
        mVersion.SetText(UIUtils.StringFormat(TEXT_VERSION, GameConfiguration.AppVersion + domain));
    }
}
