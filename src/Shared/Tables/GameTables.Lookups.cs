using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Shared.Tables;

// Rows by their type and key. Nothing here reports anything: a missing table or row shows in the result.
// Rows that are classes are shared, the others are copies.
public partial class GameTables
{
    /// <summary>The table itself, not a copy.</summary>
    public Dictionary<int, T>? FindTable<T>() =>
        FindTable(typeof(T)) as Dictionary<int, T>;

    public bool FindData<T>(int index, [MaybeNullWhen(false)] out T row)
    {
        if (FindTable<T>() is { } table)
            return table.TryGetValue(index, out row);
        row = default;
        return false;
    }

    public T? FindNullableData<T>(int index) where T : struct =>
        FindTable<T>() is { } table && table.TryGetValue(index, out T row) ? row : null;

    /// <summary>Whether the row exists. Key 0 stands for none, even where a table has such a row.</summary>
    public bool ContainsKey<T>(int index) => index != 0 && FindTable<T>() is { } table && table.ContainsKey(index);

    public bool IsLoadedTable<T>([NotNullWhen(true)] out Dictionary<int, T>? table) => (table = FindTable<T>()) != null;

    /// <summary>Whether a row exists whose type is known only when the game runs.</summary>
    public bool ContainsKey(Type row, int index) =>
        index != 0 && FindTable(row) is IDictionary table && table.Contains(index);

    private object? FindTable(Type row) =>
        mTableMap.TryGetValue(row, out object? table) ? table : unread.TryGetValue(row, out var waiting) ? waiting.Value : null;

    /// <summary>Empties a table, so that the next load fills it anew.</summary>
    public void ClearTextTable<T>() => FindTable<T>()?.Clear();

    /// <summary>The rows of a table in the order of the file, none without the table.</summary>
    public IEnumerable<T> Rows<T>() => FindTable<T>()?.Values ?? Enumerable.Empty<T>();
}
