namespace Game.Shell;

/// <summary>Starts the game's services, then leads from scene to scene, and out of the game.</summary>
public sealed class GameSceneManager : MonoSingleton<GameSceneManager>
{
    private const float FADE_TIME = 0.5f;
    private const int TEXT_UNSAVED = 100001105;

    private readonly Dictionary<GameSceneType, GameScene> mSceneMap = [];
    private GameScene? mCurScene;
    private Routine? change;
    private FpsLogger? mFpsLogger;

    public GameConfiguration? Configuration { get; private set; }

    public static void QuitGame() => App.Current.Quit();

    public void Initialize()
    {
        Configuration = GameConfiguration.Load();
        Configuration?.Initialize();
        if (Configuration is { FPSLog: true })
            mFpsLogger = new FpsLogger(Configuration);
        InitializeManager();
        foreach (GameScene scene in (GameScene[])[new PatchScene(), new LobbyScene(), new StageScene()])
            mSceneMap.TryAdd(scene.SceneType, scene);
        Own(App.Input.Back.Add(OnBack), forLife: true);
        Own(App.Preferences.Unsaved.Add(() => Run(TellUnsaved())), forLife: true);
    }

    public GameScene? GetCurScene() => mCurScene;
    public GameSceneType GetCurSceneType() => mCurScene?.SceneType ?? GameSceneType.None;

    /// <summary>Changes to another scene; to the present one only when forced.</summary>
    public void ChangeScene(GameSceneType sceneType, StageData? stageData = null, bool force = false)
    {
        if (mSceneMap.TryGetValue(sceneType, out GameScene? scene) && (force || sceneType != GetCurSceneType()))
            change = Run(ChangeRoutine(scene, stageData, after: change));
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

    protected override void OnFrame()
    {
        mFpsLogger?.Update(App.Delta(Clock.Wall));
        mFpsLogger?.Draw();
        if (mCurScene is { IsLoading: false } scene)
            scene.Update();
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
    }

    /// <summary>One change waits for the other, so that no scene is left before it is there.</summary>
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
}
