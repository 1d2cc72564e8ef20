namespace Shared.Tables;

/// <summary>A table file and the type of its rows. {0} in the name stands for the code of the language.</summary>
public abstract record TableFile(TableGroup Group, string Name, Type Row)
{
    /// <summary>The file's rows by their keys.</summary>
    /// <param name="isPackaged">Whether the file came with the game.</param>
    public abstract object Read(TextReader text, string file, bool isPackaged, Action<string> complain);

    /// <summary>Adds the file's rows to the tables. Of two rows with one key the earlier file's stays.</summary>
    /// <param name="isPackaged">Whether the file came with the game.</param>
    public abstract void AddTo(GameTables tables, TextReader text, string file, bool isPackaged);
}

/// <inheritdoc />
public sealed record TableFile<T>(TableGroup Group, string Name) : TableFile(Group, Name, typeof(T))
{
    public override object Read(TextReader text, string file, bool isPackaged, Action<string> complain) => isPackaged
        ? CsvTable.ReadPackagedTable<T>(text, file, complain)
        : CsvTable.ReadTable<T>(text, file, complain);

    public override void AddTo(GameTables tables, TextReader text, string file, bool isPackaged) =>
        tables.Merge((Dictionary<int, T>)Read(text, file, isPackaged, tables.Complain));
}
