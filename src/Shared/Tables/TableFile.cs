namespace Shared.Tables;

/// <summary>A table file and the type of its rows. {0} in the name stands for the code of the language.</summary>
public abstract record TableFile(TableGroup Group, string Name, Type Row)
{
    /// <summary>Adds the file's rows to the tables. Of two rows with one key the earlier file's stays.</summary>
    /// <param name="isPackaged">Whether the file came with the game.</param>
    public abstract void AddTo(GameTables tables, TextReader text, string file, bool isPackaged);
}

/// <inheritdoc />
public sealed record TableFile<T>(TableGroup Group, string Name) : TableFile(Group, Name, typeof(T))
{
    public override void AddTo(GameTables tables, TextReader text, string file, bool isPackaged) => tables.Merge(isPackaged
        ? CsvTable.ReadPackagedTable<T>(text, file, tables.Complain)
        : CsvTable.ReadTable<T>(text, file, tables.Complain));
}
