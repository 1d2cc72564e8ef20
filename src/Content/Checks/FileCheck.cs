using System.Buffers.Binary;
using System.Text;

namespace Content.Checks;

/// <summary>Files that were cut off, or written by a program that doesn't know UTF-8.</summary>
internal static class FileCheck
{
    private const int OGG_HEADER = 27;
    private const byte OGG_LAST_PAGE = 4;

    private static readonly string[] Texts = [".csv", ".xml", ".json", ".smi", ".prefab", ".txt"];
    private static readonly UTF8Encoding Strict = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    public static IEnumerable<ContentProblem> Run(IEnumerable<ContentItem> items) => items.Select(Check).OfType<ContentProblem>();

    public static ContentProblem? Check(ContentItem item)
    {
        string kind = Path.GetExtension(item.Name);
        if (Texts.Contains(kind))
            return FindBadLine(item.Bytes) is { } line ? new ContentProblem(item.Source, line, "isn't written in UTF-8") : null;
        bool isWhole = kind switch
        {
            ".ogg" => IsWholeOgg(item.Bytes),
            ".mp4" => IsWholeMp4(item.Bytes),
            _ => true,
        };
        return isWhole ? null : new ContentProblem(item.Source, 0, "is broken or breaks off");
    }

    private static int? FindBadLine(byte[] bytes)
    {
        try
        {
            Strict.GetCharCount(bytes);
            return null;
        }
        catch (DecoderFallbackException error)
        {
            return 1 + bytes.AsSpan(0, error.Index).Count((byte)'\n');
        }
    }

    /// <summary>Pages follow one another, and the last says that it is the last.</summary>
    private static bool IsWholeOgg(ReadOnlySpan<byte> file)
    {
        bool isLast = false;
        while (file.Length > 0)
        {
            if (file.Length < OGG_HEADER || !file.StartsWith("OggS"u8) || file.Length < OGG_HEADER + file[OGG_HEADER - 1])
                return false;
            int size = OGG_HEADER + file[OGG_HEADER - 1];
            foreach (byte segment in file[OGG_HEADER..size])
                size += segment;
            if (file.Length < size)
                return false;
            isLast = (file[5] & OGG_LAST_PAGE) != 0;
            file = file[size..];
        }
        return isLast;
    }

    /// <summary>Boxes follow one another, each with its size in front; the one with the index must be among them.</summary>
    private static bool IsWholeMp4(ReadOnlySpan<byte> file)
    {
        bool hasIndex = false;
        while (file.Length >= 8)
        {
            uint size = BinaryPrimitives.ReadUInt32BigEndian(file);
            if (size < 8 || size > file.Length)
                return false;
            hasIndex |= file[4..8].SequenceEqual("moov"u8);
            file = file[(int)size..];
        }
        return hasIndex && file.Length == 0;
    }
}
