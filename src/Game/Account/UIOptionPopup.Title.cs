namespace Game.Account;

// Back to the title, for another player or the same one.
public sealed partial class UIOptionPopup
{
    private const float FADE_TIME = 0.8f;

    /// <summary>The player logged out: the title asks who plays next.</summary>
    public static void SendLoginScene()
    {
        AuthenticationManager.Instance.LatestLoginID = "";
        PushManager.Instance.OnLogout();
        ChangeLoginScene(IsSelfLogout: true);
    }

    public static void ChangeLoginScene(bool IsSelfLogout)
    {
        AuthenticationManager.Instance.Leave();
        AuthenticationManager.Instance.IsSelfLogout = IsSelfLogout;
        LocalModeManager.Instance.IsLocalMode = false;
        // Whoever has just left his stage is on the way to the lobby, and goes on from there.
        if (IsStayingIn(GameSceneType.StageScene))
            GameSceneManager.Instance.GoToTargetScene(GameSceneType.LoginScene, IPlayerService.ForgetAll);
        else
            UIFade.FadeOut(GoLoginScene, FADE_TIME);
    }

    private static void GoLoginScene()
    {
        IPlayerService.ForgetAll();
        if (!IsStayingIn(GameSceneType.LoginScene))
        {
            // It clears the screen again.
            GameSceneManager.Instance.ChangeScene(GameSceneType.LoginScene, LoginScene.Data());
            return;
        }
        LoginScene.ShowLogin();
        UIFade.FadeIn(FADE_TIME);
    }

    private static bool IsStayingIn(GameSceneType scene) =>
        GameSceneManager.Instance is { IsLeaving: false } scenes && scenes.GetCurSceneType() == scene;
}
