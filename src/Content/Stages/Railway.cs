using Game.Puzzle.Levels;

namespace Content.Stages;

/// <summary>
/// The tracks of a board. A cell says where its track leads to; where it comes from follows from the cell before.
/// </summary>
public sealed class Railway(PhaseDrawing phase, StagePieces pieces)
{
    private const string LAID = "=";
    private const string MISSING = "~";
    private const string START = "S>";

    /// <summary>The cells of each line from its first station to its last.</summary>
    public List<List<int>> Lines { get; } = [];

    /// <summary>The tracks by their cell.</summary>
    public Dictionary<int, TrainRailTile> Tracks { get; } = [];

    /// <summary>Follows every line from its first station.</summary>
    public void Follow()
    {
        for (int y = 0; y < phase.Stage.Height; y++)
        {
            for (int x = 0; x < phase.Stage.Width; x++)
            {
                if (phase.At("cover", x, y) == START)
                    FollowFrom(x, y);
            }
        }
    }

    public static bool IsTrack(string code) =>
        code.StartsWith(LAID, StringComparison.Ordinal) || code.StartsWith(MISSING, StringComparison.Ordinal);

    private void FollowFrom(int x, int y)
    {
        List<int> line = [];
        Lines.Add(line);
        char from = '>';
        while (x >= 0 && y >= 0 && x < phase.Stage.Width && y < phase.Stage.Height && IsTrack(phase.At("floor", x, y)))
        {
            string code = phase.At("floor", x, y);
            int cell = x + y * phase.Stage.Width;
            line.Add(cell);
            Tracks[cell] = new TrainRailTile
            {
                x = x, y = y, index = Block(from, code[1]), isDynamic = code.StartsWith(MISSING, StringComparison.Ordinal),
            };
            from = code[1];
            (x, y) = from switch { '>' => (x + 1, y), '<' => (x - 1, y), '^' => (x, y - 1), _ => (x, y + 1) };
        }
    }

    // A track joins the side that the train comes from with the side that it leaves by.
    private int Block(char from, char to)
    {
        string came = from switch { '>' => "left", '<' => "right", '^' => "bottom", _ => "top" };
        string leaves = to switch { '>' => "right", '<' => "left", '^' => "top", _ => "bottom" };
        string[] sides = [came, leaves];
        string drawing = sides.Contains("left") && sides.Contains("right") ? "rail_h"
            : sides.Contains("top") && sides.Contains("bottom") ? "rail_v"
            : $"rail_{sides.First(side => side is "left" or "right")}_{sides.First(side => side is "top" or "bottom")}";
        return pieces.Blocks.Values.First(row => row.sub == BlockSubType.TrainRail && row.resource == drawing).index;
    }
}
