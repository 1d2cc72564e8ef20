using System.IO.Compression;
using System.Text.RegularExpressions;

namespace Server.Contents;

/// <summary>Large drawings, each of which has a page of its own among the packed images.</summary>
internal static partial class PackedPictures
{
    private const string ENDING = ".png";

    /// <summary>Null when there is no such drawing.</summary>
    /// <param name="name">As a file of its own would be called.</param>
    public static byte[]? Read(string content, string name)
    {
        using ZipArchive images = ZipFile.OpenRead(Path.Combine(content, "assetbundles", "images"));
        if (images.Entries.FirstOrDefault(entry => Print().Replace(entry.Name, ENDING) == name) is not { } page)
            return null;
        byte[] bytes = new byte[page.Length];
        using Stream stream = page.Open();
        stream.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>Pages carry a print of what is on them.</summary>
    [GeneratedRegex(@"_[0-9a-f]{8}\.png$")]
    private static partial Regex Print();
}
