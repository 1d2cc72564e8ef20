namespace Game.Story.Tours;

/// <summary>Leads home to the rest of the doors.</summary>
[Window(50021)]
public sealed class TutorialStep21 : TutorialStep2
{
    protected override void PreRunNextStepAction()
    {
        base.PreRunNextStepAction();
        mTypingEndCallback = mStartIndex == 1 ? RunNextStep : null;
    }
}
