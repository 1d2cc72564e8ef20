namespace Game.Story.Movies;

/// <summary>
/// Plays the opening film and the episodes. These come from the server, and are kept on this computer unless the
/// player prefers to fetch them each time.
/// </summary>
public sealed partial class MoviePlayerManager : MonoSingleton<MoviePlayerManager>
{
    private const string SCREEN = "ui/prefabs/movie_screen";
    private const string PREFS_SAVE = "Ova_UseSave";
    private const int mStartOvaIndex = 88000;

    private UIMovieScreen? mMovieScreen;
    private bool mIsStopped;

    /// <summary>Whether the player wants to see the opening film at every start.</summary>
    public bool mIsOpeningVideo => LocalPrefs.GetIntFromKey(LocalPrefs.PREFS_SETTING_OPENING_VIDEO_ON, 1) == 1;

    /// <summary>Whether episodes are fetched each time, instead of being kept.</summary>
    public bool mIsUseStreaming
    {
        get => App.Preferences.Int(PREFS_SAVE) == 0;
        set
        {
            if (mIsUseStreaming != value)
                App.Preferences.Set(PREFS_SAVE, value ? 0 : 1);
        }
    }

    /// <summary>The number under which players know an episode.</summary>
    public static int GetOvaNum(int index) => index - mStartOvaIndex;

    public void Initialize()
    {
        if (mMovieScreen.Live == null && UIRootDontDestory.GetTransform() is { } root)
            mMovieScreen = SceneObjectFactory.CreateObject(SCREEN, bundle: false, root)?.Get<UIMovieScreen>();
    }

    /// <summary>Whether the opening film belongs to this start. Without being asked for, it comes at the very first only.</summary>
    public bool TakeOpeningVideo()
    {
        bool isFirst = !LocalPrefs.HasKey(LocalPrefs.PREFS_SETTING_OPENING_VIDEO_ON);
        if (isFirst)
            SetOpeningVideoShow(false);
        return isFirst || mIsOpeningVideo;
    }

    public void SetOpeningVideoShow(bool isShow) =>
        LocalPrefs.SetIntFromKey(LocalPrefs.PREFS_SETTING_OPENING_VIDEO_ON, isShow ? 1 : 0);

    /// <summary>Whether a film covers the windows, be it halted or about to begin.</summary>
    public bool IsPlaying() => mMovieScreen.Live?.IsPlaying() == true;

    /// <summary>Plays a film that came with the game.</summary>
    /// <param name="callback">Is told whether the film had begun when it ended.</param>
    public void ResourcePlayMovie(string path, Action<bool> callback)
    {
        if (mMovieScreen.Live is { } screen && ResourcesManager.Load<VideoClip>(path, bundle: false) is { } clip)
            screen.OnPlay(clip, callback);
        else
            callback(false);
    }

    /// <summary>Plays an episode, which is fetched first if it isn't here. What goes wrong is told to the player.</summary>
    /// <param name="callback">Is told whether the film had begun when it ended.</param>
    public void StreamingPlayMovie(int index, Action<bool> callback)
    {
        if (mMovieScreen.Live == null || GameTableManager.GetNullableData<OvaTable>(index) is not { } film)
            callback(false);
        else if (!mIsUseStreaming && ReadSaved(index) is { } saved)
            Play(film, saved, callback);
        else if (WebManager.IsConnectInternet())
            Run(DownloadMovie(film, callback));
        else
            TellNoConnection(callback);
    }

    /// <summary>Plays a short film in somebody's own player, over and over. Nothing plays when it isn't here.</summary>
    public static void BundlePlayVideo(VideoPlayer player, string fileName)
    {
        if (AssetBundleManager.Instance.GetVideoURLFromCache(fileName) is not { Length: > 0 } address)
            return;
        (player.Address, player.Loop, player.Volume) = (address, true, SoundManager.Instance.FilmVolume);
        player.Play();
    }

    public void StopMovie()
    {
        mIsStopped = true;
        mMovieScreen.Live?.OnStop();
    }

    private void Play(OvaTable film, VideoClip clip, Action<bool> callback)
    {
        mIsStopped = false;
        mMovieScreen!.OnPlay(clip, film.subtitles, hasBegun =>
        {
            if (hasBegun || mIsStopped)
            {
                callback(hasBegun);
                return;
            }
            // Kept, it would never play again.
            SafeFile.Discard(GetSaveFileFullPath(film.index));
            TellNoConnection(callback);
        });
    }

    private static void TellNoConnection(Action<bool> callback)
    {
        UINetworkErrorPopup.OpenModal();
        callback(false);
    }
}
