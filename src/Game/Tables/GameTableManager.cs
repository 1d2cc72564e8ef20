using System.Collections;

namespace Game.Tables;

/// <summary>All tables of the game, by the type of their rows.</summary>
public sealed partial class GameTableManager : GameTables
{
    private readonly HashSet<string> told = [];

    public static GameTableManager Instance => App.Current.Service<GameTableManager>();

    /// <summary>The language of the text tables that are loaded next.</summary>
    internal static string LanguageCode => LocailManager.Instance.LanguageTypeToCountryCode();

    public static bool IsInstance() => App.Current.ServiceOrNone<GameTableManager>() != null;

    public void Initialize() { }

    public override long ServerTime => ServerClock.Seconds;

    public override void Complain(string problem) => Log.Error(problem);

    /// <summary>For what would else be told in every frame.</summary>
    public void ComplainOnce(string problem)
    {
        if (told.Add(problem))
            Complain(problem);
    }

    /// <summary>Loads the tables that are packaged with the game, a file in each frame.</summary>
    public IEnumerator<Wait> LoadResourcesTables()
    {
        foreach (TableFile file in TableFiles.BuiltIn)
        {
            AddPackaged(file);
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
            LoadQuestTable,
            LoadItemTable,
            LoadShopTable,
            LoadEffectTable,
            LoadAttendanceTable,
            LoadLobbyBGTable,
            LoadStoryTable,
            LoadOvaTable,
            LoadWidgetSwitchTable,
            LoadContentEventTable,
            LoadTutorialTable,
            LoadGuildTable,
        ];
        foreach (Action step in steps)
        {
            Try(step);
            yield return Wait.Frame;
        }
    }

    /// <summary>Adds a file's rows to the table of their type. Of two rows with one key the earlier file's stays.</summary>
    public bool AddTable<T>(string fileName) => TryMerge(CSVReader.Read<T>(ResourceUtils.GetTableDataPath(fileName)));

    public bool AddTableFromResources<T>(string fileName) =>
        TryMerge(CSVReader.ReadFromResource<T>(ResourceUtils.GetTableDataPath(fileName)));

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

    // Content comes from outside: whatever is wrong with one table, the game goes on with all others.
    private void Try(Action load)
    {
        try
        {
            load();
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            Complain($"{load.Method.Name}: {error}");
        }
    }

    private static TextReader? OpenTable(string name) => CSVReader.Open(ResourceUtils.GetTableDataPath(name), bundle: true);

    private void Load(TableGroup group)
    {
        foreach (TableFile file in TableFiles.Bundle)
        {
            if (file.Group == group && string.Format(file.Name, LanguageCode) is var name)
                Add(file, name, OpenTable(name), isPackaged: false);
        }
    }

    private void AddPackaged(TableFile file)
    {
        string name = string.Format(file.Name, LanguageCode);
        Add(file, name, CSVReader.OpenPackaged(ResourceUtils.GetTableDataPath(name)), isPackaged: true);
    }

    private bool TryMerge<T>(Dictionary<int, T>? rows)
    {
        if (rows != null)
            Merge(typeof(T), rows);
        return rows != null;
    }
}
