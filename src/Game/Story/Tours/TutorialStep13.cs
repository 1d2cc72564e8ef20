namespace Game.Story.Tours;

/// <summary>Another helper comes along, one who suits the board.</summary>
[Window(50013)]
public sealed class TutorialStep13 : TutorialStepBase
{
    private const float LIST_TIME = 0.4f;

    /// <summary>Lies on the first helper of the list.</summary>
    public Node mMovePosObject = null!;

    private static UIWindowStageReady? Ready => UIManager.Instance.FindUIWindow<UIWindowStageReady>(active: true);

    public void OnHelperClick()
    {
        // The list has to slide in before it can be pointed at.
        App.Input.Lock(this, this);
        Ready?.OnHelperClick();
        RunNextStep();
    }

    public void OnSelectHelperClick()
    {
        Ready?.TutorialSelectHelperClick();
        RunNextStep();
    }

    protected override void PreRunNextStepAction()
    {
        mTypingEndCallback = mStartIndex < 3 ? RunNextStep : null;
        if (mStartIndex != 3)
            return;
        mMovePosObject.Active = false;
        Run(PointAtList());
    }

    private IEnumerator<Wait> PointAtList()
    {
        yield return Wait.Seconds(LIST_TIME, Clock.Ui);
        if (Ready is { } ready)
            mMovePosObject.WorldPosition = ready.TutorialFirstFocustPos();
        mMovePosObject.Active = true;
        App.Input.Unlock(this);
    }
}
