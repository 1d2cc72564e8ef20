using System.Diagnostics;
using System.Numerics;

namespace Bench;

/// <summary>
/// What letters cost that are drawn for the first time while the graphics card is busy with earlier frames. It must
/// never have to finish those first.
/// </summary>
public sealed class LettersBench : IBench
{
    private const int ROUNDS = 20;
    private const int FRAMES = 10;
    private const int LAYERS = 12;

    /// <summary>From here on there are letters enough that nobody has drawn yet.</summary>
    private const char FIRST_LETTER = 'Ā';

    /// <summary>Milliseconds: nobody may miss a frame for a new word.</summary>
    private const double MOST = 1000 / 60.0;

    public string Name => "letters";

    public void Run(TextWriter output)
    {
        using App app = new() { IsHeadless = false };
        using GameWindow? window = GameWindow.OpenOffScreen(app, 1080, 1920);
        if (window == null)
        {
            output.WriteLine("no off-screen display");
            return;
        }
        Node root = new("bench", app.Root);
        for (int i = 0; i < LAYERS; i++)
            AddLayer(root);
        Label label = new Node("text", root).Add<Label>();
        label.FontSize = 60;
        label.Text = "0";
        app.Step(FRAMES);

        // Of both the quickest: a machine that does other things, too, spoils any mean.
        double usual = double.MaxValue, withLetters = double.MaxValue;
        for (int round = 0; round < ROUNDS; round++)
        {
            for (int frame = 0; frame < FRAMES; frame++)
                usual = Math.Min(usual, Measure(app, root, frame));
            label.Text = string.Concat(Enumerable.Range(0, 6).Select(i => (char)(FIRST_LETTER + round * 6 + i)));
            withLetters = Math.Min(withLetters, Measure(app, root, FRAMES));
        }
        output.WriteLine($"{withLetters:f1} ms for a frame with six new letters, {usual:f1} for any other, at most {MOST:f1}: "
            + $"{(withLetters <= MOST ? "good" : "TOO SLOW")}");
    }

    private static double Measure(App app, Node root, int frame)
    {
        root.Position = new Vector2(frame % 2, 0);
        long start = Stopwatch.GetTimestamp();
        app.Step();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static void AddLayer(Node root)
    {
        Picture layer = new Node("layer", root).Add<Picture>();
        layer.Plain = true;
        layer.Size = new Vector2(1080, 1920);
        layer.Tint = new Color(1, 1, 1, 0.1f);
    }
}
