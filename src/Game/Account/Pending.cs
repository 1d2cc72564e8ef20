namespace Game.Account;

public sealed partial class AuthenticationManager
{
    public void OnAutoLoginFromLobby(Action<bool>? callback, bool isCancel) => callback?.Invoke(false);
    public void AllPlatformLogout() { }
}

public static class UIOptionPopup
{
    public static void SendLoginScene() { }
}
