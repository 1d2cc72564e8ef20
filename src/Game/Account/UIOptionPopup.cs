namespace Game.Account;

/// <summary>Leads back to the title, for another player or the same one.</summary>
public static class UIOptionPopup
{
    private const float FADE_TIME = 0.8f;
    private const float DARK_TIME = 0.5f;

    /// <summary>The player logged out: the title asks who plays next.</summary>
    public static void SendLoginScene()
    {
        AuthenticationManager.Instance.LatestLoginID = "";
        ChangeLoginScene(IsSelfLogout: true);
    }

    public static void ChangeLoginScene(bool IsSelfLogout)
    {
        LocalModeManager.Instance.IsLocalMode = false;
        if (GameSceneManager.Instance.GetCurSceneType() == GameSceneType.StageScene)
            GameSceneManager.Instance.GoToTargetScene(GameSceneType.LoginScene, () => Forget(IsSelfLogout));
        else
            UIFade.FadeInOut(() => GoLoginScene(IsSelfLogout), FADE_TIME, 0, DARK_TIME);
    }

    private static void GoLoginScene(bool IsSelfLogout)
    {
        Forget(IsSelfLogout);
        if (GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LoginScene)
            LoginScene.ShowLogin();
        else
            GameSceneManager.Instance.ChangeScene(GameSceneType.LoginScene, LoginScene.Data());
    }

    private static void Forget(bool IsSelfLogout)
    {
        IPlayerService.ForgetAll();
        AuthenticationManager.Instance.IsSelfLogout = IsSelfLogout;
    }
}
