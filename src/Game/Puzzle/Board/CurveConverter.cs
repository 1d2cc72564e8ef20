/*
 * Turns a JSON string into a Curve through Curve.Parse and reports malformed text as a
 * JsonException, the error type that JSON callers already handle; writing is refused.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Puzzle.Board;

/// <summary>Reads a curve as templates write it: "0:0 0.6:1.1 1:1".</summary>
public sealed class CurveConverter : JsonConverter<Curve>
{
    public override Curve Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        string text = reader.GetString() ?? "";
        try
        {
            return Curve.Parse(text);
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
        {
            // The parse error stays attached as the inner exception; other exception types pass
            // through unchanged.
            throw new JsonException($"\"{text}\" is no curve", error);
        }
    }

    public override void Write(Utf8JsonWriter writer, Curve value, JsonSerializerOptions options) =>
        throw new NotSupportedException("Curves are only read");
}
