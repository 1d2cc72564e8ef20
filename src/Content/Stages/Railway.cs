using System.Text.RegularExpressions;
using Game.Puzzle.Levels;

namespace Content.Stages;

/// <summary>
/// The tracks of a board. A cell says where its track leads to; where it comes from follows from the cell before.
/// </summary>
public sealed partial class Railway(StageSheet sheet, PhaseDrawing phase, StagePieces pieces)
{
    private const char LAID = '=';
    private const char MISSING = '~';
    private const string START = "S>";
    private const string END = ">S";

    /// <summary>Each way that a track can lead, and the way back.</summary>
    private static readonly Dictionary<char, char> Back = new() { ['>'] = '<', ['<'] = '>', ['^'] = 'v', ['v'] = '^' };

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
        for (int cell = 0; cell < phase.Stage.Width * phase.Stage.Height; cell++)
        {
            var (x, y) = (cell % phase.Stage.Width, cell / phase.Stage.Width);
            if (IsTrack(phase.At("floor", x, y)) && !Tracks.ContainsKey(cell))
                throw Wrong("floor", x, y, "no line gets to this track: each begins at a station \"S>\" and goes where its tracks lead");
            if (Car(cell) != ' ' && !Tracks.ContainsKey(cell))
                throw Wrong("main", x, y, "this train stands on no track: those lie in the layer floor, such as =>");
            if (phase.At("cover", x, y) == END && !Lines.Exists(line => line[^1] == cell))
                throw Wrong("cover", x, y, "this station isn't the end of a line");
        }
        foreach (List<int> line in Lines)
            CheckTrain(line);
    }

    public static bool IsTrack(string code) => code is [LAID or MISSING, var way] && Back.ContainsKey(way);

    private void FollowFrom(int x, int y)
    {
        List<int> line = [];
        char from = '>';
        var (endX, endY) = (x, y);
        while (x >= 0 && y >= 0 && x < phase.Stage.Width && y < phase.Stage.Height && phase.At("floor", x, y) is var code && IsTrack(code))
        {
            if (Tracks.ContainsKey(x + y * phase.Stage.Width) || code[1] == Back[from])
                throw Wrong("floor", endX, endY, "the track leads back to where a train has been");
            line.Add(x + y * phase.Stage.Width);
            Tracks[line[^1]] = new TrainRailTile { x = x, y = y, index = Block(from, code[1]), isDynamic = code[0] == MISSING };
            from = code[1];
            (endX, endY) = (x, y);
            (x, y) = from switch { '>' => (x + 1, y), '<' => (x - 1, y), '^' => (x, y - 1), _ => (x, y + 1) };
        }
        if (phase.At("cover", endX, endY) != END)
            throw Wrong("floor", endX, endY, $"the line ends here, but not at a station: write \"{END}\" into the layer cover, or lay more tracks");
        Lines.Add(line);
    }

    /// <summary>A line has one train at most. What the engine doesn't pull stays behind, and what it would push bars its way.</summary>
    private void CheckTrain(List<int> line)
    {
        string cars = string.Concat(line.Select(Car));
        if (!Train().IsMatch(cars) && line[cars.TakeWhile(car => car == ' ').Count()] is var cell)
            throw Wrong("main", cell % phase.Stage.Width, cell / phase.Stage.Width, "a line has one train: wagons, and in front of them one engine, such as TW TH");
    }

    private char Car(int cell) => pieces.FindCode(phase.At("main", cell % phase.Stage.Width, cell / phase.Stage.Width))?.Block.sub switch
    {
        BlockSubType.GeneralTrainTail => 't',
        BlockSubType.GeneralTrainHead => 'T',
        BlockSubType.ExpressTrainTail => 'e',
        BlockSubType.ExpressTrainHead => 'E',
        _ => ' ',
    };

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

    private ContentException Wrong(string layer, int x, int y, string fault) => sheet.Wrong(phase, layer, x, y, fault);

    [GeneratedRegex("^ *(t+T|e+E)? *$")]
    private static partial Regex Train();
}
