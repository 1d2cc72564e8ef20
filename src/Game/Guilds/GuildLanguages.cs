namespace Game.Guilds;

/// <summary>The languages that guilds speak. To the server each is the place of its row.</summary>
internal static class GuildLanguages
{
    private static List<GuildLanguageTable> Rows => [.. GameTableManager.Instance.Rows<GuildLanguageTable>()];

    /// <summary>The place of the game's own.</summary>
    public static short Own => PlaceOf(LocailManager.Instance.GetLanguageCode());

    public static short PlaceOf(LanguageType language) => (short)Math.Max(0, Rows.FindIndex(row => TypeOf(row) == language));

    public static LanguageType At(short place) => TypeOf(Rows.ElementAtOrDefault(place));

    private static LanguageType TypeOf(GuildLanguageTable row) => LocailManager.FromTag(row.code ?? "", country: "");
}
