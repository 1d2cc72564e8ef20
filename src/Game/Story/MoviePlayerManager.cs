namespace Game.Story;

/// <summary>Knows the film that plays above the windows, if any.</summary>
public sealed class MoviePlayerManager : Singleton<MoviePlayerManager>
{
    private const int mStartOvaIndex = 88000;

    public VideoPlayer? mPlayer;

    /// <summary>The number under which players know an episode.</summary>
    public static int GetOvaNum(int index) => index - mStartOvaIndex;

    public bool IsPlaying => mPlayer.Live is { Playing: true };

    public void OnClickStopMovie() => mPlayer.Live?.Stop();
}
