namespace Engine.Video;

/// <summary>A film of which there is only its time, for games that are played without a picture.</summary>
/// <param name="app">Its interface clock counts.</param>
/// <param name="length">None for a film that isn't there.</param>
internal sealed class UnseenFilm(App app, float? length) : IFilm
{
    private double startedAt = app.Now(Clock.Ui);
    private float? heldAt;

    public FilmState State =>
        length == null ? FilmState.Broken : Position >= Length ? FilmState.Ended : FilmState.Running;

    public int Width => 1280;
    public int Height => 720;
    public float Length => length ?? 0;

    public float Position
    {
        get => Math.Min(heldAt ?? (float)(app.Now(Clock.Ui) - startedAt), Length);
        set
        {
            startedAt = app.Now(Clock.Ui) - value;
            if (heldAt != null)
                heldAt = value;
        }
    }

    public bool Paused
    {
        set
        {
            float now = Position;
            heldAt = value ? now : null;
            Position = now;
        }
    }

    public float Volume
    {
        set { }
    }

    public bool HasNewFrame => false;

    public void CopyFrame(Span<byte> pixels) { }
    public void Dispose() { }
}
