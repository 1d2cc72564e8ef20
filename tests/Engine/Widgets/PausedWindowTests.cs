/*
 * Checks that a window on the Ui clock can play its closing animation while the game's time is
 * stopped. A click fires the trigger Close, the animator changes to the closing state, and the
 * event at the end of that clip calls Hide on the Closing component.
 */
namespace Tests.Engine.Widgets;

/// <summary>The pause window stops the game's time, and only its own close animation hides it.</summary>
public sealed class PausedWindowTests : AppTest
{
    [Fact]
    public void ClosesByItsAnimationWhileTheTileStandsStill()
    {
        app.Service<AnimatorLibrary>().Source = _ => """
            <animator entry="open">
              <trigger name="Close"/>
              <clip name="still" length="0"/>
              <clip name="close" length="0.2"><event at="0.2" call="Hide"/></clip>
              <state name="open" clip="still"><to state="closing" when="Close"/></state>
              <state name="closing" clip="close"/>
            </animator>
            """;
        var window = new Node("pause") { Clock = Clock.Ui };
        window.Add<Closing>();
        window.Add<Animator>().Controller = "window";
        var close = new Node("close", window);
        close.Add<Area>().Size = new(200, 100);
        close.Add<Button>().Clicked.Add(() => window.Get<Animator>()!.Fire("Close"));
        window.SetParent(app.Root);
        var tile = new Node("tile", app.Root);
        // Would be done in 0.1 seconds, before the window is hidden, so any time leaking into the
        // game shows in its position.
        tile.Add<Area>().Move(tile, new Vector2(0, 100), 0.1f, Space.Local);

        app.TimeScale = 0;
        Touch.Click(close);
        // The clip of 0.2 seconds is still running after 5 steps and over after 15.
        app.Step(5);
        Assert.True(window.Active);
        app.Step(10);

        Assert.False(window.Active);
        Assert.Equal(Vector2.Zero, tile.Position);
    }

    private sealed class Closing : Component
    {
        /// <summary>
        /// Called by its name from the clip's event, so a new name has to go into the animator text
        /// too.
        /// </summary>
        public void Hide() => Node.Active = false;
    }
}
