using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Shell;

/// <summary>Reads texts and records from the content, and writes records to files.</summary>
public static class FileUtils
{
    private static readonly JsonSerializerOptions JsonOptions = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        WriteIndented = true,
        Converters = { new JsonStringEnumConverter() },
    };

    /// <summary>A reader of an asset, or of a file when it isn't one; null when it can't be opened.</summary>
    public static StreamReader? CreateStreamReader(string filePath, Encoding encoding, bool bundle = true)
    {
        try
        {
            return bundle
                ? Open(ResourcesManager.Load<byte[]>(filePath, bundle: true), encoding)
                : new StreamReader(filePath, encoding);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>
    /// A record of the content, or of a file. Throws when it is missing or anything in it doesn't fit.
    /// </summary>
    public static T LoadJsonFile<T>(string path, bool bundle = true)
    {
        using StreamReader reader = CreateStreamReader(path, Encoding.UTF8, bundle) ?? throw new FileNotFoundException(null, path);
        return Read<T>(reader, path);
    }

    /// <summary>A record that came with the game, or null when it is missing or broken.</summary>
    public static T? LoadJsonResource<T>(string path) where T : class
    {
        using StreamReader? reader = Open(ResourcesManager.Load<byte[]>(path, bundle: false), Encoding.UTF8);
        try
        {
            return reader == null ? null : Read<T>(reader, path);
        }
        catch (InvalidDataException error)
        {
            Log.Error(error.Message);
            return null;
        }
    }

    /// <summary>Throws when a text isn't a record of this type, or holds anything that the record lacks.</summary>
    public static void CheckJson(string text, Type type) => JsonSerializer.Deserialize(text, type,
        new JsonSerializerOptions(JsonOptions) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow });

    public static void SaveJsonFile<T>(string path, T record) =>
        SafeFile.Write(path, JsonSerializer.Serialize(record, JsonOptions) + "\n");

    private static StreamReader? Open(byte[]? bytes, Encoding encoding) =>
        bytes == null ? null : new StreamReader(new MemoryStream(bytes), encoding);

    private static T Read<T>(StreamReader reader, string path)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(reader.ReadToEnd(), JsonOptions) ?? throw new JsonException("holds nothing");
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"{path}: {error.Message}", error);
        }
    }
}
