using System.Globalization;

namespace Engine.Drawing;

/// <summary>Where the window is on the desktop, as it is remembered from one start to the next.</summary>
internal readonly record struct WindowPlace(int X, int Y, int Width, int Height)
{
    public const int LEAST_WIDTH = 270;
    public const int LEAST_HEIGHT = 480;
    private const int TITLE_BAR = 40;
    private const int WIDE_WIDTH = 1440;
    private const int WIDE_HEIGHT = 900;

    /// <summary>How much of the display's height the very first window takes.</summary>
    private const float FIRST_SHARE = 0.85f;

    public bool FullScreen { get; init; }

    /// <summary>Also while it is full screen, for the time after that.</summary>
    public bool Maximized { get; init; }
    public bool IsKnown { get; init; }

    /// <summary>A wanted size goes before the remembered one. What can't be read counts as never written.</summary>
    public static WindowPlace Choose(int width, int height, string? remembered)
    {
        if (width > 0 && height > 0)
            return new WindowPlace(0, 0, width, height);
        int[] numbers = [.. (remembered ?? "").Split(',').Select(Number)];
        if (numbers.Length >= 5 && numbers[2] >= LEAST_WIDTH && numbers[3] >= LEAST_HEIGHT)
        {
            return new WindowPlace(numbers[0], numbers[1], numbers[2], numbers[3])
            {
                FullScreen = numbers[4] == 1, Maximized = numbers.ElementAtOrDefault(5) == 1, IsKnown = true,
            };
        }
        return new WindowPlace(0, 0, 540, 960);
    }

    /// <summary>Moves and shrinks it into a display, with room left for the window's own title bar. A new one goes to the middle
    /// and is wide where the display is: pieces are half as large again there.</summary>
    public WindowPlace Within(int x, int y, int width, int height)
    {
        WindowPlace wanted = IsKnown || width < height ? this : this with { Width = WIDE_WIDTH, Height = WIDE_HEIGHT };
        int most = height - TITLE_BAR;
        float largest = IsKnown ? 1 : height * FIRST_SHARE / wanted.Height;
        float scale = Math.Min(largest, Math.Min((float)width / wanted.Width, (float)most / wanted.Height));
        WindowPlace fitted = wanted with { Width = (int)(wanted.Width * scale), Height = (int)(wanted.Height * scale) };
        int left = IsKnown ? X : x + (width - fitted.Width) / 2;
        int top = IsKnown ? Y : y + (height - fitted.Height) / 2;
        return fitted with
        {
            X = Math.Clamp(left, x, Math.Max(x, x + width - fitted.Width)),
            Y = Math.Clamp(top, y + TITLE_BAR, Math.Max(y + TITLE_BAR, y + height - fitted.Height)),
            IsKnown = true,
        };
    }

    public override string ToString() => $"{X},{Y},{Width},{Height},{(FullScreen ? 1 : 0)},{(Maximized ? 1 : 0)}";

    private static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : int.MinValue;
}
