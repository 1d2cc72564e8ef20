namespace Game.Shell;

/// <summary>Starts the game's services, then leads from scene to scene, and out of the game.</summary>
public sealed partial class GameSceneManager : MonoSingleton<GameSceneManager>
{
    private const float FADE_TIME = 0.5f;
    private const int TEXT_UNSAVED = 100001105;

    private readonly Dictionary<GameSceneType, GameScene> mSceneMap = [];
    private GameScene? mCurScene;

    /// <summary>Where the changes that were asked for will have led.</summary>
    private GameSceneType headedFor;
    private Routine? change;
    private FpsLogger? mFpsLogger;
    private bool mIsPause;
    private bool mIsUserQuit;

    public GameConfiguration? Configuration { get; internal set; }

    public static void QuitGame()
    {
        Instance.mIsUserQuit = true;
        App.Current.Quit();
    }

    /// <summary>Gets everything ready. The start scene is entered by whoever wants to play from the beginning.</summary>
    public void Initialize()
    {
        Configuration = GameConfiguration.Load();
        Configuration?.Initialize();
        InitializeManager();
        if (Configuration is { FPSLog: true })
            mFpsLogger = new FpsLogger(Configuration);
        foreach (GameScene scene in (GameScene[])[new StartScene(), new LoginScene(), new PatchScene(), new LobbyScene(), new StageScene()])
            AddScene(scene);
        Own(App.Input.Back.Add(OnBack), forLife: true);
        Own(App.Paused.Add(() => OnPause(true)), forLife: true);
        Own(App.Resumed.Add(() => OnPause(false)), forLife: true);
        Own(App.Quitting.Add(OnQuitting), forLife: true);
        Own(App.Preferences.Unsaved.Add(() => Run(TellUnsaved())), forLife: true);
    }

    /// <summary>The first scene of a type stays.</summary>
    internal void AddScene(GameScene scene) => mSceneMap.TryAdd(scene.SceneType, scene);

    public GameScene? GetCurScene() => mCurScene;
    public GameSceneType GetCurSceneType() => mCurScene?.SceneType ?? GameSceneType.None;

    /// <summary>Whether one scene gives way to another.</summary>
    public bool IsChanging => change is { Running: true };

    /// <summary>Whether the way out of the present scene was taken already. It is there until the next one is.</summary>
    public bool IsLeaving => headedFor != GetCurSceneType();

    /// <summary>Changes to another scene; to the present one only when forced. One change waits for the other.</summary>
    public void ChangeScene(GameSceneType sceneType, StageData? stageData = null, bool force = false)
    {
        if (!mSceneMap.TryGetValue(sceneType, out GameScene? scene) || (!force && sceneType == headedFor))
            return;
        headedFor = sceneType;
        change = Run(ChangeRoutine(scene, stageData, after: change));
    }

    /// <summary>Lets the lobby open a window as soon as it is there.</summary>
    public void SetLobbyReservePopup<T>(int tabIndex = 0) where T : UIBaseWindow
    {
        if (mSceneMap.GetValueOrDefault(GameSceneType.LobbyScene) is LobbyScene lobby)
            lobby.SetReservePopup<T>(tabIndex);
    }

    /// <summary>Leaves the stage for the lobby.</summary>
    public void GamePlayEnd()
    {
        if (mCurScene is StageScene stage)
            stage.ExitGame();
    }

    /// <summary>Leaves whatever scene there is for another, behind a fade.</summary>
    public void GoToTargetScene(GameSceneType targetScene, Action? callback = null)
    {
        if (mCurScene is StageScene stage)
        {
            stage.CallbackOnExit = callback;
            stage.TargetSceneOnExitGame = targetScene;
            stage.ExitGame();
            return;
        }
        UIFade.FadeOut(() =>
        {
            callback?.Invoke();
            ChangeScene(targetScene);
        }, FADE_TIME);
    }

    /// <summary>Gets the content ready anew, in another language or quality.</summary>
    public void GoToPatchScene() => GoToTargetScene(GameSceneType.PatchScene);

    protected override void OnFrame()
    {
        if (mCurScene is { IsLoading: false })
        {
            TakeMessages();
            mCurScene.Update();
        }
        mFpsLogger?.Update(App.Delta(Clock.Wall));
        mFpsLogger?.Draw();
    }

    // Later services ask earlier ones for what they know.
    private static void InitializeManager()
    {
        SystemManager.Instance.Initialize();
        ResourcesManager.Instance.Initialize();
        AssetBundleManager.Instance.Initialize();
        GameTableManager.Instance.Initialize();
        UserManager.Instance.Initialize();
        UIManager.Instance.Initialize();
        SoundManager.Instance.Initialize();
        VibrationManager.Instance.Initialize();
        LocailManager.Instance.Initialize();
        PuzzleStageManager.Instance.Initialize();
        EffectManager.Instance.Initialize();
        TutorialManager.Instance.Initialize();
    }

    private IEnumerator<Wait> ChangeRoutine(GameScene scene, StageData? stageData, Routine? after)
    {
        if (after is { Running: true })
            yield return Wait.For(after);
        if (mCurScene != null)
            yield return Wait.For(Run(mCurScene.ExitScene()));
        mCurScene = scene;
        yield return Wait.For(Run(scene.EnterScene(stageData)));
    }

    private IEnumerator<Wait> TellUnsaved()
    {
        yield return Wait.Until(() => mCurScene is { IsLoading: false });
        UIWindowDialogCommon.SystemMessageOpen(DialogButtonOptionType.ButtonOne, TEXT_UNSAVED);
    }

    private void OnBack()
    {
        if (mCurScene is { IsLoading: false })
            UIEvent.Invoke<EventEscape>();
    }

    private void OnPause(bool isPause)
    {
        mIsPause = isPause;
        if (isPause)
            mCurScene?.PauseGame();
    }

    /// <summary>Tells of an end that nobody chose. Whoever closes the window did choose it.</summary>
    private void OnQuitting()
    {
        if (mIsPause || mIsUserQuit || !App.HasQuit)
            return;
        GameSceneType scene = GetCurSceneType();
        bool isStarting = scene is GameSceneType.StartScene or GameSceneType.LoginScene or GameSceneType.PatchScene;
        LogManager.Send(
            isStarting ? "C_startcrash_report" : "C_crash_report",
            new Dictionary<string, LogData> { ["Scene"] = scene.ToString() });
    }
}
