using System.Runtime.InteropServices;

namespace Game.Events;

/// <summary>Reads and writes the numbers of an event's record. What isn't there is 0 and can't be written.</summary>
public static class EventDataExtensions
{
    /// <summary>One of the record's lists. An empty one is only a copy.</summary>
    public static List<long> GetEventFirstArryValueList(this EventData? record, int list) => ListOf(record, list) ?? [];

    public static long GetEventValue(this EventData? record, int list, int at) =>
        ListOf(record, list) is { } values && at >= 0 && at < values.Count ? values[at] : 0;

    public static void SetEventDataValue(this EventData? record, int list, int at, long value)
    {
        if (ListOf(record, list) is { } values && at >= 0 && at < values.Count)
            values[at] = value;
    }

    public static void ClearEventFirstArryValueList(this EventData? record, int list) => ListOf(record, list)?.Clear();

    /// <summary>Writes the value into the whole list.</summary>
    public static void SetEventFirstArryValueList(this EventData? record, int list, int value)
    {
        if (ListOf(record, list) is { } values)
            CollectionsMarshal.AsSpan(values).Fill(value);
    }

    /// <summary>Begins the record anew, with zeros in lists of these lengths.</summary>
    public static void CreateEventData(this EventData? record, params ReadOnlySpan<int> lengths)
    {
        if (record == null || lengths.Length == 0)
            return;
        record.data = [];
        foreach (int length in lengths)
            record.data.Add([.. new long[Math.Max(0, length)]]);
    }

    /// <summary>Adds empty lists until there are as many.</summary>
    public static void SetEventDetailedData(this EventData record, int count)
    {
        record.data ??= [];
        while (record.data.Count < count)
            record.data.Add([]);
    }

    /// <summary>Writes a number at the start of a list, which may have been empty.</summary>
    internal static void SetFirst(this EventData record, int list, long value)
    {
        record.SetEventDetailedData(list + 1);
        if (record.data[list].Count == 0)
            record.data[list].Add(value);
        else
            record.data[list][0] = value;
    }

    /// <summary>Notes a number in a list, once.</summary>
    internal static void Note(this EventData record, int list, long value)
    {
        record.SetEventDetailedData(list + 1);
        if (!record.data[list].Contains(value))
            record.data[list].Add(value);
    }

    private static List<long>? ListOf(EventData? record, int list) =>
        record?.data is { } data && list >= 0 && list < data.Count && data[list].Count > 0 ? data[list] : null;
}
