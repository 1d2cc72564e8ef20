namespace Game.Story;

/// <summary>Knows the film that plays above the windows, if any.</summary>
public sealed class MoviePlayerManager : Singleton<MoviePlayerManager>
{
    public VideoPlayer? mPlayer;

    public bool IsPlaying => mPlayer.Live is { Playing: true };

    public void OnClickStopMovie() => mPlayer.Live?.Stop();
}
