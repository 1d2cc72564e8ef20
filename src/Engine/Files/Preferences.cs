using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Files;

/// <summary>
/// Small lasting values by key: whole numbers, numbers and texts. All are in one file, which is written
/// at the end of a frame that changed something.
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
    private readonly Dictionary<string, object> values = [];
    private readonly string? path;
    private bool changed;

    public Preferences()
    {
        if (!app.Storage.IsLasting)
            return;
        path = Path.Combine(app.Storage.Persistent, "preferences.json");
        if (!TryRead(path))
            path = null;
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

    public void Delete(string key)
    {
        if (values.Remove(key))
            Changed();
    }

    /// <summary>Writes at once what has changed. A failure is logged, and the next change tries again.</summary>
    public void Save()
    {
        if (!changed || path == null)
            return;
        changed = false;
        try
        {
            SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(values, Format));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            changed = true;
            Log.Error($"The settings were not saved: {error.Message}");
        }
    }

    public void Dispose() => Save();

    private void Put(string key, object value)
    {
        values[key] = value;
        Changed();
    }

    private void Changed()
    {
        changed = true;
        if (path != null)
            app.AtFrameEnd(this, Save);
    }

    /// <summary>False when the file can neither be read nor put out of the way; it is then never written.</summary>
    private bool TryRead(string file)
    {
        if (!File.Exists(file))
            return true;
        try
        {
            using JsonDocument document = JsonDocument.Parse(File.ReadAllBytes(file));
            foreach (JsonProperty entry in document.RootElement.EnumerateObject())
                Read(entry, file);
            return true;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            values.Clear();
            string aside = $"{file}.{DateTime.UtcNow:yyyyMMdd-HHmmss}.broken";
            Log.Error($"The settings in {file} can't be read and are kept as {aside}: {error.Message}");
            return TryMove(file, aside);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The settings in {file} can't be opened: {error.Message}");
            return false;
        }
    }

    private void Read(JsonProperty entry, string file)
    {
        if (entry.Value.ValueKind == JsonValueKind.String)
            values[entry.Name] = entry.Value.GetString()!;
        else if (entry.Value.ValueKind != JsonValueKind.Number)
            Log.Warn($"{file}: '{entry.Name}' is neither number nor text and is left out");
        else if (entry.Value.TryGetInt32(out int whole))
            values[entry.Name] = whole;
        else
            values[entry.Name] = entry.Value.GetSingle();
    }

    private static bool TryMove(string file, string aside)
    {
        try
        {
            File.Move(file, aside);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{file} can't be moved: {error.Message}");
            return false;
        }
    }
}
