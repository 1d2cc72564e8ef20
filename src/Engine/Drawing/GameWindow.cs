using System.Diagnostics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Drawing;

/// <summary>
/// The window on the desktop. It runs the app frame by frame, hands over what the player does, and draws.
/// </summary>
public sealed unsafe class GameWindow : IDisposable
{
    private const string PLACE_KEY = "WINDOW_PLACE";
    private const int USUAL_RATE = 60;
    private const int HURRIED_REST_MICROS = 300;
    private const int HURRIED_PICTURE_MILLIS = 33;

    /// <summary>Seconds without a touch after which a calm picture needs no more than 30 a second.</summary>
    private const double CALM_AFTER = 5;

    /// <summary>A little less than their distance, or a frame that comes early would be left out as well.</summary>
    private const double CALM_PICTURE = 0.03;
    private const long FASTEST_DISPLAY_MICROS = 1_000_000 / 400;
    private const uint PAUSED_REST_MILLIS = 50;
    private const int PIXELS_A_FRAME = 500_000;

    /// <summary>Bytes.</summary>
    private const long ROOM_FOR_DRIVER = 16 << 20;

    /// <summary>Seconds for which a window has to stay as it is until its place is worth keeping.</summary>
    private const double SETTLED = 1;

    /// <summary>Shows only where nothing is drawn.</summary>
    private static readonly Color Ground = Color.Parse("#2a1526");

    private readonly App app;
    private readonly SDL_Window* window;
    private readonly string title;
    private readonly SDL_Renderer* renderer;
    private readonly ScreenPainter painter;
    private readonly WindowEvents events;
    private readonly UnseenPictures unseen;

    /// <summary>Kept, since each frame asks for it.</summary>
    private readonly Predicate<Page> isAwaited;
    private readonly bool hasVsync;
    private readonly bool hasCard;
    private bool mustPaint = true;
    private bool mustSettle;
    private bool painted;
    private long lastPainted;
    private double calmPainted;
    private double? placeChanged;
    private int badge;
    private bool closed;

    private GameWindow(App app, SDL_Window* window, SDL_Renderer* renderer)
    {
        this.app = app;
        this.window = window;
        title = SDL_GetWindowTitle(window) ?? "";
        this.renderer = renderer;
        painter = new ScreenPainter(renderer);
        unseen = new UnseenPictures();
        events = new WindowEvents(app, this, window);
        isAwaited = app.Pages.IsAwaited;
        hasVsync = SDL_SetRenderVSync(renderer, 1);
        hasCard = GraphicsCard.IsBehind(renderer);
        app.On(Phase.Pump, Pump);
        app.On(Phase.Draw, Draw);
        app.Assets.Trimming += Trim;
        app.Pages.Settling += AskToSettle;
        app.Pages.Dropping += painter.Drop;
        app.Screen.Device = SDL_GetRendererName(renderer) ?? "";
        TakeSize();
    }

    internal SDL_Renderer* Renderer => renderer;
    internal ScreenPainter Painter => painter;

    public bool FullScreen
    {
        get => SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set => SDL_SetWindowFullscreen(window, value);
    }

    /// <summary>How many pictures were shown so far.</summary>
    public int Pictures { get; private set; }

    /// <summary>How many calls to the graphics card the last picture took.</summary>
    public int DrawCalls => painter.Calls;

    /// <summary>Opens the window where it was last time. None, with the reason in the log, when there is no display.</summary>
    public static GameWindow? Open(App app, string title, int width = 0, int height = 0)
    {
        PictureMemory.ReturnAtOnce();
        Fonts.WakeSystem();
        // The graphics driver keeps what it has built in a file that it writes to as if to memory. Without room for it the
        // system would end the program on the spot.
        if (Device.FreeSpace(app.Storage.Cache) < ROOM_FOR_DRIVER)
            SDL_setenv_unsafe("MESA_SHADER_CACHE_DISABLE", "true", overwrite: 1);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        // The press that brings the window to the front is a move like any other.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        // Else task lists name the program after the runtime that carries it.
        SDL_SetAppMetadata(title, "", title.ToLowerInvariant());
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            Log.Error($"No display: {SDL_GetError()}");
            return null;
        }
        WindowPlace place = WindowPlace.Choose(width, height, app.Preferences.Text(PLACE_KEY));
        if (width <= 0)
            place = OnDisplay(place);
        SDL_Window* window = SDL_CreateWindow(
            title, place.Width, place.Height, SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        SDL_Renderer* renderer = window == null ? null : SDL_CreateRenderer(window, (byte*)null);
        if (renderer == null)
        {
            Log.Error($"No window: {SDL_GetError()}");
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
            return null;
        }
        SDL_SetWindowMinimumSize(window, WindowPlace.LEAST_WIDTH, WindowPlace.LEAST_HEIGHT);
        if (place.IsKnown)
            SDL_SetWindowPosition(window, place.X, place.Y);
        if (place.Maximized)
            SDL_MaximizeWindow(window);
        return new GameWindow(app, window, renderer) { FullScreen = place.FullScreen };
    }

    /// <summary>A window that nobody sees or hears, drawn by the same means as a real one.</summary>
    public static GameWindow? OpenOffScreen(App app, int width, int height)
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
        return Open(app, "off-screen", width, height);
    }

    /// <summary>Says something by the system's own means, which need no content, and waits until it is read.</summary>
    public void Tell(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, window);

    /// <summary>What the window shows now, as it comes back from the graphics card.</summary>
    public SKBitmap Take()
    {
        Frame frame = app.Service<Frame>();
        frame.Update();
        Paint(frame);
        SDL_Surface* surface = SDL_RenderReadPixels(renderer, null);
        SDL_Surface* converted = SDL_ConvertSurface(surface, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888);
        SDL_DestroySurface(surface);
        SKBitmap picture = new(PageImages.Format(converted->w, converted->h));
        for (int y = 0; y < converted->h; y++)
        {
            ReadOnlySpan<byte> row = new((byte*)converted->pixels + (long)y * converted->pitch, converted->w * 4);
            row.CopyTo(new Span<byte>((byte*)picture.GetAddress(0, y), picture.RowBytes));
        }
        SDL_DestroySurface(converted);
        return picture;
    }

    /// <summary>Shows a sprite as the program's sign in the title bar and the task list.</summary>
    public void SetIcon(string sprite)
    {
        if (app.Assets.Sprite(sprite) is not { } info || app.Pages.Find(info.Page) is not { } page)
            return;
        using SKBitmap icon = new(new SKImageInfo(info.Rect.Width, info.Rect.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        page.Use(pixels => pixels.PeekPixels().ReadPixels(icon.Info, icon.GetPixels(), icon.RowBytes, info.Rect.X, info.Rect.Y));
        SDL_Surface* surface = SDL_CreateSurfaceFrom(
            icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>Brings the window to the front, also when it was minimised.</summary>
    public void Raise()
    {
        // Others would shrink.
        if (IsMinimized)
            SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    /// <summary>Runs the app until the window is closed or <see cref="Close"/> is called.</summary>
    /// <param name="between">Called after each frame.</param>
    public void Run(Action? between = null)
    {
        long last = SleeplessClock.Now;
        while (!closed && !app.HasQuit)
        {
            long start = Stopwatch.GetTimestamp(), now = SleeplessClock.Now;
            app.Run(now - last);
            last = now;
            between?.Invoke();
            Rest(start);
        }
        app.Quitting.Raise();
    }

    public void Close() => closed = true;

    public void Dispose()
    {
        if (placeChanged != null)
            RememberPlace();
        app.Assets.Trimming -= Trim;
        app.Pages.Settling -= AskToSettle;
        app.Pages.Dropping -= painter.Drop;
        painter.Dispose();
        SDL_DestroyRenderer(renderer);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    internal void Repaint() => mustPaint = true;

    internal void Present()
    {
        SDL_RenderPresent(renderer);
        Pictures++;
        unseen.Add();
    }

    /// <summary>Fits the picture into the window as it is now.</summary>
    internal void TakeSize()
    {
        int width, height;
        SDL_GetRenderOutputSize(renderer, &width, &height);
        app.Screen.Resize(width, height);
        mustPaint = true;
    }

    internal void PlaceChanged() => placeChanged = app.Now(Clock.Wall);

    private void Pump()
    {
        events.Pump();
        app.SetPaused((SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN)) != 0);
        app.Clocks.StandStill = app.IsPaused || (IsInBackground && !app.Screen.RunInBackground);
        if (badge != app.Screen.Badge)
            ShowBadge();
        // A window that is being moved changes with every frame.
        if (app.Now(Clock.Wall) - placeChanged > SETTLED)
            RememberPlace();
    }

    private void ShowBadge()
    {
        badge = app.Screen.Badge;
        SDL_SetWindowTitle(window, badge > 0 ? $"({badge}) {title}" : title);
    }

    private void RememberPlace()
    {
        placeChanged = null;
        if (IsMinimized)
            return;
        WindowPlace place = WindowPlace.Choose(0, 0, app.Preferences.Text(PLACE_KEY)) with { FullScreen = FullScreen, IsKnown = true };
        if (!FullScreen)
            place = place with { Maximized = SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) };
        if (!FullScreen && !place.Maximized)
        {
            int x, y, width, height;
            SDL_GetWindowPosition(window, &x, &y);
            SDL_GetWindowSize(window, &width, &height);
            place = place with { X = x, Y = y, Width = width, Height = height };
        }
        app.Preferences.Set(PLACE_KEY, place.ToString());
    }

    /// <summary>The display of last time may be gone or smaller now.</summary>
    private static WindowPlace OnDisplay(WindowPlace place)
    {
        SDL_Rect wanted = new() { x = place.X, y = place.Y, w = place.Width, h = place.Height };
        SDL_DisplayID display = place.IsKnown ? SDL_GetDisplayForRect(&wanted) : SDL_GetPrimaryDisplay();
        SDL_Rect free;
        return SDL_GetDisplayUsableBounds(display, &free) ? place.Within(free.x, free.y, free.w, free.h) : place;
    }

    private bool IsMinimized => SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);
    private bool IsInBackground => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) == 0;

    private void Draw()
    {
        if (app.IsPaused)
            return;
        BringPrepared();
        if (app.Screen.IsHurried && Stopwatch.GetElapsedTime(lastPainted).TotalMilliseconds < HURRIED_PICTURE_MILLIS)
            return;
        if (!hasCard && app.Screen.IsCalm && app.Input.Quiet > CALM_AFTER && app.Now(Clock.Wall) - calmPainted < CALM_PICTURE)
            return;
        lastPainted = Stopwatch.GetTimestamp();
        calmPainted = app.Now(Clock.Wall);
        Frame frame = app.Service<Frame>();
        if (!frame.Update() && !mustPaint)
            return;
        mustPaint = false;
        Paint(frame);
        if (mustSettle && !app.Screen.IsHurried)
            Settle();
        else if (painter.Tidy(isAwaited))
            ForgetDropped();
        Present();
        painted = true;
    }

    /// <summary>A large page takes some milliseconds, so there is one a frame, or several small ones.</summary>
    private void BringPrepared()
    {
        for (int pixels = 0; pixels < PIXELS_A_FRAME && app.Pages.TakePrepared() is { } page; pixels += page.Width * page.Height)
        {
            painter.Find(page, app.Screen.Scale);
            page.Unprepare();
        }
    }

    private void Paint(Frame frame)
    {
        SDL_SetRenderDrawColorFloat(renderer, Ground.R, Ground.G, Ground.B, 1);
        SDL_RenderClear(renderer);
        painter.Paint(frame.Picture, app.Screen.Scale);
    }

    // The display sets the pace. Without its rhythm, or with nothing new to show, the loop would run as fast as it can.
    private void Rest(long frameStart)
    {
        if (app.IsPaused)
        {
            SDL_Delay(PAUSED_REST_MILLIS);
            return;
        }
        long spent = (long)Stopwatch.GetElapsedTime(frameStart).TotalMicroseconds;
        bool isPaced = painted && hasVsync && spent > FASTEST_DISPLAY_MICROS;
        painted = false;
        int rate = app.Screen.FrameRate;
        long frame = app.Screen.IsHurried ? HURRIED_REST_MICROS : 1_000_000 / (rate > 0 ? rate : USUAL_RATE);
        if (rate <= 0 && isPaced || spent >= frame * 3 / 4)
            return;
        SDL_DelayNS((ulong)(frame - spent) * 1000);
    }

    private void Trim()
    {
        painter.Trim();
        app.Pages.ForgetExpected(page => !painter.Holds(page));
    }

    private void AskToSettle() => mustSettle = mustPaint = true;

    private void Settle()
    {
        mustSettle = false;
        painter.KeepShown(isAwaited);
        ForgetDropped();
    }

    private void ForgetDropped()
    {
        app.Pages.ForgetExpected(page => !painter.Holds(page));
        PictureMemory.GiveBack();
    }
}
