using System.Numerics;

namespace Content.Art;

/// <summary>An atlas to be made: drawings that are used together, and what is cut out of them.</summary>
public sealed record AtlasSource(string Name, string Bundle, IReadOnlyList<SpriteSource> Sprites);

/// <summary>Reads the drawings and the small tables that say how they are used.</summary>
public sealed class ArtSources(string folder)
{
    private readonly IReadOnlyList<SourceTable.Row> borders = SourceTable.Read(Path.Combine(folder, "borders.csv"));
    private readonly IReadOnlyList<SourceTable.Row> parts = SourceTable.Read(Path.Combine(folder, "parts.csv"));
    private readonly HashSet<string> spriteNames = new(StringComparer.OrdinalIgnoreCase);

    private sealed record Sheet(string Path, string File, string Svg);

    public List<AtlasSource> Read()
    {
        var sheets = Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(file => new Sheet(
                Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'), file, File.ReadAllText(file)))
            .ToList();
        foreach (SourceTable.Row part in parts)
            Check(part, sheets);

        var atlases = new List<AtlasSource>();
        foreach (SourceTable.Row atlas in SourceTable.Read(Path.Combine(folder, "atlases.csv")))
        {
            var pattern = new NamePattern(atlas["files"]);
            // The first atlas that wants a drawing gets it.
            var own = sheets.Where(sheet => pattern.Match(sheet.Path) != null).ToList();
            sheets.RemoveAll(own.Contains);
            SpriteSource[] sprites = [.. own.SelectMany(sheet => ReadSprites(sheet, atlas))];
            if (sprites.Length > 0)
                atlases.Add(new AtlasSource(atlas["atlas"], atlas["bundle"], sprites));
        }
        return sheets.Count == 0 ? atlases : throw new ContentException($"{sheets[0].File}: no line of atlases.csv takes this drawing");
    }

    private IEnumerable<SpriteSource> ReadSprites(Sheet sheet, SourceTable.Row atlas)
    {
        float units = atlas.Number("units"), density = atlas.Number("density");
        string name = sheet.Path[(sheet.Path.LastIndexOf('/') + 1)..];
        if (!spriteNames.Add(name))
            throw new ContentException($"{sheet.File}: another drawing has this name");
        if (atlas["whole"] != "no")
            yield return new SpriteSource(name, sheet.File, sheet.Svg, units, density, FindBorder(name), [], [], null);

        foreach (SourceTable.Row part in parts)
        {
            if (MatchPart(part, sheet) is not { } star)
                continue;
            // The first line for a name holds: exceptions stand above the rule.
            string sprite = new NamePattern(part["sprite"]).With(star);
            if (spriteNames.Add(sprite))
            {
                yield return new SpriteSource(sprite, sheet.File, sheet.Svg, units, density, default,
                    part.Names("groups"), part.Names("without"), FindJoint(part));
            }
        }
    }

    private static void Check(SourceTable.Row part, List<Sheet> sheets)
    {
        if (!sheets.Any(sheet => MatchPart(part, sheet) != null))
            throw part.Wrong($"no drawing fits \"{part["file"]}\"");
    }

    // A pattern takes only those drawings that have the groups; a plain name must have them.
    private static string? MatchPart(SourceTable.Row part, Sheet sheet)
    {
        var pattern = new NamePattern(part["file"]);
        return !pattern.IsOpen || HoldsGroups(part, sheet.Svg) ? pattern.Match(sheet.Path) : null;
    }

    private static bool HoldsGroups(SourceTable.Row part, string svg) =>
        part.Names("groups").Concat(part.Names("without")).All(group => svg.Contains($"<g id=\"{group}\"", StringComparison.Ordinal));

    private static Vector2? FindJoint(SourceTable.Row part) =>
        part.Find("jointX") is { } x && part.Find("jointY") is { } y ? new Vector2(x, y) : null;

    private SpriteBorder FindBorder(string sprite)
    {
        var row = borders.FirstOrDefault(row => new NamePattern(row["sprite"]).Match(sprite) != null);
        return row == null
            ? default
            : new SpriteBorder(row.Number("left"), row.Number("top"), row.Number("right"), row.Number("bottom"));
    }
}
