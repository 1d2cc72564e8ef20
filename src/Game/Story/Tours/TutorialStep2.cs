namespace Game.Story.Tours;

/// <summary>The first stars are brought home.</summary>
[Window(50002)]
public class TutorialStep2 : TutorialStepBase
{
    private const float LOOK_TIME = 1;

    public override bool IsAble => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.StageScene;

    public void OnHome()
    {
        RunNextStep();
        GameSceneManager.Instance.GamePlayEnd();
    }

    protected override void PreRunNextStepAction()
    {
        if (mStartIndex == 0)
            RunNextInvoke(LOOK_TIME);
    }
}
