/*
 * Turns a text file of drawn stages into StageDrawing objects, or throws a ContentException with
 * file and line at the first mistake. Read sends each line through ReadLine, which picks a handler
 * by the line's first word or its indentation. The handlers share state: the last entry of stages
 * is the one being built, and phase and layer are its open board and layer. So the order of lines
 * matters: stage, then settings, then layers with their rows. Check counts boards and rows only
 * when the whole file is read.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Content.Stages;

/// <summary>
/// Reads drawn stages. A stage begins with a line of its name, size, colours, limit, goals and backdrop, then come an
/// idea behind ">", settings, and layers with two characters for each cell. "phase" begins another board.
/// </summary>
public sealed class StageSheet(string file)
{
    public const string NOTHING = "..";
    public const string RANDOM = "oo";
    public const string EMPTY = "__";
    public const string MIXED = "??";

    /// <summary>The rest of a piece that is larger than a cell.</summary>
    public const string CONTINUED = "\"\"";

    private const string EXAMPLE = "stage 7 | Name | 9x8 mirror | bgry | moves 20 | red 15, crate 6 / vine all | day";
    private static readonly string[] LayerNames = ["main", "floor", "cover", "under", "walls"];

    /// <summary>How each part of the first line is written, and what an author reads who has written it otherwise.</summary>
    private static readonly (Regex Form, string Example)[] Head =
    [
        (new(@"^stage \d{1,3}$"), "stage 7"),
        (new("."), "the stage's name"),
        (new("^[1-9]x[1-9] (mirror|shape|free)$"), "9x8 mirror, 9x8 shape or 9x8 free, and has at most 9x9 cells"),
        (new("^[a-z]+$"), "bgry"),
        (new(@"^(moves|seconds) [1-9]\d{0,3}$"), "moves 20 or seconds 90"),
        (new("."), "red 15, crate 6"),
        (new("^[a-z]+$"), "day"),
    ];

    /// <summary>
    /// The last entry is still being filled while lines are read.
    /// </summary>
    private readonly List<StageDrawing> stages = [];
    private PhaseDrawing? phase;
    /// <summary>
    /// Null until the board's first layer begins; AddSetting relies on that to refuse settings
    /// after layers.
    /// </summary>
    private List<(int Line, string[] Cells)>? layer;

    public List<StageDrawing> Read()
    {
        foreach (var (index, line) in File.ReadAllLines(file).Index())
            ReadLine(index + 1, line);
        // A stage has no closing line, so missing boards or rows show only once everything is
        // read.
        foreach (StageDrawing stage in stages)
            Check(stage);
        return stages;
    }

    public ContentException Wrong(int line, string message) => new($"{file}({line}): {message}");

    /// <summary>
    /// x and y count from zero, and y must be a row of the layer. If the board lacks that layer,
    /// the stage's first line is named instead.
    /// </summary>
    public ContentException Wrong(PhaseDrawing board, string layer, int x, int y, string message) =>
        Wrong(board.Layers.TryGetValue(layer, out var rows) ? rows[y].Line : board.Stage.Line, $"stage {board.Stage.Number}, column {x + 1}: {message}");

    private void ReadLine(int line, string text)
    {
        // However words are parted: tabs look the same.
        string[] words = text.Split(default(char[]), StringSplitOptions.RemoveEmptyEntries);
        // Single spaces let the patterns in Head match however a line was spaced.
        string plain = string.Join(' ', words);
        if (plain == "" || plain[0] == '>')
            return;
        string[] parts = plain.Split('|', StringSplitOptions.TrimEntries);
        bool isStage = plain.StartsWith("stage", StringComparison.OrdinalIgnoreCase);
        // The stage's name, part 1, may have foreign letters; ideas behind ">" have been skipped
        // already.
        if ((isStage ? parts.Where((_, part) => part != 1) : words).FirstOrDefault(word => !Ascii.IsValid(word)) is { } foreign)
            throw Wrong(line, $"a letter in \"{foreign}\" isn't an English one, even if it looks like it: type it anew");
        // Layer names are recognised even when indented. Of the remaining lines, an unindented one
        // is a setting and an indented one a row of cells.
        if (isStage)
            BeginStage(line, parts);
        else if (stages.Count == 0)
            throw Wrong(line, $"a stage must come first, such as: {EXAMPLE}");
        else if (words[0] == "phase")
            BeginPhase(line);
        else if (LayerNames.Contains(plain))
            BeginLayer(line, plain);
        else if (!char.IsWhiteSpace(text[0]))
            AddSetting(line, plain);
        else
            AddRow(line, words);
    }

    private void BeginStage(int line, string[] parts)
    {
        if (parts.Length != Head.Length)
            throw Wrong(line, $"a stage begins with {Head.Length} parts, such as: {EXAMPLE}");
        foreach (var (part, (form, example)) in parts.Zip(Head))
        {
            if (!form.IsMatch(part))
                throw Wrong(line, $"\"{part}\" should look like {example}");
        }
        // Head has checked the digits, so parsing can't fail. The first stage may have any number.
        int number = int.Parse(parts[0].Split(' ')[1]);
        // Players go from one to the next.
        if (stages.Count > 0 && number != stages[^1].Number + 1)
            throw Wrong(line, $"after stage {stages[^1].Number} comes stage {stages[^1].Number + 1}, not {number}");
        // "9x8 mirror" gives 9, 8 and "mirror".
        string[] size = parts[2].Split('x', ' ');
        stages.Add(new StageDrawing(
            line, number, parts[1], int.Parse(size[0]), int.Parse(size[1]), size[2], parts[3], parts[4],
            [.. parts[5].Split('/').Select(part => part.Split(',', StringSplitOptions.TrimEntries))], parts[6]));
        (phase, layer) = (null, null);
    }

    /// <summary>
    /// The first board needs no "phase" line: its first setting or layer opens it.
    /// </summary>
    private PhaseDrawing Phase(int line) => phase ?? BeginPhase(line);

    private PhaseDrawing BeginPhase(int line)
    {
        StageDrawing stage = stages[^1];
        // Goals parted by one "/" allow two boards; a third is refused here.
        if (stage.Phases.Count == stage.Goals.Length)
            throw Wrong(line, $"stage {stage.Number} has goals for {stage.Goals.Length} boards only; those of another follow behind a \"/\"");
        phase = new PhaseDrawing(stage, stage.Goals[stage.Phases.Count]);
        stage.Phases.Add(phase);
        layer = null;
        return phase;
    }

    private void BeginLayer(int line, string name)
    {
        // Phase runs before the new list is assigned, so the null that BeginPhase sets doesn't
        // wipe it. The board and the field then share the list, and AddRow fills both.
        if (!Phase(line).Layers.TryAdd(name, layer = []))
            throw Wrong(line, $"this board has a layer {name} already; another board begins with \"phase 2\"");
    }

    private void AddSetting(int line, string text)
    {
        List<(int Line, string Text)> settings = Phase(line).Settings;
        if (layer != null)
            throw NoLayer(line, text);
        settings.Add((line, text));
    }

    private void AddRow(int line, string[] cells)
    {
        if (layer == null)
        {
            // A misspelt layer name, such as "flor", was taken for a setting. When the last
            // setting is a single word, the error points there rather than at the cells.
            throw phase?.Settings is [.., var above] && !above.Text.Contains(' ')
                ? NoLayer(above.Line, above.Text)
                : Wrong(line, $"above these cells the name of their layer is missing ({string.Join(", ", LayerNames)})");
        }
        int width = stages[^1].Width;
        layer.Add(cells.Length == width ? (line, cells) : throw Wrong(line, $"this row has {cells.Length} cells, not {width}"));
    }

    private ContentException NoLayer(int line, string text) =>
        Wrong(line, $"\"{text}\" is none of the layers ({string.Join(", ", LayerNames)}), and settings stand before them");

    private void Check(StageDrawing stage)
    {
        if (stage.Phases.Count < stage.Goals.Length)
            throw Wrong(stage.Line, $"stage {stage.Number} has goals for {stage.Goals.Length} boards, but {stage.Phases.Count} are drawn");
        foreach (PhaseDrawing board in stage.Phases)
        {
            if (!board.Layers.ContainsKey("main"))
                throw Wrong(stage.Line, $"stage {stage.Number} has a board without the layer main");
            foreach (var (name, rows) in board.Layers)
            {
                // Points to the layer's last row, or to the stage's first line if the layer has
                // none.
                if (rows.Count != stage.Height)
                    throw Wrong(rows.LastOrDefault((stage.Line, [])).Line, $"layer {name} of stage {stage.Number} has {rows.Count} rows, not {stage.Height}");
            }
        }
    }
}
