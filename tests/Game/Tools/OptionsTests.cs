/*
 * Checks the command line parser, which takes the help text along with the arguments, for both the
 * values it returns and the input it refuses.
 */
using Game.Tools;

namespace Tests.Game.Tools;

/// <summary>What a person types is followed to the letter or refused with a word of help, never guessed at.</summary>
public class OptionsTests
{
    /// <summary>
    /// Doubles as the list of what is allowed: --sed is not in it, --seed is shown with a value and
    /// so needs one, and --auto is shown without and refuses one.
    /// </summary>
    private const string HELP = "does it [--seed 7 --lang en --size 540x960 --auto --after 0.5: all of it]";

    [Fact]
    public void ReadsWhatTheHelpTextNames()
    {
        Options options = new(["--size", "300x400", "--auto", "--after", "1.5"], HELP);

        Assert.Equal((300, 400), options.Size);
        Assert.True(options.Has("auto"));
        Assert.Equal(1.5f, options.Number("after", 5));
        Assert.Equal(5, options.Number("seed", 5));
    }

    [Theory]
    [InlineData("--sed 7")]
    [InlineData("7")]
    [InlineData("--seed")]
    [InlineData("--seed --auto")]
    [InlineData("--auto now")]
    [InlineData("--seed -1")]
    [InlineData("--lang xx")]
    [InlineData("--size 300")]
    [InlineData("--size 0x400")]
    [InlineData("--size 99999x99999")]
    [InlineData("--after soon")]
    [InlineData("--after NaN")]
    [InlineData("--after -2")]
    public void RefusesWhatItCannotFollow(string line) => Assert.Throws<UsageException>(() =>
    {
        // The values are read as well as parsed, so a refusal counts whether it comes from the
        // constructor or from a property.
        Options options = new(line.Split(' '), HELP);
        return (options.Seed, options.Language, options.Size, options.Number("after", 0));
    });
}
