namespace Game.Tables;

// What the player reads, and what players may write.
public sealed partial class GameTableManager
{
    /// <summary>Texts from here on are packaged with the game.</summary>
    private const int FIRST_BUILT_IN_TEXT = 100000000;
    private const char IDEOGRAPHIC_SPACE = '\u3000';

    /// <summary>The text in the current language, empty when there is none.</summary>
    public static string GetText([TextId] int index)
    {
        if (index >= FIRST_BUILT_IN_TEXT)
            return GetData(index, out ResourceTextTable packaged) ? packaged.text : "";
        return GetData(index, out TextTable row) ? row.text : "";
    }

    public void LoadBuiltInTextTable() => AddPackaged(TableFiles.BuiltIn.First(file => file.Row == typeof(ResourceTextTable)));

    public void LoadTextTables() => Load(TableGroup.Texts);

    public void LoadFilterTables() => Load(TableGroup.Filter);

    public void LoadLocalilFontTable() => Load(TableGroup.Fonts);

    public void LoadLocailTable()
    {
        LoadTextTables();
        LoadFilterTables();
        LoadLocalilFontTable();
    }

    /// <summary>Reads the packaged texts again, after a change of the language.</summary>
    public void LoadReourceLocailTable()
    {
        ClearTextTable<ResourceTextTable>();
        LoadBuiltInTextTable();
    }

    public void ReloadTextTable()
    {
        LoadReourceLocailTable();
        ClearTextTable<TextTable>();
        LoadTextTables();
    }

    /// <summary>Finds the first filtered word in a text that a player wrote.</summary>
    public bool ContainsFilter(string sentence, out string word)
    {
        string text = sentence.Trim().ToLowerInvariant();
        foreach (string filtered in FilterWords())
        {
            if (text.Contains(filtered.ToLowerInvariant(), StringComparison.Ordinal))
            {
                word = filtered;
                return true;
            }
        }
        word = "";
        return false;
    }

    public bool CompareFilter(string sentence)
    {
        string text = sentence.Trim().ToLowerInvariant();
        return FilterWords().Any(filtered => text == filtered.ToLowerInvariant());
    }

    /// <summary>Masks every filtered word. Letter case counts here.</summary>
    public string ChangeFilter(string sentence, char change)
    {
        foreach (string filtered in FilterWords())
            sentence = ChangeFilter(sentence, filtered, change);
        return sentence;
    }

    public string ChangeFilter(string sentence, string word, char change) =>
        word == "" ? sentence : sentence.Replace(word, new string(change, word.Length), StringComparison.Ordinal);

    /// <summary>Whether a text holds the wide blank of East Asian keyboards, which looks like an empty name.</summary>
    public static bool CheckingSpecialText(string txt) => txt.Contains(IDEOGRAPHIC_SPACE);

    /// <summary>Whether a text holds characters beyond the basic plane, as most emoji are.</summary>
    public static bool CheckingEmoji(string txt) => txt.Any(char.IsSurrogate);

    private IEnumerable<string> FilterWords() =>
        Rows<FilterTable>().Select(row => row.text).Where(text => !string.IsNullOrEmpty(text));
}
