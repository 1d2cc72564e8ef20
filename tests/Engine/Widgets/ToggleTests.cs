/*
 * Checks when a Toggle reports a change, alone and in a ToggleGroup. Make builds toggles that
 * write name and state to the shared log, so its lines show which handlers ran and in what order.
 */
namespace Tests.Engine.Widgets;

public sealed class ToggleTests : AppTest
{
    private readonly List<string> log = [];

    [Fact]
    public void TellsOfChangesOnlyAndShowsInSilence()
    {
        var music = Make("music");

        music.Show(true);
        // Show has already set it, so this is no change and stays silent.
        music.On = true;
        Assert.Empty(log);

        music.On = false;
        Touch.Click(music.Node);
        Assert.Equal(["music off", "music on"], log);
    }

    [Fact]
    public void ItsOwnHandlerMaySetItBackWithoutBeingCalledAgain()
    {
        var music = Make("music");
        music.Changed.Add(() => music.On = false);

        music.On = true;

        // The log's handler was added first, so it still sees the toggle on.
        Assert.Equal(["music on"], log);
        Assert.False(music.On);
    }

    [Fact]
    public void InAGroupTheOthersGoOffFirst()
    {
        var tabs = new Node("tabs", app.Root);
        var group = tabs.Add<ToggleGroup>();
        var (first, second) = (Make("first", tabs), Make("second", tabs));
        first.Show(true);

        second.On = true;
        Assert.Equal(["first off", "second on"], log);

        log.Clear();
        // Clicking the one that is on doesn't switch it off. Show then moves the group to the
        // first without any report.
        Touch.Click(second.Node);
        first.Show(true);
        Assert.Empty(log);
        Assert.Same(first, group.On);
    }

    private Toggle Make(string name, Node? parent = null)
    {
        var node = new Node(name, parent ?? app.Root);
        node.Add<Area>().Size = new(100, 100);
        var toggle = node.Add<Toggle>();
        // Reads the state when called, not when added.
        toggle.Changed.Add(() => log.Add($"{name} {(toggle.On ? "on" : "off")}"));
        return toggle;
    }
}
