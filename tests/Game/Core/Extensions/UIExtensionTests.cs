/*
 * Checks helpers that scroll to a target, set a click handler and recolour a button. Each test
 * builds its few nodes below app.Root; MakeView gives the scroll test a window and a strip whose
 * sizes fix the expected positions.
 */
namespace Tests.Game.Core.Extensions;

public sealed class UIExtensionTests : AppTest
{
    /// <summary>
    /// The window is 500 high and the strip 2000, so the content can move by 1500 at most. Row
    /// -1000 comes to the middle at position 1000; row -1950 would need 1950 and stops at 1500.
    /// </summary>
    [Theory]
    [InlineData(-1000, 1000)]
    [InlineData(-1950, 1500)]
    [InlineData(0, 0)]
    public void ATargetComesToTheMiddleAsFarAsTheContentReaches(float row, float position)
    {
        ScrollView view = MakeView();
        Vector2 target = view.Node.ToWorld(new Vector2(0, row));

        view.ScrollToTarget(target, isImmediately: true);
        Assert.Equal(position, view.Node.Position.Y, 1);

        bool arrived = false;
        view.MoveTo(Vector2.Zero);
        // The world position is worked out again, because it changed when the view moved back to
        // the start.
        view.ScrollToTarget(view.Node.ToWorld(new Vector2(0, row)), onFinished: () => arrived = true);
        app.StepUntil(() => arrived, seconds: 5);
        Assert.Equal((true, position), (arrived, MathF.Round(view.Node.Position.Y)));
    }

    [Fact]
    public void ALaterClickHandlerReplacesTheEarlierOne()
    {
        List<string> log = [];
        Node node = new("door", app.Root);
        node.SetOnClickEvent(() => log.Add("first"));
        node.SetOnClickEvent(() => log.Add("second"));

        // The node began without a TouchArea, so SetOnClickEvent must have added it.
        node.Get<TouchArea>()!.Click();

        Assert.Equal(["second"], log);
    }

    /// <summary>A button that changes its colour looks like one that always had it.</summary>
    [Theory]
    [InlineData("coral")]
    [InlineData("disabled")]
    [InlineData("green")]
    [InlineData("honey")]
    public void TheRimsOfLettersGoWithTheGround(string color)
    {
        Button button = new Node("button", app.Root).Add<Button>();
        // The label hangs below the button, where the change of the ground has to find it.
        Label label = new Node("text", button.Node).Add<Label>();
        button.SetButtonEnable_image(enable: true, $"button_{color}");
        Assert.Equal(app.Service<TemplateLibrary>().Get($"parts/text_{color}")!.Create().Get<Label>()!.Outline, label.Outline);
    }

    /// <summary>A window of 500 units on a strip that reaches from 250 down to -1750.</summary>
    private ScrollView MakeView()
    {
        Node node = new("view", app.Root);
        node.Add<Panel>().Clip = Rect.Around(Vector2.Zero, new Vector2(500, 500));
        Picture strip = new Node("strip", node).Add<Picture>();
        strip.Size = new Vector2(500, 2000);
        // A centre at -750 with 1000 to either side gives the ends 250 and -1750, so the strip
        // begins level with the window's top.
        strip.Node.Position = new Vector2(0, -750);
        return node.Add<ScrollView>();
    }
}
