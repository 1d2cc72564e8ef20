namespace Game.Shell;

/// <summary>One of the scenes that the game goes through. Its routines run on the scene manager.</summary>
public abstract class GameScene(GameSceneType type) : FsmState
{
    private const string NO_SCENE = "none";

    private Errands? errands;

    /// <summary>From the beginning of the entry until the scene is there.</summary>
    public bool IsLoading { get; private set; }
    public StageData? StageData { get; private set; }
    public PlayStateType PlayState { get; set; }
    public GameSceneType SceneType => type;

    public virtual IEnumerator<Wait> EnterScene(StageData? stageData)
    {
        // Loading waits for a frame after each small step.
        using IDisposable hurry = App.Current.Screen.Hurry();
        IsLoading = true;
        OnEnter();
        StageData = stageData;
        PlayState = PlayStateType.Idle;
        yield return Wait.For(StartCoroutine(LoadSceneBegin()));
        yield return Wait.For(StartCoroutine(LoadSceneComplete()));
        foreach (iUIPrefab row in GetPreloadTables() ?? [])
        {
            UIManager.Instance.PreLoading(row);
            yield return Wait.Frame;
        }
        // All that was made while loading would else be looked through in the middle of play, which stops a picture or two.
        if (!App.Current.IsHeadless)
            GC.Collect();
        App.Current.Pages.Settle();
    }

    public virtual IEnumerator<Wait> ExitScene()
    {
        errands?.StopAll();
        StageData = null;
        OnExit();
        App.Current.Pages.AwaitOthers();
        yield return Wait.For(StartCoroutine(UnloadUnusedAssets()));
    }

    public virtual IEnumerator<Wait> LoadSceneBegin()
    {
        yield return Wait.Frame;
    }

    public virtual IEnumerator<Wait> LoadSceneComplete()
    {
        yield return Wait.Frame;
        TimeManager.Instance.ResetTimeScale();
        IsLoading = false;
    }

    /// <summary>The windows to make ahead, one in each frame.</summary>
    public virtual List<iUIPrefab>? GetPreloadTables() => null;

    /// <summary>The player leaves the stage.</summary>
    public virtual void ExitGame() { }

    /// <summary>The window was put away.</summary>
    public virtual void PauseGame() { }

    /// <summary>False leaves the message to others.</summary>
    public virtual bool OnMessage(IMessage msg) => false;

    public static IEnumerator<Wait> UnloadUnusedAssets() => ResourcesManager.Instance.UnloadUnusedSceneAssets();

    /// <summary>Puts a scene template in place of what is there; services and windows stay.</summary>
    protected static IEnumerator<Wait> LoadScene(string sceneName)
    {
        if (!sceneName.Equals(NO_SCENE, StringComparison.OrdinalIgnoreCase)
            && ResourcesManager.LoadBundle<Template>($"{ResourceUtils.SCENE_DIR}/{sceneName}") is { } scene)
            App.Current.Open(root => scene.Create(root), sceneName);
        yield return Wait.Frame;
    }

    /// <summary>Hands on what a platform has answered; for the scenes in which one can be asked.</summary>
    protected static bool TakeSignin(IMessage msg)
    {
        if (msg is not SigninCallback)
            return false;
        AuthenticationManager.Instance.DoPlatformLoginCallback();
        return true;
    }

    /// <summary>Runs what nobody needs once the player has gone on to another scene.</summary>
    protected Routine RunHere(IEnumerator<Wait> routine) => (errands ??= GameSceneManager.Instance.Node.Add<Errands>()).Run(routine);

    protected static Routine StartCoroutine(IEnumerator<Wait> routine) => GameSceneManager.Instance.Run(routine);

    /// <summary>The routines that end with the scene.</summary>
    private sealed class Errands : Component;
}
