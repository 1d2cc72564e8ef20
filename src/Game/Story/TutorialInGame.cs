namespace Game.Story;

/// <summary>Explains one new thing as a stage begins. The clock stands still meanwhile.</summary>
[Window(50100)]
public sealed class TutorialInGame : TutorialStepBase
{
    public override void Close()
    {
        if (!mIsClose)
            BoardHandleInputRelease();
        base.Close();
    }

    protected override void PreRunNextStepAction()
    {
        if (mStartIndex != 0)
            return;
        BoardHandleInputBlock();
        mTypingEndCallback = RunNextStep;
    }
}
