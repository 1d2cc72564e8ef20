/*
 * Runs animators on a headless app and checks their states, times, poses and events. The
 * constructor builds a node with a Listener and an Animator, feeds the library a machine written
 * as XML, and notes in the Listener's log what is entered, left and called. Tests then fire
 * triggers or set parameters, which take effect when the app next steps, and look at the outcome.
 * Animator.Time counts in lengths of the clip: a step lasts 0.02 seconds, so a clip of 0.1 seconds
 * gains 0.2 with each.
 */
namespace Tests.Engine.Animation;

public sealed class AnimatorTests : AppTest
{
    /// <summary>
    /// The order of the two ways out of "idle" matters: "right" asks for less, so if it stood first
    /// it would be taken even with Direction=1. "left" goes back to "idle" without a condition once
    /// its clip has ended, while "right" has no way out and stays.
    /// </summary>
    private const string MACHINE = """
        <animator entry="idle">
          <trigger name="Fall"/> <int name="Direction"/> <bool name="Open"/>
          <clip name="still" length="0"><track path="art" field="scale" keys="0:1"/></clip>
          <clip name="fall" length="0.1">
            <track path="art" field="scale" keys="0:1 0.1:3,2"/>
            <event at="0.1" call="Landed" value="4"/>
          </clip>
          <state name="idle" clip="still"><to state="left" when="Fall Direction=1"/><to state="right" when="Fall"/></state>
          <state name="left" clip="fall"><to state="idle"/></state>
          <state name="right" clip="fall"/>
        </animator>
        """;

    private readonly Animator animator;
    private readonly Listener listener;

    public AnimatorTests()
    {
        // The library must know the machine before the Controller is set and the piece is shown.
        app.Service<AnimatorLibrary>().Source = _ => MACHINE;
        Node piece = new("piece");
        // Starts at 9, a scale that no clip writes, so that a pose that was never applied can be
        // told from the first key.
        _ = new Node("art", piece) { Scale = new Vector2(9) };
        // Comes before the Animator so that its OnShown runs first;
        // WhoeverIsShownFirstMaySayWhatToPlay relies on it.
        listener = piece.Add<Listener>();
        animator = piece.Add<Animator>();
        animator.Controller = "piece";
        animator.Entered.Add(state => listener.Log.Add($"enter {state}"));
        animator.Left.Add(state => listener.Log.Add($"leave {state}"));
        // Showing the piece comes last, so the listeners above already hear of the entry into
        // "idle". Tests that compare the log clear it first.
        piece.SetParent(app.Root);
    }

    [Fact]
    public void ShowingWritesTheFirstPoseAtOnce() => Assert.Equal(Vector2.One, animator.Node.Find("art")!.Scale);

    [Fact]
    public void ParametersMayFollowTheirTrigger()
    {
        // Firing just marks the trigger. The ways out are weighed in the next step, when Direction
        // is already 1, so "left" wins over "right".
        animator.Fire("Fall");
        animator.Set("Direction", 1);
        app.Step();
        Assert.Equal("left", animator.State);
    }

    [Fact]
    public void AnEndEventComesBeforeTheStateIsLeftEvenInALongFrame()
    {
        listener.Log.Clear();
        animator.Set("Direction", 1);
        animator.Fire("Fall");
        app.Step();
        // The first run stays within the clip and the second goes past its end, so the event at
        // 0.1 and the change to "idle" fall into the same frame and their order shows.
        app.Run(90_000);
        app.Run(90_000);

        Assert.Equal(["leave idle", "enter left", "landed 4", "leave left", "enter idle"], listener.Log);
    }

    [Fact]
    public void TimeRunsOnAfterTheClipAndTheLastPoseStays()
    {
        animator.Fire("Fall");
        app.Step(12);
        // One step goes into entering "right" at time 0, and the other 11 add 0.2 each: 2.2.
        Assert.InRange(animator.Time, 2, 3);
        Assert.Equal(new Vector2(3, 2), animator.Node.Find("art")!.Scale);
    }

    [Fact]
    public void AClipThatEndsWithinALongFrameStillReachesItsLastPose()
    {
        app.Service<AnimatorLibrary>().Source = _ => """
            <animator entry="open">
              <clip name="open" length="0.1"><track path="art" field="scale" keys="0:0.5 0.08:1.2 0.1:1"/></clip>
              <state name="open" clip="open"><to state="idle"/></state>
              <state name="idle"/>
            </animator>
            """;
        animator.Controller = "window";
        app.Run(80_000);
        app.Run(80_000);

        Assert.Equal("idle", animator.State);
        // The state "idle" has no clip and writes nothing, so the scale is what "open" left
        // behind. If its end at 0.1 were skipped, a value near the key 1.2 would remain.
        Assert.Equal(Vector2.One, animator.Node.Find("art")!.Scale);
    }

    [Fact]
    public void HidingReturnsToTheStart()
    {
        animator.Fire("Fall");
        app.Step();
        animator.Node.Active = false;
        animator.Set("Direction", 1);
        // A trigger fired while hidden is lost, so the step after showing stays in "idle". The
        // parameter set while hidden is kept, which is why the next trigger leads to "left".
        animator.Fire("Fall");
        animator.Node.Active = true;
        app.Step();
        Assert.Equal("idle", animator.State);

        animator.Fire("Fall");
        app.Step();
        Assert.Equal("left", animator.State);
    }

    [Fact]
    public void WaitingForAStateWorksWhenQuietFramesAreSkipped()
    {
        bool landed = false;

        IEnumerator<Wait> Flight()
        {
            animator.Fire("Fall");
            yield return Wait.Until(() => animator.State == "right" && animator.Time >= 1);
            landed = true;
        }

        listener.Run(Flight());
        // StepToNext is false when nothing is left to wait for, which ends the loop if the flight
        // never lands.
        while (!landed && app.StepToNext())
        {
        }

        Assert.True(landed);
        // Frame 1 enters "right" at time 0, and five more frames of 0.2 reach 1. Skipping must not
        // jump past that frame.
        Assert.Equal(6, app.Frame);
    }

    [Fact]
    public void AMachineMayBuildOnAnother()
    {
        // The base is looked up through the same source, so it has to answer to "piece" as well.
        // With more="true" a clip adds its tracks to those of the base; without it, as for "fall",
        // it replaces them.
        app.Service<AnimatorLibrary>().Source = name => name == "piece" ? MACHINE : """
            <animator base="piece">
              <clip name="still" more="true"><track path="art" field="position" keys="7,0"/></clip>
              <clip name="fall" length="0"><track path="art" field="scale" keys="5"/></clip>
              <state name="landed" clip="still"/>
              <any><to state="landed" when="Open"/></any>
            </animator>
            """;
        animator.Node.Active = false;
        animator.Controller = "other";
        animator.Node.Active = true;
        Node art = animator.Node.Find("art")!;
        // The scale comes from the track of the base, the position from the one added to it.
        Assert.Equal((Vector2.One, new Vector2(7, 0)), (art.Scale, art.Position));

        animator.Fire("Fall");
        app.Step();
        Assert.Equal(new Vector2(5), art.Scale);
        // "right" has no way out of its own, so only the <any> rule can lead to "landed".
        animator.Set("Open", true);
        app.Step();
        Assert.Equal("landed", animator.State);
    }

    [Fact]
    public void WhoeverIsShownFirstMaySayWhatToPlay()
    {
        // Play during OnShown must not be overridden by the animator's own start in "idle". The
        // second round shows that this holds for a repeated showing, too.
        listener.WhenShown = () => animator.Play("right", 0.5f);
        for (int i = 0; i < 2; i++)
        {
            animator.Node.Active = false;
            animator.Node.Active = true;
            Assert.Equal("right", animator.State);
            Assert.Equal(0.5f, animator.Time);
        }

        // Unlike one fired while hidden, a trigger fired during the showing is kept and taken in
        // the next step.
        listener.WhenShown = () => animator.Fire("Fall");
        animator.Node.Active = false;
        animator.Node.Active = true;
        Assert.Equal("idle", animator.State);
        app.Step();
        Assert.Equal("right", animator.State);
    }

    [Fact]
    public void ADisabledAnimatorHoldsItsPoseAndGoesOnFromThere()
    {
        animator.Play("right");
        app.Step(2);
        // Disabling keeps state and time, where hiding would return to the start: 2 steps make
        // 0.4, the 50 disabled ones add nothing, and one more makes 0.6.
        animator.Enabled = false;
        app.Step(50);
        Assert.Equal(0.4f, animator.Time, 0.001f);

        animator.Enabled = true;
        app.Step();
        Assert.Equal(0.6f, animator.Time, 0.001f);
    }

    [Fact]
    public void AClipThatHadToWaitForItsConditionStartsAtItsBeginning()
    {
        app.Service<AnimatorLibrary>().Source = _ => """
            <animator>
              <bool name="Open"/>
              <clip name="one" length="0.1"/>
              <state name="closed" clip="one"><to state="open" when="Open" after="1"/></state>
              <state name="open" clip="one"/>
            </animator>
            """;
        animator.Controller = "door";
        // These 50 steps take "closed" to ten times the length of its clip, far beyond after="1".
        // None of that surplus may count for "open", which has to begin at 0.
        app.Step(50);
        animator.Set("Open", true);
        app.Step();

        Assert.Equal("open", animator.State);
        Assert.Equal(0, animator.Time);
    }

    [Fact]
    public void WhatAnEventReopensHearsNoMoreOfTheOldClip()
    {
        app.Service<AnimatorLibrary>().Source = _ => """
            <animator>
              <clip name="close" length="0.1"><event at="0.1" call="Reopen"/><event at="0.1" call="Landed"/></clip>
              <state name="idle"/>
              <state name="closing" clip="close"/>
            </animator>
            """;
        animator.Controller = "window";
        animator.Play("closing");
        listener.Log.Clear();
        app.Step(20);

        // Hiding within Reopen ends "closing" without a "leave", and showing enters "idle". The
        // call of Landed, due at the same moment, is dropped with the old clip.
        Assert.Equal(["enter idle"], listener.Log);
    }

    [Fact]
    public void AListenerMayLeadElsewhere()
    {
        // Runs while the animator is on its way to "right". The Play in here wins, and the change
        // that was under way is given up, so "enter right" isn't logged.
        animator.Left.Add(state =>
        {
            if (state == "idle")
                animator.Play("left");
        });
        listener.Log.Clear();
        animator.Fire("Fall");
        app.Step();

        Assert.Equal(["leave idle", "enter left"], listener.Log);
        Assert.Equal("left", animator.State);
    }

    [Fact]
    public void WhatThereIsNothingToAddToIsReported()
    {
        app.Service<AnimatorLibrary>().Source = name => name == "piece" ? MACHINE : "<animator base='piece'><clip name='fly' more='true'/></animator>";

        Assert.Contains("to add to", Assert.Single(app.Service<AnimatorLibrary>().Check("other")).What);
    }

    [Fact]
    public void AnimatorsThatBuildOnEachOtherAreReported()
    {
        // "a" builds on "b" and "b" on "a", so Check has to stop by itself and report the circle
        // once.
        app.Service<AnimatorLibrary>().Source = name => $"<animator base='{(name == "a" ? "b" : "a")}'><state name='x'/></animator>";

        Assert.Contains("to build on", Assert.Single(app.Service<AnimatorLibrary>().Check("a")).What);
    }

    /// <summary>
    /// The machines call Landed and Reopen by name, so renaming one of them here means changing the
    /// XML above, too.
    /// </summary>
    public sealed class Listener : Component
    {
        public List<string> Log { get; } = [];
        public Action? WhenShown { get; set; }

        protected override void OnShown() => WhenShown?.Invoke();

        public void Reopen()
        {
            Node.Active = false;
            Node.Active = true;
        }

        public void Landed(int value) => Log.Add($"landed {value}");
    }
}
