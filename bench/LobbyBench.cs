using Game.Tools;
using Game.Town.Tower;
using Game.UI.Windows;

namespace Bench;

/// <summary>The lobby is open for hours: a tower with eight floors, seen from afar, must leave the machine in peace.</summary>
public sealed class LobbyBench : IBench
{
    private const int FLOORS = 8;
    private const int FRAMES = 600;
    private const double MOST_MS = 2;

    public string Name => "lobby";

    public void Run(TextWriter output)
    {
        using App app = new() { IsHeadless = false };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 540, 960);
        LoadedGame.Prepare();
        TownKickStart.Fill(FLOORS, steps: 10);
        UIManager.Instance.OpenModalWindow<UIWindowLobbyBG>();
        // Until every car has driven past and everybody has blinked.
        for (int i = 0; i < FRAMES; i++)
            app.Step();

        long bytes = GC.GetAllocatedBytesForCurrentThread();
        TimeSpan start = ThreadTime.Now;
        for (int i = 0; i < FRAMES; i++)
            app.Step();
        double millis = (ThreadTime.Now - start).TotalMilliseconds / FRAMES;
        bytes = (GC.GetAllocatedBytesForCurrentThread() - bytes) / FRAMES;
        output.WriteLine($"{bytes} bytes and {millis:f2} ms a frame: {(bytes == 0 && millis < MOST_MS ? "good" : "NOT QUIET")}");
    }
}
