using Game.Puzzle.Movements;

namespace Tests.Game.Puzzle.Movements;

public sealed class GuidedMovementTests : AppTest
{
    /// <summary>Its nose points up at the start, so that a goal behind it asks for a turn.</summary>
    [Theory]
    [InlineData(0, 0.12f, false)]
    [InlineData(0, 0.9f, true)]
    [InlineData(0.8f, 0, true)]
    [InlineData(-0.8f, 0.1f, true)]
    [InlineData(0.05f, -0.9f, true)]
    [InlineData(0, -0.9f, true)]
    public void ArrivesOnceFromEverySide(float x, float y, bool lerpVelocity)
    {
        GuidedMovement flight = new Node("missile", app.Root).Add<GuidedMovement>();
        int arrivals = 0;

        flight.Move(new Vector2(x, y), lerpVelocity, () => arrivals++);

        Assert.True(app.StepUntil(() => arrivals > 0, seconds: 1.5f));
        app.Step(50);
        Assert.Equal(1, arrivals);
        Assert.InRange(Vector2.Distance(flight.Node.WorldPosition, new Vector2(x, y)), 0, 0.08f);
    }
}
