using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Shared.Tables;

/// <summary>All tables by the type of their rows, and what follows from them. Game and server read the same.</summary>
public partial class GameTables
{
    /// <summary>The first stage of the main road.</summary>
    public const short FIRST_STAGE = 10001;

    /// <summary>The helper whom everybody begins with.</summary>
    public const short FIRST_HELPER = 100;

    public readonly Dictionary<Type, object> mTableMap = [];

    /// <summary>Tables of a server, each of which is read when it is first asked for.</summary>
    private readonly ConcurrentDictionary<Type, Lazy<object?>> unread = [];

    /// <summary>Seconds since 1970 by the clock that sales and draws follow.</summary>
    public virtual long ServerTime => TimeProvider.System.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>Hears of rows that can't be read.</summary>
    public virtual void Complain(string problem) => Console.Error.WriteLine(problem);

    /// <summary>
    /// Loads the tables of a server, which speaks no language and needs nothing to be downloaded. Most of them it doesn't
    /// need to let somebody in, so they come later.
    /// </summary>
    /// <param name="open">Opens a table file by its name at any time and on any thread; null when there is none.</param>
    /// <param name="unused">Groups that nobody will ask for.</param>
    public void Load(Func<string, TextReader?> open, params TableGroup[] unused)
    {
        LoadConfigurations(open);
        foreach (TableFile file in TableFiles.Bundle)
        {
            if (file.Group is not (TableGroup.Configuration or TableGroup.Texts or TableGroup.Fonts or TableGroup.Windows) && !unused.Contains(file.Group))
                unread[file.Row] = new Lazy<object?>(() => Read(file, open));
        }
        WrapTables();
    }

    /// <summary>Adds rows to the table of their type. Of two rows with one key the earlier stays.</summary>
    public void Merge(Type type, IDictionary rows)
    {
        if (FindTable(type) is not IDictionary table)
        {
            mTableMap[type] = rows;
            return;
        }
        foreach (DictionaryEntry row in rows)
        {
            if (!table.Contains(row.Key))
                table.Add(row.Key, row.Value);
        }
    }

    /// <summary>Puts rows in place of a whole table, for tests and tools that bring their own.</summary>
    public void SetTable<T>(params T[] rows)
    {
        FieldInfo key = typeof(T).GetField("index") ?? throw new ArgumentException($"{typeof(T).Name} has no index.");
        mTableMap[typeof(T)] = rows.ToDictionary(row => Convert.ToInt32(key.GetValue(row)));
    }

    public void Terminate()
    {
        foreach (object table in mTableMap.Values)
            ((IDictionary)table).Clear();
        mTableMap.Clear();
        unread.Clear();
    }

    /// <summary>Works out anew what follows from the tables.</summary>
    protected void WrapTables()
    {
        StageTableWrapping();
        NormalMaxStageSchedualeWrapping();
        WrapPuzzleTable();
        WrapperSkillTable();
        WrapperQuestTable();
        ItemTableWrapping();
        GachaTableWrapping();
        ShopTableWrapping();
        WrapAttendanceTables();
        WrapTownTables();
        StroyWrapping();
        WrapEventTables();
        WrappingStageStartTutorial();
    }

    private object? Read(TableFile file, Func<string, TextReader?> open)
    {
        using TextReader? text = open(file.Name);
        return text == null ? null : CsvTable.ReadTable(file.Row, text, file.Name, Complain);
    }

    protected void Add(TableFile file, string name, TextReader? text, bool isPackaged)
    {
        using (text)
        {
            if (text != null)
                Merge(file.Row, isPackaged ? CsvTable.ReadPackagedTable(file.Row, text, name, Complain) : CsvTable.ReadTable(file.Row, text, name, Complain));
        }
    }
}
