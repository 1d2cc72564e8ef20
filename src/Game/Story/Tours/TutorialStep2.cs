namespace Game.Story.Tours;

/// <summary>The first stars are brought home.</summary>
[Window(50002)]
public class TutorialStep2 : TutorialStepBase
{
    public override bool IsAble => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.StageScene;

    public void OnHome()
    {
        RunNextStep();
        GameSceneManager.Instance.GamePlayEnd();
    }

    protected override void PreRunNextStepAction()
    {
        // Nobody has to touch anything before it begins.
        if (mStartIndex == 0)
            RunNextInvoke(0);
    }
}
