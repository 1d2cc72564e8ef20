using System.Diagnostics.CodeAnalysis;

namespace Game.Tables;

// Rows by their type and key. Nothing here loads or reports anything: a missing table or row shows in the result.
// Rows that are classes are shared, the others are copies.
public sealed partial class GameTableManager
{
    /// <summary>The table itself, not a copy.</summary>
    public Dictionary<int, T>? FindTable<T>() =>
        mTableMap.TryGetValue(typeof(T), out object? table) ? table as Dictionary<int, T> : null;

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

    public static bool GetData<T>(int index, [MaybeNullWhen(false)] out T row)
    {
        if (IsInstance())
            return Instance.FindData(index, out row);
        row = default;
        return false;
    }

    public static T? GetNullableData<T>(int index) where T : struct =>
        IsInstance() ? Instance.FindNullableData<T>(index) : null;

    public static bool IsContainsData<T>(int index) => IsInstance() && Instance.ContainsKey<T>(index);

    public static bool IsContainsTable<T>() => IsInstance() && Instance.mTableMap.ContainsKey(typeof(T));

    /// <summary>Empties a table, so that the next load fills it anew.</summary>
    public void ClearTextTable<T>() => FindTable<T>()?.Clear();
}
