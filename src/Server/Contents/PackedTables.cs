using System.IO.Compression;
using System.Text;

namespace Server.Contents;

/// <summary>The tables as the game gets them, packed in a file. It is small, and stays in memory as it is.</summary>
internal sealed class PackedTables(string content)
{
    private readonly byte[] file = File.ReadAllBytes(Path.Combine(content, "assetbundles", "tables"));

    /// <summary>Null when there is no such table.</summary>
    public TextReader? Open(string name)
    {
        // Any thread may ask, and an archive bears only one.
        ZipArchive archive = new(new MemoryStream(file));
        return archive.Entries.FirstOrDefault(entry => entry.Name == name) is { } found ? new StreamReader(found.Open(), Encoding.UTF8) : null;
    }
}
