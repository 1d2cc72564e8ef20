namespace Game.Stage.Hud;

/// <summary>One text that floats up from the board.</summary>
public sealed class UIStageTextItem : Component
{
    [Required]
    public Label? mTextLabel;

    /// <summary>Seconds that the text stays.</summary>
    public float mLife = 1;

    /// <param name="finish">Called when the text has gone.</param>
    public void SetText(StageTextType type, string text, Color color, Action<UIStageTextItem, StageTextType> finish)
    {
        Node.Active = true;
        mTextLabel.SetText(text);
        mTextLabel?.Tint = color.WithAlpha(mTextLabel.Alpha);
        After(mLife, () =>
        {
            Node.Active = false;
            finish(this, type);
        }, nameof(mLife));
    }
}
