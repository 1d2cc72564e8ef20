using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Dev;

/// <summary>Pictures of what an app shows, side by side.</summary>
public static class FilmStrip
{
    private const int MOST_PICTURES = 200;

    public static void Save(App app, Options options)
    {
        int count = options.Count("count", 24, most: MOST_PICTURES);
        int columns = options.Count("columns", 8, most: MOST_PICTURES);
        float scale = app.Screen.Scale;
        Vector2 whole = app.Screen.Whole.Size;
        float[] part = [.. Numbers(options["part"] ?? $"0,0,{(int)whole.X},{(int)whole.Y}", 4).Select(number => number * scale)];
        SKRect from = SKRect.Create(part[0], part[1], part[2], part[3]);
        int rows = (count + columns - 1) / columns;
        using SKBitmap film = new((int)(from.Width + 4) * columns, (int)(from.Height + 4) * rows);
        using SKCanvas canvas = new(film);
        for (int i = 0; i < count; i++)
        {
            using SKBitmap picture = Screenshot.Take(app);
            SKRect to = SKRect.Create(i % columns * (from.Width + 4), i / columns * (from.Height + 4), from.Width, from.Height);
            canvas.DrawBitmap(picture, from, to, new SKSamplingOptions(SKFilterMode.Linear));
            app.StepFor(options.Number("every", 0.05f));
        }
        string path = options["out"] ?? "film.png";
        Screenshot.Save(film, path);
        Console.WriteLine($"Saved {path}");
    }

    public static int[] Numbers(string text, int count)
    {
        string[] parts = count == 0 ? [] : text.Split(',');
        int[] numbers = [.. parts.Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out int number) ? number : -1)];
        return numbers.Length == count && numbers.All(number => number >= 0)
            ? numbers
            : throw new UsageException($"\"{text}\" should be {count} whole numbers with commas between.");
    }
}
