namespace Game.Stage.Hud;

/// <summary>Tells, on the way to the next board, how many there are. It fades by itself.</summary>
public sealed class UIStagePhaseNotice : Component
{
    private const int TEXT_BOARD = 1290026;

    public Label? mText;

    /// <summary>The board behind, shown with its tick.</summary>
    public Node? mDone;

    /// <summary>The board to come, still locked.</summary>
    public Node? mNext;

    /// <param name="phase">Counted from 1.</param>
    /// <param name="count">Of all boards.</param>
    public void Show(int phase, int count)
    {
        Node.Active = false;
        mText.SetText(UIUtils.StringFormat(TEXT_BOARD, phase, count));
        mDone.SetActiveSelf(phase > 1);
        mNext.SetActiveSelf(phase < count);
        Node.Active = true;
    }
}
