/*
 * Runs a played stage from loading to leaving. EnterScene covers the screen and waits for the
 * base's entry, while the two load overrides add the stage's effects, sounds and template and then
 * tell PuzzleStageManager. Leaving goes from ExitGame through a fade to Leave, which asks
 * GameSceneManager for the next scene. CallbackOnExit and TargetSceneOnExitGame are used up by
 * Leave, so they have to be set anew for each stage.
 */
namespace Game.Shell;

/// <summary>A stage is played. It is left only through <see cref="ExitGame"/>.</summary>
public sealed class StageScene() : GameScene(GameSceneType.StageScene)
{
    private const float FADE_TIME = 0.5f;
    private const float FADE_IN_TIME = 0.2f;

    private bool isLeaving;

    /// <summary>Where to go when the stage is left; none is the lobby.</summary>
    public GameSceneType TargetSceneOnExitGame { get; set; }

    /// <summary>Called once when the stage is left.</summary>
    public Action? CallbackOnExit { get; set; }

    internal static StageData Data(PuzzleStageManager stages) => new()
    {
        index = stages.LastSelectedStage,
        mode = stages.LastStageType,
        sceneName = "StageScene",
    };

    public override IEnumerator<Wait> EnterScene(StageData? stageData)
    {
        // Leave doesn't reset this, so without the line a scene entered a second time would ignore
        // ExitGame.
        isLeaving = false;
        // At the start of the game its own loading window still covers everything.
        if (UIWindowLoading.IsEnded())
            UIWindowSceneLoading.Show();
        if (UIFade.IsFadeStateEnd(Fade.Out))
            UIFade.FadeIn(FADE_IN_TIME);
        EffectManager.Instance.Clear();
        yield return Wait.For(StartCoroutine(base.EnterScene(stageData)));
        UIWindowLoading.End();
        UIWindowSceneLoading.End();
    }

    /// <summary>
    /// Each step waits for the one before, so effects and sounds are in place before the template
    /// loads. Without stage data no template is loaded.
    /// </summary>
    public override IEnumerator<Wait> LoadSceneBegin()
    {
        yield return Wait.For(StartCoroutine(base.LoadSceneBegin()));
        yield return Wait.For(StartCoroutine(EffectManager.Instance.PreLoadingEffectInStage()));
        yield return Wait.For(StartCoroutine(SoundManager.Instance.PreLoadStageSounds()));
        if (StageData is { } data)
            yield return Wait.For(StartCoroutine(LoadScene(data.sceneName)));
    }

    public override IEnumerator<Wait> LoadSceneComplete()
    {
        yield return Wait.For(StartCoroutine(base.LoadSceneComplete()));
        yield return Wait.Frame;
        PuzzleStageManager.Instance.OnEnterScene();
    }

    /// <summary>
    /// There is no yield here, so the clean-up runs at the call itself, before the base's steps are
    /// walked through.
    /// </summary>
    public override IEnumerator<Wait> ExitScene()
    {
        UIManager.Instance.RemoveUISubTopLayer();
        PuzzleStageManager.Instance.OnExitScene();
        return base.ExitScene();
    }

    public override List<iUIPrefab>? GetPreloadTables() => GameTableManager.Instance.GetUIPreLoadingData(PreLoadType.Stage);

    public override bool OnMessage(IMessage msg) => TakeSignin(msg);

    public override void ExitGame()
    {
        // Several buttons lead out; whoever presses two leaves once.
        if (isLeaving)
            return;
        isLeaving = true;
        UIFade.FadeOut(Leave, FADE_TIME);
    }

    private void Leave()
    {
        SoundManager.Instance.StopBgmSound();
        PuzzleStageManager.Instance.OnStageEnd();
        SkillManager.Instance.ClearSkill();
        // The property is emptied before the call, so a callback that sets a new one keeps it. The
        // target is read only afterwards, so the callback can still choose it.
        Action? callback = CallbackOnExit;
        CallbackOnExit = null;
        callback?.Invoke();
        GameSceneType target = TargetSceneOnExitGame == GameSceneType.None ? GameSceneType.LobbyScene : TargetSceneOnExitGame;
        TargetSceneOnExitGame = GameSceneType.None;
        GameSceneManager.Instance.ChangeScene(target, LobbyScene.Data());
    }
}
