namespace Game.Sounds;

// The player's switches and levels. All are stored; the fade for a skill's show is not.
public sealed partial class SoundManager
{
    public bool mIsBGMSoundMute { get; private set; }
    public bool mIsFXSoundMute { get; private set; }

    public int BGMSoundMute
    {
        get => LocalPrefs.GetIntFromKey(LocalPrefs.PREFS_SETTING_SOUND_BGM_MUTE, 0);
        set => LocalPrefs.SetIntFromKey(LocalPrefs.PREFS_SETTING_SOUND_BGM_MUTE, value);
    }

    public int FXSoundMute
    {
        get => LocalPrefs.GetIntFromKey(LocalPrefs.PREFS_SETTING_SOUND_FX_MUTE, 0);
        set => LocalPrefs.SetIntFromKey(LocalPrefs.PREFS_SETTING_SOUND_FX_MUTE, value);
    }

    public float BGMSoundVolume
    {
        get => LocalPrefs.GetFloatFromKey(LocalPrefs.PREFS_SETTING_SOUND_BGM_VOLUME, 1);
        set => LocalPrefs.SetFloatFromKey(LocalPrefs.PREFS_SETTING_SOUND_BGM_VOLUME, value);
    }

    public float FXSoundVolume
    {
        get => LocalPrefs.GetFloatFromKey(LocalPrefs.PREFS_SETTING_SOUND_FX_VOLUME, 1);
        set => LocalPrefs.SetFloatFromKey(LocalPrefs.PREFS_SETTING_SOUND_FX_VOLUME, value);
    }

    public float GetBGMSoundVolume() => BGMSoundVolume;
    public float GetFXSoundVolume() => FXSoundVolume;

    /// <summary>Music lies below the effects of the game; a film brings both at full strength.</summary>
    private const float FILM_SHARE = 0.75f;

    /// <summary>How loud a film is, which has both music and effects: as the louder of them.</summary>
    public float FilmVolume => FILM_SHARE * Math.Max(BGMSoundMute == 1 ? 0 : BGMSoundVolume, FXSoundMute == 1 ? 0 : FXSoundVolume);

    /// <summary>Going on again has no effect while music is muted.</summary>
    public void PauseBGMSound(bool pause)
    {
        if (pause)
            mSoundSource?.mAudio.Pause();
        else if (!mIsBGMSoundMute)
            mSoundSource?.mAudio.Resume();
    }

    public void SetBGMMute(bool isMute)
    {
        if (mIsBGMSoundMute == isMute)
            return;
        mIsBGMSoundMute = isMute;
        BGMSoundMute = isMute ? 1 : 0;
        PauseBGMSound(isMute);
    }

    public void SetEffectSoundMute(bool isMute)
    {
        if (mIsFXSoundMute == isMute)
            return;
        mIsFXSoundMute = isMute;
        FXSoundMute = isMute ? 1 : 0;
        if (isMute)
            AllEffectSoundStop();
    }

    /// <summary>Fades the music to a share of the player's level.</summary>
    public void SetBGMVolume(float volume)
    {
        if (mSoundSource is not { } music)
            return;
        float from = music.GetVolume();
        float to = BGMSoundVolume * volume;
        mFade?.Kill();
        mFade = Change(null, share => music.SetVolume(from + (to - from) * share), FADE_SECONDS);
    }

    public void SetConfig(float bgmVolume = 1, float effectVolume = 1)
    {
        BGMSoundVolume = bgmVolume;
        FXSoundVolume = effectVolume;
        mFade?.Kill();
        mSoundSource?.SetVolume(bgmVolume);
        SetEffectVolume(effectVolume);
    }

    /// <summary>Sets the effects that play now; nothing is stored.</summary>
    public void SetEffectVolume(float volume)
    {
        for (int i = 0; i < mEffectSoundPoolSource.GetUsedCount(); i++)
            mEffectSoundPoolSource.GetUsedObject(i)!.SetVolume(volume);
    }
}
