using System.Numerics;
using SkiaSharp;

namespace Engine.Video;

/// <summary>Shows a film in a picture. However that goes, its end is reported once.</summary>
public sealed class VideoPlayer : Component
{
    private const float LONGEST_START = 10;
    private const string START_LIMIT = "start limit";

    private IFilm? film;
    private SKBitmap? pixels;
    private Page? page;
    private bool paused;

    /// <summary>Where the film is seen; the picture on this node unless another is named.</summary>
    public Picture? Picture { get; set; }

    /// <summary>A file, or an http or https address.</summary>
    public string Address { get; set; } = "";

    /// <summary>A film of the game's content. It goes before the address.</summary>
    public VideoClip? Clip { get; set; }

    public bool Loop { get; set; }

    /// <summary>0 to 1.</summary>
    public float Volume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            PassVolume();
        }
    } = 1;

    public bool Muted
    {
        get;
        set
        {
            field = value;
            PassVolume();
        }
    }

    /// <summary>True when the film ran to its end or was stopped, false when it never began.</summary>
    [Authored("ended")]
    public Signal<bool> Ended { get; } = new();

    /// <summary>Whether the film has begun, so that its size and length are known.</summary>
    public bool Prepared { get; private set; }

    public bool Playing => Prepared && !Paused;

    /// <summary>Halted in the middle. A film that is halted before it has begun waits on its first frame.</summary>
    public bool Paused
    {
        get => paused;
        set
        {
            if (film == null || paused == value)
                return;
            paused = value;
            Halt();
        }
    }

    /// <summary>The film's own size in pixels.</summary>
    public Vector2 Size => Prepared ? new Vector2(film!.Width, film.Height) : Vector2.Zero;

    /// <summary>Seconds; 0 until it has begun.</summary>
    public float Length => Prepared ? film!.Length : 0;

    /// <summary>Seconds. Only a film that has begun can be set to another place.</summary>
    public float Position
    {
        get => Prepared ? film!.Position : 0;
        set
        {
            if (Prepared)
                film!.Position = Math.Clamp(value, 0, Length);
        }
    }

    /// <summary>Plays from the beginning.</summary>
    public void Play()
    {
        Stop();
        film = App.Video.Start(this);
        PassVolume();
        After(LONGEST_START, () => End(ok: false), START_LIMIT, Clock.Wall);
    }

    /// <summary>Ends the film and takes it out of the picture.</summary>
    public void Stop() => End(ok: true);

    /// <summary>Takes over what the film did since the last frame of the game.</summary>
    internal void Pump()
    {
        FilmState state = film!.State;
        if (state == FilmState.Broken || !Node.ActiveInTree)
        {
            End(ok: Prepared);
            return;
        }
        if (state == FilmState.Opening)
            return;
        if (!Prepared)
            Begin();
        if (film.HasNewFrame)
            ShowFrame();
        if (state != FilmState.Ended)
            return;
        if (Loop)
            film.Position = 0;
        else
            End(ok: true);
    }

    protected override void OnHidden() => Stop();

    private void Begin()
    {
        Prepared = true;
        CallOff(START_LIMIT);
        if (paused || App.IsPaused)
            film!.Paused = true;
    }

    /// <summary>A film stands still for the player, and while the whole game does.</summary>
    internal void Halt()
    {
        if (Prepared)
            film!.Paused = paused || App.IsPaused;
    }

    private void ShowFrame()
    {
        Picture ??= Node.Get<Picture>();
        if (Picture.Live is not { } picture)
            return;
        if (page == null)
        {
            pixels = new SKBitmap(PageImages.Format(film!.Width, film.Height));
            page = new Page("film", pixels);
        }
        film!.CopyFrame(pixels!.GetPixelSpan());
        picture.Page = page;
        picture.Refresh();
    }

    private void PassVolume() => film?.Volume = Muted ? 0 : Volume;

    private void End(bool ok)
    {
        if (film == null)
            return;
        paused = Prepared = false;
        CallOff(START_LIMIT);
        App.Video.Remove(this);
        film.Dispose();
        film = null;
        Clear();
        Ended.Raise(ok);
    }

    private void Clear()
    {
        if (page == null)
            return;
        if (Picture.Live is { } picture && picture.Page == page)
            picture.Page = null;
        App.Pages.Drop(page);
        page = null;
        pixels = null;
    }
}
