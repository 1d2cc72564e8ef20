namespace Tests.Engine.Widgets;

public sealed class LabelTests : AppTest
{
    private readonly Label label;

    public LabelTests()
    {
        app.Assets.UseNothingPackaged();
        label = new Node("label", app.Root).Add<Label>();
        label.FontSize = 40;
    }

    [Theory]
    [InlineData("one two three", "one two|three")] // after a space
    [InlineData("one\ntwo", "one|two")] // where the text says so
    [InlineData("Donaudampfschiff", "Donauda|mpfschiff")] // in a word only when it fills the line
    [InlineData("パズルの町。へ", "パズルの|町。へ")] // between Japanese characters, but no line begins with a full stop
    [InlineData("퍼즐마을 에와요", "퍼즐마을|에와요")] // Korean words stay whole
    [InlineData("<color=#ff0000>one</color> two [00ff00]three[-]", "one two|three")] // tags take no room
    [InlineData("[not a tag] <3", "[not a|tag] <3")] // other brackets are letters
    public void BreaksLines(string text, string lines)
    {
        label.Fit = TextFit.Wrap;
        label.Size = new Vector2(200, 0);
        label.Text = text;

        Assert.Equal(lines, string.Join('|', Lines()));
        Assert.Equal(label.LineCount * 48, label.Size.Y, 0.01f);
    }

    [Fact]
    public void KeepsItsSizeOnlyWhenToldTo()
    {
        label.Text = "A very long line that needs much room";
        float free = label.Size.X;
        label.Fit = TextFit.Shrink;
        label.Size = new Vector2(free / 2, 48);

        Assert.Equal(new Vector2(free / 2, 48), label.Size);
        Assert.Equal(1, label.LineCount);
        Assert.InRange(label.DrawnFontSize, 17, 20);
    }

    [Fact]
    public void LeavesNoWordAlone()
    {
        label.Fit = TextFit.Shrink;
        label.Size = new Vector2(380, 96);
        label.Text = "one two three four five";
        Assert.Equal("one two three|four five", string.Join('|', Lines()));

        label.Align = TextAlign.Left;
        Assert.Equal("one two three|four five", string.Join('|', Lines()));

        // What is being typed stays where it is.
        label.HasTags = false;
        Assert.Equal("one two three four|five", string.Join('|', Lines()));
    }

    [Theory]
    [InlineData("登录服务没有回应，请稍后再试。", 480, "登录服务没有回应，|请稍后再试。")] // at a pause
    [InlineData("このステージは続きから遊べません。", 480, "このステージは|続きから遊べません。")] // before a word
    [InlineData("進行状況を確認して、もういちど。", 340, "進行状況を確認して、|もういちど。")] // in smaller letters, before a word breaks
    [InlineData("満タンになるとお知らせします。", 440, "満タンになると|お知らせします。")] // before a polite word
    [InlineData("今日の贈り物です。", 280, "今日の|贈り物です。")] // not within a word of two verbs
    [InlineData("ハート無限（30分）", 280, "ハート無限|（30分）")] // before an aside
    [InlineData("现在还没有开放", 200, "现在还没|有开放")] // anywhere when there is no better place
    public void EndsCentredLinesAsAReaderWould(string text, float width, string lines)
    {
        label.Fit = TextFit.Shrink;
        label.Size = new Vector2(width, 96);
        label.Text = text;

        Assert.Equal(lines, string.Join('|', Lines()));
    }

    [Fact]
    public void FollowsTheLanguageWhileHidden()
    {
        label.Text = "Hello";
        float before = label.Size.X;
        label.Node.Active = false;
        app.Fonts.Language = "kr";

        Assert.NotEqual(before, label.Size.X);
    }

    /// <summary>Puts the letters back into lines by where they stand; blanks at line ends are left out.</summary>
    private IEnumerable<string> Lines()
    {
        string plain = label.PlainText;
        string line = "";
        for (int i = 0; i < plain.Length; i++)
        {
            if (i > 0 && label.PlaceOf(i).Y < label.PlaceOf(i - 1).Y - 1)
            {
                yield return line.Trim();
                line = "";
            }
            line += plain[i];
        }
        yield return line.Trim();
    }
}
