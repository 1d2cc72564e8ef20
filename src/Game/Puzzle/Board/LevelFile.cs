/*
 * Converts levels between JSON and objects with one shared set of serializer options. Load fetches
 * the text of a map's asset, passes it to Read and stamps the id, while Read and Write work on
 * bare strings. When the serializer builds its type information, ListKinds attaches the permitted
 * subclasses from Kinds to their base class.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Game.Puzzle.Goals;

namespace Game.Puzzle.Board;

/// <summary>
/// Reads and writes the files of levels. A record names its class in "$type"; only the classes listed here can be named,
/// so that no file decides what the game creates.
/// </summary>
public static class LevelFile
{
    /// <summary>
    /// Part of the stored format: a ColorTile is written as this prefix plus "ColorTile", so
    /// changing the prefix or renaming a listed class makes existing files unreadable.
    /// </summary>
    private const string TYPE_PREFIX = "Tessarine.Game.Common.";

    /// <summary>
    /// A new subclass must be entered under its base, or reading and writing it fails.
    /// </summary>
    private static readonly Dictionary<Type, Type[]> Kinds = new()
    {
        [typeof(LevelTile)] =
        [
            typeof(ColorTile), typeof(SpecialTile), typeof(RainbowTile), typeof(ObstacleTile), typeof(PartitionTile),
            typeof(HoleTile), typeof(TrainHeadTile), typeof(TrainRailTile), typeof(CollectTile),
            typeof(LockTransformTile), typeof(BucketTile),
        ],
        [typeof(LevelSpawner)] =
        [
            typeof(DynamicLevelSpawner), typeof(ColorLevelSpawner), typeof(AssignmentLevelSpawner),
            typeof(ClimbLevelSpawner), typeof(GeneratorLevelSpawner), typeof(RandomLevelSpawner),
            typeof(ProliferationLevelSpawner), typeof(TrainRailLevelSpawner),
        ],
        [typeof(Goal)] =
        [
        ],
    };

    /// <summary>
    /// "$type" may stand anywhere within its record, and comments in the JSON are skipped.
    /// </summary>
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
            // The requested id replaces whatever id the JSON carried.
            level.id = mapId;
            return level;
        }
        catch (JsonException cause)
        {
            throw new InvalidDataException($"{path} is no level: {cause.Message}", cause);
        }
    }

    /// <summary>
    /// The JSON text "null" deserializes to null; throwing JsonException here lets Load report it
    /// with the path, like a syntax error.
    /// </summary>
    public static Level Read(string json) =>
        JsonSerializer.Deserialize<Level>(json, Options) ?? throw new JsonException("The file is empty.");

    public static string Write(Level level) => JsonSerializer.Serialize(level, Options);

    private static void ListKinds(JsonTypeInfo info)
    {
        // Types that aren't keys of Kinds keep their default contract.
        if (!Kinds.TryGetValue(info.Type, out Type[]? kinds))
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
