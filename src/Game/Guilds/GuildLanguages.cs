namespace Game.Guilds;

/// <summary>The languages that guilds speak. On the way to the server each is the place of its row.</summary>
internal static class GuildLanguages
{
    private static List<GuildLanguageTable> Rows => [.. GameTableManager.Instance.Rows<GuildLanguageTable>()];

    /// <summary>The code of the game's own language, as other programs write it.</summary>
    public static string OwnCode => Rows.ElementAtOrDefault(PlaceOf(LocailManager.Instance.GetLanguageCode())).code;

    public static LanguageType At(short place) => TypeOf(Rows.ElementAtOrDefault(place));

    public static short PlaceOf(LanguageType language) => (short)Math.Max(0, Rows.FindIndex(row => TypeOf(row) == language));

    private static LanguageType TypeOf(GuildLanguageTable row) => LocailManager.FromTag(row.code ?? "", country: "");
}
