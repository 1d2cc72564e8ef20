using System.Buffers;
using System.Buffers.Binary;
using System.Text;

namespace Content.Checks;

/// <summary>Files that were cut off, written by a program that doesn't know UTF-8, or with another keyboard.</summary>
internal static class FileCheck
{
    private const int OGG_HEADER = 27;
    private const byte OGG_LAST_PAGE = 4;

    private static readonly string[] Texts = [".csv", ".xml", ".json", ".smi", ".prefab", ".txt"];

    /// <summary>Cyrillic and Greek letters that nobody can tell from English ones, but that make another name or code.</summary>
    private static readonly SearchValues<char> Doubles = SearchValues.Create("АВЕКМНОРСТУХаеорсухі" + "ΑΒΕΖΗΙΚΜΝΟΡΤΥΧο");

    private static readonly UTF8Encoding Strict = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    public static IEnumerable<ContentProblem> Run(IEnumerable<ContentItem> items) => items.Select(Check).OfType<ContentProblem>();

    public static ContentProblem? Check(ContentItem item)
    {
        string kind = Path.GetExtension(item.Name);
        if (Texts.Contains(kind))
            return FindFault(item.Bytes) is var (line, fault) ? new ContentProblem(item.Source, line, fault) : null;
        bool isWhole = kind switch
        {
            ".ogg" => IsWholeOgg(item.Bytes),
            ".mp4" => IsWholeMp4(item.Bytes),
            _ => true,
        };
        return isWhole ? null : new ContentProblem(item.Source, 0, "is broken or breaks off");
    }

    private static (int Line, string Fault)? FindFault(byte[] bytes)
    {
        try
        {
            string text = Strict.GetString(bytes);
            int foreign = text.AsSpan().IndexOfAny(Doubles);
            return foreign < 0 ? null : (1 + text.AsSpan(0, foreign).Count('\n'), $"'{text[foreign]}' only looks like an English letter: type it anew");
        }
        catch (DecoderFallbackException error)
        {
            return (1 + bytes.AsSpan(0, error.Index).Count((byte)'\n'), "isn't written in UTF-8");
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
