using System.Numerics;
using Engine.Contents;

namespace Content.Art;

/// <summary>An atlas to be made: the drawings of one folder and what is cut out of them.</summary>
public sealed record AtlasSource(string Name, string Bundle, IReadOnlyList<SpriteSource> Sprites);

/// <summary>Reads the drawings and the small tables that say how they are used.</summary>
public sealed class ArtSources(string folder)
{
    private readonly IReadOnlyList<SourceTable.Row> borders = SourceTable.Read(Path.Combine(folder, "borders.csv"));
    private readonly IReadOnlyList<SourceTable.Row> parts = SourceTable.Read(Path.Combine(folder, "parts.csv"));

    public List<AtlasSource> Read() =>
        [.. SourceTable.Read(Path.Combine(folder, "atlases.csv")).Select(ReadAtlas)];

    private AtlasSource ReadAtlas(SourceTable.Row atlas)
    {
        string name = atlas["folder"];
        float units = atlas.Number("units"), density = atlas.Number("density");
        var sprites = new Dictionary<string, SpriteSource>(StringComparer.OrdinalIgnoreCase);
        var files = Directory.GetFiles(Path.Combine(folder, name), "*.svg").Order(StringComparer.Ordinal)
            .Select(file => (Name: Path.GetFileNameWithoutExtension(file), File: file, Svg: File.ReadAllText(file))).ToList();

        foreach (var (sprite, file, svg) in files)
            sprites[sprite] = new SpriteSource(sprite, file, svg, units, density, FindBorder(sprite), [], [], null);

        foreach (SourceTable.Row part in parts.Where(part => part["file"].StartsWith(name + "/", StringComparison.Ordinal)))
        {
            var pattern = new NamePattern(part["file"][(name.Length + 1)..]);
            bool isUsed = false;
            foreach (var (source, file, svg) in files)
            {
                if (pattern.Match(source) is not { } star || pattern.IsOpen && !HoldsGroups(part, svg))
                    continue;
                isUsed = true;
                string sprite = new NamePattern(part["sprite"]).With(star);
                // The first row for a name holds: exceptions stand above the rule.
                sprites.TryAdd(sprite, new SpriteSource(sprite, file, svg, units, density, default,
                    part.Names("groups"), part.Names("without"), FindJoint(part)));
            }
            if (!isUsed)
                throw part.Wrong($"no drawing fits \"{part["file"]}\"");
        }
        return new AtlasSource(name, atlas["bundle"], [.. sprites.Values]);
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
