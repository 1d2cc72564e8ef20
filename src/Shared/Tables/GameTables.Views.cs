namespace Shared.Tables;

// Lists and groups of rows. Each is emptied before it is filled, so that nothing of an older table stays.
public partial class GameTables
{
    protected static void Refill<T>(List<T> list, IEnumerable<T> rows)
    {
        list.Clear();
        list.AddRange(rows);
    }

    /// <summary>Sorts rows into lists; each keeps their order.</summary>
    protected static void Group<TKey, T>(Dictionary<TKey, List<T>> lists, IEnumerable<T> rows, Func<T, TKey> keyOf)
        where TKey : notnull
    {
        lists.Clear();
        foreach (T row in rows)
            ListOf(lists, keyOf(row)).Add(row);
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
