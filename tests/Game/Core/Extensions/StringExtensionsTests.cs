/*
 * Checks how texts become numbers, names and colour tags. The constructor sends the app's log
 * lines into log, so that a failed parse can be seen as well as its result.
 */
namespace Tests.Game.Core.Extensions;

public sealed class StringExtensionsTests : AppTest
{
    private readonly List<string> log = [];

    public StringExtensionsTests() => app.LogSink = (_, line) => log.Add(line);

    /// <summary>
    /// An empty text gives -1 without a log line. A text that is no number, or is too large for an
    /// int, gives 0 and is logged.
    /// </summary>
    [Theory]
    [InlineData("", -1, false)]
    [InlineData(" +12 ", 12, false)]
    [InlineData("12x", 0, true)]
    [InlineData("99999999999", 0, true)]
    public void ReadsWhatItCanAndLogsTheRest(string text, int number, bool isLogged)
    {
        Assert.Equal(number, text.ToInt());
        Assert.Equal(isLogged, log.Contains($"StringExtension.ToInt() : {text} Parsing Error!"));
    }

    [Fact]
    public void NumbersAreReadAlikeInAllCountries()
    {
        Assert.Equal(1.5f, "1.5".ToFloat());
        // Beyond the range of a float, about 3.4e38: the result is 0, not infinity.
        Assert.Equal(0, "1e99".ToFloat());
        Assert.Equal(1234.5, "1,234.5".ToDouble());
    }

    /// <summary>
    /// A single consonant isn't a whole syllable, and a line break at the end isn't overlooked.
    /// </summary>
    [Theory]
    [InlineData("가나1a", true)]
    [InlineData("ㄱ", false)]
    [InlineData("a\n", false)]
    public void OnlyWholeSyllablesAreLetters(string text, bool isName) => Assert.Equal(isName, text.IsAlphaNumericKorean());

    /// <summary>
    /// Half of 255 is 127.5 and is cut to 127, hence 7F; alpha is full when it isn't given.
    /// </summary>
    [Fact]
    public void WritesAColourIntoAText() =>
        Assert.Equal("<color=#FF7F00FF>hi</color>", "hi".ToColorTag(new Color(1, 0.5f, 0)));
}
