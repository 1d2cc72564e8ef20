using System.Diagnostics;
using Desktop;
using Game.Account;
using Game.Shell;
using Game.UI.Dialogs;
using Game.UI.Windows;

namespace Bench;

/// <summary>
/// How long somebody who comes back waits, from the click on the icon until he stands in the lobby. Each start is a
/// program of its own, since much of the time goes into code that runs for the first time.
/// </summary>
public sealed class StartBench : IBench
{
    /// <summary>Names the player's folder to the program that is measured.</summary>
    private const string FOLDER = "PUNDLEWICK_START";
    private const double LONGEST = 4;
    private const int STARTS = 3;
    private const float PATIENCE = 60;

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
            StartAnew(folder);
            string[] starts = [.. Enumerable.Range(0, STARTS).Select(_ => StartAnew(folder))];
            double best = starts.Min(line => double.TryParse(line.Split(' ')[0], out double seconds) ? seconds : double.MaxValue);
            foreach (string line in starts)
                output.WriteLine(line);
            output.WriteLine($"{best:f1} s to the lobby, at most {LONGEST:f0}: " + (best <= LONGEST ? "good" : "TOO SLOW"));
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
        using App app = new() { IsHeadless = false, LogSink = (_, _) => { } };
        (app.Storage.Persistent, app.Storage.Cache) = (folder, Path.Combine(folder, "cache"));
        TimeSpan before = ThreadTime.Now;
        using IDisposable world = WorldTransport.Open(app, Path.Combine(folder, "town.db"));
        double opening = (ThreadTime.Now - before).TotalMilliseconds;
        using GameWindow? window = GameWindow.OpenOffScreen(app, 540, 960);
        if (window == null)
            return "no off-screen display";
        GameSceneManager.Instance.Initialize();
        GameSceneManager.Instance.ChangeScene(GameSceneType.StartScene);
        double shown = 0;
        double there = 0;
        app.On(Phase.End, () =>
        {
            UIManager windows = UIManager.Instance;
            if (shown == 0 && !UIWindowLoading.IsEnded())
                shown = SinceClick;
            // Who is new has to press a button.
            if (UIWindowLoading.IsEnded() && windows.FindUIWindow<UIWindowLogin>(active: true) is { mIsClose: false } title && !AuthenticationManager.IsDoingPlatformLogin)
                title.OnClickDeviceLogin();
            if (GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LobbyScene && UIWindowLoading.IsEnded())
                there = SinceClick;
            if (there > 0 || SinceClick > PATIENCE)
                window.Close();
        });
        window.Run();
        return $"{there:f2} s, the first picture after {shown:f2}, {opening:f0} ms for the world to open";
    }

    private static double SinceClick => (DateTime.UtcNow - Process.GetCurrentProcess().StartTime.ToUniversalTime()).TotalSeconds;
}
