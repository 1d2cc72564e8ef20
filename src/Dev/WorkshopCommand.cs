using Desktop;
using Workshop;
using Workshop.Simulator;

namespace Dev;

public sealed class WorkshopCommand : ICommand
{
    private const string ROOMS = "simulator, console, adverts";

    public string Name => "workshop";
    public string Help => "opens the simulator's screens, or the game with a console and its log, or with buttons for adverts "
        + "[simulator | console | adverts --lang en --size 1080x1920 --out picture.png --after 5]";

    public int Run(string[] arguments)
    {
        if (arguments is not [var room, .. var rest] || !ROOMS.Split(", ").Contains(room))
            throw new UsageException($"Name a room of the workshop: {ROOMS}.");
        Options options = new(rest, Help);
        using App app = new((ulong)Environment.TickCount64) { IsHeadless = false };
        using IDisposable world = WorldTransport.Open(app);
        return options["out"] is { } picture ? Draw(app, room, options, picture) : Play(app, room, options);
    }

    private static int Play(App app, string room, Options options)
    {
        (int width, int height) = options.Has("size") ? options.Size : (0, 0);
        using GameWindow? window = GameWindow.Open(app, $"Pundlewick: {room}", width, height);
        if (window == null)
        {
            Console.Error.WriteLine("There is no display here; add --out picture.png to get a picture instead.");
            return 1;
        }
        app.Sound.Open();
        window.SetIcon("icon_town");
        Open(app, room, options);
        window.Run();
        return 0;
    }

    private static int Draw(App app, string room, Options options, string picture)
    {
        app.Screen.Resize(options.Size.Width, options.Size.Height);
        Open(app, room, options);
        app.StepFor(options.Number("after", 5));
        Screenshot.Save(app, picture);
        Console.WriteLine($"Saved {picture}");
        return 0;
    }

    private static void Open(App app, string room, Options options)
    {
        if (room == "simulator")
            SimulatorScene.Open(app);
        else
            Workbench.StartGame(app, options.Language, hasAdverts: room == "adverts");
    }
}
