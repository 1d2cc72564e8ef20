namespace Content;

/// <summary>What only the server reads: it lies beside the bundles as it was written, and no player downloads it.</summary>
public sealed class ServerFiles(ContentPlaces places)
{
    public const string FOLDER = "server";

    private readonly string from = Path.Combine(places.Sources, FOLDER);
    private readonly string to = Path.Combine(places.Output, FOLDER);

    public bool AreThere => Names(from).All(IsThere);

    /// <summary>The files for the check; they are in no bundle.</summary>
    public List<ContentItem> Read() => [.. Names(from).Select(name =>
        new ContentItem(FOLDER, $"{FOLDER}/{name.Replace('\\', '/')}", File.ReadAllBytes(Path.Combine(from, name)), Path.Combine(from, name)))];

    public void Write()
    {
        var names = Names(from).ToHashSet();
        foreach (string name in names.Where(name => !IsThere(name)))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(to, name))!);
            // A copy keeps the time of its source, which tells later whether it is still the same.
            File.Copy(Path.Combine(from, name), Path.Combine(to, name), overwrite: true);
        }
        foreach (string name in Names(to).Where(name => !names.Contains(name)))
            File.Delete(Path.Combine(to, name));
    }

    private bool IsThere(string name)
    {
        FileInfo source = new(Path.Combine(from, name)), copy = new(Path.Combine(to, name));
        return copy.Exists && copy.Length == source.Length && copy.LastWriteTimeUtc == source.LastWriteTimeUtc;
    }

    private static IEnumerable<string> Names(string folder) => Directory.Exists(folder)
        ? [.. Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Where(file => Path.GetExtension(file) != ContentFiles.NOTES).Select(file => Path.GetRelativePath(folder, file))]
        : [];
}
