using System.Collections;

namespace Game.Core.Extensions;

/// <summary>Changes and draws that leave a missing collection, or a missing item, alone.</summary>
public static class GenericExtensions
{
    public static bool AddIfNotContains<T>(this List<T>? to, T? from)
    {
        if (to == null || from is null || to.Contains(from))
            return false;
        to.Add(from);
        return true;
    }

    public static bool AddNotNull<T>(this List<T>? to, T? from)
    {
        if (to == null || from is null)
            return false;
        to.Add(from);
        return true;
    }

    public static void AddRangeIfNotNull<T>(this List<T>? to, IEnumerable<T?>? collection)
    {
        if (to == null || collection == null)
            return;
        foreach (T? item in collection)
            to.AddNotNull(item);
    }

    public static void AddRangeNotContains<T>(this List<T>? to, List<T>? from)
    {
        if (to == null || from == null)
            return;
        // By index: a list may be added to itself.
        for (int i = 0; i < from.Count; i++)
            to.AddIfNotContains(from[i]);
    }

    public static void RemoveIfContains<T>(this List<T>? list, T item) => list?.Remove(item);

    /// <summary>Takes out one occurrence for each item of the other list.</summary>
    public static void RemoveRange<T>(this List<T>? to, List<T>? from)
    {
        if (to == null || from == null)
            return;
        if (ReferenceEquals(to, from))
        {
            to.Clear();
            return;
        }
        for (int i = 0; i < from.Count && to.Count > 0; i++)
            to.Remove(from[i]);
    }

    public static void ClearIfNotEmpty<T>(this List<T>? list) => list?.Clear();

    public static T? GetRandomItem<T>(this IReadOnlyList<T>? list) =>
        list.IsNullOrEmpty() ? default : list[App.Current.Rng.Int(list.Count)];

    /// <summary>A random element other than the first occurrence of the excluded one.</summary>
    public static T? GetRandomWithoutItem<T>(this List<T>? list, T exclude)
    {
        int skipped = list?.IndexOf(exclude) ?? -1;
        if (skipped < 0)
            return list.GetRandomItem();
        if (list!.Count == 1)
            return default;
        int at = App.Current.Rng.Int(list.Count - 1);
        return list[at < skipped ? at : at + 1];
    }

    /// <summary>Overwrites a stretch of the list; false, and nothing written, when it doesn't fit.</summary>
    public static bool SetRangeItem<T>(this List<T>? list, int pos, T[]? array)
    {
        pos = Math.Max(pos, 0);
        if (list == null || array == null || pos > list.Count - array.Length)
            return false;
        for (int i = 0; i < array.Length; i++)
            list[pos + i] = array[i];
        return true;
    }

    public static void ShuffleRandom<T>(this IList<T> list) => App.Current.Rng.Shuffle(list);

    public static void AddNotContains<TKey, TValue>(this Dictionary<TKey, TValue>? to, TKey key, TValue value)
        where TKey : notnull => to?.TryAdd(key, value);

    public static void AddValueOrKey<TKey, TValue>(this Dictionary<TKey, TValue>? to, TKey key, TValue value)
        where TKey : notnull
    {
        if (to != null)
            to[key] = value;
    }

    /// <summary>Replaces the value. A list that stood there is emptied, so that its other holders let go as well.</summary>
    public static void AddOrOverride<TKey, TValue>(this Dictionary<TKey, TValue> to, TKey key, TValue value)
        where TKey : notnull
    {
        if (to.TryGetValue(key, out TValue? old) && old is IList { IsFixedSize: false } list && !ReferenceEquals(old, value))
            list.Clear();
        to[key] = value;
    }

    public static void RemoveIfContainsKey<TKey, TValue>(this Dictionary<TKey, TValue>? to, TKey key)
        where TKey : notnull => to?.Remove(key);

    public static void ClearIfNotEmpty<TKey, TValue>(this Dictionary<TKey, TValue>? dic)
        where TKey : notnull => dic?.Clear();

    public static TKey[] ToKeyArray<TKey, TValue>(this Dictionary<TKey, TValue> dic)
        where TKey : notnull => [.. dic.Keys];

    public static TValue[] ToValArray<TKey, TValue>(this Dictionary<TKey, TValue> dic)
        where TKey : notnull => [.. dic.Values];
}
