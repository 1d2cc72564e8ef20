using System.IO.Compression;

namespace Engine.Contents;

/// <summary>A packed file of assets that lists their full names.</summary>
public sealed class AssetBundle : IAssetSource, IDisposable
{
    private readonly ZipArchive archive;
    private readonly Dictionary<string, ZipArchiveEntry> entries = new(StringComparer.OrdinalIgnoreCase);
    private bool isClosed;

    /// <summary>The bundle's own name: that of its file unless another is given.</summary>
    public string Name { get; }
    public IReadOnlyList<string> Names { get; }

    /// <summary>Where it lies.</summary>
    internal string File { get; }

    private AssetBundle(string file, string name, ZipArchive archive)
    {
        File = file;
        Name = name;
        this.archive = archive;
        var names = new List<string>();
        foreach (ZipArchiveEntry entry in archive.Entries)
        {
            if (entries.TryAdd(entry.FullName, entry))
                names.Add(entry.FullName);
        }
        Names = names;
    }

    /// <summary>Null, and a line in the log, when the file is missing or broken.</summary>
    public static AssetBundle? Open(string file, string? name = null) =>
        Open(() => System.IO.File.OpenRead(file), file, name ?? Path.GetFileName(file));

    /// <summary>Opens what lies in no file.</summary>
    public static AssetBundle? Open(byte[] data, string name) => Open(() => new MemoryStream(data), name, name);

    private static AssetBundle? Open(Func<Stream> read, string place, string name)
    {
        Stream? stream = null;
        try
        {
            stream = read();
            return new AssetBundle(place, name, new ZipArchive(stream, ZipArchiveMode.Read));
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            stream?.Dispose();
            Log.Error($"Can't open the bundle {place}: {error.Message}");
            return null;
        }
    }

    public byte[]? Read(string name)
    {
        if (!entries.TryGetValue(name, out ZipArchiveEntry? entry))
            return null;
        // Pictures are unpacked on other threads, and all entries share one stream.
        lock (archive)
        {
            if (isClosed)
                return null;
            using Stream packed = entry.Open();
            byte[] bytes = new byte[entry.Length];
            packed.ReadExactly(bytes);
            return bytes;
        }
    }

    public void Dispose()
    {
        lock (archive)
        {
            isClosed = true;
            archive.Dispose();
        }
    }
}
