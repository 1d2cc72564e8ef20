using System.Text;
using System.Text.Json;

namespace Tests.Server.Guilds;

/// <summary>Asks the town to translate as games do.</summary>
public sealed class InterpreterTests : TownTest
{
    [Theory]
    [InlineData("ko", """[{"Text":"GOOD night"}]""", "잘 자요!")]
    [InlineData("zh-Hant", """[{"Text":"おやすみ"}]""", "晚安！")]
    [InlineData("en", """[{"Text":"잘 자요!"}]""", "Good night!")]
    [InlineData("vi", """[{"Text":"Nobody has ever said this."}]""", null)]
    [InlineData("tlh", """[{"Text":"Good night!"}]""", null)]
    [InlineData("ko", """[{"Text":null}]""", null)]
    [InlineData("ko", "[null]", null)]
    [InlineData("ko", "{", null)]
    public async Task WhatIsOftenSaidIsKnown(string language, string asked, string? expected)
    {
        Uri address = new($"http://town.invalid/translate?api-version=3.0&to={language}");
        byte[] answer = (await world.Answer(address, Encoding.UTF8.GetBytes(asked))).Data;
        if (expected == null)
            Assert.Contains("\"error\":", Encoding.UTF8.GetString(answer));
        else
            Assert.Equal(expected, Assert.Single(JsonSerializer.Deserialize<TranslationResult[]>(answer)!).Translations[0].Text);
    }
}
