using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Files;

/// <summary>
/// The file that preferences are kept in. The one before it is kept too, for the day on which the disk spoils the
/// newest. Any thread may use it.
/// </summary>
internal sealed class SettingsFile(string path)
{
    private const string FORMER = ".last";

    // One number that is none must not keep all other settings from being saved.
    private static readonly JsonSerializerOptions Format = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    public string Path => path;

    /// <summary>What was saved last, as far as it can be read.</summary>
    public Dictionary<string, object> Open() => File.Exists(path) ? Read() ?? ReadFormer() ?? [] : [];

    /// <summary>Changes what lies there, whoever wrote it since, and returns all that lies there then.</summary>
    /// <param name="changes">For each key, from the value that is stored to the one that should be, or none.</param>
    /// <param name="known">What to save when the file is gone or broken.</param>
    public Dictionary<string, object> Write(
        IEnumerable<KeyValuePair<string, Func<object?, object?>>> changes, Dictionary<string, object> known)
    {
        using IDisposable turn = SafeFile.TakeTurn(path);
        Dictionary<string, object> all = Read() ?? new(known);
        foreach ((string key, Func<object?, object?> change) in changes)
            Apply(change, key, all);
        SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(all, Format), former: path + FORMER);
        return all;
    }

    public static void Apply(Func<object?, object?> change, string key, Dictionary<string, object> to)
    {
        if (change(to.GetValueOrDefault(key)) is { } value)
            to[key] = value;
        else
            to.Remove(key);
    }

    /// <summary>Null when there is no file, or none that can be read; such a one is put out of the way.</summary>
    private Dictionary<string, object>? Read()
    {
        if (!File.Exists(path))
            return null;
        if (Parse(path, out string fault) is { } read)
            return read;
        string aside = $"{path}.{DateTime.UtcNow:yyyyMMdd-HHmmss}.broken";
        Log.Error($"The settings in {path} can't be read and are kept as {aside}: {fault}");
        File.Move(path, aside);
        return null;
    }

    /// <summary>Puts the file before the last one in the place of the one that turned out to be broken.</summary>
    private Dictionary<string, object>? ReadFormer()
    {
        string former = path + FORMER;
        if (!File.Exists(former) || Parse(former, out _) is not { } read)
            return null;
        Log.Warn($"The settings in {former} are used instead.");
        File.Copy(former, path);
        return read;
    }

    private static Dictionary<string, object>? Parse(string file, out string fault)
    {
        fault = "";
        try
        {
            // Read as text, since an editor may have put a mark of its own in front.
            using JsonDocument document = JsonDocument.Parse(File.ReadAllText(file));
            Dictionary<string, object> read = [];
            foreach (JsonProperty entry in document.RootElement.EnumerateObject())
                read[entry.Name] = Value(entry.Value);
            return read;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            fault = error.Message;
            return null;
        }
    }

    private static object Value(JsonElement entry) => entry.ValueKind switch
    {
        JsonValueKind.String => entry.GetString()!,
        JsonValueKind.Number => entry.TryGetInt32(out int whole) ? (object)whole : entry.GetSingle(),
        // Another version's business; it goes back as it came.
        _ => entry.Clone(),
    };
}
