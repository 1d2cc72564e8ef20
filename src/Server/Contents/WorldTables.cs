namespace Server.Contents;

/// <summary>All tables: those of the game, and those that only the world reads.</summary>
public sealed class WorldTables : GameTables
{
    /// <summary>What only a game needs, which shows things and plays boards.</summary>
    private static readonly TableGroup[] OnlyShown =
    [
        TableGroup.Sounds, TableGroup.Puzzle, TableGroup.Skills, TableGroup.Effects, TableGroup.Widgets, TableGroup.Stories, TableGroup.Tutorials,
    ];

    private readonly Action<string> log;
    private readonly Dictionary<Type, object> own = [];
    private readonly string content;

    /// <param name="without">Kinds of rows of which there are none in this town.</param>
    public WorldTables(string content, Action<string> log, params Type[] without)
    {
        this.log = log;
        foreach (Type kind in without)
            own[kind] = Array.CreateInstance(kind, 0);
        this.content = content;
        Load(new PackedTables(content).Open, OnlyShown);
    }

    public override void Complain(string problem) => log(problem);

    /// <summary>The rows of a table that only the world reads, in their order.</summary>
    public IReadOnlyList<T> Own<T>() where T : IWorldRow
    {
        if (!own.TryGetValue(typeof(T), out object? rows))
            own[typeof(T)] = rows = ReadOwn<T>(content, Complain);
        return (IReadOnlyList<T>)rows;
    }

    /// <summary>The same for whoever needs no other table.</summary>
    public static IReadOnlyList<T> ReadOwn<T>(string content, Action<string> complain) where T : IWorldRow
    {
        using StreamReader text = File.OpenText(Path.Combine(content, "server", T.File));
        return [.. CsvTable.ReadRows<T>(text, T.File, complain).Select(it => it.row)];
    }
}

/// <summary>A row of a table that only the world reads.</summary>
public interface IWorldRow
{
    static abstract string File { get; }
}
