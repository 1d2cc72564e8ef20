/*
 * Checks typing, editing and leaving of a TextInput. The tests click the field to begin typing,
 * then send keys, typed text or raw input events. Changed and Submitted both write to log, so its
 * content shows the order of events as well as their number.
 */
namespace Tests.Engine.Widgets;

public sealed class TextInputTests : AppTest
{
    private readonly TextInput input;
    private readonly Label label;
    private readonly List<string> log = [];

    public TextInputTests()
    {
        var node = new Node("name", app.Root);
        node.Add<Area>().Size = new(600, 100);
        label = new Node("text", node).Add<Label>();
        input = node.Add<TextInput>();
        input.Label = label;
        input.Changed.Add(() => log.Add(input.Text));
        input.Submitted.Add(() => log.Add("submit"));
    }

    [Fact]
    public void UnfinishedLettersAreSeenButNotYetText()
    {
        Touch.Click(input.Node);
        app.Input.Feed(RawEvent.Typed("가"));
        app.Input.Feed(RawEvent.Composing("나"));
        app.Step();
        // Composing letters appear in the label after the text, but neither Text nor Changed knows
        // of them yet.
        Assert.Equal(("가", "가나"), (input.Text, label.Text));

        // An input method clears its composing letters before it sends them as typed; otherwise
        // they would count twice.
        app.Input.Feed(RawEvent.Composing(""));
        Touch.Type("나");
        Touch.Press(EditKey.Enter);

        Assert.Equal(["가", "가나", "submit"], log);
        // Enter has ended the typing, so this goes nowhere.
        Touch.Type("x");
        Assert.Equal("가나", input.Text);
    }

    [Fact]
    public void TappingElsewhereKeepsWhatTheInputMethodHeld()
    {
        Touch.Click(input.Node);
        app.Input.Feed(RawEvent.Composing("한"));

        // A point outside the field. Leaving it turns the composing letter into text instead of
        // dropping it.
        Touch.Tap(new(0, 0.9f));

        Assert.Equal("한", input.Text);
        Assert.False(input.IsTyping);
    }

    [Fact]
    public void TabLeadsToTheNextTextAndAroundAgain()
    {
        var node = new Node("password", app.Root);
        TextInput password = node.Add<TextInput>();
        Touch.Click(input.Node);

        Touch.Type("mia");
        Touch.Press(EditKey.Tab);
        Touch.Type("secret");
        Assert.Equal(("mia", "secret"), (input.Text, password.Text));

        Touch.Press(EditKey.Tab);
        Assert.True(input.IsTyping);
    }

    [Fact]
    public void TheBackKeyOnlyLeavesATextThatThePlayerChose()
    {
        app.Input.Back.Add(() => log.Add("back"));
        Touch.Click(input.Node);
        // The field uses up this press to end the typing. With Eager set, the same press ends the
        // typing and reaches the app's handler too.
        Touch.Back();
        Assert.Empty(log);

        input.Eager = true;
        Touch.Click(input.Node);
        Touch.Back();
        Assert.Equal(["back"], log);
        Assert.False(input.IsTyping);
    }

    /// <summary>
    /// The limit counts UTF-16 units. The emoji needs two, and after "abcd" there is room for one,
    /// so it is left out whole.
    /// </summary>
    [Theory]
    [InlineData("abcdefgh", "abcde")]
    [InlineData("abcd😀", "abcd")] // no half emoji
    [InlineData("a\tb\nc", "abc")] // no line ends or other controls
    public void TheLimitCutsWholeLetters(string typed, string kept)
    {
        input.Limit = 5;
        Touch.Click(input.Node);

        Touch.Type(typed);

        Assert.Equal(kept, input.Text);
    }

    [Fact]
    public void KeysEditWholeLetters()
    {
        input.Show("a😀b");
        Touch.Click(input.Node);

        // From the end, Left steps before the b, Backspace takes the whole emoji, and Home and
        // Delete take the a.
        foreach (var key in new[] { EditKey.End, EditKey.Left, EditKey.Backspace, EditKey.Home, EditKey.Delete })
            Touch.Press(key);
        Assert.Equal("b", input.Text);

        Touch.Press(EditKey.SelectAll);
        Touch.Type("new");
        // Nothing has been selected since the typing, and Cut takes the whole text. Two pastes
        // into the empty field then give "newnew".
        Touch.Press(EditKey.Cut);
        Touch.Press(EditKey.Paste);
        Touch.Press(EditKey.Paste);
        Assert.Equal("newnew", input.Text);
    }

    [Fact]
    public void AHandlerMayPutTheOldTextBack()
    {
        input.Changed.Add(() => input.Text = "old");
        Touch.Click(input.Node);

        Touch.Type("!");

        Assert.Equal(("old", "old"), (input.Text, label.Text));
        // Setting Text from the handler raises no second Changed, or the two would call each other
        // without end.
        Assert.Single(log);
    }
}
