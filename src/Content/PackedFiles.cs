using System.IO.Compression;

namespace Content;

/// <summary>Files by their full names in one packed file. The same files always give the same bytes.</summary>
public static class PackedFiles
{
    private static readonly DateTimeOffset AnyTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
    private static readonly string[] AlreadyPacked = [".png", ".ogg", ".jpg", ".mp4", ".ttf", ".ttc"];

    public static byte[] Pack(IEnumerable<PackedFile> files)
    {
        using var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (PackedFile file in files.OrderBy(file => file.Name, StringComparer.Ordinal))
            {
                bool isPacked = AlreadyPacked.Contains(Path.GetExtension(file.Name));
                var entry = archive.CreateEntry(file.Name, isPacked ? CompressionLevel.NoCompression : CompressionLevel.Fastest);
                entry.LastWriteTime = AnyTime;
                using Stream stream = entry.Open();
                stream.Write(file.Bytes);
            }
        }
        return bytes.ToArray();
    }

    public static List<PackedFile> Unpack(byte[] bytes)
    {
        using var archive = new ZipArchive(new MemoryStream(bytes), ZipArchiveMode.Read);
        return [.. archive.Entries.Select(Unpack)];
    }

    private static PackedFile Unpack(ZipArchiveEntry entry)
    {
        byte[] bytes = new byte[entry.Length];
        using Stream stream = entry.Open();
        stream.ReadExactly(bytes);
        return new PackedFile(entry.FullName, bytes);
    }
}

public sealed record PackedFile(string Name, byte[] Bytes);
