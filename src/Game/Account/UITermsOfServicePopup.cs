namespace Game.Account;

/// <summary>What a newcomer agrees to, in countries that want him to say so. There is no other way out.</summary>
[Window(20008)]
public sealed class UITermsOfServicePopup : UIBaseWindow
{
    private static readonly string[] Asian = ["kr", "jp"];

    private LoginType mLoginType;
    private string mUid = "";
    private string mUidToken = "";

    /// <summary>The open window, or null.</summary>
    public static UITermsOfServicePopup? Instance => UIManager.Instance.FindUIWindow<UITermsOfServicePopup>(active: true);

    /// <summary>Whether the country wants an agreement.</summary>
    public static bool IsFirstAgree => Asian.Contains(GetCountryCode())
        || (GameTableManager.IsContainsTable<EuropeTable>()
            && GameTableManager.Instance.Rows<EuropeTable>().Any(row => row.code.ToLowerInvariant() == GetCountryCode()));

    /// <summary>Two small letters; empty when the machine doesn't say.</summary>
    public static string GetCountryCode() => App.Current.Device.Country.ToLowerInvariant();
    public static bool IsKor() => GetCountryCode() == "kr";

    /// <summary>The login that waits for the agreement.</summary>
    public void SetData(LoginType loginType, string uid, string uidToken) => (mLoginType, mUid, mUidToken) = (loginType, uid, uidToken);

    public void OnConfirmClick()
    {
        if (mIsClose)
            return;
        PushManager.Instance.IsManage = PushManager.Instance.IsNight = true;
        if (!IsKor())
            PushManager.Instance.IsHeartFull = true;
        Close();
        AuthenticationManager.Instance.FirstLoginFinal(mLoginType, mUid, mUidToken);
    }

    public override bool OnKeyEscapeExcute() => true;
    public override bool IsKeyEscapeExcute() => true;

    public override bool OnKeyConfirmExcute()
    {
        OnConfirmClick();
        return true;
    }
}
