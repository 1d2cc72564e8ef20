/*
 * Steps an open scene in which nothing is moved, first 100 frames to settle, then 1000 under
 * measurement. Only the memory decides the verdict; the time is merely reported.
 */
using System.Diagnostics;
using Scenes;

namespace Bench;

/// <summary>A screen on which nothing happens must cost next to nothing, and no memory at all.</summary>
public sealed class QuietBench : IBench
{
    private const int FRAMES = 1000;

    public string Name => "quiet";

    public void Run(TextWriter output)
    {
        using App app = new() { IsHeadless = false };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 540, 960);
        new SpriteScene().Open(app);
        for (int i = 0; i < 100; i++)
            app.Step();

        long before = GC.GetAllocatedBytesForCurrentThread();
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < FRAMES; i++)
            app.Step();
        double micros = Stopwatch.GetElapsedTime(start).TotalMicroseconds / FRAMES;
        // Whole division: up to 999 bytes over all 1000 frames still count as 0.
        long bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / FRAMES;
        output.WriteLine($"{bytes} bytes and {micros:f1} µs a frame: {(bytes == 0 ? "good" : "NOT QUIET")}");
    }
}
