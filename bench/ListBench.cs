/*
 * Scrolls a list by 60 units a frame and reports time and memory for each of 2000 frames, without
 * a verdict. The local Scroll runs twice: once to warm up, then, with the list moved back, under
 * measurement.
 */
using System.Diagnostics;
using System.Numerics;
using Scenes;

namespace Bench;

/// <summary>Scrolling through ten thousand rows must cost as little as through ten.</summary>
public sealed class ListBench : IBench
{
    private const int FRAMES = 2000;

    public string Name => "list";

    public void Run(TextWriter output)
    {
        using App app = App.Headless();
        new ListScene().Open(app);
        ScrollView list = app.First<ScrollView>()!;
        Scroll();
        // Takes back the 2000 * 60 = 120000 units that the first pass asked for.
        list.MoveTo(list.Node.Position - new Vector2(0, FRAMES * 60));

        long before = GC.GetAllocatedBytesForCurrentThread();
        long start = Stopwatch.GetTimestamp();
        Scroll();
        double micros = Stopwatch.GetElapsedTime(start).TotalMicroseconds / FRAMES;
        output.WriteLine($"{micros:f1} µs and {(GC.GetAllocatedBytesForCurrentThread() - before) / FRAMES} bytes a frame");

        void Scroll()
        {
            for (int i = 0; i < FRAMES; i++)
            {
                list.MoveBy(new Vector2(0, 60));
                app.Step();
            }
        }
    }
}
