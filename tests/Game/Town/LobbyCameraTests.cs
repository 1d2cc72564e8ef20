/*
 * Checks that the camera of the lobby follows a drag, stops at the edge of its area and zooms with
 * the wheel. The constructor builds just an area and a camera with a view of size 40.
 */
using Game.Town.Tower;

namespace Tests.Game.Town;

public sealed class LobbyCameraTests : AppTest
{
    private readonly View view;

    public LobbyCameraTests()
    {
        Area area = new Node("area", app.Root) { Scale = new Vector2(App.UNITS_PER_WORLD) }.Add<Area>();
        area.Size = new Vector2(100, 200);
        Node camera = new("camera", app.Root);
        view = camera.Add<View>();
        view.Size = 40;
        camera.Add<LobbyCameraController>().mBoxCollider = area;
    }

    [Fact]
    public void FollowsTheFingerAndStaysInItsArea()
    {
        Touch.Drag(Vector2.Zero, view.ToWorld(new Vector2(0, -480)), seconds: 0.02f);
        app.StepFor(1);
        // Pulling down lifts the camera.
        Assert.Equal(4, view.Node.WorldPosition.Y, tolerance: 0.5f);
        for (int i = 0; i < 10; i++)
        {
            Touch.Drag(view.Node.WorldPosition, view.ToWorld(new Vector2(0, -900)), seconds: 0.02f);
            app.StepFor(1);
        }
        // The area reaches 100 up from its middle and the view 40, so the camera stops at 100 - 40
        // = 60, however often it is pulled.
        Assert.Equal(60, view.Node.WorldPosition.Y, tolerance: 0.1f);
    }

    [Theory]
    [InlineData(1, 32.5f)]
    [InlineData(9, 10)]
    [InlineData(-9, 85)]
    public void TheWheelZooms(float notches, float size)
    {
        // One notch takes 7.5 off the size: 40 becomes 32.5. Nine would pass the limits either
        // way, so the size ends at 10 or 85.
        app.Input.Feed(RawEvent.Turn(Vector2.Zero, notches));
        app.StepFor(3);
        Assert.Equal(size, view.Size, tolerance: 0.1f);
    }
}
