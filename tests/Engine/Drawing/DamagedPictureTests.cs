/*
 * Shows a damaged and a whole picture in the same place and takes a screenshot. Both come from the
 * same small red JPEG, but one claims a size that its data can't fill. The whole one lies in front
 * and must still be seen, while the log has to name the damaged one.
 */
using System.Buffers.Binary;
using SkiaSharp;

namespace Tests.Engine.Drawing;

public sealed class DamagedPictureTests : AppTest
{
    [Fact]
    public void OneDamagedPictureHidesNoOther()
    {
        List<string> log = [];
        app.LogSink = (_, line) => log.Add(line);
        Show("damaged", Page.Read(new AssetFile("damaged.jpg", "damaged", ClaimToBeHuge(Encode()))), depth: 0);
        Show("whole", Page.Read(new AssetFile("whole.jpg", "whole", Encode())), depth: 1);

        using SKBitmap seen = Screenshot.Take(app, 108, 192);

        // JPEG loses a little, so the red needn't be exactly 255.
        Assert.InRange(seen.GetPixel(54, 96).Red, 250, 255);
        Assert.Contains(log, line => line.Contains("damaged.jpg"));
    }

    private void Show(string name, Page? page, int depth)
    {
        Picture picture = new Node(name, app.Root).Add<Picture>();
        picture.Page = page;
        picture.Size = new(500, 500);
        picture.Depth = depth;
    }

    private static byte[] Encode()
    {
        using SKBitmap red = new(8, 8);
        red.Erase(SKColors.Red);
        return red.Encode(SKEncodedImageFormat.Jpeg, 100).ToArray();
    }

    /// <summary>Height and width lie behind the mark that begins the picture itself.</summary>
    private static byte[] ClaimToBeHuge(byte[] jpg)
    {
        // Behind the two bytes of the mark come two of length and one of precision, so the height
        // starts at 5 and the width at 7. The array is changed in place, which is why each picture
        // gets its own from Encode.
        int frame = jpg.AsSpan().IndexOf((ReadOnlySpan<byte>)[0xff, 0xc0]);
        BinaryPrimitives.WriteUInt16BigEndian(jpg.AsSpan(frame + 5), 65_000);
        BinaryPrimitives.WriteUInt16BigEndian(jpg.AsSpan(frame + 7), 65_000);
        return jpg;
    }
}
