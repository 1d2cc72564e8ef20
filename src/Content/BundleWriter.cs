using System.Security.Cryptography;
using System.Text;
using Game.Core.Paths;
using Game.Shell.Bundles;

namespace Content;

/// <summary>Packs the finished assets and lists what there is. Bundles whose assets are the same stay untouched.</summary>
public sealed class BundleWriter(string output, string version)
{
    private const string FOLDER = ResourceUtils.BUILT_ASSETS_DIR;
    private const string MANIFEST = "version.txt";
    private const string STAMP_ENDING = ".made";

    /// <param name="clips">Short films, which lie beside the bundles and are listed like them.</param>
    public void Write(IReadOnlyCollection<ContentItem> items, List<BundleHash> clips)
    {
        string folder = Path.Combine(output, FOLDER);
        Directory.CreateDirectory(folder);
        var bundles = items.GroupBy(item => item.Bundle).OrderBy(bundle => bundle.Key, StringComparer.Ordinal).ToList();
        BundleHash[] entries = AtOnce.Make(bundles, bundle => WriteBundle(bundle.Key, [.. bundle]));

        foreach (string file in Directory.GetFiles(folder).Where(file => IsLeftOver(file, entries)))
            File.Delete(file);
        WriteManifest(folder, [.. entries.Where(entry => entry.name != ContentFiles.BUILT_IN)]);
        WriteManifest(Path.Combine(output, ClipFiles.FOLDER), clips);
        WriteMounts(entries);
    }

    /// <summary>Whether all that was built is still there as it was written.</summary>
    public static bool HasAll(string output) => File.Exists(Path.Combine(output, Assets.MOUNTS))
        && File.ReadLines(Path.Combine(output, Assets.MOUNTS)).All(line => IsWhole(Path.Combine(output, line.Split('\t')[0])));

    // The stamp is written last: a bundle newer than its stamp was damaged by somebody.
    private static bool IsWhole(string file) => File.Exists(file) && File.Exists(file + STAMP_ENDING)
        && File.GetLastWriteTimeUtc(file) <= File.GetLastWriteTimeUtc(file + STAMP_ENDING);

    private BundleHash WriteBundle(string name, List<ContentItem> items)
    {
        string file = PathOf(name);
        string stamp = Stamp(items);
        // The stamp tells whether anything changed without packing it; the hash lets a download be checked.
        string[] made = IsWhole(file) ? File.ReadAllText(file + STAMP_ENDING).Split(' ') : [];
        if (made.Length != 2 || made[0] != stamp)
        {
            byte[] packed = PackedFiles.Pack(items.Select(item => new PackedFile(item.Name, item.Bytes)));
            made = [stamp, BundleHash.Of(packed)];
            SafeFile.Write(file, packed);
            SafeFile.Write(file + STAMP_ENDING, string.Join(' ', made));
        }
        return new BundleHash
        {
            name = name, hashCode = made[1], version = 1, size = (ulong)new FileInfo(file).Length,
        };
    }

    private string PathOf(string bundle) =>
        bundle == ContentFiles.BUILT_IN ? Path.Combine(output, bundle) : Path.Combine(output, FOLDER, bundle);

    private static bool IsLeftOver(string file, BundleHash[] entries)
    {
        string name = Path.GetFileName(file);
        return name != MANIFEST && !entries.Any(entry => name == entry.name || name == entry.name + STAMP_ENDING);
    }

    private void WriteManifest(string folder, List<BundleHash> entries)
    {
        var manifest = new BundleManifest(entries)
        {
            mBundleVersion = version,
            mBundleCount = entries.Count,
            mBundleVolume = entries.Aggregate(0UL, (sum, entry) => sum + entry.size),
        };
        SafeFile.Write(Path.Combine(folder, MANIFEST), manifest.ToJson());
    }

    // Last of all: with it the content is complete.
    private void WriteMounts(BundleHash[] entries)
    {
        var lines = entries.OrderBy(entry => entry.name != ContentFiles.BUILT_IN).Select(entry =>
            entry.name == ContentFiles.BUILT_IN ? $"{entry.name}\t" : $"{FOLDER}/{entry.name}\t{AssetBundleManager.ASSET_ROOT}");
        SafeFile.Write(Path.Combine(output, Assets.MOUNTS), string.Join('\n', lines));
    }

    private static string Stamp(List<ContentItem> items)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        foreach (ContentItem item in items.OrderBy(item => item.Name, StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes($"{item.Name}\n{item.Bytes.Length}\n"));
            hash.AppendData(item.Bytes);
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
