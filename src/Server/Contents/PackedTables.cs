using System.IO.Compression;
using System.Text;

namespace Server.Contents;

/// <summary>The tables as the game gets them, packed in a file.</summary>
internal sealed class PackedTables : IDisposable
{
    private readonly ZipArchive archive;
    private readonly Dictionary<string, ZipArchiveEntry> files;

    public PackedTables(string content)
    {
        archive = ZipFile.OpenRead(Path.Combine(content, "assetbundles", "tables"));
        files = archive.Entries.ToDictionary(entry => entry.Name);
    }

    /// <summary>Null when there is no such table.</summary>
    public TextReader? Open(string name) =>
        files.TryGetValue(name, out ZipArchiveEntry? file) ? new StreamReader(file.Open(), Encoding.UTF8) : null;

    public void Dispose() => archive.Dispose();
}
