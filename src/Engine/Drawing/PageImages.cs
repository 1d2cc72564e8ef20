using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Reads and converts the pictures of pages.</summary>
internal static class PageImages
{
    public static SKImageInfo Format(int width, int height) =>
        new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    /// <summary>Decodes a picture file: as much of it as can be read, or nothing.</summary>
    public static SKBitmap? Decode(AssetFile file)
    {
        try
        {
            return Read(file);
        }
        catch (Exception error)
        {
            // The library throws whatever it likes, such as when a damaged file claims to be as wide as a street.
            Log.Error($"The picture \"{file.Name}\" can't be shown: {error.Message}");
            return null;
        }
    }

    private static SKBitmap? Read(AssetFile file)
    {
        using SKCodec? codec = SKCodec.Create(new SKMemoryStream(file.Bytes));
        if (codec == null)
            return null;
        SKBitmap pixels = new(Format(codec.Info.Width, codec.Info.Height));
        SKCodecResult result = codec.GetPixels(pixels.Info, pixels.GetPixels());
        if (result != SKCodecResult.Success)
            Log.Error($"The picture \"{file.Name}\" is damaged: {result}.");
        if (result is SKCodecResult.Success or SKCodecResult.IncompleteInput or SKCodecResult.ErrorInInput)
            return pixels;
        pixels.Dispose();
        return null;
    }

    public static SKBitmap Grey(SKBitmap source)
    {
        SKBitmap grey = new(source.Info);
        // Weighted as the eye weighs red, green and blue.
        using SKColorFilter filter = SKColorFilter.CreateColorMatrix(
        [
            0.299f, 0.587f, 0.114f, 0, 0,
            0.299f, 0.587f, 0.114f, 0, 0,
            0.299f, 0.587f, 0.114f, 0, 0,
            0, 0, 0, 1, 0,
        ]);
        using SKPaint paint = new() { ColorFilter = filter, BlendMode = SKBlendMode.Src };
        using SKCanvas canvas = new(grey);
        canvas.DrawBitmap(source, 0, 0, SKSamplingOptions.Default, paint);
        return grey;
    }
}
