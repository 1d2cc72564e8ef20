/*
 * Checks how LocailManager picks a language from the device at the first start and keeps it
 * afterwards, and how the chosen language shapes written numbers.
 */
namespace Tests.Game.Locale;

public sealed class LocailManagerTests : AppTest
{
    /// <summary>
    /// For Chinese the country decides where no script is given: HK leads to tw. A language without
    /// a translation, such as fr, falls back to en.
    /// </summary>
    [Theory]
    [InlineData("ko", "KR", "kr")]
    [InlineData("zh", "CN", "cn")]
    [InlineData("zh", "TW", "tw")]
    [InlineData("zh", "HK", "tw")]
    [InlineData("zh-Hant", "HK", "tw")]
    [InlineData("zh-Hans", "SG", "cn")]
    [InlineData("pt", "BR", "pt")]
    [InlineData("vi", "VN", "vn")]
    [InlineData("fr", "FR", "en")]
    public void TheFirstStartTakesTheLanguageOfTheMachine(string language, string country, string code)
    {
        app.Device.Language = language;
        app.Device.Country = country;
        LocailManager.Instance.Initialize();
        Assert.Equal(code, LocailManager.Instance.GetCountryCode());

        // From then on the machine's language no longer counts.
        app.Device.Language = "ja";
        LocailManager.Instance.Initialize();
        Assert.Equal(code, LocailManager.Instance.GetCountryCode());
    }

    [Theory]
    [InlineData(LanguageType.Korean, "1,234,567", "16.000")]
    [InlineData(LanguageType.Portuguese, "1.234.567", "16,000")]
    [InlineData(LanguageType.Vietnamese, "1.234.567", "16,000")]
    public void NumbersAreWrittenAsThePlayerReadsThem(LanguageType language, string count, string share)
    {
        LocailManager.Instance.ChangeLanguage(language);
        // Point and comma change places: what parts thousands in Korean marks the decimals in
        // Portuguese and Vietnamese.
        Assert.Equal((count, share), (UIUtils.GetCountComma(1234567), UIUtils.GetDecimal(16, "f3")));
    }
}
