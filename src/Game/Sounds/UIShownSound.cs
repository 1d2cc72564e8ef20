namespace Game.Sounds;

/// <summary>Plays a sound whenever its node is shown.</summary>
public sealed class UIShownSound : Component
{
    [SoundId] public int mSound;

    protected override void OnShown() => Run(Play());

    /// <summary>What a window hides again before it is seen isn't heard either.</summary>
    private IEnumerator<Wait> Play()
    {
        yield return Wait.Frame;
        SoundManager.Instance.PlaySound(mSound);
    }
}
