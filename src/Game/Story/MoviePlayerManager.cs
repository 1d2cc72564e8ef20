namespace Game.Story;

/// <summary>Knows the film that plays above the windows, if any.</summary>
public sealed class MoviePlayerManager : Singleton<MoviePlayerManager>
{
    private const int mStartOvaIndex = 88000;

    public VideoPlayer? mPlayer;

    /// <summary>The number under which players know an episode.</summary>
    public static int GetOvaNum(int index) => index - mStartOvaIndex;

    /// <summary>Whether the player wants to see the film at the start.</summary>
    public bool mIsOpeningVideo => LocalPrefs.GetIntFromKey(LocalPrefs.PREFS_SETTING_OPENING_VIDEO_ON, 1) != 0;

    public bool IsPlaying => mPlayer.Live is { Playing: true };

    public void SetOpeningVideoShow(bool isShow) =>
        LocalPrefs.SetIntFromKey(LocalPrefs.PREFS_SETTING_OPENING_VIDEO_ON, isShow ? 1 : 0);

    public void OnClickStopMovie() => mPlayer.Live?.Stop();
}
