using System.Text;
using System.Text.RegularExpressions;

namespace Game.Story.Movies;

/// <summary>A line of subtitles. It stays until the next one, which may be empty.</summary>
/// <param name="mPosType">0 below, 1 above.</param>
/// <param name="mFrame">Milliseconds from the film's start.</param>
public readonly record struct SubtitleSMI(short mPosType, long mFrame, string mContext);

/// <summary>Reads subtitles in the SAMI format, each language from its own folder.</summary>
public static partial class SmiLoader
{
    private const string ABOVE = "an8}";
    private const string CYAN = "[00ffff]";
    private const long NO_TIME = -1;

    // In the order of the folders that the configuration names.
    private static readonly LanguageType[] Languages =
    [
        LanguageType.Korean, LanguageType.English, LanguageType.Spanish, LanguageType.ChineseTraditional,
        LanguageType.ChineseSimplified, LanguageType.Portuguese, LanguageType.Vietnamese, LanguageType.Japanese,
    ];

    /// <summary>Subtitles that came with the game; null when the player's language has none.</summary>
    public static List<SubtitleSMI>? OpenFromResourceSMI(string? fileName) => Open(fileName, bundle: false);

    /// <summary>Subtitles of an episode; null when the player's language has none.</summary>
    public static List<SubtitleSMI>? OpenFromBundleSMI(string? fileName) => Open(fileName, bundle: true);

    /// <summary>The lines of a file, which is closed; null when it is none of this format.</summary>
    public static List<SubtitleSMI>? SMIParsing(TextReader? reader)
    {
        using (reader)
            return reader != null && ReadHeader(reader) ? ReadBody(reader) : null;
    }

    private static List<SubtitleSMI>? Open(string? fileName, bool bundle)
    {
        string[] folders = GameSceneManager.Instance.Configuration?.SubtitlesPath ?? [];
        int language = Array.IndexOf(Languages, LocailManager.Instance.GetLanguageCode());
        if (fileName.IsNullOrEmpty() || !folders.IsInOfRange(language))
            return null;
        string path = ResourceUtils.GetSubtitlesDataPath($"{folders[language]}/{fileName}");
        return ResourcesManager.Load<byte[]>(path, bundle) is { } file
            ? SMIParsing(new StreamReader(new MemoryStream(file), Encoding.UTF8))
            : null;
    }

    private static bool ReadHeader(TextReader file)
    {
        string? line = file.ReadLine();
        if (line != "<SAMI>")
            return false;
        while (line is not (null or "<BODY>"))
            line = file.ReadLine();
        return line != null;
    }

    private static List<SubtitleSMI> ReadBody(TextReader file)
    {
        List<SubtitleSMI> cues = [];
        string? line = file.ReadLine();
        while (line?.Contains("</BODY>") == false)
        {
            if (!line.Contains("<SYNC"))
            {
                line = file.ReadLine();
                continue;
            }
            int end = line.IndexOf('>');
            string tag = end < 0 ? line : line[..end];
            line = end < 0 ? "" : line[(end + 1)..];
            if (ReadTime(tag) is not NO_TIME and var time)
                cues.Add(ToCue(time, ReadText(file, ref line)));
        }
        return cues;
    }

    private static long ReadTime(string tag)
    {
        string[] parts = tag.Split('=');
        return parts.Length < 2 ? NO_TIME : long.TryParse(parts[1], out long time) ? time : 0;
    }

    /// <summary>Goes on up to the line that belongs to what follows.</summary>
    private static string ReadText(TextReader file, ref string? line)
    {
        StringBuilder text = new();
        for (; line?.Contains("</BODY>") == false; line = file.ReadLine())
        {
            if (line.Contains("<!"))
                continue;
            if (line.Contains("<SYNC"))
                break;
            text.Append(line);
        }
        return $"{text}";
    }

    private static SubtitleSMI ToCue(long time, string text)
    {
        bool isAbove = text.Contains(ABOVE);
        text = Break().Replace(text, "\n").Replace("&nbsp;", "", StringComparison.Ordinal);
        text = Mark().Replace(text, "");
        return new SubtitleSMI((short)(isAbove ? 1 : 0), time, isAbove ? CYAN + text : text);
    }

    [GeneratedRegex("<br */?>", RegexOptions.IgnoreCase)]
    private static partial Regex Break();

    /// <summary>Tags, and marks such as {\an8}. A sign for "less than" is neither.</summary>
    [GeneratedRegex(@"</?[a-z][^>]*>|\{?\\?an\d\}", RegexOptions.IgnoreCase)]
    private static partial Regex Mark();
}
