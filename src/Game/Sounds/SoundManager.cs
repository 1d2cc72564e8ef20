namespace Game.Sounds;

/// <summary>Plays every sound by its id: one piece of music, and any number of effects at once.</summary>
public sealed partial class SoundManager : MonoSingleton<SoundManager>
{
    private const float FADE_SECONDS = 0.3f;

    /// <summary>How long a channel rests after its clip before it is free again.</summary>
    private const float REST_SECONDS = 0.1f;

    /// <summary>Effects of this length and above are melodies, which music would spoil.</summary>
    private const float MELODY_SECONDS = 2.5f;
    private const float STEP_BACK_SECONDS = 0.15f;
    private const float STEP_FORWARD_SECONDS = 0.8f;
    private const float RESTRAINT = 0.25f;
    private const string CALL_FORWARD = "music forward";

    private readonly PoolList<AudioInfo> mEffectSoundPoolSource = new();

    /// <summary>How many channels play each clip.</summary>
    private readonly Dictionary<string, int> mPlaySoundList = new(StringComparer.OrdinalIgnoreCase);

    private AudioInfo? mSoundSource;
    private Node? mEffectParent;
    private Tween? mFade;
    private Tween? mRestraint;
    private double mMelodyEnds;

    /// <summary>The piece of music that was asked for last, unless it was stopped.</summary>
    public SoundInfoData? mMusic { get; private set; }

    /// <summary>Nobody listens, as in a simulation: sounds aren't even looked up.</summary>
    public bool IsSilent { get; set; }

    public void Initialize()
    {
        if (mSoundSource.Live != null)
            return;
        // Fades go on while a pause window holds the game's time.
        Node.Clock = Clock.Ui;
        mIsBGMSoundMute = BGMSoundMute == 1;
        mIsFXSoundMute = FXSoundMute == 1;
        mSoundSource = new Node("BGMSound", Node).Add<AudioInfo>();
        mEffectParent = new Node("EffectSoundList", Node);
    }

    /// <summary>The channel that plays, or null when there is no such sound, it is muted or plays often enough already.</summary>
    public AudioInfo? PlaySound([SoundId] int index)
    {
        if (IsSilent)
            return null;
        SoundInfoData? row = index >= mBultInSound
            ? GameTableManager.GetNullableData<ResourceSoundData>(index)
            : GameTableManager.GetNullableData<SoundData>(index);
        return row == null || IsPlaySoundOver(row.Name, row.PlayCount) ? null : PlaySound(row);
    }

    /// <summary>Plays the sound however often it plays already.</summary>
    public AudioInfo? PlaySound(SoundInfoData soundData)
    {
        Initialize();
        bool isMusic = soundData.SoundType == SoundType.BGM;
        if (!isMusic && FXSoundMute != 0)
            return null;
        if (ResourcesManager.LoadCache<SoundClip>(ClipPath(soundData), soundData.BundleLoad) is not { } clip)
            return null;
        if (!isMusic)
            return PlayEffect(clip, soundData.Volume);
        mMusic = soundData;
        return PlayMusic(clip, soundData.Volume);
    }

    /// <summary>Reads what a stage lets hear, one sound in each frame. Without a listener there is no need.</summary>
    public IEnumerator<Wait> PreLoadStageSounds()
    {
        if (IsSilent || App.Sound.Output == null)
            yield break;
        foreach (SoundInfoData row in GameTableManager.Instance.FindTable<SoundData>()?.Values.ToArray() ?? [])
        {
            if (row.SoundType is not (SoundType.Play or SoundType.BGM))
                continue;
            ResourcesManager.LoadCache<SoundClip>(ClipPath(row), row.BundleLoad)?.Prepare();
            yield return Wait.Frame;
        }
    }

    public void StopSound(AudioInfo? audioInfo)
    {
        if (audioInfo.Live is not { } channel || channel.GetAudioClip() == null)
            return;
        if (!mEffectSoundPoolSource.IsUsed(channel))
        {
            Silence(channel);
            return;
        }
        Free(channel);
        if (IsMelody(channel) && !UsedChannels().Any(IsMelody))
            ReturnMusic();
    }

    /// <summary>Ends an effect wherever it plays. A channel that was kept may play something else by now.</summary>
    public void StopSound([SoundId] int index)
    {
        string? name = GameTableManager.GetNullableData<SoundData>(index)?.name;
        foreach (AudioInfo channel in UsedChannels().Where(channel => BareName(channel.GetAudioClip()!.Name) == BareName(name ?? "")).ToArray())
            StopSound(channel);
    }

    /// <summary>Muted music ends as well, or it would come back when the player wants to hear music again.</summary>
    public void StopBgmSound()
    {
        mMusic = null;
        if (mSoundSource?.GetAudioClip() == null)
            return;
        Silence(mSoundSource);
        mSoundSource.mAudio.Clip = null;
    }

    public void AllEffectSoundStop()
    {
        for (int i = mEffectSoundPoolSource.GetUsedCount() - 1; i >= 0; i--)
            Free(mEffectSoundPoolSource.GetUsedObject(i)!);
    }

    public void StopAllSound()
    {
        mMusic = null;
        if (mSoundSource != null)
            Silence(mSoundSource);
        AllEffectSoundStop();
    }

    /// <summary>Whether the target can be seen; without one it counts as seen.</summary>
    public bool IsViewportPosition(Node? target = null) => target == null || Math.WorldPointInViewport(target.WorldPosition);

    private AudioInfo PlayMusic(SoundClip clip, float volume)
    {
        AudioInfo music = mSoundSource!;
        if (music.GetAudioClip() != clip || !music.mAudio.Playing)
        {
            Silence(music);
            Play(music, clip, volume, BGMSoundVolume, loop: true);
        }
        if (BGMSoundMute == 1)
            PauseBGMSound(true);
        return music;
    }

    private AudioInfo PlayEffect(SoundClip clip, float volume)
    {
        if (mEffectSoundPoolSource.GetAvailableCount() == 0)
            mEffectSoundPoolSource.Add(new Node("EffectSound", mEffectParent).Add<AudioInfo>());
        AudioInfo channel = mEffectSoundPoolSource.Use()!;
        channel.SetActiveSelf(true);
        Play(channel, clip, volume, FXSoundVolume, loop: false);
        FreeAtEnd(channel);
        if (IsMelody(channel))
            LetSing(clip.Length);
        return channel;
    }

    private static bool IsMelody(AudioInfo channel) => channel.GetAudioClip() is { Length: >= MELODY_SECONDS };

    private IEnumerable<AudioInfo> UsedChannels() =>
        Enumerable.Range(0, mEffectSoundPoolSource.GetUsedCount()).Select(i => mEffectSoundPoolSource.GetUsedObject(i)!);

    /// <summary>The music steps back until the last of the melodies has nearly ended.</summary>
    private void LetSing(float seconds)
    {
        mMelodyEnds = Math.Max(mMelodyEnds, App.Now(Clock.Ui) + seconds);
        RestrainMusic(RESTRAINT, STEP_BACK_SECONDS);
        CallOff(CALL_FORWARD);
        After((float)(mMelodyEnds - App.Now(Clock.Ui)) - STEP_FORWARD_SECONDS, ReturnMusic, CALL_FORWARD, Clock.Ui);
    }

    private void ReturnMusic()
    {
        mMelodyEnds = 0;
        CallOff(CALL_FORWARD);
        RestrainMusic(1, STEP_FORWARD_SECONDS);
    }

    private void RestrainMusic(float to, float seconds)
    {
        SoundSource music = mSoundSource!.mAudio;
        float from = music.Restraint;
        mRestraint?.Kill();
        mRestraint = Change(null, share => music.Restraint = from + (to - from) * share, seconds);
    }

    private void Play(AudioInfo channel, SoundClip clip, float volume, float level, bool loop)
    {
        channel.SetDataVolume(volume);
        channel.SetVolume(level);
        channel.mAudio.Loop = loop;
        channel.mAudio.Clip = clip;
        channel.mAudio.Play();
        channel.IsCounted = true;
        mPlaySoundList[BareName(clip.Name)] = mPlaySoundList.GetValueOrDefault(BareName(clip.Name)) + 1;
    }

    // The interface's time: clicks must go on sounding while a pause window holds the game's.
    private void FreeAtEnd(AudioInfo channel) => channel.After(
        channel.mAudio.Clip!.Length - channel.mAudio.Position + REST_SECONDS, () => Free(channel), "end", Clock.Ui);

    private void Free(AudioInfo channel)
    {
        Silence(channel);
        channel.CallOff("end");
        channel.SetActiveSelf(false);
        mEffectSoundPoolSource.Collect(channel);
    }

    /// <summary>Stops the channel and takes its clip off the count, once for each play.</summary>
    private void Silence(AudioInfo channel)
    {
        channel.mAudio.Stop();
        if (!channel.IsCounted)
            return;
        channel.IsCounted = false;
        mPlaySoundList[BareName(channel.GetAudioClip()!.Name)]--;
    }

    private bool IsPlaySoundOver(string name, int playCount) =>
        mPlaySoundList.TryGetValue(BareName(name), out int count) && count >= playCount;

    private static string BareName(string path) => Path.GetFileNameWithoutExtension(path);

    public static string ClipPath(SoundInfoData sound) => Folder(sound.SoundType) + sound.Name;

    private static string Folder(SoundType type) => type switch
    {
        SoundType.BGM => "sounds/bgm/",
        SoundType.UI => "sounds/ui/",
        SoundType.Play => "sounds/play/",
        SoundType.Voice => "sounds/voice/",
        SoundType.Character => "characters/",
        _ => "",
    };
}
