namespace Engine.Video;

/// <summary>Opens films. It answers at once; whether the film can be played shows in its state.</summary>
public interface IVideoDecoder : IDisposable
{
    /// <param name="address">A file, or an http or https address.</param>
    IFilm Open(string address);

    IFilm Open(VideoClip clip);
}

public enum FilmState
{
    Opening,

    /// <summary>Its first frame, size and length are there. It may be paused.</summary>
    Running,
    Ended,

    /// <summary>It can't be opened, or not go on.</summary>
    Broken,
}

/// <summary>One open film. It decodes on its own; the picture is fetched when a new frame is due.</summary>
public interface IFilm : IDisposable
{
    FilmState State { get; }
    int Width { get; }
    int Height { get; }

    /// <summary>Seconds.</summary>
    float Length { get; }

    /// <summary>Seconds. An ended film that is set back to 0 runs again.</summary>
    float Position { get; set; }

    /// <summary>To be set only when it runs.</summary>
    bool Paused { set; }

    /// <summary>0 to 1.</summary>
    float Volume { set; }

    /// <summary>Whether a frame is due that wasn't copied yet.</summary>
    bool HasNewFrame { get; }

    /// <summary>Writes the frame that is due as rows of RGBA from the top.</summary>
    void CopyFrame(Span<byte> pixels);
}
