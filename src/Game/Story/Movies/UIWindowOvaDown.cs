namespace Game.Story.Movies;

/// <summary>Shows how much of a film has come, and lets the player do without it.</summary>
[Window(30021)]
public sealed class UIWindowOvaDown : UIBaseWindow
{
    public Label mLabelDesc = null!;
    public Slider mSliderProgress = null!;
    public Label mPercent = null!;

    public void SetDesc([TextId] int textId) => mLabelDesc.Text = GameTableManager.GetText(textId);

    public void SetProgress(float value)
    {
        mSliderProgress.Show(value);
        mPercent.Text = $"{(int)(mSliderProgress.Value * 100)}%";
    }

    public void OnClickCancel() => MoviePlayerManager.Instance.mIsAbortedDownload = true;

    public override bool OnKeyEscapeExcute()
    {
        OnClickCancel();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;
}
