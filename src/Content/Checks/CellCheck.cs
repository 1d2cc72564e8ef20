using System.Globalization;

namespace Content.Checks;

/// <summary>
/// Whether a cell says what its field can hold. The game is lenient and takes what it can't read for nothing; whoever
/// wrote the cell wants to know.
/// </summary>
internal static class CellCheck
{
    /// <param name="isSigned">Whether it may lie below 0.</param>
    public static string? FindFault(Type type, string text, bool isSigned = false)
    {
        if (text == "")
            return null;
        if (type.IsArray)
            return CsvReadHelper.Elements(text.Replace("(", "").Replace(")", ""), '{', '}')
                .Select(part => FindFault(type.GetElementType()!, part, isSigned)).FirstOrDefault(fault => fault != null);
        if (type.IsEnum)
            return Enum.GetNames(type).Contains(text.Trim()) ? null : $"'{text}' is no {type.Name}";
        string? fault = Type.GetTypeCode(type) switch
        {
            TypeCode.Int16 => Whole(text, short.MinValue, short.MaxValue),
            TypeCode.UInt16 => Whole(text, ushort.MinValue, ushort.MaxValue),
            TypeCode.Byte => Whole(text, byte.MinValue, byte.MaxValue),
            TypeCode.Int32 => Whole(text, int.MinValue, int.MaxValue),
            TypeCode.Int64 => Whole(text, long.MinValue, long.MaxValue),
            TypeCode.Single or TypeCode.Double => IsNumber(text) ? null : $"'{text}' is no number",
            TypeCode.Boolean => bool.TryParse(text, out _) ? null : $"'{text}' is neither true nor false",
            // Vectors.
            TypeCode.Object when type.Namespace == nameof(System) + ".Numerics" =>
                CsvReadHelper.Elements(text, '(', ')').FirstOrDefault(part => !IsNumber(part)) is { } part ? $"'{part}' is no number" : null,
            _ => null,
        };
        return fault ?? (!isSigned && type.IsPrimitive && text.TrimStart().StartsWith('-') ? $"{text.Trim()} lies below 0" : null);
    }

    private static string? Whole(string text, long least, long most)
    {
        if (!long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long number))
            return $"'{text}' is no whole number";
        return number < least || number > most ? $"{number} doesn't lie between {least} and {most}" : null;
    }

    private static bool IsNumber(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out _);
}
