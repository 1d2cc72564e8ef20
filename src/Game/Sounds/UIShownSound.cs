namespace Game.Sounds;

/// <summary>Plays a sound whenever its node is shown.</summary>
public sealed class UIShownSound : Component
{
    [SoundId] public int mSound;

    protected override void OnShown() => SoundManager.Instance.PlaySound(mSound);
}
