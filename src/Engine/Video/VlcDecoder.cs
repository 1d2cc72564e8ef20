using System.Runtime.InteropServices;
using LibVLCSharp.Shared;
using SDL;

namespace Engine.Video;

/// <summary>
/// Opens films with the system's libvlc. The library is loaded, and that aside, when the first film is asked for.
/// Without it the game goes on, and every film ends before it begins.
/// </summary>
/// <param name="app">Its sound decides whether films are heard.</param>
/// <param name="library">The file's name.</param>
public sealed class VlcDecoder(App app, string library = VlcDecoder.LIBRARY) : IVideoDecoder
{
    private const string LIBRARY = "libvlc.so.5";

    /// <summary>A film that waits for a dead address can't be closed at once, and nobody wants to wait for it.</summary>
    private static readonly TimeSpan LongestClosing = TimeSpan.FromSeconds(2);

    private readonly List<VlcFilm> films = [];
    private Task<LibVLC?>? loading;

    // The wrapper asks for the plain name, which only comes with the developers' package.
    static VlcDecoder() => NativeLibrary.SetDllImportResolver(typeof(LibVLC).Assembly, (name, _, _) =>
        name == "libvlc" && NativeLibrary.TryLoad(LIBRARY, out nint handle) ? handle : 0);

    public IFilm Open(string address) => Add(null, vlc => Films.IsOnline(address)
        ? new Media(vlc, address, FromType.FromLocation)
        : new Media(vlc, Path.GetFullPath(address), FromType.FromPath));

    public IFilm Open(VideoClip clip)
    {
        StreamMediaInput source = new(clip.Open());
        return Add(source, vlc => new Media(vlc, source));
    }

    public void Dispose()
    {
        foreach (VlcFilm film in films)
            film.Dispose();
        if (Task.WaitAll([.. films.Select(film => film.Closed)], LongestClosing))
            loading?.Result?.Dispose();
        films.Clear();
        loading = null;
    }

    private VlcFilm Add(IDisposable? source, Func<LibVLC, Media> open)
    {
        films.RemoveAll(film => film.Closed.IsCompleted);
        // The library looks for a card of its own, and where there is none it would look again for every scrap of sound.
        bool isHeard = app.Sound.Output != null && SDL3.SDL_GetCurrentAudioDriver() != "dummy";
        VlcFilm film = new(loading ??= Task.Run(() => Load(isHeard)), source, open);
        films.Add(film);
        return film;
    }

    private LibVLC? Load(bool isHeard)
    {
        if (!NativeLibrary.TryLoad(library, out _))
        {
            Report($"Films can't be shown: {library} is missing. On Debian it is in the packages libvlc5 and vlc-plugin-base.");
            return null;
        }
        try
        {
            // Frames are fetched into memory, so neither a display nor a graphics card takes part. On a busy machine all of
            // them may be late, and nothing would be seen if those were left out.
            return new LibVLC(
                "--no-drop-late-frames", "--quiet", "--no-xlib", "--avcodec-hw=none", "--no-lua", "--no-osd", "--no-sub-autodetect-file",
                isHeard ? "--audio" : "--no-audio");
        }
        catch (VLCException)
        {
            Report($"Films can't be shown: {library} doesn't start. On Debian it needs the package vlc-plugin-base.");
            return null;
        }
    }

    // The log belongs to the app's own thread.
    private void Report(string line) => app.Post(() => Log.Error(line));
}
