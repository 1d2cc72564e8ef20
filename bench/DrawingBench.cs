using System.Numerics;

namespace Bench;

/// <summary>
/// What the engine costs beside the bare graphics library: a thousand moving sprites and four hundred letters,
/// against a loop that works out and submits the same quads by hand. Then the same while a number counts, and while a
/// sprite comes or goes with every frame: play is never as even as the first case.
/// </summary>
public sealed class DrawingBench : IBench
{
    private const int SPRITES = 1000;
    private const int LETTERS = 400;
    private const int FRAMES = 100;
    private const int ROUNDS = 30;
    /// <summary>Milliseconds. A frame has sixteen, and a weak machine is a few times slower.</summary>
    private const double MOST = 0.5;

    private static readonly string[] Figures = [.. Enumerable.Range(1, FRAMES - 1).Select(i => $"{1000 + i}"), ""];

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
        Label number = new Node("number", root) { Position = new Vector2(0, 800) }.Add<Label>();
        Node guest = AddSprite(root, SPRITES / 2);
        // Both are gone again at the end of their turn.
        guest.Active = false;
        Action<int>[] ways =
        [
            frame => bare.Draw(SPRITES, Place, Shift(frame)),
            frame => Step(app, sprites, frame),
            frame =>
            {
                number.Text = Figures[frame % Figures.Length];
                Step(app, sprites, frame);
            },
            frame =>
            {
                guest.Active = !guest.Active;
                Step(app, sprites, frame);
            },
        ];
        // The quickest round of each is the one that the rest of the machine disturbed least.
        double[] times = [double.MaxValue, double.MaxValue, double.MaxValue, double.MaxValue];
        for (int round = 0; round < ROUNDS; round++)
        {
            for (int way = 0; way < ways.Length; way++)
                times[way] = Math.Min(times[way], Measure(ways[way]));
        }
        output.WriteLine($"{times[0]:f3} ms of processor time a frame by hand, {window.DrawCalls} calls");
        string[] whens = ["while all moves", "while a number counts, too", "while a sprite comes or goes, too"];
        foreach ((string when, double time) in whens.Zip(times[1..]))
            output.WriteLine($"{time:f3} ms {when} ({time / times[0]:f2} times), at most {MOST}: {(time <= MOST ? "good" : "TOO SLOW")}");
    }

    private static void Step(App app, Node[] sprites, int frame)
    {
        Vector2 shift = Shift(frame);
        for (int i = 0; i < SPRITES; i++)
            sprites[i].Position = Place(i) + shift;
        app.Step();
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
