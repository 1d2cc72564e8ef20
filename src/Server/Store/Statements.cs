using System.Reflection;
using Microsoft.Data.Sqlite;

namespace Server.Store;

/// <summary>
/// Asks the town's file. A value stands in a statement as "@name", and is a property of that name. Nothing is compiled for a
/// statement, which would take longer than a player's whole first visit needs.
/// </summary>
public static class Statements
{
    /// <returns>How many rows have changed.</returns>
    public static int Execute(this SqliteConnection town, string statement, object? values = null)
    {
        using SqliteCommand command = Prepare(town, statement, values);
        return command.ExecuteNonQuery();
    }

    /// <summary>All rows: records that take the columns in their order, or plain values.</summary>
    public static IReadOnlyList<T> Query<T>(this SqliteConnection town, string statement, object? values = null)
    {
        using SqliteCommand command = Prepare(town, statement, values);
        using SqliteDataReader reader = command.ExecuteReader();
        List<T> rows = [];
        while (reader.Read())
            rows.Add((T)Read(reader, typeof(T))!);
        return rows;
    }

    /// <summary>The first row, or nothing.</summary>
    public static T? QueryFirst<T>(this SqliteConnection town, string statement, object? values = null)
    {
        using SqliteCommand command = Prepare(town, statement, values);
        using SqliteDataReader reader = command.ExecuteReader();
        return reader.Read() && Read(reader, typeof(T)) is { } row ? (T)row : default;
    }

    private static SqliteCommand Prepare(SqliteConnection town, string statement, object? values)
    {
        SqliteCommand command = town.CreateCommand();
        command.CommandText = statement;
        foreach (PropertyInfo property in values?.GetType().GetProperties() ?? [])
            command.Parameters.AddWithValue($"@{property.Name}", property.GetValue(values) ?? DBNull.Value);
        return command;
    }

    private static object? Read(SqliteDataReader reader, Type type)
    {
        if (type == typeof(byte[]) || Type.GetTypeCode(Nullable.GetUnderlyingType(type) ?? type) != TypeCode.Object)
            return ReadValue(reader, 0) is { } value ? Convert.ChangeType(value, Nullable.GetUnderlyingType(type) ?? type) : null;
        object?[] columns = new object?[reader.FieldCount];
        for (int i = 0; i < columns.Length; i++)
            columns[i] = ReadValue(reader, i);
        return type.GetConstructors()[0].Invoke(columns);
    }

    private static object? ReadValue(SqliteDataReader reader, int column) => reader.GetValue(column) is var value and not DBNull ? value : null;
}
