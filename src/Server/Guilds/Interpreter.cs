using System.Text.Json;
using System.Web;
using Server.Contents;
using Server.Player;

namespace Server.Guilds;

/// <summary>
/// Translates what is often said on guilds' boards. It is asked and answers as translation services on the web do, but
/// nothing leaves the town.
/// </summary>
/// <param name="content">The folder of the town's own tables.</param>
internal sealed class Interpreter(string content, Action<string> log)
{
    public const string ADDRESS = "/translate";

    private const int LONGEST = 16 * 1024;

    private readonly Lazy<IReadOnlyList<ChatLine>> lines = new(() => WorldTables.ReadOwn<ChatLine>(content, log));

    /// <param name="address">Names the language that is wanted: "to=ko".</param>
    /// <param name="body">A list of objects with a "Text" each.</param>
    public Reply Answer(Uri address, byte[] body)
    {
        int language = Array.IndexOf(Callings.Languages, HttpUtility.ParseQueryString(address.Query)["to"]);
        if (body.Length > LONGEST || language < 0 || ReadTexts(body) is not { Length: > 0 } texts)
            return Refuse(400, "This isn't understood.");
        TranslationResult?[] results = [.. texts.Select(text => Translate(text, language))];
        return Array.TrueForAll(results, it => it != null) ? new Reply(200, JsonSerializer.SerializeToUtf8Bytes(results)) : Refuse(404, "Nobody knows this line.");
    }

    private TranslationResult? Translate(string text, int language)
    {
        string said = Phrases.Fold(text);
        foreach (ChatLine line in lines.Value)
        {
            if (said != "" && Array.IndexOf(line.Folded, said) is >= 0 and var spoken)
                return new TranslationResult
                {
                    DetectedLanguage = new DetectedLanguage { Language = Callings.Languages[spoken], Score = 1 },
                    Translations = [new Translation { Text = line.In(language), To = Callings.Languages[language] }],
                };
        }
        return null;
    }

    private static string[] ReadTexts(byte[] body)
    {
        try
        {
            return [.. (JsonSerializer.Deserialize<Asked[]>(body) ?? []).Select(it => it?.Text ?? "")];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    private static Reply Refuse(int status, string message) =>
        new(status, JsonSerializer.SerializeToUtf8Bytes(new { error = new { code = status * 1000, message } }));

    private sealed record Asked(string? Text);
}
