namespace Engine.Video;

/// <summary>Opens films. The engine brings none itself: whoever ships one names it at the start.</summary>
public interface IVideoDecoder
{
    /// <summary>Null when the file or address can't be opened.</summary>
    IFilm? Open(string address);
}

/// <summary>One open film. It decodes on its own; the picture is fetched when a new frame is due.</summary>
public interface IFilm : IDisposable
{
    bool Prepared { get; }
    bool Ended { get; }
    int Width { get; }
    int Height { get; }

    /// <summary>Seconds.</summary>
    float Length { get; }
    float Position { get; set; }
    bool Paused { get; set; }

    /// <summary>Writes the frame that is due as rows of RGBA from the top. False when the last one still holds.</summary>
    bool CopyFrame(Span<byte> pixels);
}
