namespace Game.Sounds;

/// <summary>A sound channel, with the volume that the row of its sound asks for.</summary>
public sealed class AudioInfo : Component
{
    public SoundSource mAudio = null!;
    public float mDataVolume;

    /// <summary>Sets the level; the row's volume is a share of it.</summary>
    public void SetVolume(float volume) => mAudio.Volume = mDataVolume * volume;

    public float GetVolume() => mDataVolume == 0 ? 1 : mAudio.Volume / mDataVolume;
    public void SetDataVolume(float volume) => mDataVolume = volume;
    public SoundClip? GetAudioClip() => mAudio.Clip;

    /// <summary>Whether the clip counts among those that sound now.</summary>
    internal bool IsCounted { get; set; }

    protected override void OnCreated() => mAudio = Node.GetOrAddComponent<SoundSource>();
}
