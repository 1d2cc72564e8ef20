using SkiaSharp;

namespace Engine.Texts;

/// <summary>Gives each language its fonts and finds the files they lie in.</summary>
public sealed class Fonts : IDisposable
{
    private const string FOLDER = "fonts/";

    private static readonly string[] SystemFolders =
    [
        "/usr/share/fonts", "/usr/local/share/fonts",
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
    ];

    private static readonly FontFile Latin = new("Quicksand-Bold.ttf") { Boldness = 1.3f };
    private static readonly FontFile Korean = new("NanumSquareRoundB.ttf") { Boldness = 2, SkipsIdeographs = true };

    // The collection holds one face for each writing tradition, in this order.
    private static readonly FontFile Japanese = new("NotoSansCJK-Bold.ttc") { Index = 0 };
    private static readonly FontFile Simplified = Japanese with { Index = 2 };
    private static readonly FontFile Traditional = Japanese with { Index = 3 };

    /// <summary>Little pictures among words, in the colour of the words.</summary>
    private static readonly FontFile Emoji = new("Symbola_hint.ttf");
    private static readonly FontFile LastResort = new("DejaVuSans.ttf");

    private readonly Assets assets = App.Current.Assets;
    private readonly Dictionary<FontFile, FontFace?> faces = [];
    private readonly Dictionary<string, Font> fonts = new(StringComparer.OrdinalIgnoreCase);
    private readonly Font?[] roles = new Font?[4];
    private Dictionary<string, string>? files;
    private string language = "en";

    /// <summary>The two-letter code of the language that texts are shown in. All labels follow a change, hidden ones too.</summary>
    public string Language
    {
        get => language;
        set
        {
            if (language == value)
                return;
            language = value;
            Array.Clear(roles);
            Changed();
        }
    }

    /// <summary>Grows whenever a role has another font.</summary>
    internal int Stamp { get; private set; } = 1;

    /// <summary>The system's list of fonts takes long to make, and the first text would wait for it.</summary>
    internal static void WakeSystem() => Task.Run(() => SKFontManager.Default.FontFamilyCount);

    /// <summary>Gives a role another font than the language's own, until the language changes.</summary>
    public void Assign(FontRole role, Font? font)
    {
        if (roles[(int)role] == font)
            return;
        roles[(int)role] = font;
        Changed();
    }

    public Font For(FontRole role) => roles[(int)role] ??= Get(Main(role));

    /// <summary>The font of a file, such as "Quicksand-Bold.ttf", with the language's others behind it.</summary>
    public Font Get(string file) =>
        Get(new[] { Latin, Korean, Han() }.FirstOrDefault(known => known.Name == file) ?? new FontFile(file));

    private void Changed()
    {
        Stamp++;
        App.Current.DrawOrder.LooksStamp++;
    }

    private Font Get(FontFile main)
    {
        string name = $"{main.Name} {language}";
        if (fonts.TryGetValue(name, out Font? font))
            return font;
        FontFile[] chain = [.. new[] { main, Latin, Korean, Han(), Emoji, LastResort }.Distinct()];
        return fonts[name] = new Font(main.Name, [.. chain.Select(file => (Func<FontFace?>)(() => Face(file)))]);
    }

    private FontFile Main(FontRole role) => role == FontRole.Number ? Latin : language switch
    {
        "kr" => Korean,
        "jp" or "cn" or "tw" => Han(),
        _ => Latin,
    };

    private FontFile Han() => language switch
    {
        "cn" => Simplified,
        "tw" => Traditional,
        _ => Japanese,
    };

    private FontFace? Face(FontFile file)
    {
        if (faces.TryGetValue(file, out FontFace? face))
            return face;
        SKTypeface? typeface = Open(file);
        if (typeface == null)
            Log.Warn($"The font '{file.Name}' is missing; another one stands in");
        return faces[file] = typeface == null ? null : new FontFace(file.Name, typeface)
        {
            Boldness = file.Boldness,
            SkipsIdeographs = file.SkipsIdeographs,
        };
    }

    // The system's copy is the same and need not be unpacked.
    private SKTypeface? Open(FontFile file)
    {
        files ??= SystemFiles();
        if (files.TryGetValue(file.Name, out string? path) && SKTypeface.FromFile(path, file.Index) is { } typeface)
            return typeface;
        string packed = FOLDER + file.Name;
        return assets.Has(packed) && assets.Load<byte[]>(packed) is { } bytes
            ? SKTypeface.FromData(SKData.CreateCopy(bytes), file.Index)
            : null;
    }

    /// <summary>The font files of the machine by their names, which may be written in any case.</summary>
    public static Dictionary<string, string> SystemFiles()
    {
        Dictionary<string, string> found = new(StringComparer.OrdinalIgnoreCase);
        EnumerationOptions options = new() { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (string folder in SystemFolders.Where(Directory.Exists))
        {
            foreach (string file in Directory.EnumerateFiles(folder, "*.?t?", options))
                found.TryAdd(Path.GetFileName(file), file);
        }
        return found;
    }

    public void Dispose()
    {
        foreach (FontFace? face in faces.Values)
            face?.Dispose();
    }

    private sealed record FontFile(string Name)
    {
        public int Index { get; init; }
        public float Boldness { get; init; } = 1;
        public bool SkipsIdeographs { get; init; }
    }
}
