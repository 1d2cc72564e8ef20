/*
 * Times app steps with a thousand animated, moving pieces and no window opened. Run builds the
 * crowd through AddPiece and lets it run 100 frames unmeasured. After that it keeps the quickest
 * of twenty rounds as the time, while memory is averaged over all of them; only the time decides
 * the verdict.
 */
using System.Numerics;

namespace Bench;

/// <summary>A thousand pieces at once, each on its way somewhere and playing a clip that never rests.</summary>
public sealed class CrowdBench : IBench
{
    private const int NODES = 1000;
    private const int FRAMES = 100;
    private const int ROUNDS = 20;
    private const double MOST = 1;

    public string Name => "crowd";

    public void Run(TextWriter output)
    {
        using App app = new() { IsHeadless = false };
        for (int i = 0; i < NODES; i++)
            AddPiece(app, i);
        app.Step(FRAMES);

        // The quickest round is the one that the rest of the machine disturbed least.
        double best = double.MaxValue;
        long memory = GC.GetAllocatedBytesForCurrentThread();
        for (int round = 0; round < ROUNDS; round++)
        {
            TimeSpan before = ThreadTime.Now;
            app.Step(FRAMES);
            best = Math.Min(best, (ThreadTime.Now - before).TotalMilliseconds / FRAMES);
        }
        // Whole division by 20 * 100 = 2000 frames, so less than 2000 bytes in all shows as 0.
        memory = (GC.GetAllocatedBytesForCurrentThread() - memory) / (ROUNDS * FRAMES);
        output.WriteLine($"{best:f2} ms and {memory} bytes a frame, at most {MOST:f0} ms: {(best <= MOST ? "good" : "TOO SLOW")}");
    }

    private static void AddPiece(App app, int index)
    {
        Node node = new("piece", app.Root);
        SpriteRenderer picture = new Node("picture", new Node("body", node)).Add<SpriteRenderer>();
        picture.Image = "piece_red";
        Animator animator = new() { Controller = "piece" };
        node.Add(animator);
        animator.Fire("SuggestedMatch");
        animator.Set("Direction", 1);
        // A walk of 1000 seconds outlasts the 100 + 2000 frames of the run, so no piece comes to
        // rest while time is taken.
        node.Add<Walker>().Move(node, new Vector2(index, 1000), seconds: 1000, Space.Local);
    }

    private sealed class Walker : Component;
}
