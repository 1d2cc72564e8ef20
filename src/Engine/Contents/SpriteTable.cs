/*
 * Writes sprites as comma-separated lines below a header and reads them back. Cells are matched by
 * position, so the header, Write and ParseLine must keep the same order. Nothing is quoted or
 * escaped: names and pages must contain no comma or line break.
 */
using System.Globalization;
using System.Numerics;
using System.Text;

namespace Engine.Contents;

/// <summary>The text form in which an atlas lists its sprites: a line for each, in the order of the record.</summary>
public static class SpriteTable
{
    private const string HEADER = "name,page,x,y,w,h,width,height,left,top,right,bottom,pivotX,pivotY,wide";

    public static string Write(IEnumerable<SpriteInfo> sprites)
    {
        var text = new StringBuilder(HEADER).Append('\n');
        foreach (SpriteInfo s in sprites)
        {
            // A culture with decimal commas would split one number into two cells.
            text.Append(CultureInfo.InvariantCulture,
                $"{s.Name},{s.Page},{s.Rect.X},{s.Rect.Y},{s.Rect.Width},{s.Rect.Height},{s.Size.X},{s.Size.Y},");
            text.Append(CultureInfo.InvariantCulture,
                $"{s.Border.Left},{s.Border.Top},{s.Border.Right},{s.Border.Bottom},{s.Pivot.X},{s.Pivot.Y},{(s.IsWide ? 1 : 0)}\n");
        }
        return text.ToString();
    }

    /// <summary>A line that can't be read is logged and left out.</summary>
    /// <param name="file">For the log.</param>
    public static IEnumerable<SpriteInfo> Parse(string text, string file = "")
    {
        string[] lines = text.Split('\n');
        for (int i = 1; i < lines.Length; i++)
        {
            if (lines[i] == "")
                continue;
            if (ParseLine(lines[i].Split(',')) is { } sprite)
                yield return sprite;
            else
                Log.Error($"{file}({i + 1}): this is no sprite: {lines[i]}");
        }
    }

    private static SpriteInfo? ParseLine(string[] cells)
    {
        // The 15th cell, wide, may be missing; the sprite then counts as not wide.
        if (cells.Length < 14)
            return null;
        // Indexed like the cells, so places 0 and 1, the name and page, stay unused.
        float[] numbers = new float[cells.Length];
        for (int i = 2; i < cells.Length; i++)
        {
            if (!Values.TryNumber(cells[i], out numbers[i]))
                return null;
        }
        return new SpriteInfo(cells[0], cells[1],
            new PixelRect((int)numbers[2], (int)numbers[3], (int)numbers[4], (int)numbers[5]),
            new Vector2(numbers[6], numbers[7]),
            new SpriteBorder(numbers[8], numbers[9], numbers[10], numbers[11]),
            new Vector2(numbers[12], numbers[13]))
        {
            IsWide = numbers.Length > 14 && numbers[14] != 0,
        };
    }
}
