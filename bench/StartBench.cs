using System.Diagnostics;
using Desktop;
using Game.Account;
using Game.Shell;
using Game.UI.Dialogs;
using Game.UI.Windows;
using Server;

namespace Bench;

/// <summary>
/// How long somebody who comes back waits, from the click on the icon until he stands in the lobby. Each start is a
/// program of its own, since much of the time goes into code that runs for the first time. Time passes as it would on a
/// machine with nothing else to do.
/// </summary>
public sealed class StartBench : IBench
{
    /// <summary>Names the player's folder to the program that is measured.</summary>
    private const string FOLDER = "PUNDLEWICK_START";
    private const double LONGEST = 4;
    private const double PATIENCE = 60;

    // Microseconds that a frame lasts at least: as the display wants it, and while the game hurries.
    private const long FRAME = 1_000_000 / 60;
    private const long HURRIED_FRAME = 300;

    public string Name => "start";

    public void Run(TextWriter output)
    {
        if (Environment.GetEnvironmentVariable(FOLDER) is { } folder)
        {
            output.WriteLine(Start(folder));
            return;
        }
        folder = Directory.CreateTempSubdirectory("start-").FullName;
        try
        {
            output.WriteLine($"the first time: {StartAnew(folder)}");
            string second = StartAnew(folder);
            bool isGood = double.TryParse(second.Split(' ')[0], out double seconds) && seconds <= LONGEST;
            output.WriteLine($"the second time: {second}; at most {LONGEST:f0}: " + (isGood ? "good" : "TOO SLOW"));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static string StartAnew(string folder)
    {
        ProcessStartInfo start = new(Environment.ProcessPath!, [Environment.GetCommandLineArgs()[0], "bench", "start"])
        {
            RedirectStandardOutput = true,
            Environment = { [FOLDER] = folder },
        };
        using Process process = Process.Start(start)!;
        string told = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return told.Trim().Split('\n')[^1].Trim();
    }

    private static string Start(string folder)
    {
        double passed = Process.GetCurrentProcess().TotalProcessorTime.TotalSeconds;
        TimeSpan before = ThreadTime.Now;
        using App app = new() { IsHeadless = false, LogSink = (_, _) => { } };
        (app.Storage.Persistent, app.Storage.Cache) = (folder, Path.Combine(folder, "cache"));
        using WorldTransport world = new(new World(
            new WorldOptions { Content = app.Storage.Packaged, File = Path.Combine(folder, "town.db"), Log = _ => { } }));
        Line line = new(world);
        app.Http.Route(GameConfiguration.HOME, line);
        using GameWindow? window = GameWindow.OpenOffScreen(app, 540, 960);
        if (window == null)
            return "no off-screen display";
        GameSceneManager.Instance.Initialize();
        GameSceneManager.Instance.ChangeScene(GameSceneType.StartScene);
        passed += (ThreadTime.Now - before).TotalSeconds;

        double shown = 0;
        long frame = 0;
        bool isAnswered = false;
        while (!IsInLobby && passed < PATIENCE)
        {
            passed += line.Wait().TotalSeconds;
            before = ThreadTime.Now;
            app.Run(frame);
            frame = Math.Max((long)(ThreadTime.Now - before).TotalMicroseconds, app.Screen.IsHurried ? HURRIED_FRAME : FRAME);
            passed += frame / 1e6;
            if (shown == 0 && !UIWindowLoading.IsEnded())
                shown = passed;
            // Only who is new has to press a button.
            if (!isAnswered && UIWindowLoading.IsEnded() && UIManager.Instance.FindUIWindow<UIWindowLogin>(active: true) is { } title)
            {
                title.OnClickDeviceLogin();
                isAnswered = true;
            }
        }
        return $"{passed:f1} s to the lobby, {shown:f1} to the first picture, {line.Waited.TotalSeconds:f1} for the server";
    }

    private static bool IsInLobby => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LobbyScene && UIWindowLoading.IsEnded();

    /// <summary>Lets no time pass in the game while the server has something to do.</summary>
    private sealed class Line(WorldTransport world) : IHttpTransport
    {
        private readonly List<Task> running = [];

        public TimeSpan Waited { get; private set; }

        public Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
        {
            Task<HttpReply> reply = world.Send(call, progress, abort);
            lock (running)
                running.Add(reply);
            return reply;
        }

        public TimeSpan Wait()
        {
            Task[] awaited;
            lock (running)
            {
                awaited = [.. running];
                running.Clear();
            }
            Stopwatch watch = Stopwatch.StartNew();
            Task.WaitAll(awaited);
            Waited += watch.Elapsed;
            return watch.Elapsed;
        }
    }
}
