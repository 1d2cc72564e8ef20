namespace Game.Account;

// Back to the title, for another player or the same one.
public sealed partial class UIOptionPopup
{
    private const float FADE_TIME = 0.8f;

    /// <summary>The player logged out: the title asks who plays next.</summary>
    public static void SendLoginScene()
    {
        // From now on, not only from the title on: what the game still asks for would sign him in again.
        AuthenticationManager.Instance.IsSelfLogout = true;
        AuthenticationManager.Instance.LatestLoginID = "";
        PushManager.Instance.OnLogout();
        ChangeLoginScene(IsSelfLogout: true);
    }

    public static void ChangeLoginScene(bool IsSelfLogout)
    {
        LocalModeManager.Instance.IsLocalMode = false;
        if (GameSceneManager.Instance.GetCurSceneType() == GameSceneType.StageScene)
            GameSceneManager.Instance.GoToTargetScene(GameSceneType.LoginScene, () => Forget(IsSelfLogout));
        else
            UIFade.FadeOut(() => GoLoginScene(IsSelfLogout), FADE_TIME);
    }

    private static void GoLoginScene(bool IsSelfLogout)
    {
        Forget(IsSelfLogout);
        if (GameSceneManager.Instance.GetCurSceneType() != GameSceneType.LoginScene)
        {
            // It clears the screen again.
            GameSceneManager.Instance.ChangeScene(GameSceneType.LoginScene, LoginScene.Data());
            return;
        }
        LoginScene.ShowLogin();
        UIFade.FadeIn(FADE_TIME);
    }

    private static void Forget(bool IsSelfLogout)
    {
        IPlayerService.ForgetAll();
        AuthenticationManager.Instance.IsSelfLogout = IsSelfLogout;
    }
}
