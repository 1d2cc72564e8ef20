/*
 * Renders particles and finds them again in the picture, so that motion, age and placement are
 * tested by what shows. Add prepares an emitter while its node is hidden, the tests step the app,
 * and Seen turns the bright pixels back into a position in design units.
 */
using SkiaSharp;

namespace Tests.Engine.Particles;

public sealed class EmitterTests : AppTest
{
    private const int STEPS_PER_SECOND = 50;

    [Fact]
    public void ParticlesComeFallAndGoByTheirAge()
    {
        Emitter emitter = Add(throws =>
        {
            (throws.Burst, throws.Speed, throws.Direction, throws.Spread) = (1, 400, 0, 0);
            throws.Gravity = new Vector2(0, -1600);
        });

        app.Step(STEPS_PER_SECOND / 2);
        Vector2 seen = Seen()!.Value;
        // After half a second 400 units per second give x = 200, and half of -1600 times 0.25
        // gives y = -200. The tolerance of 12 is three pixels of the reduced picture.
        Assert.InRange(Vector2.Distance(new Vector2(200, -200), seen), 0, 12);
        Assert.True(emitter.IsAlive);
        // Brings the age to 1.1 seconds, by which the particle has to be gone.
        app.Step(STEPS_PER_SECOND * 6 / 10);
        Assert.Null(Seen());
        Assert.False(emitter.IsAlive);

        // Hiding and showing the node makes it throw its burst anew.
        emitter.Node.Active = false;
        emitter.Node.Active = true;
        app.Step();
        Assert.NotNull(Seen());
    }

    [Fact]
    public void StoppingLetsTheLivingFinish()
    {
        Emitter emitter = Add(throws => throws.Rate = 10);

        app.Step(STEPS_PER_SECOND * 3);
        emitter.Stop();
        app.Step(STEPS_PER_SECOND / 2);
        Assert.NotNull(Seen());
        // 1.1 seconds after Stop the last particle has run out too.
        app.Step(STEPS_PER_SECOND * 6 / 10);
        Assert.Null(Seen());
        Assert.False(emitter.IsAlive);
    }

    [Fact]
    public void ThoseThatAreLeftStayWhereTheyWereThrown()
    {
        Emitter emitter = Add(throws => (throws.Burst, throws.Leaves) = (1, true));

        app.Step();
        emitter.Node.Position = new Vector2(300, 0);
        app.Step();

        Assert.InRange(Seen()!.Value.Length(), 0, 12);
    }

    private Emitter Add(Action<Emitter> setUp)
    {
        // Inactive until setUp is done, so that the first burst already uses these settings.
        Node node = new("emitter", app.Root) { Active = false };
        Emitter emitter = node.Add<Emitter>();
        emitter.Image = "crumb_1";
        setUp(emitter);
        node.Active = true;
        return emitter;
    }

    /// <summary>The middle of all that shows, in design units; null when nothing does.</summary>
    private Vector2? Seen()
    {
        const int SCALE = 4;
        using SKBitmap picture = Screenshot.Take(app, 1080 / SCALE, 1920 / SCALE, Color.Black);
        var seen = from x in Enumerable.Range(0, picture.Width)
                   from y in Enumerable.Range(0, picture.Height)
                   where picture.GetPixel(x, y).Red > 60
                   select new Vector2(x, y);
        Vector2[] points = [.. seen];
        // Averages the bright pixels, measures from the picture's middle and flips y, which grows
        // downwards in a picture. In the 270 by 480 picture a mean of (185, 290) is (50, 50) off
        // the middle and becomes (200, -200). No bright pixel gives null instead of a division by
        // zero.
        return points.Length == 0
            ? null
            : (points.Aggregate(Vector2.Add) / points.Length - new Vector2(picture.Width, picture.Height) / 2) * new Vector2(SCALE, -SCALE);
    }
}
