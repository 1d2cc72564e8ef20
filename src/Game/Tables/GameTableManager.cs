namespace Game.Tables;

/// <summary>All tables of the game, by the type of their rows.</summary>
public sealed partial class GameTableManager
{
    public readonly Dictionary<Type, object> mTableMap = [];

    public static GameTableManager Instance => throw new NotImplementedException();

    public static bool IsInstance() => throw new NotImplementedException();

    public void Initialize() { }

    /// <summary>Adds a file's rows to the table of their type. Of two rows with one key the earlier file's stays.</summary>
    public bool AddTable<T>(string fileName) => throw new NotImplementedException();

    public bool AddTableFromResources<T>(string fileName) => throw new NotImplementedException();
}
