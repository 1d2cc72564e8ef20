/*
 * Checks that an Anchor places, limits and stretches its node by the screen or by a target node.
 * The tests build nodes below app.Root, resize the screen or change the target, and step the app,
 * because the anchor does its work within a step. The last test measures that steps without
 * changes allocate no memory.
 */
namespace Tests.Engine.Widgets;

public sealed class AnchorTests : AppTest
{
    [Fact]
    public void StaysInTheScreensCornerWhateverItsShape()
    {
        // The window is moved and halved so that the anchor has to undo both. Its offset counts in
        // the window's own units: the point (100, 50) of the close node must meet the corner
        // again.
        var window = new Node("window", app.Root) { Position = new(30, 0), Scale = new(0.5f) };
        var close = new Node("close", window);
        var anchor = close.Add<Anchor>();
        anchor.At = Vector2.One;
        anchor.Offset = new(-100, -50);

        foreach (var (width, height) in new[] { (1080, 1920), (1080, 2400), (1536, 2048) })
        {
            app.Screen.Resize(width, height);
            app.Step();
            Vector2 corner = app.Screen.Bounds.Max / App.UNITS_PER_WORLD;
            Assert.Equal(0, Vector2.Distance(corner, close.ToWorld(new(100, 50))), tolerance: 0.0001f);
        }
    }

    /// <summary>
    /// The screen is 1920 units high in these cases. 1440 by 1080 is thus 2560 wide, its left edge
    /// lies at -1280, and the offset of 540 leads to -740. 2560 by 1080 would give about -1736, so
    /// Least stops it at -800.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 0)]
    [InlineData(1440, 1080, -740)]
    [InlineData(2560, 1080, -800)]
    public void GoesNoFartherAsideThanItMay(int width, int height, float x)
    {
        var words = new Node("words", app.Root);
        var anchor = words.Add<Anchor>();
        anchor.Whole = true;
        anchor.At = new(0, 0.5f);
        anchor.Offset = new(540, -300);
        anchor.Least = new(-800, -300);

        app.Screen.Resize(width, height);
        app.Step();

        Assert.Equal(new Vector2(x, -300), words.Position);
    }

    [Fact]
    public void DarknessCoversAWideWindowAndIsSeenThere()
    {
        var shade = new Node("shade", app.Root).Add<Picture>();
        shade.Plain = true;
        shade.Tint = new Color(1, 0, 0);
        var anchor = shade.Node.Add<Anchor>();
        anchor.Whole = true;
        anchor.Stretch = Stretch.Both;

        app.Screen.Resize(192, 108);
        app.Step();

        Assert.Equal(new Vector2(192, 108) / app.Screen.Scale, shade.Size);
        using SkiaSharp.SKBitmap picture = Screenshot.Take(app);
        // One pixel from either side at half height, where a shade of the usual upright width
        // would leave the background showing.
        Assert.Equal(SkiaSharp.SKColors.Red, picture.GetPixel(1, 54));
        Assert.Equal(SkiaSharp.SKColors.Red, picture.GetPixel(190, 54));
        using SkiaSharp.SKBitmap wider = Screenshot.Take(app, 400, 108);
        // The picture is wider than the screen was at the last step, and the shade must still
        // reach its edge.
        Assert.Equal(SkiaSharp.SKColors.Red, wider.GetPixel(398, 54));
    }

    [Fact]
    public void AGroundFollowsTheTextThatItLiesBehind()
    {
        var text = new Node("text", app.Root).Add<Label>();
        text.Text = "Hi";
        var ground = new Node("ground", app.Root).Add<Area>();
        var anchor = ground.Node.Add<Anchor>();
        anchor.Target = text.Node;
        anchor.Stretch = Stretch.Both;
        anchor.Extra = new(40, 20);
        app.Step();
        float before = ground.Width;

        text.Text = "Hi there, everybody";
        text.Node.Position = new(0, 300);
        app.Step();

        Assert.True(ground.Width > before);
        Assert.Equal(0, Vector2.Distance(text.Size + new Vector2(40, 20), ground.Size), tolerance: 0.01f);
        // Comparable as they are, because both nodes hang directly below the root.
        Assert.Equal(text.Node.Position, ground.Node.Position);
    }

    [Fact]
    public void AQuietScreenIsLaidOutForNothing()
    {
        var table = new Node("table", app.Root).Add<Table>();
        for (int i = 0; i < 20; i++)
            new Node("cell", table.Node).Add<Label>().Text = "cell";
        new Node("corner", app.Root).Add<Anchor>().Target = table.Node;
        // The first steps may allocate while the layout settles; the 20 measured ones may not, not
        // even for the anchor that watches the table.
        app.Step(5);

        long before = GC.GetAllocatedBytesForCurrentThread();
        app.Step(20);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
