namespace Shared.Tables;

// What follows from tables is worked out when it is first asked for, so that a start needn't wait for it. After a change
// of the tables, or of what the server says about them, the methods called "wrapping" have it worked out anew.
public partial class GameTables
{
    /// <summary>Sorts rows into lists; each keeps their order.</summary>
    protected static Dictionary<TKey, List<T>> Group<TKey, T>(IEnumerable<T> rows, Func<T, TKey> keyOf) where TKey : notnull
    {
        Dictionary<TKey, List<T>> lists = [];
        foreach (T row in rows)
            ListOf(lists, keyOf(row)).Add(row);
        return lists;
    }

    protected static List<T> ListOf<TKey, T>(Dictionary<TKey, List<T>> lists, TKey key) where TKey : notnull
    {
        if (!lists.TryGetValue(key, out var list))
            lists[key] = list = [];
        return list;
    }

    /// <summary>The table below a key of another, made when it is missing.</summary>
    protected static Dictionary<int, T> TableOf<T>(Dictionary<int, Dictionary<int, T>> tables, int key)
    {
        if (!tables.TryGetValue(key, out var table))
            tables[key] = table = [];
        return table;
    }

    protected static T? First<T>(IEnumerable<T> rows, Func<T, bool> fits) where T : struct
    {
        foreach (T row in rows)
        {
            if (fits(row))
                return row;
        }
        return null;
    }
}
