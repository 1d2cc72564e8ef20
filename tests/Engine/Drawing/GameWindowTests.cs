/*
 * Runs the app with a real SDL window that is opened off screen. Each test makes its own App that
 * isn't headless, opens the window, and drives both with app.Step. Results are read from the
 * window's pixels and its count of pictures, from SDL itself, or from a Census that counts objects
 * by type. Show hangs its sprites on App.Current, so the App has to exist before it is called.
 */
using SDL;
using Scenes;
using SkiaSharp;
using static SDL.SDL3;

namespace Tests.Engine.Drawing;

public class GameWindowTests
{
    /// <summary>Two painters that know nothing of each other: where they agree, neither has misplaced anything.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("software")] // as on a machine without a graphics driver
    public void ShowsWhatScreenshotsShow(string driver)
    {
        // The renderer reads the hint when it is made, so it must be set before the window opens.
        // It is reset right after, or later tests would get the same driver.
        SDL_SetHint(SDL_HINT_RENDER_DRIVER, driver);
        using App app = new() { IsHeadless = false };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 810, 1080);
        SDL_ResetHint(SDL_HINT_RENDER_DRIVER);
        Assert.NotNull(window);
        new SpriteScene().Open(app);
        app.Step(2);

        using SKBitmap seen = window.Take();
        using SKBitmap expected = Screenshot.Take(app);
        // Written before anything is compared, so that a failing run leaves its pictures too. The
        // variable has to name a folder that exists.
        if (Environment.GetEnvironmentVariable("KEEP_PICTURES") is { } folder)
        {
            File.WriteAllBytes(Path.Combine(folder, "window.png"), seen.Encode(SKEncodedImageFormat.Png, 90).ToArray());
            File.WriteAllBytes(Path.Combine(folder, "expected.png"), expected.Encode(SKEncodedImageFormat.Png, 90).ToArray());
        }

        // Sizes come first, because the mean walks both pictures by the length of one.
        Assert.Equal((expected.Width, expected.Height), (seen.Width, seen.Height));
        Assert.InRange(MeanDifference(expected, seen), 0, 3);
    }

    /// <summary>They are unpacked ahead, which is of no use while the graphics card still has them.</summary>
    [Fact]
    public void KeepsNoUnpackedPicturesThatNobodyWaitsFor()
    {
        using App app = new() { IsHeadless = false };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 540, 960);
        new SpriteScene().Open(app);
        Assert.True(app.StepUntil(() => CountUnpacked(app) == 0), "The first pictures are never taken");

        app.Assets.Trim();
        // The scene asks for the same pictures again. Any that is unpacked without being needed
        // would stay in the count, and the steps would run out.
        new SpriteScene().Open(app);

        Assert.True(app.StepUntil(() => CountUnpacked(app) == 0), "The same pictures lie there once more");
    }

    /// <summary>What only the last scene showed makes room for the next.</summary>
    [Fact]
    public void KeepsNoPicturesOfTheLastScene()
    {
        using App app = new() { IsHeadless = false };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 540, 960);
        Sprite last = Show("piece_red");
        Assert.True(app.StepUntil(() => CountUnpacked(app) == 0), "The first picture is never taken");
        int before = CountOnCard(app);

        // Between AwaitOthers and Settle the old texture stays although its sprite is gone, so
        // there is one more than before. Settle lets it go: one came and one went, which makes the
        // count the same again.
        app.Pages.AwaitOthers();
        last.Node.Destroy();
        Show("icon_heart");
        app.Step(2);
        Assert.Equal(before + 1, CountOnCard(app));
        app.Pages.Settle();
        app.Step(2);

        Assert.Equal(before, CountOnCard(app));
    }

    /// <summary>A lobby may stand for hours while one looks into everything.</summary>
    [Fact]
    public void LetsGoOfWhatHasLongBeenOutOfSight()
    {
        const int LONG = 5000;
        using App app = new() { IsHeadless = false };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 90, 160);
        Sprite scene = Show("piece_red"), hidden = Show("icon_heart");
        hidden.Node.Active = false;
        app.Pages.Settle();
        Assert.True(app.StepUntil(() => CountUnpacked(app) == 0), "The first pictures are never taken");
        int before = CountOnCard(app);
        Sprite closed = Show("floor_icon_bakery");
        app.Step(2);
        closed.Node.Active = false;
        // Hiding alone frees nothing yet; the texture has to go during the many steps below.
        Assert.Equal(before + 1, CountOnCard(app));

        for (int i = 0; i < LONG; i++)
        {
            // Moves to and fro by one unit, so that every step has something new to draw.
            scene.Node.Position = new(i % 2, 0);
            app.Step();
        }

        Assert.Equal(before, CountOnCard(app));
    }

    /// <summary>A lobby that nobody touches mustn't take a whole processor.</summary>
    [Theory]
    [InlineData(true, false, 50)]
    [InlineData(true, true, 100)]
    [InlineData(false, false, 100)]
    public void DrawsHalfThePicturesWhereNobodyTouchesACalmOne(bool isCalm, bool isTouched, int expected)
    {
        SDL_SetHint(SDL_HINT_RENDER_DRIVER, "software");
        using App app = new() { IsHeadless = false };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 90, 160);
        SDL_ResetHint(SDL_HINT_RENDER_DRIVER);
        Sprite moving = Show("piece_red");
        using IDisposable? calm = isCalm ? app.Screen.Calm() : null;
        // Some seconds without input come first, so that the start of the app doesn't count as a
        // touch. One move after them must be enough for all the steps that are counted.
        app.StepFor(6);
        if (isTouched)
            app.Input.Feed(RawEvent.Move(default));
        int before = window!.Pictures;

        for (int i = 1; i <= 100; i++)
        {
            moving.Node.Position = new(i % 2, 0);
            app.Step();
        }

        Assert.Equal(expected, window.Pictures - before);
    }

    [Fact]
    public void TaskListsShowWhatThePlayerHasntSeen()
    {
        using App app = new() { IsHeadless = false };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 90, 160);
        string title = Title();
        app.Screen.Badge = 2;
        app.Step();
        Assert.Equal($"(2) {title}", Title());
        app.Screen.Badge = 0;
        app.Step();
        Assert.Equal(title, Title());

        // Takes the first window that SDL lists, which has to be the one of this test. The array
        // belongs to the caller and is freed by the using.
        static unsafe string Title()
        {
            using SDLOpaquePointerArray<SDL_Window>? windows = SDL_GetWindows();
            return SDL_GetWindowTitle(windows![0])!;
        }
    }

    private static Sprite Show(string image)
    {
        Sprite sprite = new Node(image, App.Current.Root).Add<Sprite>();
        sprite.Image = image;
        return sprite;
    }

    /// <summary>
    /// Goes by the bare name of the type, so renaming Texture would make this count 0.
    /// </summary>
    private static int CountOnCard(App app) => Census.From(app).Where(type => type.Key.Name == "Texture").Sum(type => type.Value);

    /// <summary>
    /// A picture unpacked ahead is held as a task; a type without an entry counts as 0.
    /// </summary>
    private static int CountUnpacked(App app) => Census.From(app).GetValueOrDefault(typeof(Task<SKBitmap>));

    [Theory]
    [InlineData(1, 1)]
    [InlineData(300, 2)]
    public unsafe void ATapThatIsReportedTwiceClicksOnce(int pauseInMs, int clicks)
    {
        using App app = new() { IsHeadless = false };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 810, 1080);
        TouchArea area = new Node("area", app.Root).Add<TouchArea>();
        area.Size = new(1080, 1440);
        int clicked = 0;
        area.Clicked.Add(() => clicked++);
        app.Step(2);

        ulong now = SDL_GetTicksNS();
        // With a pause of 1 the presses are at 0 and 2 ms, each released 1 ms later, and the
        // second is taken for an echo. With 300 it comes at 301 ms and is a click of its own. All
        // four events are pushed before the next step, so only their timestamps tell them apart.
        foreach (ulong ms in (ulong[])[0, 1 + (ulong)pauseInMs])
        {
            Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, now + ms * 1_000_000);
            Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, now + (ms + 1) * 1_000_000);
        }
        app.Step(4);

        Assert.Equal(clicks, clicked);

        static void Push(SDL_EventType type, ulong time)
        {
            SDL_Event happened = default;
            // Close to the middle of the window, which is (405, 540), and so well within the area.
            happened.button = new() { type = type, timestamp = time, button = 1, x = 400, y = 500 };
            SDL_PushEvent(&happened);
        }
    }

    [Fact]
    public unsafe void TimeStandsStillWhileTheWindowIsAway()
    {
        using App app = new() { IsHeadless = false };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 540, 960);
        List<string> log = [];
        app.Paused.Add(() => log.Add("paused"));
        app.Resumed.Add(() => log.Add("resumed"));
        app.Step();
        SDL_Window* shown = SDL_GetWindows()![0];

        SDL_HideWindow(shown);
        // Fifty steps make about one second on the wall clock, so each is worth some 0.02 s.
        app.Step(50);
        (double game, double ui, double wall) away = (app.Now(), app.Now(Clock.Ui), app.Now(Clock.Wall));
        SDL_ShowWindow(shown);
        app.Step(2);

        // Game and interface have only the one step from before the window was hidden.
        Assert.InRange(away.game, 0, 0.03);
        Assert.InRange(away.ui, 0, 0.03);
        Assert.InRange(away.wall, 1, 1.1);
        Assert.Equal(["paused", "resumed"], log);
        // Three steps with the window shown are about 0.06 s: the second spent hidden isn't made
        // up for afterwards.
        Assert.InRange(app.Now(), 0.04, 0.07);
    }

    /// <summary>
    /// Averages over the bytes of all channels, from 0 for equal pictures to 255. Both must have
    /// the same size and pixel format, or bytes that don't belong together are compared.
    /// </summary>
    private static double MeanDifference(SKBitmap a, SKBitmap b)
    {
        ReadOnlySpan<byte> first = a.GetPixelSpan();
        ReadOnlySpan<byte> second = b.GetPixelSpan();
        long sum = 0;
        for (int i = 0; i < first.Length; i++)
            sum += Math.Abs(first[i] - second[i]);
        return (double)sum / first.Length;
    }
}
