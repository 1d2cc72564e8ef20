using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Files;

/// <summary>
/// Small lasting values by key: whole numbers, numbers and texts. All are in one file, which is written
/// at the end of a frame that changed something. Copies of the program may share it: each writes only its own changes.
/// </summary>
public sealed class Preferences : IDisposable
{
    // One number that is none must not keep all other settings from being saved.
    private static readonly JsonSerializerOptions Format = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    private readonly App app = App.Current;
    private readonly string? path;
    private Dictionary<string, object> values = [];

    /// <summary>What the file doesn't hold yet: from the value that lies there to the one that should, or none.</summary>
    private readonly Dictionary<string, Func<object?, object?>> changes = [];
    private bool isFailing;

    public Preferences()
    {
        if (!app.Storage.IsLasting)
            return;
        path = Path.Combine(app.Storage.Persistent, "preferences.json");
        try
        {
            values = Read(path) ?? values;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The settings in {path} can't be opened, and none will be saved: {error.Message}");
            path = null;
        }
    }

    public bool Has(string key) => values.ContainsKey(key);

    /// <summary>The whole number, or none when the key holds none.</summary>
    public int? Int(string key) => values.GetValueOrDefault(key) as int?;

    public float? Float(string key) => values.GetValueOrDefault(key) switch
    {
        float number => number,
        int number => number,
        _ => null,
    };

    public string? Text(string key) => values.GetValueOrDefault(key) as string;

    public void Set(string key, int value)
    {
        if (Int(key) != value)
            Put(key, value);
    }

    public void Set(string key, float value)
    {
        if (Float(key) != value)
            Put(key, value);
    }

    public void Set(string key, string value)
    {
        if (Text(key) != value)
            Put(key, value);
    }

    /// <summary>Sets a number that only grows, such as a record. The largest one stays, whichever copy of the program wrote it.</summary>
    public void Raise(string key, int value)
    {
        if (!(Int(key) >= value))
            Change(key, stored => stored is int known && known > value ? known : value);
    }

    public void Delete(string key)
    {
        if (Has(key))
            Change(key, _ => null);
    }

    /// <summary>Writes at once what has changed. A failure is logged, and the next change tries again.</summary>
    public void Save()
    {
        if (changes.Count == 0 || path == null)
            return;
        try
        {
            using IDisposable turn = SafeFile.TakeTurn(path);
            Dictionary<string, object> all = Read(path) ?? new(values);
            foreach ((string key, Func<object?, object?> change) in changes)
                Apply(change, key, all);
            SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(all, Format));
            values = all;
            changes.Clear();
            isFailing = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Once is enough: a folder that can't be written stays so for long.
            if (!isFailing)
                Log.Error($"The settings can't be saved in {path}: {error.Message}");
            isFailing = true;
        }
    }

    public void Dispose() => Save();

    private void Put(string key, object value) => Change(key, _ => value);

    private void Change(string key, Func<object?, object?> change)
    {
        Apply(change, key, values);
        if (path == null)
            return;
        changes[key] = change;
        app.AtFrameEnd(this, Save);
    }

    private static void Apply(Func<object?, object?> change, string key, Dictionary<string, object> to)
    {
        if (change(to.GetValueOrDefault(key)) is { } value)
            to[key] = value;
        else
            to.Remove(key);
    }

    /// <summary>Null when there is no file, or none that can be read; such a one is put out of the way.</summary>
    private static Dictionary<string, object>? Read(string file)
    {
        if (!File.Exists(file))
            return null;
        try
        {
            using JsonDocument document = JsonDocument.Parse(File.ReadAllBytes(file));
            Dictionary<string, object> read = [];
            foreach (JsonProperty entry in document.RootElement.EnumerateObject())
                read[entry.Name] = Value(entry.Value);
            return read;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            string aside = $"{file}.{DateTime.UtcNow:yyyyMMdd-HHmmss}.broken";
            Log.Error($"The settings in {file} can't be read and are kept as {aside}: {error.Message}");
            File.Move(file, aside);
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
