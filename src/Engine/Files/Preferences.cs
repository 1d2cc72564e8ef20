namespace Engine.Files;

/// <summary>
/// Small lasting values by key: whole numbers, numbers and texts. All are in one file, which is written
/// at the end of a frame that changed something. Copies of the program may share it: each writes only its own changes.
/// </summary>
public sealed class Preferences : IDisposable
{
    private readonly App app = App.Current;
    private readonly SettingsFile? file;
    private Dictionary<string, object> values = [];

    /// <summary>What the file doesn't hold yet: from the value that lies there to the one that should, or none.</summary>
    private readonly Dictionary<string, Func<object?, object?>> changes = [];

    /// <summary>The settings can't be read now, and saving would put poorer ones in their place.</summary>
    private readonly bool isShut;
    private Task? writing;
    private bool isFailing;

    public Preferences()
    {
        if (!app.Storage.IsLasting)
            return;
        file = new SettingsFile(Path.Combine(app.Storage.Persistent, "preferences.json"));
        try
        {
            values = file.Open();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The settings in {file.Path} can't be opened, and none will be saved: {error.Message}");
            isShut = true;
        }
    }

    /// <summary>Raised when changes can't be written, once until they can again. The player would lose them with the program's end.</summary>
    public Signal Unsaved { get; } = new();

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
        writing?.Wait();
        if (changes.Count == 0 || file == null)
            return;
        try
        {
            if (isShut)
                throw new IOException("they couldn't be read");
            Adopt(file.Write(changes, values), [.. changes]);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Fail(error);
        }
    }

    public void Dispose() => Save();

    private void Put(string key, object value) => Change(key, _ => value);

    private void Change(string key, Func<object?, object?> change)
    {
        SettingsFile.Apply(change, key, values);
        if (file == null)
            return;
        changes[key] = change;
        app.AtFrameEnd(this, SaveAside);
    }

    /// <summary>No picture waits for the disk, which may take longer than a frame.</summary>
    private void SaveAside()
    {
        if (app.IsHeadless || isShut)
        {
            Save();
            return;
        }
        if (writing is { IsCompleted: false })
            return;
        KeyValuePair<string, Func<object?, object?>>[] batch = [.. changes];
        Dictionary<string, object> known = new(values);
        writing = Task.Run(() =>
        {
            try
            {
                Dictionary<string, object> all = file!.Write(batch, known);
                app.Post(() => Adopt(all, batch));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                app.Post(() => Fail(error));
            }
        });
    }

    /// <summary>Takes over what is stored now, with what has changed since.</summary>
    private void Adopt(Dictionary<string, object> stored, KeyValuePair<string, Func<object?, object?>>[] written)
    {
        isFailing = false;
        foreach ((string key, Func<object?, object?> change) in written)
        {
            if (changes.GetValueOrDefault(key) == change)
                changes.Remove(key);
        }
        foreach ((string key, Func<object?, object?> change) in changes)
            SettingsFile.Apply(change, key, stored);
        values = stored;
        if (changes.Count > 0)
            app.AtFrameEnd(this, SaveAside);
    }

    private void Fail(Exception error)
    {
        // Once is enough: a folder that can't be written stays so for long.
        if (isFailing)
            return;
        isFailing = true;
        Log.Error($"The settings can't be saved in {file!.Path}: {error.Message}");
        Unsaved.Raise();
    }
}
