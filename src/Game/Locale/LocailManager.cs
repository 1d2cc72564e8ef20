using System.Globalization;

namespace Game.Locale;

/// <summary>The game's language, taken from the machine until the player chooses one, and its fonts.</summary>
public sealed class LocailManager : Singleton<LocailManager>
{
    public LanguageType mLanguageType = LanguageType.Unknown;

    /// <summary>The language whose fonts were loaded last.</summary>
    public LanguageType mPreLanguageType = LanguageType.Unknown;

    /// <summary>Two letters that name the text tables of the language.</summary>
    public string mCountryCode = "";

    private static readonly NumberFormatInfo DotsAndComma = new() { NumberGroupSeparator = ".", NumberDecimalSeparator = "," };

    public Font? mCurrentTitleFont;
    public Font? mCurrentDecriptionFont;
    public Font? mCurrentNumberFont;

    public void Initialize()
    {
        mLanguageType = GetPrefsLanguageType();
        if (mLanguageType != LanguageType.Unknown)
        {
            ChangeLanguage(mLanguageType);
            Log.Info($"### found prefs language type [{mLanguageType}].");
            return;
        }
        ChangeLanguage(GetLanguage(), isSetPrefs: true);
        Log.Info($"### not found prefs language type setting from native [{mLanguageType}].");
    }

    /// <summary>The game's language that is nearest to the machine's.</summary>
    public LanguageType GetLanguage() => FromTag(App.Current.Device.Language, App.Current.Device.Country);

    /// <summary>Texts and fonts stay as they are until the caller loads them anew.</summary>
    public void ChangeLanguage(LanguageType type, bool isSetPrefs = false)
    {
        mLanguageType = type;
        if (isSetPrefs)
            SetPrefsLanguageType(type);
        mCountryCode = TargetLanguageTypeToCountryCode(type);
    }

    public string TargetLanguageTypeToCountryCode(LanguageType targetLanguage) => Row(targetLanguage).Code;

    /// <summary>The codes of all languages that the game speaks.</summary>
    public static IReadOnlyList<string> Codes =>
        [.. Enum.GetValues<LanguageType>().Where(type => type != LanguageType.Unknown).Select(type => Row(type).Code)];

    /// <summary>The language of a code such as "kr"; English for an unknown one.</summary>
    public LanguageType FromCode(string code) => Enum.GetValues<LanguageType>().FirstOrDefault(
        known => known != LanguageType.Unknown && TargetLanguageTypeToCountryCode(known) == code, LanguageType.English);

    public string LanguageTypeToCountryCode() => TargetLanguageTypeToCountryCode(mLanguageType);
    public string GetCountryCode() => mCountryCode;
    public LanguageType GetLanguageCode() => mLanguageType;

    public void SetPrefsLanguageType(LanguageType type) =>
        LocalPrefs.SetIntFromKey(LocalPrefs.PREFS_SETTING_LANGUAGE_TYPE, (int)type);

    public LanguageType GetPrefsLanguageType() =>
        (LanguageType)LocalPrefs.GetIntFromKey(LocalPrefs.PREFS_SETTING_LANGUAGE_TYPE, (int)LanguageType.Unknown);

    /// <summary>Loads the fonts that came with the game, before anything else needs one.</summary>
    public void LoadResourceFont()
    {
        AssetBundleManager.Instance.LoadFileAssetBundle("tables");
        AssetBundleManager.Instance.LoadFileAssetBundle("fonts");
        GameTableManager.Instance.LoadLocalilFontTable();
        LoadFont();
    }

    /// <summary>Takes the fonts of the current language and tells every label.</summary>
    public void LoadFont(bool isFontChangeEvent = true)
    {
        var row = GameTableManager.GetNullableData<ResourceFontTable>(Row(mLanguageType).Font);
        Fonts fonts = App.Current.Fonts;
        fonts.Language = mCountryCode;
        fonts.Assign(FontRole.Title, mCurrentTitleFont = LoadFont(row?.font_label));
        fonts.Assign(FontRole.Text, mCurrentDecriptionFont = LoadFont(row?.font));
        fonts.Assign(FontRole.Number, mCurrentNumberFont = LoadFont(row?.font_num));
        mPreLanguageType = mLanguageType;
        if (isFontChangeEvent)
            UIEvent.Invoke<EventLangueChange>();
    }

    /// <summary>A name with "none" in it stands for the plain font that every language has for numbers.</summary>
    public Font? LoadFont(string? fontName)
    {
        if (fontName.IsNullOrEmpty())
            return null;
        Fonts fonts = App.Current.Fonts;
        return fontName.Contains("none") ? fonts.For(FontRole.Number) : fonts.Get(fontName);
    }

    public Font? GetTitleFont() => mCurrentTitleFont;
    public Font? GetDecriptionFont() => mCurrentDecriptionFont;
    public Font? GetNumberFont() => mCurrentNumberFont;

    /// <summary>The language as others than the game name it, such as "ko".</summary>
    public string GetTag() => Row(mLanguageType).Tag;

    /// <summary>How numbers are written. Brazil and Vietnam would read 16.000% as sixteen thousand.</summary>
    public NumberFormatInfo GetNumberFormat() =>
        mLanguageType is LanguageType.Portuguese or LanguageType.Vietnamese ? DotsAndComma : NumberFormatInfo.InvariantInfo;

    /// <summary>Machines name Chinese by country, by script or not at all.</summary>
    internal static LanguageType FromTag(string language, string country)
    {
        string[] parts = language.ToLowerInvariant().Split('-', '_');
        return parts[0] switch
        {
            "ko" => LanguageType.Korean,
            "ja" => LanguageType.Japanese,
            "es" => LanguageType.Spanish,
            "pt" => LanguageType.Portuguese,
            "vi" => LanguageType.Vietnamese,
            "zh" when parts.Length == 1 => country is "TW" or "HK" or "MO"
                ? LanguageType.ChineseTraditional
                : LanguageType.ChineseSimplified,
            "zh" => parts[1] is "cn" or "hans" ? LanguageType.ChineseSimplified : LanguageType.ChineseTraditional,
            _ => LanguageType.English,
        };
    }

    private static (string Code, string Tag, int Font) Row(LanguageType type) => type switch
    {
        LanguageType.English => ("en", "en", 3),
        LanguageType.Japanese => ("jp", "ja", 2),
        LanguageType.Korean => ("kr", "ko", 1),
        LanguageType.Portuguese => ("pt", "pt", 7),
        LanguageType.Spanish => ("es", "es", 6),
        LanguageType.Vietnamese => ("vn", "vi", 8),
        LanguageType.ChineseSimplified => ("cn", "zh-Hans", 4),
        LanguageType.ChineseTraditional => ("tw", "zh-Hant", 5),
        _ => ("en", "en", 0),
    };
}
