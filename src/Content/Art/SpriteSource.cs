using System.Globalization;
using System.Numerics;
using System.Xml;
using SkiaSharp;

namespace Content.Art;

/// <summary>A sprite as it is asked for: a drawing, or a part of one.</summary>
/// <param name="Units">Design units for each unit of the drawing.</param>
/// <param name="Density">Pixels for each design unit.</param>
/// <param name="Fill">A colour for the whole shape, with a light rim around it: somebody who stands against the light. Empty for the drawing as it is.</param>
/// <param name="Joint">Where a part turns, on the drawing's sheet; without one it keeps the sheet's centre.</param>
public sealed record SpriteSource(
    string Name, string File, string Svg, float Units, float Density, SpriteBorder Border,
    IReadOnlyList<string> Groups, IReadOnlyList<string> Without, Vector2? Joint, string Fill = "")
{
    private bool IsPart => Groups.Count > 0 || Without.Count > 0;

    /// <summary>Everything that the picture depends on, apart from the drawing itself.</summary>
    public string Settings => string.Create(CultureInfo.InvariantCulture,
        $"{Name}|{Units}|{Density}|{Border}|{string.Join(' ', Groups)}|{string.Join(' ', Without)}|{Joint}{Fill}");

    /// <summary>The same for sprites that give the same picture.</summary>
    public (string, string) Look => (Svg, $"{string.Join(' ', Groups)}|{string.Join(' ', Without)}|{Joint}{Fill}");

    public DrawnSprite Draw()
    {
        try
        {
            string svg = IsPart ? Drawing.Only(Svg, Groups, Without) : Svg;
            SKBitmap sheet = Drawing.Draw(svg, Units * Density);
            if (Fill != "")
                Drawing.FillShape(sheet, SKColor.Parse(Fill));
            return IsPart ? CutOut(sheet) : new DrawnSprite(this, sheet, new Vector2(0.5f));
        }
        catch (ContentException error)
        {
            throw new ContentException($"{File}: {error.Message}");
        }
        catch (XmlException error)
        {
            throw new ContentException($"{File}({error.LineNumber}): {error.Message}");
        }
    }

    /// <summary>
    /// A part is stored without the empty sheet around it. Its pivot makes up for that: parts placed on
    /// one spot fit together as on the sheet.
    /// </summary>
    private DrawnSprite CutOut(SKBitmap sheet)
    {
        SKRectI drawn = Pixels.FindDrawn(sheet);
        var cut = new SKBitmap(sheet.Info.WithSize(drawn.Width, drawn.Height));
        Pixels.Copy(sheet, drawn, cut, 0, 0);

        Vector2 joint = Joint * (Units * Density) ?? new Vector2(sheet.Width, sheet.Height) / 2;
        var pivot = new Vector2((joint.X - drawn.Left) / drawn.Width, 1 - (joint.Y - drawn.Top) / drawn.Height);
        sheet.Dispose();
        return new DrawnSprite(this, cut, pivot);
    }
}

/// <summary>The pixels of a sprite before they have a place on a page.</summary>
public sealed record DrawnSprite(SpriteSource Source, SKBitmap Picture, Vector2 Pivot)
{
    public Vector2 Size => new Vector2(Picture.Width, Picture.Height) / Source.Density;
}
