namespace Engine.Video;

/// <summary>Plays a film from a file or an address. However that goes, its end is reported once.</summary>
public sealed class VideoPlayer : Component
{
    private const float LONGEST_START = 10;
    private const string START_LIMIT = "start limit";

    private IFilm? film;
    private bool running;

    public string Address { get; set; } = "";
    public bool Loop { get; set; }

    /// <summary>True when the film ran to its end or was stopped, false when it never began.</summary>
    public Signal<bool> Ended { get; } = new();

    public bool Prepared => film?.Prepared ?? false;
    public bool Playing => Prepared && !film!.Paused;
    public float Length => film?.Length ?? 0;

    public float Position
    {
        get => film?.Position ?? 0;
        set => film?.Position = value;
    }

    public bool Paused
    {
        get => film?.Paused ?? false;
        set => film?.Paused = value;
    }

    /// <summary>The open film, for whoever shows its frames.</summary>
    public IFilm? Film => film;

    public void Play()
    {
        Stop();
        running = true;
        film = App.ServiceOrNone<IVideoDecoder>()?.Open(Address);
        // Nobody has had the time to listen for a failure that comes inside this call.
        After(film == null ? 0 : LONGEST_START, EndUnlessPrepared, START_LIMIT, Clock.Ui);
    }

    public void Stop() => End(ok: true);

    protected override void OnFrame()
    {
        if (film is not { Ended: true })
            return;
        if (Loop)
            film.Position = 0;
        else
            End(ok: true);
    }

    protected override void OnHidden() => Stop();

    private void EndUnlessPrepared()
    {
        if (!Prepared)
            End(ok: false);
    }

    private void End(bool ok)
    {
        if (!running)
            return;
        running = false;
        CallOff(START_LIMIT);
        film?.Dispose();
        film = null;
        Ended.Raise(ok);
    }
}
