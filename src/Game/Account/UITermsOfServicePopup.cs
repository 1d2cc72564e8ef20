namespace Game.Account;

/// <summary>What a newcomer agrees to in countries that want him to say so.</summary>
[Window(20008)]
public sealed class UITermsOfServicePopup : UIBaseWindow
{
    private const int TEXT_TERMS = 4800507;
    private const int TEXT_PRIVACY = 4800508;
    private const string KOREA = "kr";
    private const string JAPAN = "jp";

    private LoginAttempt? attempt;

    /// <summary>Whether this country wants it.</summary>
    public static bool IsFirstAgree
    {
        get
        {
            string country = GetCountryCode();
            return country is KOREA or JAPAN
                || GameTableManager.Instance.Rows<EuropeTable>().Any(row => row.code.ToLowerInvariant() == country);
        }
    }

    /// <summary>The popup while it is open.</summary>
    public static UITermsOfServicePopup? Instance => UIManager.Instance.FindUIWindow<UITermsOfServicePopup>(active: true);

    /// <summary>Two small letters; empty when nobody says.</summary>
    public static string GetCountryCode() => App.Current.Device.Country.ToLowerInvariant();

    public static bool IsKor() => GetCountryCode() == KOREA;

    /// <summary>Takes the login that waits for the answer.</summary>
    public void SetData(LoginAttempt attempt) => this.attempt = attempt;

    public void OnTerms() => UIHousePaper.Open(TEXT_TERMS, UIHousePaper.TERMS);
    public void OnPolicy() => UIHousePaper.Open(TEXT_PRIVACY, UIHousePaper.PRIVACY);

    public void OnConfirmClick()
    {
        if (mIsClose)
            return;
        PushManager push = PushManager.Instance;
        push.IsManage = push.IsNight = push.IsHeartFull = true;
        Close();
        AuthenticationManager.Instance.FirstLoginFinal(attempt!);
    }

    /// <summary>There is no other way on than to agree.</summary>
    public override bool OnKeyEscapeExcute() => true;

    public override bool IsKeyEscapeExcute() => true;
}
