using System.Reflection;

namespace Shared.Tables;

/// <summary>A column's field and how its cells are read. Both are missing for a column that fills nothing.</summary>
public readonly record struct FieldTypeActionData(FieldInfo? Field, Func<string, object?>? mAction)
{
    public string? mFieldName => Field?.Name;
    public Type? mType => Field?.FieldType;

    /// <summary>Reads a cell into the row.</summary>
    public object? Fill(object row, string cell)
    {
        object? value = mAction?.Invoke(cell);
        if (value != null)
            Field!.SetValue(row, value);
        return value;
    }
}
