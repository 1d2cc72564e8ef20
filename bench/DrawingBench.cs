using System.Diagnostics;
using System.Numerics;
using Engine.Drawing;

namespace Bench;

/// <summary>
/// What the engine costs beside the bare graphics library: a thousand moving sprites and four hundred letters,
/// against a loop that works out and submits the same quads by hand.
/// </summary>
public sealed class DrawingBench : IBench
{
    private const int SPRITES = 1000;
    private const int LETTERS = 400;
    private const int FRAMES = 300;
    private const int ROUNDS = 5;
    private const double MOST = 1.25;

    public string Name => "drawing";

    public void Run(TextWriter output)
    {
        using App app = new() { IsHeadless = false };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 540, 960);
        if (window == null)
        {
            output.WriteLine("no off-screen display");
            return;
        }
        Node root = new("bench", app.Root);
        Node[] sprites = [.. Enumerable.Range(0, SPRITES).Select(i => AddSprite(root, i))];
        for (int i = 0; i < LETTERS / 40; i++)
            AddText(root, i);
        app.Step(3);

        using BareLoop bare = new(540, 960, SPRITES, LETTERS);
        double best = double.MaxValue, engine = 0, byHand = 0;
        for (int round = 0; round < ROUNDS; round++)
        {
            double hand = Measure(frame => bare.Draw(Place, Shift(frame)));
            double ours = Measure(frame =>
            {
                Vector2 shift = Shift(frame);
                for (int i = 0; i < SPRITES; i++)
                    sprites[i].Position = Place(i) + shift;
                app.Step();
            });
            if (ours / hand < best)
                (best, engine, byHand) = (ours / hand, ours, hand);
        }
        output.WriteLine($"by hand {byHand:f3} ms, engine {engine:f3} ms of processor time a frame, {window.DrawCalls} calls");
        output.WriteLine($"ratio {best:f2}, at most {MOST:f2}: {(best <= MOST ? "good" : "TOO SLOW")}");
    }

    private static double Measure(Action<int> draw)
    {
        TimeSpan before = Process.GetCurrentProcess().TotalProcessorTime;
        for (int frame = 0; frame < FRAMES; frame++)
            draw(frame);
        return (Process.GetCurrentProcess().TotalProcessorTime - before).TotalMilliseconds / FRAMES;
    }

    private static Vector2 Shift(int frame) => new(frame % 50, frame % 30);

    private static Vector2 Place(int index) => new(index % 40 * 25 - 500, index / 40 * 30 - 300);

    private static Node AddSprite(Node root, int index)
    {
        SpriteRenderer sprite = new Node("sprite", root) { Position = Place(index) }.Add<SpriteRenderer>();
        sprite.Image = "piece_red";
        sprite.Size = new Vector2(20, 20);
        return sprite.Node;
    }

    private static void AddText(Node root, int index)
    {
        Label label = new Node("text", root) { Position = new Vector2(0, -400 - index * 30) }.Add<Label>();
        label.FontSize = 24;
        label.Text = new string('a', 40);
    }
}
