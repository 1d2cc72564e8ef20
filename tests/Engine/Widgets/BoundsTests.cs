/*
 * Checks that bounds between nodes of one window are right while its scale is zero.
 */
namespace Tests.Engine.Widgets;

public sealed class BoundsTests : AppTest
{
    /// <summary>Windows open from scale 0, and lay out their lists just then.</summary>
    [Fact]
    public void HoldWhileTheWindowHasNoSizeYet()
    {
        Node window = new("window", app.Root) { Scale = Vector2.Zero };
        Node list = new("list", window) { Position = new Vector2(100, 0) };
        Area row = new Node("row", list) { Position = new Vector2(0, 50), Scale = new Vector2(2) }.Add<Area>();
        row.Size = new Vector2(30, 10);
        Node other = new("other", window) { Position = new Vector2(0, -50) };

        // The row doubles to 60 by 20, centred at (100, 50) in the window, which is (100, 100)
        // from the other node; hence the corner (70, 90).
        Assert.Equal(new Rect(70, 90, 60, 20), row.Bounds(other));
        Assert.Equal(new Rect(70, 90, 60, 20), window.WidgetBounds(other));
    }
}
