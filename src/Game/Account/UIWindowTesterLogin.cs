namespace Game.Account;

/// <summary>Lets testers sign in with the PIN that they were given.</summary>
[Window(20006)]
public sealed class UIWindowTesterLogin : UITypedLoginWindow
{
    /// <summary>Null when no tester has signed in here.</summary>
    public static string? PlayerPIN => UIManager.Instance.FindUIWindow<UIWindowTesterLogin>(active: false)?.uid;

    protected override LoginType TypedLogin => LoginType.Tester;
}
