using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Game.Puzzle.Goals;

namespace Game.Puzzle.Levels;

/// <summary>
/// Reads and writes the files of levels. A record names its class in "$type"; only tiles, spawners and goals of the game
/// can be named there, each in its own place, so that no file decides what else the game creates.
/// </summary>
public static class LevelFile
{
    private const string TYPE_PREFIX = "Tessarine.Game.Common.";

    private static readonly Type[] Families = [typeof(LevelTile), typeof(LevelSpawner), typeof(Goal)];

    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowOutOfOrderMetadataProperties = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.Never,
        Converters = { new KeyValueMapConverter(), new JsonStringEnumConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { ListKinds } },
    };

    /// <summary>The level of a map id. Fails when the content lacks it or the file is broken.</summary>
    public static Level Load(int mapId)
    {
        string path = $"levels/{mapId}.json";
        string text = App.Current.Assets.Load<string>(path) ?? throw new FileNotFoundException($"There is no level {path}");
        try
        {
            Level level = Read(text);
            level.id = mapId;
            level.CheckGoalsBaseId();
            return level;
        }
        catch (JsonException cause)
        {
            throw new InvalidDataException($"{path} is no level: {cause.Message}", cause);
        }
    }

    public static Level Read(string json)
    {
        try
        {
            return JsonSerializer.Deserialize<Level>(json, Options) ?? throw new JsonException("The file is empty.");
        }
        catch (NotSupportedException cause)
        {
            // A goal that doesn't say which one it is.
            throw new JsonException(cause.Message, cause);
        }
    }

    public static string Write(Level level) => JsonSerializer.Serialize(level, Options);

    private static void ListKinds(JsonTypeInfo info)
    {
        if (!Families.Contains(info.Type))
            return;
        Type[] kinds = [.. info.Type.Assembly.GetTypes().Where(type => type.IsAssignableTo(info.Type) && !type.IsAbstract)];
        if (kinds.Length == 0)
            return;
        info.PolymorphismOptions = new JsonPolymorphismOptions
        {
            TypeDiscriminatorPropertyName = "$type",
            UnknownDerivedTypeHandling = JsonUnknownDerivedTypeHandling.FailSerialization,
        };
        foreach (Type kind in kinds)
            info.PolymorphismOptions.DerivedTypes.Add(new JsonDerivedType(kind, TYPE_PREFIX + kind.Name));
    }
}
