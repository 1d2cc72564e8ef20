/*
 * Parse picks a way to read a text by the wanted type: strings, bools, enums, vectors, numbers and
 * lists are handled here, and other types through a public static Parse method found by
 * reflection. A text that doesn't fit ends in a FormatException with a readable message, which the
 * template builder turns into a reported problem. Lists are split first and each part goes through
 * Parse again; MakeList then builds the array or list, also for callers that already have the
 * items.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Engine.Templates;

/// <summary>Turns the texts of content files into values of a member's type.</summary>
public static class Values
{
    /// <summary>
    /// Types without a parser are remembered as null, so the reflection search is not repeated for
    /// them either.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, MethodInfo?> Parsers = new();

    /// <summary>The value, or an exception that says what is wrong with the text.</summary>
    public static object? Parse(Type type, string text)
    {
        Type plain = Nullable.GetUnderlyingType(type) ?? type;
        // Only a nullable value type differs from its plain type, so an empty text means null
        // there and is judged by the plain type's rules everywhere else.
        if (plain != type && text.Length == 0)
            return null;
        if (plain == typeof(string))
            return text;
        if (plain == typeof(bool))
            return text switch { "true" or "1" => true, "false" or "0" => false, _ => throw Wrong(text, "true or false") };
        // Bars join flags: "Left|Top" is handed on as "Left,Top", which the enum parser combines.
        // The message lists at most twelve names.
        if (plain.IsEnum)
            return Enum.TryParse(plain, text.Replace('|', ','), ignoreCase: true, out object? value)
                ? value
                : throw Wrong(text, $"one of {string.Join(", ", Enum.GetNames(plain).Take(12))}");
        if (plain == typeof(Vector2))
            return ParseVector(text);
        if (plain.IsPrimitive || plain == typeof(decimal))
            return ParseNumber(plain, text);
        if (ElementOf(plain) is { } element)
            return ParseList(plain, element, text);
        if (Parsers.GetOrAdd(plain, FindParser) is { } parser)
            return Call(parser, text);
        throw new FormatException($"a {plain.Name} can't be written in a template");
    }

    /// <summary>The type of the elements of an array or list; null for other types.</summary>
    public static Type? ElementOf(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;
    }

    /// <summary>The parts of a written list: separated by bars, or else by spaces.</summary>
    public static string[] Split(string text) => text.Contains('|')
        ? text.Split('|', StringSplitOptions.TrimEntries)
        : text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public static object MakeList(Type type, Type element, IReadOnlyList<object?> items)
    {
        var array = Array.CreateInstance(element, items.Count);
        for (int i = 0; i < items.Count; i++)
            array.SetValue(items[i], i);
        // For an array the typed array is the result itself; a List is created empty and filled in
        // the same order.
        if (type.IsArray)
            return array;
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (object? item in items)
            list.Add(item);
        return list;
    }

    /// <summary>
    /// For floats "1,2 3" gives three numbers, while for vectors "1,2 3,4" is split at the space
    /// only and gives two.
    /// </summary>
    private static object ParseList(Type type, Type element, string text)
    {
        // Plain numbers may stand between commas too; a vector's own commas stay with it.
        string[] parts = element.IsPrimitive ? text.Split([' ', ',', '|'], StringSplitOptions.RemoveEmptyEntries) : Split(text);
        return MakeList(type, element, [.. parts.Select(part => Parse(element, part))]);
    }

    /// <summary>With a point, never a comma: "1,5" must not pass for fifteen.</summary>
    internal static bool TryNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    /// <summary>The number, or an exception that says what is wrong with the text.</summary>
    internal static float Number(string text) => TryNumber(text, out float number) ? number : throw Wrong(text, "a number");

    private static object ParseNumber(Type type, string text)
    {
        if (type == typeof(float))
            return Number(text);
        try
        {
            // A number too large for its type, such as 300 for a byte, overflows and is reported
            // like a text that is no number.
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            throw Wrong(text, "a number");
        }
    }

    private static Vector2 ParseVector(string text)
    {
        string[] parts = text.Split(',', StringSplitOptions.TrimEntries);
        // A single number fills both axes, because the first part is then also the last: "2" gives
        // (2, 2). Three or more parts are refused.
        if (parts.Length is 1 or 2
            && TryNumber(parts[0], out float x) && TryNumber(parts[^1], out float y))
            return new Vector2(x, y);
        throw Wrong(text, "two numbers such as 12,-5");
    }

    /// <summary>
    /// A Parse that takes only the text is preferred; the one with a format provider is called with
    /// the invariant culture, so the machine's language doesn't change the result.
    /// </summary>
    private static MethodInfo? FindParser(Type type) =>
        type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)])
        ?? type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string), typeof(IFormatProvider)]);

    private static object? Call(MethodInfo parser, string text)
    {
        try
        {
            return parser.Invoke(null, parser.GetParameters().Length == 1 ? [text] : [text, CultureInfo.InvariantCulture]);
        }
        catch (TargetInvocationException error)
        {
            // Reflection wraps what the parser throws, so the inner message is taken out and
            // passed on as a FormatException, the only kind the builder catches.
            throw new FormatException($"'{text}': {error.InnerException?.Message}");
        }
    }

    private static FormatException Wrong(string text, string wanted) => new($"'{text}' should be {wanted}");
}
