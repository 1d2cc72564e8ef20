namespace Game.Shell;

/// <summary>The first scene: it shows the game's name as soon as there is anything to show, and finds out who plays.</summary>
public sealed class StartScene() : GameScene(GameSceneType.StartScene)
{
    private const string OPENING = "video/opening";

    private bool mIsRequestChangeScene;

    public override IEnumerator<Wait> EnterScene(StageData? stageData)
    {
        mIsRequestChangeScene = false;
        LogManager.SendOnce("A00_Start");
        LogManager.SendOnce(WebManager.IsConnectInternet() ? "A01_CheckOnline" : "A02_CheckOffline");
        AuthenticationManager.Instance.Initialize();
        LogManager.SendOnce("A10_AuthMgrInit");
        PushManager.Instance.Load();
        LogManager.SendOnce("A12_PushMgrInit");
        InstallTrackerManager.Instance.Initialize();
        LogManager.SendOnce("A13_TrackwellInit");
        return base.EnterScene(stageData);
    }

    public override IEnumerator<Wait> LoadSceneComplete()
    {
        // The first windows themselves come from these tables.
        yield return Wait.For(StartCoroutine(GameTableManager.Instance.LoadResourcesTables()));
        LogManager.SendOnce("A14_CsvLoad");
        LocailManager.Instance.LoadResourceFont();
        LogManager.SendOnce("A18_FontLoad");
        var splash = UIManager.Instance.OpenModalWindow<UIWindowSplash>();
        yield return Wait.For(StartCoroutine(base.LoadSceneComplete()));
        AuthenticationManager.Instance.CheckExistPrevLogin();
        MoviePlayerManager.Instance.Initialize();
        LogManager.SendOnce("A16_MoviePlayerMgrInit");
        // Only the film waits for the name. Everything else gets ready behind it.
        if (!MoviePlayerManager.Instance.TakeOpeningVideo() || splash == null)
        {
            ChangeScene();
            yield break;
        }
        splash.SetSplashFinishEvent(OnPlayIntroMovie);
        // Its buttons speak before the content has been checked.
        GameTableManager.Instance.LoadTextTables();
    }

    /// <summary>The player is known now, or can't be found: goes on if that was all that was waited for.</summary>
    public void CheckChangeScene()
    {
        if (mIsRequestChangeScene)
            ChangeScene();
    }

    private void OnPlayIntroMovie()
    {
        LogManager.SendOnce("A17_IntroPlay");
        MoviePlayerManager.Instance.ResourcePlayMovie(OPENING, _ => ChangeScene());
    }

    private void ChangeScene()
    {
        UIWindowLoading.Show();
        mIsRequestChangeScene = true;
        if (LocalModeManager.IsLocal || !AuthenticationManager.Instance.IsWaitingAccountFind)
            GameSceneManager.Instance.ChangeScene(GameSceneType.LoginScene, LoginScene.Data());
    }
}
