namespace Game.Tools;

/// <summary>Plays one stage at once, without the scenes that lead there.</summary>
public sealed class PuzzleKickStart : Component
{
    public StageModeType mode;
    public short stageId = 10001;

    /// <summary>The first level of the stage, once it has started.</summary>
    public int levelId { get; private set; }

    protected override void OnStart() => Run(Start());

    private IEnumerator<Wait> Start()
    {
        GameTableManager tables = GameTableManager.Instance;
        yield return Wait.For(Run(tables.LoadResourcesTables()));
        yield return Wait.For(Run(tables.LoadBundleTables()));
        LocailManager.Instance.LoadFont();
        yield return Wait.Frame;
        PuzzleStageManager stages = PuzzleStageManager.Instance;
        stages.LastSelectedStage = stageId;
        stages.LastStageType = mode;
        GameSceneManager.Instance.ChangeScene(GameSceneType.StageScene, StageScene.Data(stages));
        yield return Wait.Until(() => stages.CurrentMap.mapId is { Length: > 0 });
        levelId = stages.CurrentMap.mapId![0];
    }
}
