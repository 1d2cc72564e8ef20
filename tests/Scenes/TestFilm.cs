/*
 * Writes an uncompressed AVI file into memory: headers, then the frames, then an index of where
 * they lie. Make nests Chunk objects in using blocks, and the nesting is the layout of the file,
 * as each chunk fills in its length when it is disposed. The places noted while the frames are
 * written are needed again for the index, so that has to come last.
 */
using System.Text;
using SkiaSharp;

namespace Scenes;

/// <summary>Makes small films on the spot: plain pictures one after the other, in a file that any player reads.</summary>
public static class TestFilm
{
    public const int RATE = 25;
    private const int IS_KEY_FRAME = 0x10;
    private const int HAS_INDEX = 0x10;
    private const short BITS_PER_PIXEL = 24;

    /// <param name="paint">Is handed a canvas for each frame, and the frame's time in seconds.</param>
    public static byte[] Make(int width, int height, float seconds, Action<SKCanvas, float> paint)
    {
        // Rounds to whole frames, and halves go to the even number: 0.5 seconds are 12.5 frames
        // and become 12.
        int frames = (int)MathF.Round(seconds * RATE);
        // Rows in the file are padded to a multiple of 4 bytes: a width of 5 needs 15 and takes
        // 16, a width of 4 needs 12 and keeps them.
        int rowBytes = (width * 3 + 3) / 4 * 4;
        int size = rowBytes * height;
        MemoryStream file = new();
        BinaryWriter to = new(file);
        List<int> places = [];

        using (new Chunk(to, "RIFF", "AVI "))
        {
            using (new Chunk(to, "LIST", "hdrl"))
            {
                using (new Chunk(to, "avih"))
                    Write(to, 1_000_000 / RATE, size * RATE, 0, HAS_INDEX, frames, 0, 1, size, width, height, 0, 0, 0, 0);
                using (new Chunk(to, "LIST", "strl"))
                {
                    // The last value packs two 16-bit numbers, the width in the lower half, so
                    // neither side may outgrow 16 bits.
                    using (new Chunk(to, "strh", "vids"))
                        Write(to, 0, 0, 0, 0, 1, RATE, 0, frames, size, -1, 0, 0, width | height << 16);
                    // A positive height tells the player that the rows run from the bottom up,
                    // which RowsFromBelow has to match.
                    using (new Chunk(to, "strf"))
                        Write(to, 40, width, height, 1 | BITS_PER_PIXEL << 16, 0, size, 0, 0, 0, 0);
                }
            }
            using (Chunk movie = new(to, "LIST", "movi"))
            {
                using SKBitmap picture = new(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque);
                using SKCanvas canvas = new(picture);
                for (int i = 0; i < frames; i++)
                {
                    // The canvas is the same for all frames and isn't cleared in between, so paint
                    // finds the last picture still there.
                    paint(canvas, (float)i / RATE);
                    // Taken before the chunk opens, and counted from the word "movi". With frames
                    // of 24 bytes the places are 4, 36, 68: each frame adds its 8 bytes of name
                    // and length.
                    places.Add((int)(file.Position - movie.Start));
                    using (new Chunk(to, "00db"))
                        to.Write(RowsFromBelow(picture, rowBytes));
                }
            }
            using (new Chunk(to, "idx1"))
            {
                foreach (int place in places)
                {
                    to.Write("00db"u8);
                    Write(to, IS_KEY_FRAME, place, size);
                }
            }
        }
        return file.ToArray();
    }

    private static byte[] RowsFromBelow(SKBitmap picture, int rowBytes)
    {
        byte[] rows = new byte[rowBytes * picture.Height];
        ReadOnlySpan<byte> pixels = picture.GetPixelSpan();
        for (int y = 0; y < picture.Height; y++)
        {
            // Row 0 of the result is the lowest of the picture. The bitmap has 4 bytes per pixel
            // in the order blue, green, red, alpha; the first three are copied and the padding
            // stays 0.
            ReadOnlySpan<byte> row = pixels.Slice((picture.Height - 1 - y) * picture.RowBytes, picture.Width * 4);
            for (int x = 0; x < picture.Width; x++)
                row.Slice(x * 4, 3).CopyTo(rows.AsSpan(y * rowBytes + x * 3));
        }
        return rows;
    }

    private static void Write(BinaryWriter to, params ReadOnlySpan<int> values)
    {
        foreach (int value in values)
            to.Write(value);
    }

    /// <summary>A named part of the file, which tells its length as soon as it is known.</summary>
    private sealed class Chunk : IDisposable
    {
        private readonly BinaryWriter to;

        public Chunk(BinaryWriter to, string name, string kind = "")
        {
            this.to = to;
            to.Write(Encoding.ASCII.GetBytes(name));
            to.Write(0);
            Start = to.BaseStream.Position;
            to.Write(Encoding.ASCII.GetBytes(kind));
        }

        public long Start { get; }

        /// <summary>
        /// The length stands in the 4 bytes before Start and counts the kind but not the name or
        /// itself. Afterwards the position must return to the end, or the next chunk would
        /// overwrite this one. No filler is needed between chunks, as their contents are multiples
        /// of 4 long.
        /// </summary>
        public void Dispose()
        {
            long end = to.BaseStream.Position;
            to.BaseStream.Position = Start - 4;
            to.Write((int)(end - Start));
            to.BaseStream.Position = end;
        }
    }
}
