/*
 * Turns values into cell text and joins cells into a line. Vectors, quaternions and colors contain
 * commas themselves, so they are quoted to remain one cell.
 */
namespace Game.Tables;

/// <summary>Writes values in the forms that tables are read from.</summary>
public static class CSVBuilder
{
    /// <summary>
    /// Joins the values as they are, a null as an empty cell; text with commas must go through
    /// GetString first.
    /// </summary>
    public static string GetCsvLine(params object?[] values) => string.Join(',', values);
    public static string GetVector2(Vector2 vector) => GetString(Tuple(vector.X, vector.Y));
    /// <summary>
    /// Two vectors (1, 2) and (3, 4) give "{(1, 2),(3, 4)}", quotes included.
    /// </summary>
    public static string GetVector2List(IEnumerable<Vector2> vectors) =>
        GetString($"{{{string.Join(',', vectors.Select(vector => Tuple(vector.X, vector.Y)))}}}");
    public static string GetVector3(Vector3 vector) => GetString(Tuple(vector.X, vector.Y, vector.Z));
    public static string GetQuaternion(Quaternion turn) => GetString(Tuple(turn.X, turn.Y, turn.Z, turn.W));
    public static string GetColor(Color color) => GetString($"<{color.R}, {color.G}, {color.B}, {color.A}>");
    public static string GetString(string text) => $"\"{text}\"";

    private static string Tuple(params float[] numbers) => $"({string.Join(", ", numbers)})";
}
