using System.Numerics;

namespace Bench;

/// <summary>
/// What the engine costs beside the bare graphics library: a thousand moving sprites and four hundred letters,
/// against a loop that works out and submits the same quads by hand.
/// </summary>
public sealed class DrawingBench : IBench
{
    private const int SPRITES = 1000;
    private const int LETTERS = 400;
    private const int FRAMES = 100;
    private const int ROUNDS = 30;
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

        BareLoop bare = new(app, window);
        // The quickest round of each is the one that the rest of the machine disturbed least.
        double engine = double.MaxValue, byHand = double.MaxValue;
        for (int round = 0; round < ROUNDS; round++)
        {
            byHand = Math.Min(byHand, Measure(frame => bare.Draw(SPRITES, Place, Shift(frame))));
            engine = Math.Min(engine, Measure(frame =>
            {
                Vector2 shift = Shift(frame);
                for (int i = 0; i < SPRITES; i++)
                    sprites[i].Position = Place(i) + shift;
                app.Step();
            }));
        }
        double ratio = engine / byHand;
        output.WriteLine($"by hand {byHand:f3} ms, engine {engine:f3} ms of processor time a frame, {window.DrawCalls} calls");
        output.WriteLine($"ratio {ratio:f2}, at most {MOST:f2}: {(ratio <= MOST ? "good" : "TOO SLOW")}");
    }

    private static double Measure(Action<int> draw)
    {
        TimeSpan before = ThreadTime.Now;
        for (int frame = 0; frame < FRAMES; frame++)
            draw(frame);
        return (ThreadTime.Now - before).TotalMilliseconds / FRAMES;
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
