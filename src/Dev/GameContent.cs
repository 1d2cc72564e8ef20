using Game.Core.Locale;
using Game.Tables;

namespace Dev;

/// <summary>Makes the game's tables, texts and fonts ready at once, where nobody watches a loading bar.</summary>
internal static class GameContent
{
    public static void Load(string language)
    {
        LocailManager locale = LocailManager.Instance;
        LanguageType type = Enum.GetValues<LanguageType>().FirstOrDefault(
            known => locale.TargetLanguageTypeToCountryCode(known) == language, LanguageType.English);
        locale.ChangeLanguage(type);
        Finish(GameTableManager.Instance.LoadResourcesTables());
        Finish(GameTableManager.Instance.LoadBundleTables());
        locale.LoadFont();
    }

    private static void Finish(IEnumerator<Wait> steps)
    {
        while (steps.MoveNext())
        {
        }
    }
}
