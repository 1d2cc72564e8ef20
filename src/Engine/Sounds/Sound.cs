namespace Engine.Sounds;

/// <summary>Where the app's sounds go. Until a card is opened, they pass in silence but in their own time.</summary>
public sealed class Sound : IDisposable
{
    /// <summary>Two starts of one clip that are closer than this can't be told apart: they are only louder.</summary>
    private const double APART_SECONDS = 0.03;

    private readonly App app = App.Current;

    public Sound()
    {
        app.Paused.Add(() => Output?.Paused = true);
        app.Resumed.Add(() => Output?.Paused = false);
    }

    public ISoundOutput? Output { get; set; }

    /// <summary>Makes sounds audible. A machine without a usable card stays silent and says so once.</summary>
    public void Open()
    {
        Output ??= CardOutput.Open();
        if (Output == null)
            Log.Warn("No sound card can be used; the game is silent");
    }

    internal IVoice? Start(SoundClip clip, float from, bool loop, float volume)
    {
        if (Output == null)
            return null;
        double now = app.Now(Clock.Ui);
        if (!loop && from == 0)
        {
            if (now - clip.StartedAt < APART_SECONDS)
                return null;
            clip.StartedAt = now;
        }
        return Output.Start(clip, from, loop, volume);
    }

    public void Dispose()
    {
        Output?.Dispose();
        Output = null;
    }
}
