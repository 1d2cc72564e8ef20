using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using LibVLCSharp.Shared;

namespace Engine.Video;

/// <summary>
/// One film in libvlc. What it is told may take long and must not come from its own threads, so that is done
/// aside, one after the other.
/// </summary>
internal sealed unsafe class VlcFilm : IFilm
{
    private const int BYTES_PER_PIXEL = 4;

    /// <summary>What the decoder wants its rows to begin at a multiple of.</summary>
    private const int ALIGNMENT = 32;

    private const int MILLIS_BETWEEN_LOOKS = 2;

    /// <summary>Only a film that got stuck takes so long.</summary>
    private static readonly TimeSpan LongestHalting = TimeSpan.FromSeconds(30);

    private readonly Lock gate = new();
    private readonly FrameClock clock = new();
    private readonly TaskCompletionSource closed = new();
    private readonly IDisposable? source;
    private Task work;
    private Media? media;
    private MediaPlayer? player;
    private volatile bool disposed;

    // The clock and all below are guarded by the gate as soon as frames come.
    private FilmState state;
    private byte* shown;
    private byte* written;
    private int rowBytes;
    private float length;
    private float? sought;
    private bool isSeekable;

    /// <summary>Whether it was halted before it had a frame, so that all it shows is from the place where it stands.</summary>
    private bool beganHalted;
    private bool hasNewFrame;

    /// <param name="library">None when there is none.</param>
    /// <param name="source">What the film is read from; it is closed with the film.</param>
    /// <param name="open">Names the film to the library.</param>
    public VlcFilm(Task<LibVLC?> library, IDisposable? source, Func<LibVLC, Media> open)
    {
        this.source = source;
        work = library.ContinueWith(loaded => Begin(loaded.Result, open), TaskScheduler.Default);
    }

    /// <summary>Done when nothing of the film is left.</summary>
    public Task Closed => closed.Task;

    public int Width { get; private set; }
    public int Height { get; private set; }

    public bool HasNewFrame
    {
        get
        {
            lock (gate)
                return hasNewFrame;
        }
    }

    public FilmState State
    {
        get
        {
            lock (gate)
                return state;
        }
    }

    private bool IsRunning => State == FilmState.Running && !disposed;

    public float Length
    {
        get
        {
            lock (gate)
                return length;
        }
    }

    public float Position
    {
        get
        {
            lock (gate)
                return length > 0 ? Math.Min(clock.Now, length) : clock.Now;
        }
        set
        {
            lock (gate)
            {
                if (state == FilmState.Ended)
                {
                    state = FilmState.Running;
                    clock.Restart();
                    Tell(Restart);
                }
                else if (isSeekable)
                {
                    clock.Leap(value);
                    sought = value;
                    Tell(Seek);
                }
            }
        }
    }

    public bool Paused
    {
        set
        {
            lock (gate)
            {
                clock.Halted = value;
                beganHalted &= value;
            }
            Tell(it => Halt(it, value));
        }
    }

    public float Volume
    {
        // The library's scale follows the ear, the game's follows the samples.
        set => Tell(it => it.Volume = (int)MathF.Round(MathF.Cbrt(value) * 100));
    }

    public void CopyFrame(Span<byte> pixels)
    {
        lock (gate)
        {
            hasNewFrame = false;
            int row = Width * BYTES_PER_PIXEL;
            for (int y = 0; y < Height; y++)
                new ReadOnlySpan<byte>(shown + (long)y * rowBytes, row).CopyTo(pixels[(y * row)..]);
        }
    }

    public void Dispose()
    {
        if (disposed)
            return;
        disposed = true;
        work = work.ContinueWith(_ => Close(), TaskScheduler.Default);
    }

    private void Tell(Action<MediaPlayer> what)
    {
        if (disposed)
            return;
        work = work.ContinueWith(_ =>
        {
            if (player != null)
                what(player);
        }, TaskScheduler.Default);
    }

    private void Begin(LibVLC? library, Func<LibVLC, Media> open)
    {
        try
        {
            media = library == null ? null : open(library);
        }
        catch (Exception error) when (error is VLCException or ArgumentException or IOException)
        {
            // No name that a file could have.
        }
        if (media == null)
        {
            Finish(FilmState.Broken);
            return;
        }
        player = new MediaPlayer(media);
        player.SetVideoFormatCallbacks(ChooseFormat, null);
        player.SetVideoCallbacks(GiveRoom, null, Show);
        player.LengthChanged += (_, change) => Note(() => length = change.Length / 1000f);
        player.SeekableChanged += (_, change) => Note(() => isSeekable = change.Seekable != 0);
        player.Buffering += (_, change) =>
        {
            if (change.Cache >= 100)
                Note(clock.OnRead);
        };
        player.EndReached += (_, _) => Finish(FilmState.Ended);
        player.EncounteredError += (_, _) => Finish(FilmState.Broken);
        player.Play();
    }

    private void Seek(MediaPlayer player)
    {
        float to;
        bool isHalted;
        lock (gate)
        {
            // Somebody who drags a slider asks for more places than can be shown.
            if (sought == null)
                return;
            to = sought.Value;
            sought = null;
            isHalted = beganHalted = clock.Halted;
        }
        if (!isHalted)
        {
            player.Time = (long)(to * 1000);
            return;
        }
        // It would go on showing the old place, and if it ran for a moment, it might be at its end before it halts.
        PlayFrom(player, to, isHalted: true);
        Halt(player, true);
    }

    /// <summary>
    /// Halts it or lets it go on. The library passes over what doesn't fit the state that it told last, and on a busy
    /// machine that may be an older one.
    /// </summary>
    private void Halt(MediaPlayer player, bool halted)
    {
        VLCState wanted = halted ? VLCState.Paused : VLCState.Playing;
        for (long start = Stopwatch.GetTimestamp(); player.State != wanted && IsRunning && Stopwatch.GetElapsedTime(start) < LongestHalting;)
        {
            player.SetPause(halted);
            Thread.Sleep(MILLIS_BETWEEN_LOOKS);
        }
    }

    private void Restart(MediaPlayer player) => PlayFrom(player, 0, isHalted: false);

    private void PlayFrom(MediaPlayer player, float seconds, bool isHalted)
    {
        player.Stop();
        Note(clock.OnBegunAnew);
        media!.AddOption(string.Create(CultureInfo.InvariantCulture, $":start-time={seconds:f3}"));
        media.AddOption(isHalted ? ":start-paused" : ":no-start-paused");
        player.Play();
    }

    private void Close()
    {
        player?.Stop();
        player?.Dispose();
        media?.Dispose();
        source?.Dispose();
        NativeMemory.AlignedFree(shown);
        NativeMemory.AlignedFree(written);
        closed.SetResult();
    }

    /// <summary>Called whenever the film's own format becomes clearer; the first answer is kept, and the library fits all to it.</summary>
    private uint ChooseFormat(ref nint self, nint format, ref uint width, ref uint height, ref uint pitch, ref uint lines)
    {
        if (rowBytes == 0)
        {
            // The size named here may have a margin that only the decoder needs.
            VideoTrack track = media!.Tracks.FirstOrDefault(it => it.TrackType == TrackType.Video).Data.Video;
            Width = (int)(track.Width > 0 ? track.Width : width);
            Height = (int)(track.Height > 0 ? track.Height : height);
            rowBytes = Aligned(Width * BYTES_PER_PIXEL);
            nuint size = (nuint)rowBytes * (nuint)Aligned(Height);
            shown = (byte*)NativeMemory.AlignedAlloc(size, ALIGNMENT);
            written = (byte*)NativeMemory.AlignedAlloc(size, ALIGNMENT);
        }
        "RGBA"u8.CopyTo(new Span<byte>((void*)format, 4));
        width = (uint)Width;
        height = (uint)Height;
        pitch = (uint)rowBytes;
        lines = (uint)Aligned(Height);
        return 1;
    }

    private nint GiveRoom(nint self, nint planes)
    {
        *(byte**)planes = written;
        return 0;
    }

    private void Show(nint self, nint picture)
    {
        lock (gate)
        {
            // It is told to halt, but on a busy machine it may take its time.
            if (clock.Halted && !clock.IsLeaping && !beganHalted)
                return;
            byte* next = written;
            written = shown;
            shown = next;
            hasNewFrame = true;
            clock.OnFrame();
            if (state == FilmState.Opening)
                state = FilmState.Running;
        }
    }

    private void Note(Action news)
    {
        lock (gate)
            news();
    }

    private void Finish(FilmState how)
    {
        lock (gate)
        {
            // What holds no picture ends as if it had been played.
            state = state == FilmState.Opening ? FilmState.Broken : how;
        }
    }

    private static int Aligned(int size) => (size + ALIGNMENT - 1) / ALIGNMENT * ALIGNMENT;
}
