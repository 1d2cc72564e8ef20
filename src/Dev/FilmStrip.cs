using System.Numerics;
using SkiaSharp;

namespace Dev;

/// <summary>Pictures of what an app shows, side by side.</summary>
public sealed class FilmStrip
{
    private const int MOST_PICTURES = 200;
    private const int GAP = 4;

    private readonly int count, columns;
    private readonly float pause;
    private readonly int[]? part;
    private readonly string path;

    /// <summary>Reads the options at once, so that a slip is told before anything has been played.</summary>
    public FilmStrip(Options options)
    {
        count = options.Count("count", 24, most: MOST_PICTURES);
        columns = Math.Min(count, options.Count("columns", 8, most: MOST_PICTURES));
        pause = options.Number("every", 0.05f);
        part = options["part"] is { } text ? Deeds.Numbers(text, 4) : null;
        path = options["out"] ?? "film.png";
    }

    public void Save(App app)
    {
        float scale = app.Screen.Scale;
        Vector2 whole = app.Screen.Whole.Size;
        float[] shown = [.. (part ?? [0, 0, (int)whole.X, (int)whole.Y]).Select(number => number * scale)];
        SKRect from = SKRect.Create(shown[0], shown[1], shown[2], shown[3]);
        int rows = (count + columns - 1) / columns;
        using SKBitmap film = new((int)(from.Width + GAP) * columns, (int)(from.Height + GAP) * rows);
        using SKCanvas canvas = new(film);
        for (int i = 0; i < count; i++)
        {
            using SKBitmap picture = Screenshot.Take(app);
            SKRect to = SKRect.Create(i % columns * (from.Width + GAP), i / columns * (from.Height + GAP), from.Width, from.Height);
            canvas.DrawBitmap(picture, from, to, new SKSamplingOptions(SKFilterMode.Linear));
            app.StepFor(pause);
        }
        Screenshot.Save(film, path);
        Console.WriteLine($"Saved {path}");
    }
}
