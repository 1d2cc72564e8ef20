/*
 * Checks the order in which nodes call the hooks of their components. Recorder writes each hook
 * into a list and can then run an action that changes the tree from within the hook. Tree builds
 * a, b and c below each other without a place in the app, so the hooks wait until SetParent puts
 * them under the root. Created, shown, hidden and destroyed come within the causing call, while
 * start waits for app.Step.
 */
namespace Tests.Engine.Nodes;

/// <summary>Hooks run inside the call that causes them, parents first, and survive what other hooks do to the tree.</summary>
public sealed class ActivationTests : AppTest
{
    [Fact]
    public void CreatesTheWholeSubtreeBeforeShowingIt()
    {
        List<string> log = [];
        Node root = Tree(log);

        root.SetParent(app.Root);
        app.Step();

        Assert.Equal(
            ["a created", "b created", "c created", "a shown", "b shown", "c shown", "a start", "b start", "c start"], log);
    }

    [Fact]
    public void OffAndOnInOneCallRunsBothHooks()
    {
        List<string> log = [];
        Node root = Tree(log);
        root.SetParent(app.Root);
        app.Step();
        log.Clear();

        // Setting the value that is already there calls no hook.
        root.Active = true;
        Assert.Empty(log);
        root.Active = false;
        root.Active = true;
        app.Step();

        // There is no second start after the step: a component has that once, not at each showing.
        Assert.Equal(["a hidden", "b hidden", "c hidden", "a shown", "b shown", "c shown"], log);
    }

    [Fact]
    public void AHookMayDestroyASibling()
    {
        List<string> log = [];
        Node root = Tree(log);
        // Runs while a is being created, before b has had its turn. So b and c leave nothing in
        // the log, not even that they were destroyed.
        root.Get<Recorder>()!.Then = _ => root.Find("b")!.Destroy();

        root.SetParent(app.Root);

        Assert.Equal(["a created", "a shown"], log);
        Assert.Null(root.Find("b"));
    }

    [Fact]
    public void DestroyedMeansGoneWithinTheCall()
    {
        List<string> log = [];
        Node root = Tree(log);
        root.SetParent(app.Root);
        // Keeps a reference beyond the end of its node; Live is then null, though the object
        // itself is still there.
        var kept = root.Find("b/c")!.Get<Recorder>();
        log.Clear();

        root.Find("b")!.Destroy();

        // The whole subtree is hidden before any of it is destroyed.
        Assert.Equal(["b hidden", "c hidden", "b destroyed", "c destroyed"], log);
        Assert.Null(kept.Live);
        Assert.Single(root.GetAll<Recorder>());
    }

    [Fact]
    public void AddingToAHiddenNodeWaitsForItsFirstShowing()
    {
        Node node = new("n", app.Root) { Active = false };
        List<string> log = [];
        // On an active node the hooks would run within Add, before the list is set.
        node.Add<Recorder>().Log = log;
        Assert.Empty(log);

        node.Active = true;

        Assert.Equal(["n created", "n shown"], log);
    }

    [Fact]
    public void ACopyHiddenAndShownInOneCallRunsAllHooksInOrder()
    {
        app.Service<TemplateLibrary>().Source = _ => """
            <template name="a">
              <component type="Recorder"/>
              <node name="b"><component type="Recorder"/><node name="c"><component type="Recorder"/></node></node>
              <node name="d"><component type="Recorder"/></node>
            </template>
            """;
        List<string> log = [];
        // Made inactive, so that the recorders can get their list before the first hook.
        Node copy = app.Service<TemplateLibrary>().Get("a")!.Create(active: false);
        // The plain search would pass over nodes that are hidden, as all of these still are.
        foreach (Recorder recorder in copy.GetAll<Recorder>(Search.BelowWithHidden))
            recorder.Log = log;
        // d is next in line when b destroys it, so it must not appear in the log at all.
        copy.Find("b")!.Get<Recorder>()!.Then = _ => copy.Find("d")?.Destroy();

        copy.Active = true;
        copy.Active = false;
        copy.Active = true;
        app.Step();

        string[] shown = ["a shown", "b shown", "c shown"];
        // Shown twice, yet created and started once.
        Assert.Equal(
            ["a created", "b created", "c created", .. shown, "a hidden", "b hidden", "c hidden", .. shown,
                "a start", "b start", "c start"], log);
        Assert.Equal("a", copy.Name);
    }

    [Fact]
    public void AWindowReopenedByItsOwnHidingStartsAnewAllTheWayDown()
    {
        List<string> log = [];
        Node root = Tree(log);
        root.SetParent(app.Root);
        log.Clear();
        bool isReopened = false;
        // The flag lets only the first hiding reopen the window. b and c must still hear that they
        // were hidden before anything is shown again.
        root.Get<Recorder>()!.WhenHidden = _ =>
        {
            if (!isReopened)
                isReopened = root.Active = true;
        };

        root.Active = false;

        Assert.Equal(["a hidden", "b hidden", "c hidden", "a shown", "b shown", "c shown"], log);
    }

    [Fact]
    public void AHookMayRemoveItsOwnComponent()
    {
        List<string> log = [];
        Node node = new("n");
        // This one has no list and takes itself away while the node goes through its components;
        // the second must not be skipped because of that.
        node.Add<Recorder>().Then = it => node.Remove(it);
        node.Add<Recorder>().Log = log;

        node.SetParent(app.Root);

        Assert.Equal(["n created", "n shown"], log);
    }

    [Fact]
    public void NothingBringsBackWhatIsBeingDestroyed()
    {
        List<string> log = [];
        Node root = Tree(log);
        root.SetParent(app.Root);
        log.Clear();
        // Called in the midst of being destroyed: the new parent must be refused, and the second
        // Destroy must not repeat a hook.
        root.Get<Recorder>()!.WhenHidden = _ =>
        {
            root.SetParent(app.Root);
            root.Destroy();
        };

        root.Destroy();

        // Each node has both hooks once, hidden before destroyed, but here node by node and not in
        // two rounds.
        Assert.Equal(
            ["a hidden", "a destroyed", "b hidden", "b destroyed", "c hidden", "c destroyed"], log);
        Assert.DoesNotContain(root, app.Root.Children);
    }

    [Fact]
    public void AHoldThatFailsToLetGoKeepsNoOther()
    {
        app.LogSink = (_, _) => { };
        Node node = new("n", app.Root);
        Recorder owner = node.Add<Recorder>();
        List<string> log = [];
        Signal signal = new();
        // Added first, so that its exception comes before the signal is let go. Hiding the node
        // releases both, so the handler must be gone when the signal is raised.
        owner.Own(new Failing());
        owner.Own(signal.Add(() => log.Add("heard")));

        node.Active = false;
        signal.Raise();

        Assert.Empty(log);
    }

    /// <summary>
    /// The nodes have no place in the app yet, so each recorder has its list before a hook can run.
    /// </summary>
    private static Node Tree(List<string> log)
    {
        Node a = new("a"), b = new("b", a), c = new("c", b);
        foreach (Node node in new[] { a, b, c })
            node.Add<Recorder>().Log = log;
        return a;
    }

    private sealed class Failing : IDisposable
    {
        public void Dispose() => throw new InvalidOperationException();
    }

    /// <summary>
    /// Writes its line before it runs the action, so the log has a hook ahead of whatever that hook
    /// causes. Without a list it records nothing but still runs the actions.
    /// </summary>
    public sealed class Recorder : Component
    {
        public List<string>? Log { get; set; }
        public Action<Recorder>? Then { get; set; }
        public Action<Recorder>? WhenHidden { get; set; }

        protected override void OnCreated()
        {
            Log?.Add($"{Node.Name} created");
            Then?.Invoke(this);
        }

        protected override void OnShown() => Log?.Add($"{Node.Name} shown");
        protected override void OnStart() => Log?.Add($"{Node.Name} start");

        protected override void OnHidden()
        {
            Log?.Add($"{Node.Name} hidden");
            WhenHidden?.Invoke(this);
        }

        protected override void OnDestroyed() => Log?.Add($"{Node.Name} destroyed");
    }
}
