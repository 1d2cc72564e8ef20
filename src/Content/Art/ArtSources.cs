using System.Numerics;

namespace Content.Art;

/// <summary>How the sprites of an atlas lie on pages.</summary>
public enum PageUse
{
    /// <summary>Small ones share, large ones are alone.</summary>
    Usual,

    /// <summary>Each has a page of its own, since they are seldom seen together.</summary>
    Own,

    /// <summary>All share, since they take turns in one picture.</summary>
    Together,
}

/// <summary>An atlas to be made: drawings that are used together, and what is cut out of them.</summary>
public sealed record AtlasSource(string Name, string Bundle, IReadOnlyList<SpriteSource> Sprites, PageUse Pages = PageUse.Usual);

/// <summary>Reads the drawings and the small tables that say how they are used.</summary>
public sealed class ArtSources(string folder)
{
    private readonly IReadOnlyList<SourceTable.Row> borders = SourceTable.Read(Path.Combine(folder, "borders.csv"));
    private readonly IReadOnlyList<SourceTable.Row> parts = SourceTable.Read(Path.Combine(folder, "parts.csv"));
    private readonly HashSet<string> spriteNames = new(StringComparer.OrdinalIgnoreCase);

    private sealed record Sheet(string Path, string File, string Svg)
    {
        public string Folder => Path[..(Path.LastIndexOf('/') + 1)];
        public string Name => Path[Folder.Length..];
    }

    public List<AtlasSource> Read()
    {
        var sheets = Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(file => new Sheet(
                Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'), file, File.ReadAllText(file)))
            .ToList();
        foreach (SourceTable.Row part in parts)
            Check(part, sheets);

        var atlases = SourceTable.Read(Path.Combine(folder, "atlases.csv")).ToDictionary(row => row, _ => new List<SpriteSource>());
        foreach (Sheet sheet in sheets)
            ReadSprites(sheet, [.. atlases.Keys], (atlas, sprite) => atlases[atlas].Add(sprite));
        return [.. atlases.Select(atlas =>
            new AtlasSource(atlas.Key["atlas"], atlas.Key["bundle"], atlas.Value, PagesOf(atlas.Key)))];
    }

    private static PageUse PagesOf(SourceTable.Row atlas) => atlas["pages"] switch
    {
        "" => PageUse.Usual,
        "own" => PageUse.Own,
        "together" => PageUse.Together,
        string other => throw atlas.Wrong($"pages are \"own\", \"together\" or empty, not \"{other}\""),
    };

    private void ReadSprites(Sheet sheet, SourceTable.Row[] atlases, Action<SourceTable.Row, SpriteSource> add)
    {
        if (!spriteNames.Add(sheet.Name))
            throw new ContentException($"{sheet.File}: another drawing has this name");
        SourceTable.Row whole = FindAtlas(atlases, sheet, sheet.Name);
        add(whole, Read(sheet, sheet.Name, whole, part: null));

        foreach (SourceTable.Row part in parts)
        {
            if (MatchPart(part, sheet) is not { } star)
                continue;
            // The first line for a name holds: exceptions stand above the rule.
            string name = new NamePattern(part["sprite"]).With(star);
            if (!spriteNames.Add(name))
                continue;
            // Another name for the whole drawing shares its place on the page, unless a line further up wants it by that name.
            SourceTable.Row atlas = part["groups"] + part["without"] == ""
                ? TryFindAtlas(atlases.TakeWhile(line => line != whole), sheet, name) ?? whole
                : FindAtlas(atlases, sheet, name);
            add(atlas, Read(sheet, name, atlas, part));
        }
    }

    private SpriteSource Read(Sheet sheet, string name, SourceTable.Row atlas, SourceTable.Row? part) => new(
        name, sheet.File, sheet.Svg, atlas.Number("units"), atlas.Number("density"), FindBorder(name),
        part?.Names("groups") ?? [], part?.Names("without") ?? [], part == null ? null : FindJoint(part), part?["fill"] ?? "");

    /// <summary>The first atlas that wants a sprite gets it.</summary>
    private static SourceTable.Row FindAtlas(SourceTable.Row[] atlases, Sheet sheet, string sprite) =>
        TryFindAtlas(atlases, sheet, sprite)
        ?? throw new ContentException($"{sheet.File}: no line of atlases.csv takes {sheet.Folder}{sprite}");

    private static SourceTable.Row? TryFindAtlas(IEnumerable<SourceTable.Row> atlases, Sheet sheet, string sprite) =>
        atlases.FirstOrDefault(atlas =>
            atlas.Names("sprites").Any(pattern => new NamePattern(pattern).Match(sheet.Folder + sprite) != null));

    private static void Check(SourceTable.Row part, List<Sheet> sheets)
    {
        if (!sheets.Any(sheet => MatchPart(part, sheet) != null))
            throw part.Wrong($"no drawing fits \"{part["file"]}\"");
    }

    // A pattern takes only those drawings that have the groups; a plain name must have them.
    private static string? MatchPart(SourceTable.Row part, Sheet sheet)
    {
        var pattern = new NamePattern(part["file"]);
        string? star = pattern.Match(sheet.Path);
        return star == null || !pattern.IsOpen || HoldsGroups(part, sheet.Svg) ? star : null;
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
