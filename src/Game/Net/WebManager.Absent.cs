namespace Game.Net;

// The player's record isn't filled yet by what a login tells.
public sealed partial class WebManager
{
    public void CallbackCheckLocal() => CallbackCheckLocalFinal(isFirst: false);

    public void CallbackCheckLocalFinal(bool isFirst)
    {
        if (this.mRSLogin is not { } player)
            return;
        UserManager.Instance.SetUserkey(player.userKey);
        UserManager.Instance.SetSessionId(player.sessionId);
        UserManager.Instance.SetServerTime(player.time);
        GameSceneManager.Instance.ChangeScene(GameSceneType.PatchScene);
    }
}
