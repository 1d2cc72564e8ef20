namespace Tests.Engine.Drawing;

public class ScreenTests
{
    [Theory]
    [InlineData(1080, 1920, 1080, 1920)] // as designed
    [InlineData(1080, 2400, 1080, 2400)] // a tall phone sees more height
    [InlineData(1536, 2048, 1440, 1920)] // a tablet sees more width
    [InlineData(1920, 1080, 1440, 1920)] // a wide window has a surround
    [InlineData(300, 1920, 1080, 2520)] // so has a very tall one
    public void AlwaysShowsTheDesign(int width, int height, float unitsX, float unitsY)
    {
        Screen screen = new();
        screen.Resize(width, height);

        Assert.Equal(unitsX, screen.Units.X, 1f);
        Assert.Equal(unitsY, screen.Units.Y, 1f);
        Vector2 corner = new(-540, 960);
        Assert.True(new Rect(0, 0, width, height).Contains(screen.ToPixel(corner)));
        Assert.Equal(0, Vector2.Distance(corner, screen.ToDesign(screen.ToPixel(corner))), 0.01f);
    }
}
