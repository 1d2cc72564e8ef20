namespace Game.Tools;

/// <summary>Brings an app to where windows can be opened, all in one go: for previews, scenes and tests.</summary>
public static class LoadedGame
{
    /// <param name="language">Two letters, as in the names of the text tables.</param>
    public static void Prepare(string language = "en")
    {
        Choose(language);
        Drain(GameTableManager.Instance.LoadResourcesTables());
        Drain(GameTableManager.Instance.LoadBundleTables());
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

    private static void Choose(string language)
    {
        LocailManager languages = LocailManager.Instance;
        languages.ChangeLanguage(Enum.GetValues<LanguageType>().FirstOrDefault(
            type => type != LanguageType.Unknown && languages.TargetLanguageTypeToCountryCode(type) == language,
            LanguageType.English));
    }

    private static void Drain(IEnumerator<Wait> steps)
    {
        while (steps.MoveNext())
        {
        }
    }
}
