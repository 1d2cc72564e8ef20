using System.Globalization;
using System.Numerics;
using System.Text;

namespace Engine.Contents;

/// <summary>The text form in which an atlas lists its sprites: a line for each, in the order of the record.</summary>
public static class SpriteTable
{
    private const string HEADER = "name,page,x,y,w,h,width,height,left,top,right,bottom,pivotX,pivotY";

    public static string Write(IEnumerable<SpriteInfo> sprites)
    {
        var text = new StringBuilder(HEADER).Append('\n');
        foreach (SpriteInfo s in sprites)
        {
            text.Append(CultureInfo.InvariantCulture,
                $"{s.Name},{s.Page},{s.Rect.X},{s.Rect.Y},{s.Rect.Width},{s.Rect.Height},{s.Size.X},{s.Size.Y},");
            text.Append(CultureInfo.InvariantCulture,
                $"{s.Border.Left},{s.Border.Top},{s.Border.Right},{s.Border.Bottom},{s.Pivot.X},{s.Pivot.Y}\n");
        }
        return text.ToString();
    }

    public static IEnumerable<SpriteInfo> Parse(string text)
    {
        foreach (string line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1))
        {
            string[] cells = line.Split(',');
            if (cells.Length < 14)
                continue;
            int Pixels(int cell) => int.Parse(cells[cell], CultureInfo.InvariantCulture);
            float Number(int cell) => float.Parse(cells[cell], CultureInfo.InvariantCulture);
            yield return new SpriteInfo(cells[0], cells[1],
                new PixelRect(Pixels(2), Pixels(3), Pixels(4), Pixels(5)),
                new Vector2(Number(6), Number(7)),
                new SpriteBorder(Number(8), Number(9), Number(10), Number(11)),
                new Vector2(Number(12), Number(13)));
        }
    }
}
