using System.Diagnostics.CodeAnalysis;

namespace Game.Tables;

// Rows by their type and key, for whoever doesn't know whether there are tables yet.
public sealed partial class GameTableManager
{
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
}
