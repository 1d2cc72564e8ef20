namespace Engine.Sounds;

/// <summary>
/// One channel, for music or an effect. Whether it plays and where it stands follow the interface's clock,
/// heard or not, so that a game ends its sounds at the same moment on every machine.
/// </summary>
public sealed class SoundSource : Component
{
    private IVoice? voice;
    private bool started;
    private double startedAt;
    private float heldAt;

    /// <summary>Setting another clip stops the one that plays.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            if (field == value)
                return;
            Stop();
            field = value;
        }
    }

    public bool Loop { get; set; }

    /// <summary>0 to 1.</summary>
    public float Volume
    {
        get;
        set
        {
            field = value;
            voice?.Volume = Heard;
        }
    } = 1;

    /// <summary>The share of its volume that it keeps while something more important sounds.</summary>
    public float Restraint
    {
        get;
        set
        {
            field = value;
            voice?.Volume = Heard;
        }
    } = 1;

    /// <summary>Halted in the middle: <see cref="Resume"/> goes on from there.</summary>
    public bool Paused { get; private set; }

    /// <summary>False when paused, stopped or at the end.</summary>
    public bool Playing => started && !Paused && !Ended;

    /// <summary>Seconds from the clip's beginning; 0 when stopped.</summary>
    public float Position
    {
        get
        {
            if (!started || Clip == null || Clip.Length <= 0)
                return 0;
            float passed = Passed;
            return Loop ? passed % Clip.Length : Math.Min(passed, Clip.Length);
        }
        set
        {
            if (!started)
                return;
            heldAt = Math.Max(0, value);
            startedAt = App.Now(Clock.Ui) - heldAt;
            Sound();
        }
    }

    private float Heard => Volume * Restraint;
    private float Passed => Paused ? heldAt : (float)(App.Now(Clock.Ui) - startedAt);
    private bool Ended => !Loop && Passed >= (Clip?.Length ?? 0);

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip == null || !Node.ActiveInTree)
            return;
        started = true;
        startedAt = App.Now(Clock.Ui);
        Sound();
    }

    public void Pause()
    {
        if (!Playing)
            return;
        heldAt = Position;
        Paused = true;
        voice?.Paused = true;
    }

    public void Resume()
    {
        if (!Paused)
            return;
        startedAt = App.Now(Clock.Ui) - heldAt;
        Paused = false;
        voice?.Paused = false;
    }

    public void Stop()
    {
        started = false;
        Paused = false;
        Silence();
    }

    protected override void OnHidden() => Stop();
    protected override void OnDestroyed() => Stop();

    private void Sound()
    {
        Silence();
        voice = App.Sound.Start(Clip!, Position, Loop, Heard);
        if (Paused)
            voice?.Paused = true;
    }

    private void Silence()
    {
        voice?.Dispose();
        voice = null;
    }
}
