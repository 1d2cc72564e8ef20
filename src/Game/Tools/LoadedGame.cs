namespace Game.Tools;

/// <summary>Brings an app to where windows can be opened, all in one go: for previews, scenes and tests.</summary>
public static class LoadedGame
{
    /// <param name="language">Two letters, as in the names of the text tables.</param>
    public static void Prepare(string language = "en")
    {
        Choose(language);
        LoadTables();
        LocailManager.Instance.LoadFont();
        UIManager.Instance.Initialize();
    }

    /// <summary>Shows the texts and fonts of another language at once.</summary>
    public static void Speak(string language)
    {
        Choose(language);
        GameTableManager.Instance.ReloadTextTable();
        LocailManager.Instance.LoadFont();
    }

    /// <summary>Reads all tables within the call. The game itself takes a frame for each, so that its loading window moves.</summary>
    public static void LoadTables()
    {
        WebManager.PlayForNobody();
        Drain(GameTableManager.Instance.LoadResourcesTables());
        Drain(GameTableManager.Instance.LoadBundleTables());
    }

    private static void Choose(string language) =>
        LocailManager.Instance.ChangeLanguage(LocailManager.Instance.FromCode(language));

    private static void Drain(IEnumerator<Wait> steps)
    {
        while (steps.MoveNext())
        {
        }
    }
}
