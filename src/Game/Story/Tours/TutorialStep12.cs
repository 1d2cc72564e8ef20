namespace Game.Story.Tours;

/// <summary>Pieces become a helper.</summary>
[Window(50012)]
public sealed class TutorialStep12 : TutorialStepBase
{
    /// <summary>Everybody has enough of these from the beginning.</summary>
    [RefersTo<ItemTable>] private const int PIECES = 1120;

    private UIWindowInven? crew;

    public override void Play(TutorialTable table, Action<int> closeCallBack)
    {
        crew = UIManager.Instance.FindUIWindow<UIWindowInven>(active: true);
        base.Play(table, closeCallBack);
        if (crew == null)
            Close();
    }

    public void OnPieceClick()
    {
        crew.Live?.TutorialClickEvent(PIECES);
        RunNextStep();
    }

    public void OnSynth()
    {
        crew.Live?.TutorialOnSynth();
        RunNextStep();
    }

    protected override void PreRunNextStepAction() => mTypingEndCallback = RunNextStep;
}
