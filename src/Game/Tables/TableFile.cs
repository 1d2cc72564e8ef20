namespace Game.Tables;

/// <summary>A table file and the type of its rows. {0} in the name stands for the code of the language.</summary>
public abstract record TableFile(TableGroup Group, string Name, Type Row)
{
    /// <summary>Loads the file from the downloaded content.</summary>
    public abstract bool AddTo(GameTableManager tables);

    /// <summary>Loads the file from what is packaged with the game.</summary>
    public abstract bool AddPackagedTo(GameTableManager tables);

    protected string LocalName => string.Format(Name, GameTableManager.LanguageCode);
}

/// <inheritdoc />
public sealed record TableFile<T>(TableGroup Group, string Name) : TableFile(Group, Name, typeof(T))
{
    public override bool AddTo(GameTableManager tables) => tables.AddTable<T>(LocalName);
    public override bool AddPackagedTo(GameTableManager tables) => tables.AddTableFromResources<T>(LocalName);
}
