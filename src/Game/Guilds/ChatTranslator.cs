/*
 * Translates lines of text through a web service and keeps the results in memory and in a file.
 * Translate answers from memory if it can; otherwise the line joins a queue, from which AskOn
 * starts requests up to a limit. Each Ask frees its place when it ends and calls AskOn again, so
 * the queue drains by itself. Load and Save carry the memory between sessions, tied to the
 * language it was made for.
 */
using System.Text.Json;

namespace Game.Guilds;

/// <summary>A line in the game's language.</summary>
/// <param name="Time">When it was translated, in server seconds.</param>
public sealed record TranslatedMsg(string Msg, long Time);

/// <summary>Lets the town translate what others write, a few lines at a time, and remembers it for a month.</summary>
public sealed class ChatTranslator : Component
{
    private const int MOST_AT_ONCE = 3;
    private const float TIME_OUT = 10;
    /// <summary>
    /// In seconds, 2,592,000 in all, to match the server time in TranslatedMsg.
    /// </summary>
    private const long KEPT = 30 * 24 * 60 * 60;

    private static readonly JsonSerializerOptions AnyCase = new() { PropertyNameCaseInsensitive = true };
    private static readonly Dictionary<string, string> Headers = new() { ["Content-Type"] = "application/json" };

    private readonly Queue<(string Text, Action<string> Told)> waiting = [];
    private Dictionary<string, TranslatedMsg> mTranslatedMsg = [];
    private int mTranslatingCount;

    /// <summary>
    /// Without the configuration the comparison with null is false, so nothing is offered.
    /// </summary>
    public static bool IsOffered => GameTableManager.Instance.ContentsConf?.translateOnOff > 0;

    private static string Notes => Path.Combine(App.Current.Storage.Persistent, "translator.json");
    private static long Now => UserManager.Instance.GetCurrentServerTimeLong();

    /// <summary>Tells what a line means, at once if it is known. What nobody can translate is never told.</summary>
    public void Translate(string text, Action<string> told)
    {
        // Here told runs before Translate returns; for a new line it runs later, from Ask. An
        // empty line is neither queued nor told.
        if (mTranslatedMsg.TryGetValue(text, out TranslatedMsg? known))
            told(known.Msg);
        else if (text != "")
            waiting.Enqueue((text, told));
        AskOn();
    }

    /// <summary>Whoever asked before doesn't want to know any more.</summary>
    public void DropWaiting() => waiting.Clear();

    /// <summary>Remembers what was translated before, unless the game spoke another language then.</summary>
    public void Load()
    {
        mTranslatingCount = 0;
        mTranslatedMsg = [];
        // The file holds no language of its own, so the saved tag decides whether its lines still
        // fit. On a mismatch the memory stays empty.
        if (LocalPrefs.GetStringFromKey(LocalPrefs.PREFS_SAVE_CHAT_LANGUAGE) != LocailManager.Instance.GetTag() || !File.Exists(Notes))
            return;
        try
        {
            mTranslatedMsg = JsonSerializer.Deserialize<Dictionary<string, TranslatedMsg>>(File.ReadAllText(Notes)) ?? [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warn($"What was translated before can't be read: {error.Message}");
        }
    }

    public void Save()
    {
        // With nothing in memory the file and the saved tag stay untouched.
        if (mTranslatedMsg.Count == 0)
            return;
        try
        {
            // Age is checked only here: a line from time 1,000,000 is written while the clock is
            // below 3,592,000. Older ones stay usable in memory.
            SafeFile.Write(Notes, JsonSerializer.Serialize(mTranslatedMsg.Where(it => it.Value.Time + KEPT > Now).ToDictionary()));
            // Written after the file, so that a failed write doesn't mark old notes with the new
            // language.
            LocalPrefs.SetStringFromKey(LocalPrefs.PREFS_SAVE_CHAT_LANGUAGE, LocailManager.Instance.GetTag());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"What was translated can't be kept: {error.Message}");
        }
    }

    private void AskOn()
    {
        // With five lines queued and none running, three start and two wait. The count rises
        // inside Ask, so the limit relies on Run entering it at once.
        while (mTranslatingCount < MOST_AT_ONCE && waiting.TryDequeue(out var next))
            Run(Ask(next.Text, next.Told));
    }

    private IEnumerator<Wait> Ask(string text, Action<string> told)
    {
        mTranslatingCount++;
        string address = $"{WebManager.Instance.mHostURL}/translate?api-version=3.0&to={LocailManager.Instance.GetTag()}";
        using HttpRequest request = App.Http.Post(address, JsonSerializer.SerializeToUtf8Bytes(new[] { new { Text = text } }), TIME_OUT, Headers);
        yield return Wait.Until(() => request.Finished);
        // Given back whatever the outcome, or failed requests would use up the places for good.
        mTranslatingCount--;
        // A failure is not remembered, so the same line can be asked about again.
        if (request.Outcome == HttpOutcome.Done && Read(request.Data) is { } meaning)
        {
            mTranslatedMsg[text] = new TranslatedMsg(meaning, Now);
            told(meaning);
        }
        AskOn();
    }

    private static string? Read(byte[] answer)
    {
        try
        {
            // Takes the first translation of the first result and ignores any others. An empty
            // array at either level gives null, as malformed JSON does.
            return JsonSerializer.Deserialize<TranslationResult[]>(answer, AnyCase) is [{ Translations: [var first, ..] }, ..] ? first.Text : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
