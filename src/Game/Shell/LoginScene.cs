namespace Game.Shell;

/// <summary>Signs the player in, or asks him how he wants to.</summary>
public sealed class LoginScene() : GameScene(GameSceneType.LoginScene)
{
    private const float FADE_TIME = 0.1f;
    private const int TEXT_VERSION = 1000140;

    internal static StageData Data() => new() { sceneBgm = "login_bgm", sceneName = "LoginScene" };

    /// <summary>Lets the player choose how to sign in.</summary>
    public static void ShowLogin()
    {
        UIWindowLoading.End();
        SoundManager.Instance.PlaySound(SoundManager.mLoginBgm);
        UIManager.Instance.OpenModalWindow<UIWindowLogin>();
    }

    /// <summary>Lets a newcomer agree to the terms before his account is made. False when there is nothing to agree to.</summary>
    public static bool ShowFirstAgree(LoginAttempt attempt)
    {
        if (UIManager.Instance.OpenModalWindow<UITermsOfServicePopup>() is not { } terms)
            return false;
        terms.SetData(attempt);
        return true;
    }

    public override IEnumerator<Wait> LoadSceneBegin()
    {
        LogManager.SendOnce("A38_LoginsScene");
        UserManager.Instance.mIsLoginProcess = true;
        // The title speaks before the content has been checked.
        if (GameTableManager.GetText(TEXT_VERSION) == "")
            GameTableManager.Instance.LoadTextTables();
        yield return Wait.For(StartCoroutine(base.LoadSceneBegin()));
        if (StageData is { } data)
            yield return Wait.For(StartCoroutine(LoadScene(data.sceneName)));
    }

    public override IEnumerator<Wait> LoadSceneComplete()
    {
        if (UIFade.IsFadeStateEnd(Fade.Out))
            UIFade.FadeIn(FADE_TIME);
        UIWindowLoading.Show();
        LogManager.SendOnce("A39_LoadingScene0");
        yield return Wait.For(StartCoroutine(base.LoadSceneComplete()));
        AuthenticationManager signIn = AuthenticationManager.Instance;
        if (signIn.LatestLoginType == LoginType.Tester)
            signIn.LatestLoginID = "";
        if (LocalModeManager.IsLocal)
            LocalModeManager.Instance.LocalModeStart();
        else if (signIn.IsSelfLogout || !signIn.HandleAccountFind())
            ShowLogin();
    }

    public override IEnumerator<Wait> ExitScene()
    {
        UIManager.Instance.RemoveUISubTopLayer();
        return base.ExitScene();
    }

    public override bool OnMessage(IMessage msg) => TakeSignin(msg);
}
