namespace Content;

/// <summary>The folders that a content build reads and writes.</summary>
/// <param name="Sources">Tables, levels, templates, art, sounds and texts as we write them.</param>
/// <param name="Output">What the game mounts.</param>
/// <param name="Kept">Made pieces by the hash of what they were made from; work trees side by side share them.</param>
public sealed record ContentPlaces(string Sources, string Output, string Kept)
{
    private const string SOLUTION = "Pundlewick.slnx";

    /// <summary>Those of the house that the running program was built in.</summary>
    public static ContentPlaces Find()
    {
        string? house = AppContext.BaseDirectory;
        while (house != null && !File.Exists(Path.Combine(house, SOLUTION)))
            house = Path.GetDirectoryName(house);
        return In(house ?? throw new DirectoryNotFoundException($"No folder above the program holds {SOLUTION}."));
    }

    public static ContentPlaces In(string house)
    {
        string caches = Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } named
            ? named
            : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");
        return new ContentPlaces(
            Path.Combine(house, "content"),
            Path.Combine(house, "artifacts", "content"),
            Path.Combine(caches, "pundlewick", "content"));
    }
}
