/*
 * Builds nodes from templates held in a dictionary and checks what their references and click
 * handlers point to. TemplateLibrary reads the texts through its Source, creates Desk and Knob
 * components from them, and binds each authored click to a method of a Desk above. Raising a
 * knob's Clicked then shows in a Desk's Log which copy was called. The same library's Check is
 * given broken templates and has to name the problem.
 */
namespace Tests.Engine.Templates;

public sealed class TemplateTests : AppTest
{
    /// <summary>
    /// The knob has defaults that a use may override: "Go" replaces the label "none", and Choose(7)
    /// replaces Press. The name of a use becomes the name of its node, which is how first and knobs
    /// find them.
    /// </summary>
    private readonly Dictionary<string, string> files = new()
    {
        ["parts/knob"] = """<template name="parts/knob" label="none"><component type="Knob" text="$label" click="Press"/></template>""",
        ["ui/panel"] = """
            <template name="panel">
              <component type="Desk" first="left" knobs="left right" where="box" amounts="1,2 3"/>
              <node name="box" at="5,-3">
                <use template="parts/knob" name="left" label="Go"/>
                <use template="parts/knob" name="right" click="Choose(7)" active="false"/>
              </node>
            </template>
            """,
    };

    /// <summary>
    /// Unknown names give null. The dictionary is asked at each call, so a text that a test adds
    /// later is found as well.
    /// </summary>
    public TemplateTests() => app.Service<TemplateLibrary>().Source = files.GetValueOrDefault;

    [Fact]
    public void ACopyRefersToItselfAndCallsItsOwnHandlers()
    {
        Template template = app.Service<TemplateLibrary>().Get("ui/panel")!;
        Node first = template.Create();
        Node second = template.Create(active: false);
        Desk desk = second.Get<Desk>()!;

        Assert.Equal("panel", second.Name);
        Assert.Equal(["Go", "none"], desk.knobs.Select(knob => knob.Text));
        Assert.Same(second.Find("box"), desk.where);
        Assert.Equal(new Vector2(5, -3), desk.where!.Position);
        Assert.Equal([1, 2, 3], desk.amounts);

        desk.first!.Clicked.Raise();
        // The right knob is inactive, but its handler is bound all the same.
        desk.knobs[1].Clicked.Raise();
        // Press without brackets is handed the knob and logs its node's name; Choose(7) is handed
        // the number from the template.
        Assert.Equal(["left", "7"], desk.Log);
        Assert.Empty(first.Get<Desk>()!.Log);
    }

    [Fact]
    public void ACopyOfALiveNodeRefersToItselfAndSharesWhatCodeListensFor()
    {
        Node first = app.Service<TemplateLibrary>().Get("ui/panel")!.Create();
        Desk original = first.Get<Desk>()!;
        // Changed after creation, so the copy can only get the 9 from the live node and not from
        // the template.
        original.amounts = [9];
        int heard = 0;
        original.first!.Clicked.Add(() => heard++);

        Desk copy = first.Copy().Get<Desk>()!;

        Assert.Equal([9], copy.amounts);
        Assert.Same(copy.Node.Find("box/left")!.Get<Knob>(), copy.first);
        // The authored click now calls the copy's Desk, while the listener added by code is shared
        // and hears the copy as well.
        copy.first!.Clicked.Raise();
        Assert.Equal(["left"], copy.Log);
        Assert.Empty(original.Log);
        Assert.Equal(1, heard);
    }

    [Fact]
    public void WhatFollowsFromOtherValuesFollowsInACopyToo()
    {
        Node row = new("row", app.Root);
        row.Add<Panel>();
        Label label = new Node("label", row).Add<Label>();
        label.Text = "a";

        Node copy = row.Copy();
        Label other = copy.Find("label")!.Get<Label>()!;
        other.Text = "a much longer text";

        // Clips and Fit were not set by anyone here. Had the copy taken their present values or
        // the label's size as settings, the longer text could not widen it.
        Assert.False(copy.Get<Panel>()!.Clips);
        Assert.Equal(TextFit.Grow, other.Fit);
        Assert.True(other.Size.X > 5 * label.Size.X);
    }

    [Fact]
    public void ACopyOutsideOfItsWindowStillCallsIt()
    {
        Node first = app.Service<TemplateLibrary>().Get("ui/panel")!.Create();

        // No Desk stands above the copy, so its click has to stay bound to the one it was copied
        // from.
        first.Find("box/left")!.Copy(app.Root).Get<Knob>()!.Clicked.Raise();

        Assert.Equal(["left"], first.Get<Desk>()!.Log);
    }

    [Theory]
    [InlineData("<component type='Desk' first='gone'/>", "first: there is no 'gone' with a Knob")]
    [InlineData("<component type='Desk' height='3'/>", "Desk has no member 'height'")]
    [InlineData("<component type='Chair'/>", "there is no component 'Chair'")]
    [InlineData("<component type='Desk' amounts='a'/>", "'a' should be a number")]
    [InlineData("<component type='Desk'/><knob click='Vanish'/>", "'knob' click: nothing above has a method Vanish")]
    [InlineData("<component type='Desk'/><knob click='Choose(x)'/>", "'knob' click: 'x' should be a number")]
    [InlineData("<component type='Animator' controller=''/>", "'bad': Animator needs 'Controller'")]
    [InlineData("<component type='Mover' turnRate='1,5'/>", "'1,5' should be a number")]
    [InlineData("<use template='nowhere'/>", "there is no template 'nowhere'")]
    [InlineData("<use template='bad'/>", "template 'bad' uses itself")]
    public void TheCheckNamesWhatIsBroken(string content, string problem)
    {
        // Written under the very name it is checked by, which is what lets the last case use
        // itself.
        files["bad"] = $"<template name='bad'>\n{content}</template>";

        // Exactly one problem: a single mistake must not bring further reports with it.
        ContentProblem found = Assert.Single(app.Service<TemplateLibrary>().Check("bad"));

        Assert.Equal(problem, found.What);
        Assert.Equal("bad", found.File);
    }

    public sealed class Knob : Component
    {
        public string Text { get; set; } = "";

        /// <summary>
        /// Templates write click, not the property's name.
        /// </summary>
        [Authored("click")]
        public Signal Clicked { get; } = new();
    }

    /// <summary>
    /// The template fills these fields by their names: first and knobs with the Knob on the named
    /// nodes, where with the node itself, and amounts from numbers parted by commas or blanks.
    /// </summary>
    public sealed class Desk : Component
    {
        public Knob? first;
        public Knob[] knobs = [];
        public Node? where;
        public List<int> amounts = [];

        public List<string> Log { get; } = [];

        public void Press(Knob knob) => Log.Add(knob.Node.Name);
        public void Choose(int number) => Log.Add($"{number}");
    }
}
