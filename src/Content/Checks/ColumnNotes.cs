using System.Collections.Concurrent;
using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Content.Checks;

/// <summary>
/// What the comments on fields say of the columns and settings that fill them. Whoever tunes the game reads them there, and
/// the compiler lays them beside each library.
/// </summary>
internal static partial class ColumnNotes
{
    public const string UNREAD = "Nothing reads it";

    /// <summary>These mean the same in every table.</summary>
    private static readonly HashSet<string> Plain =
    [
        "index", "name", "desc", "text", "icon", "price", "item", "count", "itemId", "itemCount", "rewardId", "rewardCount",
    ];

    private static readonly HashSet<string> Little = ["a", "an", "the", "of", "its", "for", "is"];
    private static readonly ConcurrentDictionary<Assembly, Dictionary<string, string>> Comments = [];

    /// <summary>What is said of a field, or of the kind of value that it takes.</summary>
    public static string? Of(FieldInfo field) => Find(field.DeclaringType!, $"F:{field.DeclaringType!.FullName}.{field.Name}")
        ?? (field.FieldType.IsEnum ? Find(field.FieldType, $"T:{field.FieldType.FullName}") : null);

    /// <summary>Whether it is only there because its name was given. The tests hold the comments to that.</summary>
    public static bool IsUnread(FieldInfo field) => Of(field)?.Contains(UNREAD, StringComparison.Ordinal) is true;

    /// <summary>Whether somebody who sees only the table would be left to guess.</summary>
    public static string? FindFault(FieldInfo field) => FindFault(field.Name, Of(field)) is { } fault
        ? $"{fault} on {field.DeclaringType!.Name}.{field.Name}" : null;

    public static string? FindFault(string name, string? note) =>
        note == null ? (Plain.Contains(name) ? null : "a comment is missing")
        : Words(note).Except(Words(name)).Any(word => !Little.Contains(word)) ? null
        : "only the name is repeated in the comment";

    private static string? Find(Type owner, string name) => Comments.GetOrAdd(owner.Assembly, Read).GetValueOrDefault(name.Replace('+', '.'));

    private static Dictionary<string, string> Read(Assembly library) =>
        XDocument.Load(Path.ChangeExtension(library.Location, ".xml")).Descendants("member").Where(member => member.Element("summary") != null)
            .ToDictionary(member => (string)member.Attribute("name")!, member => string.Concat(member.Element("summary")!.Nodes().Select(Tell)).Trim());

    private static string Tell(XNode part) => part is XElement link ? (string?)link.Attribute("cref") ?? link.Value : part.ToString();

    private static IEnumerable<string> Words(string text) => Word().Matches(text).Select(word => word.Value.ToLowerInvariant());

    [GeneratedRegex("[A-Z]?[a-z]+|[A-Z]+|[0-9]+")]
    private static partial Regex Word();
}
