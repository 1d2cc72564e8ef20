using System.Collections;
using System.Reflection;

namespace Game.Tables;

/// <summary>All tables of the game, by the type of their rows.</summary>
public sealed partial class GameTableManager : Singleton<GameTableManager>
{
    public readonly Dictionary<Type, object> mTableMap = [];

    /// <summary>The language of the text tables that are loaded next.</summary>
    internal static string LanguageCode => LocailManager.Instance.LanguageTypeToCountryCode();

    public void Initialize() { }

    /// <summary>Loads the tables that are packaged with the game, a file in each frame.</summary>
    public IEnumerator<Wait> LoadResourcesTables()
    {
        foreach (TableFile file in TableFiles.BuiltIn)
        {
            file.AddPackagedTo(this);
            yield return Wait.Frame;
        }
    }

    /// <summary>Loads all other tables anew, some in each frame.</summary>
    public IEnumerator<Wait> LoadBundleTables()
    {
        // The settings come first, since later loaders read them.
        Action[] steps =
        [
            () => { ClearPatchData(); LoadConfigurationTable(); },
            LoadLocailTable,
            LoadUIPrefabTable,
            LoadStageTable,
            () => Load(TableGroup.Sounds),
            LoadPuzzleTable,
            LoadCharacterTable,
            () => Load(TableGroup.Requirements),
            LoadSkillTable,
            () => Load(TableGroup.Items),
            LoadEffectTable,
            LoadWidgetSwitchTable,
            () => Load(TableGroup.Events),
            LoadGuildTable,
        ];
        foreach (Action step in steps)
        {
            step();
            yield return Wait.Frame;
        }
    }

    /// <summary>Adds a file's rows to the table of their type. Of two rows with one key the earlier file's stays.</summary>
    public bool AddTable<T>(string fileName) => Merge(CSVReader.Read<T>(ResourceUtils.GetTableDataPath(fileName)));

    public bool AddTableFromResources<T>(string fileName) =>
        Merge(CSVReader.ReadFromResource<T>(ResourceUtils.GetTableDataPath(fileName)));

    /// <summary>Empties and forgets every table that isn't packaged with the game.</summary>
    public void ClearPatchData()
    {
        foreach (Type row in mTableMap.Keys.Where(IsPatchData).ToArray())
        {
            ((IDictionary)mTableMap[row]).Clear();
            mTableMap.Remove(row);
        }
    }

    public static bool IsPatchData(Type type) => !TableFiles.IsBuiltIn(type);

    public void Terminate()
    {
        foreach (object table in mTableMap.Values)
            ((IDictionary)table).Clear();
        mTableMap.Clear();
    }

    /// <summary>Puts rows in place of a whole table, for tests and tools that bring their own.</summary>
    public void SetTable<T>(params T[] rows)
    {
        FieldInfo key = typeof(T).GetField("index") ?? throw new ArgumentException($"{typeof(T).Name} has no index.");
        mTableMap[typeof(T)] = rows.ToDictionary(row => (int)key.GetValue(row)!);
    }

    private void Load(TableGroup group)
    {
        foreach (TableFile file in TableFiles.Bundle)
        {
            if (file.Group == group)
                file.AddTo(this);
        }
    }

    private bool Merge<T>(Dictionary<int, T>? rows)
    {
        if (rows == null)
            return false;
        if (FindTable<T>() is not { } table)
            mTableMap[typeof(T)] = rows;
        else
        {
            foreach (var (key, row) in rows)
                table.TryAdd(key, row);
        }
        return true;
    }

    /// <summary>The rows of a table in the order of the file, none without the table.</summary>
    private IEnumerable<T> Rows<T>() => FindTable<T>()?.Values ?? Enumerable.Empty<T>();
}
