using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Game.Shell.Bundles;

/// <summary>The files of one content version, with their hashes and sizes.</summary>
public sealed partial class BundleManifest(List<BundleHash> mBuildHash)
{
    private static readonly JsonSerializerOptions Json = new() { IncludeFields = true, WriteIndented = true };

    public string mBundleVersion = "";
    public int mBundleCount;
    public ulong mBundleVolume;
    public string mDownloadUrl = "";
    public List<BundleHash> mBuildHash = mBuildHash;

    /// <summary>
    /// Null for a text that is no manifest. Names and the version become paths on this machine: a manifest
    /// in which any of them could lead out of its folder is none either.
    /// </summary>
    public static BundleManifest? Parse(string? json)
    {
        if (string.IsNullOrWhiteSpace(json))
            return null;
        try
        {
            return JsonSerializer.Deserialize<BundleManifest>(json, Json) is { } manifest && manifest.IsSafe() ? manifest : null;
        }
        catch (Exception error) when (error is JsonException or NotSupportedException)
        {
            Log.Error($"A manifest can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Null when the file is missing or holds no manifest.</summary>
    public static BundleManifest? Read(string file)
    {
        try
        {
            return File.Exists(file) ? Parse(File.ReadAllText(file)) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The manifest {file} can't be read: {error.Message}");
            return null;
        }
    }

    public string ToJson() => JsonSerializer.Serialize(this, Json);

    /// <summary>The version as a number that grows with it: three digits for each of four parts.</summary>
    public ulong ToVersionCode()
    {
        string[] parts = mBundleVersion.Split('.');
        if (parts.Length < 3)
            return 0;
        var digits = parts.Take(4)
            .Select(part => uint.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out uint number) ? number : 0)
            .Concat([0u]).Take(4).Select(number => number.ToString("000", CultureInfo.InvariantCulture));
        return ulong.TryParse(string.Concat(digits), NumberStyles.None, CultureInfo.InvariantCulture, out ulong code) ? code : 0;
    }

    /// <summary>Adds what the table lacks and replaces what has other content there.</summary>
    public void ChecksumHash(OrderedDictionary<string, BundleHash> table) =>
        Merge(table, (known, entry) => known.hashCode != entry.hashCode);

    /// <summary>Adds what the table lacks and replaces older revisions.</summary>
    public void ChecksumVersion(OrderedDictionary<string, BundleHash> table) =>
        Merge(table, (known, entry) => known.version < entry.version);

    /// <summary>Puts what is held on this machine in place of the same content on the server.</summary>
    public void ChangeCacheHash(OrderedDictionary<string, BundleHash> table)
    {
        foreach (BundleHash entry in mBuildHash)
        {
            if (entry.loaded && table.TryGetValue(entry.name, out BundleHash? known) && known.hashCode == entry.hashCode)
                table[entry.name] = entry;
        }
    }

    /// <summary>Copies what is known here about the target's file; false when nothing is.</summary>
    public bool CopyBundleHashFromName(BundleHash target)
    {
        if (mBuildHash.Find(entry => entry.name == target.name) is not { } source)
            return false;
        target.version = source.version;
        target.size = source.size;
        target.cache = source.cache;
        target.loaded = source.loaded;
        return true;
    }

    private void Merge(OrderedDictionary<string, BundleHash> table, Func<BundleHash, BundleHash, bool> isNewer)
    {
        foreach (BundleHash entry in mBuildHash)
        {
            // Setting an entry keeps its position.
            if (!table.TryGetValue(entry.name, out BundleHash? known) || isNewer(known, entry))
                table[entry.name] = entry;
        }
    }

    private bool IsSafe()
    {
        if (mBuildHash == null || !VersionPattern().IsMatch(mBundleVersion ?? ""))
        {
            Log.Error($"A manifest of version \"{mBundleVersion}\" is refused.");
            return false;
        }
        foreach (BundleHash? entry in mBuildHash)
        {
            // Downloads lie under their hash, so it must be as harmless as the name.
            if (entry != null && IsPlainFileName(entry.name) && (entry.hashCode == "" || IsPlainFileName(entry.hashCode)))
                continue;
            Log.Error($"A manifest with a file named \"{entry?.name}\" is refused.");
            return false;
        }
        return true;
    }

    private static bool IsPlainFileName(string? name) =>
        name is not (null or "" or "." or "..") && !name.AsSpan().ContainsAny("/\\:\0") && name.Trim() == name;

    [GeneratedRegex(@"^[0-9]+(\.[0-9]+)*\z")]
    private static partial Regex VersionPattern();
}
