namespace Game.Locale;

/// <summary>The game's languages. The numbers are stored in the player's settings.</summary>
public enum LanguageType
{
    English = 10,
    Japanese = 22,
    Korean = 23,
    Portuguese = 28,
    Spanish = 34,
    Vietnamese = 39,
    ChineseSimplified = 40,
    ChineseTraditional = 41,

    /// <summary>No language was chosen yet.</summary>
    Unknown = 43,
}
