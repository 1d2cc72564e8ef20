namespace Game.UI.Parts;

/// <summary>A button with a sound and, if it has one, a text that keeps inside its rim.</summary>
public sealed class UICustomButton : Button
{
    private static readonly Vector2 Rim = new(76, 70);

    /// <summary>A negative one is silent.</summary>
    [SoundId] public int mSoundIndex = -1;
    public Label? mLabel;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (mLabel != null && Face is { } face)
            mLabel.Size = Vector2.Max(face.Size - Rim, Vector2.One);
    }

    protected override void OnClick()
    {
        base.OnClick();
        if (mSoundIndex >= 0)
            SoundManager.Instance.PlaySound(mSoundIndex);
    }
}
