using System.Security.Cryptography;

namespace Content;

/// <summary>
/// Slowly made pieces (drawn pictures, atlas pages) under the hash of everything that they were made from.
/// Each is made once, whichever work tree or branch asks for it.
/// </summary>
/// <param name="anew">Makes each piece again, whatever is kept.</param>
public sealed class KeptPieces(string folder, bool anew = false)
{
    private static readonly TimeSpan Lifetime = TimeSpan.FromDays(30);

    public byte[] GetOrMake(string key, Func<byte[]> make)
    {
        string file = Path.Combine(folder, key[..2], key);
        if (!anew && File.Exists(file))
        {
            File.SetLastAccessTimeUtc(file, DateTime.UtcNow);
            return File.ReadAllBytes(file);
        }

        byte[] made = make();
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // Written aside: another build may read the same piece at this moment.
        string fresh = $"{file}.{Guid.NewGuid():N}";
        File.WriteAllBytes(fresh, made);
        File.Move(fresh, file, overwrite: true);
        return made;
    }

    public void DropOld()
    {
        if (!Directory.Exists(folder))
            return;
        DateTime oldest = DateTime.UtcNow - Lifetime;
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            if (File.GetLastAccessTimeUtc(file) < oldest)
                File.Delete(file);
        }
    }

    public static string Hash(params ReadOnlySpan<byte[]> parts)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (byte[] part in parts)
        {
            hash.AppendData(BitConverter.GetBytes(part.Length));
            hash.AppendData(part);
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
