/*
 * Reads and writes dictionaries as JSON in a form chosen by the key type. The factory makes one
 * nested converter for each pair of key and value types; enum keys are written as property names,
 * other keys as a list of pairs. Reading takes the list for both, and the object only for enum
 * keys.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Puzzle.Levels;

/// <summary>
/// Maps in level files. Those by number are lists of "Key" and "Value"; those by name are objects, but may be lists too.
/// </summary>
internal sealed class KeyValueMapConverter : JsonConverterFactory
{
    /// <summary>
    /// Only Dictionary itself is taken, not its interfaces or derived classes.
    /// </summary>
    public override bool CanConvert(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>);

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Converter<,>).MakeGenericType(type.GetGenericArguments()))!;

    private sealed class Converter<TKey, TValue> : JsonConverter<Dictionary<TKey, TValue>> where TKey : notnull
    {
        private static readonly bool HasNames = typeof(TKey).IsEnum;

        public override Dictionary<TKey, TValue> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            Dictionary<TKey, TValue> map = [];
            if (reader.TokenType == JsonTokenType.StartArray)
            {
                // A key that comes twice keeps its last value, here and in the object form.
                foreach (Pair pair in JsonSerializer.Deserialize<List<Pair>>(ref reader, options)!)
                    map[pair.Key] = pair.Value;
                return map;
            }
            if (!HasNames || reader.TokenType != JsonTokenType.StartObject)
                throw new JsonException("A map by number is a list of \"Key\" and \"Value\".");
            while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
            {
                // TryParse minds upper and lower case, and also accepts a number in quotes.
                if (!Enum.TryParse(typeof(TKey), reader.GetString(), out object? key))
                    throw new JsonException($"{reader.GetString()} is no {typeof(TKey).Name}.");
                // Steps from the name to its value. Deserialize stops on the value's last token,
                // so the loop's own Read finds the next name or the end.
                reader.Read();
                map[(TKey)key] = JsonSerializer.Deserialize<TValue>(ref reader, options)!;
            }
            return map;
        }

        public override void Write(Utf8JsonWriter writer, Dictionary<TKey, TValue> map, JsonSerializerOptions options)
        {
            if (!HasNames)
            {
                JsonSerializer.Serialize(writer, map.Select(it => new Pair(it.Key, it.Value)), options);
                return;
            }
            writer.WriteStartObject();
            foreach (var (key, value) in map)
            {
                writer.WritePropertyName(key.ToString()!);
                JsonSerializer.Serialize(writer, value, options);
            }
            writer.WriteEndObject();
        }

        /// <summary>
        /// Its property names are the "Key" and "Value" of the files, so renaming them changes the
        /// format.
        /// </summary>
        private sealed record Pair(TKey Key, TValue Value);
    }
}
