namespace Game.Stage.Hud;

/// <summary>Shows which of several boards the player is at. A stage of one board shows nothing.</summary>
public sealed class UIStagePhase : Component
{
    /// <summary>In reverse: the last board of a stage comes first.</summary>
    public UIPhase[] mPhaseGroup = [];
    public Node? mArrow;
    public Node? mCurrentPhaseFx;

    private int mPhaseCount;

    public void InitPhase(int phaseCount)
    {
        mPhaseCount = mPhaseGroup.Length == 0 ? 0 : phaseCount;
        mCurrentPhaseFx.SetActiveSelf(false);
        mArrow.SetActiveSelf(false);
        int shown = phaseCount > 1 ? phaseCount : 0;
        for (int i = 0; i < mPhaseGroup.Length; i++)
        {
            UIPhase phase = mPhaseGroup[i];
            phase.mParent.SetActiveSelf(i < shown);
            phase.mNextBar.SetActiveSelf(i + 1 < shown);
            phase.mCompletMark.SetActiveSelf(false);
            phase.mCurrentMark.SetActiveSelf(false);
        }
    }

    /// <param name="phase">Counted from 1.</param>
    public void SetCurrentPhase(int phase)
    {
        if (mPhaseCount < 2 || mPhaseCount < phase)
            return;
        int current = mPhaseCount - phase;
        for (int i = Math.Min(mPhaseCount, mPhaseGroup.Length) - 1; i >= 0; i--)
        {
            mPhaseGroup[i].mCompletMark.SetActiveSelf(i > current);
            mPhaseGroup[i].mCurrentMark.SetActiveSelf(i == current);
        }
        if (current >= mPhaseGroup.Length)
            return;
        if (mArrow != null && mPhaseGroup[current].mParent is { } place)
        {
            // Right after InitPhase the row hasn't been lined up yet.
            place.Parent?.Get<Table>()?.Reposition();
            mArrow.Active = true;
            mArrow.Position = place.Position;
        }
        if (mCurrentPhaseFx != null && mPhaseGroup[current].mCurrentMark is { } mark)
        {
            mCurrentPhaseFx.SetParent(mark);
            mCurrentPhaseFx.Active = true;
        }
    }
}
