/*
 * Plays two generated films side by side and checks halting, seeking, ending and looping. Build
 * wires the longer film to a slider and two buttons, and leaves the short one looping by itself.
 * The slider works both ways: dragging it sets the film's position, and a Follower component shows
 * the current position on it in each frame. The films come from TestFilm.Make, which is given
 * PaintNight and PaintBall to draw a picture for a given time.
 */
using SkiaSharp;

namespace Scenes;

/// <summary>Two films at once: one to halt, move and end, and a small one that goes round and round.</summary>
public sealed class FilmScene : VisualScene
{
    private const float LENGTH = 4;

    private VideoPlayer night = null!;
    private VideoPlayer ball = null!;
    private Slider place = null!;
    private Button halt = null!;
    private int ends;

    protected override void Build(Node root)
    {
        App.Video.UnseenLength = LENGTH;
        Parts.Ground(root, "#f7dcae");
        Parts.Sprite(root, "card", 0, 330, 960, 1000);
        night = AddFilm(root, new Vector2(0, 330), new Vector2(880, 920), TestFilm.Make(220, 230, LENGTH, PaintNight));
        // Counting instead of setting a flag lets Steps check that the end was reported exactly
        // once.
        night.Ended.Add(_ => ends++);
        ball = AddFilm(root, new Vector2(0, -640), new Vector2(320, 320), TestFilm.Make(96, 96, 1, PaintBall));
        // This film lasts one second, so it has to start over several times to be still playing
        // when the night film has ended.
        ball.Loop = true;

        Sprite gauge = Parts.Sprite(root, "gauge_back", 0, -260, 840, 52);
        Sprite fill = Parts.Sprite(gauge.Node, "gauge_fill", 0, 0, 824, 34);
        fill.Kind = SpriteKind.Filled;
        place = gauge.Node.Add<Slider>();
        place.Bar = fill;
        // The slider holds a fraction and the player a time in seconds: 0.5 on the four-second
        // film becomes 2.
        place.Changed.Add(() => night.Position = place.Value * night.Length);
        Parts.Button(root, "green", "Play", -330, -640, 280, 150).Clicked.Add(night.Play);
        halt = Parts.Button(root, "blue", "Halt", 330, -640, 280, 150);
        halt.Clicked.Add(() => night.Paused = !night.Paused);
        // While the length is still 0 the gauge shows 0, because the division would give no usable
        // number.
        root.Add<Follower>().Frame = () => place.Show(night.Length > 0 ? night.Position / night.Length : 0);
        night.Play();
        ball.Play();
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Check("both begin", () => night.Prepared && ball.Prepared);
        yield return Check("time passes", () => night.Position > 0.5f);
        // The steps below share this local through their closures: one stores the position, and a
        // later one compares with it.
        float halted = 0;
        yield return Do("halt", () => Touch.Click(halt.Node));
        yield return Wait(0.3f);
        yield return Do("look at the place", () => halted = night.Position);
        yield return Wait(0.3f);
        // An exact comparison is right here, since a halted film must not move at all.
        yield return Check("it stands there", () => night.Position == halted);
        yield return Do("go on near the end", () =>
        {
            // Jumps to second 3 of 4, so the end comes about a second later.
            night.Position = 3;
            night.Paused = false;
        });
        yield return Check("it ends", () => ends == 1 && !night.Prepared);
        yield return Check("the other one goes on", () => ball.Playing);
        yield return Do("play again", night.Play);
        yield return Check("it does", () => night.Position > 1);
    }

    private VideoPlayer AddFilm(Node root, Vector2 at, Vector2 size, byte[] film)
    {
        Node node = new("film", root) { Position = at };
        Picture picture = node.Add<Picture>();
        picture.Size = size;
        picture.Fit = PictureFit.Inside;
        VideoPlayer player = node.Add<VideoPlayer>();
        player.Clip = new VideoClip("film", film);
        return player;
    }

    /// <summary>The moon passes over a tower in which one window after the other lights up.</summary>
    private static void PaintNight(SKCanvas canvas, float time)
    {
        using SKPaint paint = new() { IsAntialias = true };
        canvas.Clear(new SKColor(0xff2b3a67));
        // Over four seconds the moon moves from x 20 to 200, while its y rises from 70 to 30 at
        // half time and sinks back.
        Disc(20 + time * 45, 70 - 40 * MathF.Sin(time / LENGTH * MathF.PI), 18, 0xfffff2c4);
        Box(0, 200, 220, 30, 0xff3c5a4a);
        Box(78, 80, 64, 130, 0xff8a5a83);
        Box(70, 72, 80, 10, 0xffd98c6a);
        // Two columns and four rows of windows, filled from the bottom left. Window i lights up
        // after i * 0.4 seconds, so the last one, i = 7 at x 116 and y 94, does so at 2.8.
        for (int i = 0; i < 8; i++)
            Box(88 + i % 2 * 28, 178 - i / 2 * 28, 16, 18, time > i * 0.4f ? 0xffffd76a : 0xff4b3558);

        // Box and Disc share one paint, so both must set its colour before they draw.
        void Box(float x, float y, float width, float height, uint color)
        {
            paint.Color = new SKColor(color);
            canvas.DrawRect(x, y, width, height, paint);
        }

        void Disc(float x, float y, float radius, uint color)
        {
            paint.Color = new SKColor(color);
            canvas.DrawCircle(x, y, radius, paint);
        }
    }

    private static void PaintBall(SKCanvas canvas, float time)
    {
        using SKPaint paint = new() { IsAntialias = true, Color = new SKColor(0xffe8604c) };
        canvas.Clear(new SKColor(0xff9fd8d0));
        // Half a sine wave takes the ball from y 78 up to 22 and back within one second, so the
        // loop has no visible jump.
        canvas.DrawCircle(48, 78 - 56 * MathF.Sin(time * MathF.PI), 14, paint);
    }

    private sealed class Follower : Component
    {
        /// <summary>
        /// Starts as an empty action, so OnFrame can call it even before a handler has been
        /// assigned.
        /// </summary>
        public Action Frame { get; set; } = () => { };

        protected override void OnFrame() => Frame();
    }
}
