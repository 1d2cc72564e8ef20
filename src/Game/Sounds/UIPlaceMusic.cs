namespace Game.Sounds;

/// <summary>A place with music of its own. What was heard before goes on when the place is left.</summary>
public sealed class UIPlaceMusic : Component
{
    [SoundId] public int mMusic;

    private SoundInfoData? before;
    private SoundInfoData? own;

    protected override void OnShown()
    {
        before = SoundManager.Instance.mMusic;
        SoundManager.Instance.PlaySound(mMusic);
        own = SoundManager.Instance.mMusic;
    }

    protected override void OnHidden()
    {
        // Whoever chose other music meanwhile meant it to stay.
        if (own == before || !SoundManager.IsInstance() || SoundManager.Instance.mMusic != own)
            return;
        if (before != null)
            SoundManager.Instance.PlaySound(before);
        else
            SoundManager.Instance.StopBgmSound();
    }
}
