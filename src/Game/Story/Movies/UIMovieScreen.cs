namespace Game.Story.Movies;

/// <summary>
/// Shows one film above all windows. The opening has a button that leads past it; episodes have controls, which a tap
/// brings up.
/// </summary>
public sealed class UIMovieScreen : Component
{
    private const float SIDEWAYS = 270;
    private const float FADE_TIME = 0.5f;

    public VideoPlayer mMovieClip = null!;
    public Picture mMovieTexture = null!;

    /// <summary>What only the opening film has.</summary>
    public Node mOpening = null!;
    public UIMovieSubtitles mMovieSubtitles = null!;
    public Toggle mToggleOpeningOff = null!;

    /// <summary>What only episodes have.</summary>
    public UIMovieSubtitlesAndController mMovieSubtitlesController = null!;

    private Action<bool>? mStopCallback;

    /// <summary>Fills in the subtitles, once the film has begun and its size is known.</summary>
    private Action? mOnBegin;

    public bool IsPlaying() => mStopCallback != null;

    /// <summary>Plays the opening film.</summary>
    /// <param name="callback">Is told whether the film had begun when it ended.</param>
    public void OnPlay(VideoClip clip, Action<bool> callback) => Play(clip, callback, () =>
    {
        mToggleOpeningOff.Show(!MoviePlayerManager.Instance.mIsOpeningVideo);
        mOpening.Active = true;
        mMovieSubtitles.SetMovieClip(mMovieClip, SmiLoader.OpenFromResourceSMI(GameSceneManager.Instance.Configuration?.SubtitlesOpening));
    });

    /// <summary>Plays an episode.</summary>
    /// <inheritdoc cref="OnPlay(VideoClip, Action{bool})"/>
    public void OnPlay(VideoClip clip, string subtitle, Action<bool> callback) => Play(clip, callback, () =>
    {
        mMovieSubtitlesController.Node.Active = true;
        mMovieSubtitlesController.SetMovieClip(mMovieClip, SmiLoader.OpenFromBundleSMI(subtitle));
    });

    public void OnStop() => End(mMovieClip.Prepared);

    public void OnClickSkip() => MoviePlayerManager.Instance.StopMovie();

    public void OnClickOffCheck()
    {
        AttributionManager.Instance.SendEvent("ani_skip");
        MoviePlayerManager.Instance.SetOpeningVideoShow(!mToggleOpeningOff.On);
    }

    protected override void OnCreated()
    {
        mMovieClip.Ended.Add(End);
        Own(App.Screen.Resized.Add(SetResizeTexture), forLife: true);
    }

    protected override void OnFrame()
    {
        if (mMovieClip.Prepared && mOnBegin != null)
        {
            SetResizeTexture();
            Change(null, share => mMovieTexture.Alpha = share, FADE_TIME);
            Once.Call(ref mOnBegin);
        }
    }

    private void Play(VideoClip clip, Action<bool> callback, Action onBegin)
    {
        OnStop();
        (mStopCallback, mOnBegin) = (callback, onBegin);
        mOpening.Active = mMovieSubtitlesController.Node.Active = false;
        Node.Active = true;
        mMovieClip.Clip = clip;
        mMovieClip.Volume = SoundManager.Instance.FilmVolume;
        mMovieClip.Play();
    }

    private void End(bool hasBegun)
    {
        if (mStopCallback is not { } callback)
            return;
        mStopCallback = null;
        mOnBegin = null;
        Node.Active = false;
        mMovieClip.Clip = null;
        if (hasBegun)
            UIFade.FadeIn(FADE_TIME);
        callback(hasBegun);
    }

    /// <summary>As large as the screen allows. What is wider than high lies on its side.</summary>
    private void SetResizeTexture()
    {
        if (!mMovieClip.Prepared)
            return;
        Vector2 film = mMovieClip.Size;
        Vector2 room = App.Screen.Units;
        bool isUpright = film.Y >= film.X;
        if (!isUpright)
            room = new Vector2(room.Y, room.X);
        mMovieTexture.Size = film * Math.Min(room.X / film.X, room.Y / film.Y);
        mMovieTexture.Node.Rotation = isUpright ? 0 : SIDEWAYS;
    }
}
