using System.Buffers.Binary;
using Game.Core.Paths;
using Game.Shell.Bundles;

namespace Content;

/// <summary>The short films that windows play over and over. They are packaged as they are, in no bundle, since a player reads them as files.</summary>
public sealed class ClipFiles(string sources, string output)
{
    public const string FOLDER = ResourceUtils.BUILT_VIDEO_DIR;
    private const string ENDING = ".mp4";

    private readonly string from = Path.Combine(sources, FOLDER);
    private readonly string to = Path.Combine(output, FOLDER);

    /// <summary>The films for the check.</summary>
    public List<ContentItem> Read() => [.. Sources().Select(file => new ContentItem(FOLDER, $"{FOLDER}/{Path.GetFileName(file)}", File.ReadAllBytes(file), file))];

    /// <summary>Copies them and gives the entries of their manifest.</summary>
    public List<BundleHash> Write()
    {
        Directory.CreateDirectory(to);
        List<BundleHash> entries = [];
        foreach (string file in Sources())
        {
            byte[] film = File.ReadAllBytes(file);
            entries.Add(new BundleHash { name = Path.GetFileName(file), hashCode = BundleHash.Of(film), version = TimeOf(film), size = (ulong)film.Length });
            SafeFile.Write(Path.Combine(to, Path.GetFileName(file)), film);
        }
        foreach (string old in Directory.GetFiles(to, $"*{ENDING}").Where(old => !entries.Exists(entry => entry.name == Path.GetFileName(old))))
            File.Delete(old);
        return entries;
    }

    /// <summary>When a film was made, in seconds. Games fetch one that is newer than their own.</summary>
    private static uint TimeOf(ReadOnlySpan<byte> film)
    {
        ReadOnlySpan<byte> header = "mvhd"u8;
        int place = film.IndexOf(header);
        // Four bytes lie between.
        return place < 0 ? 0 : BinaryPrimitives.ReadUInt32BigEndian(film[(place + header.Length + 4)..]);
    }

    private IEnumerable<string> Sources() =>
        (Directory.Exists(from) ? Directory.GetFiles(from, $"*{ENDING}") : []).Order(StringComparer.Ordinal);
}
