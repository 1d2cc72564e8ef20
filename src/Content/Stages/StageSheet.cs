using System.Text.RegularExpressions;

namespace Content.Stages;

/// <summary>
/// Reads drawn stages. A stage begins with a line of its name, size, colours, limit, goals and backdrop, then come an
/// idea behind ">", settings, and layers with two characters for each cell. "phase" begins another board.
/// </summary>
public sealed partial class StageSheet(string file)
{
    public const string NOTHING = "..";
    private static readonly string[] LayerNames = ["main", "floor", "cover", "under", "walls"];

    private readonly List<StageDrawing> stages = [];
    private PhaseDrawing? phase;
    private List<(int Line, string[] Cells)>? layer;

    public List<StageDrawing> Read()
    {
        foreach (var (index, line) in File.ReadAllLines(file).Index())
            ReadLine(index + 1, line);
        foreach (StageDrawing stage in stages)
            Check(stage);
        return stages;
    }

    public ContentException Wrong(int line, string message) => new($"{file}({line}): {message}");

    private void ReadLine(int line, string text)
    {
        if (text.StartsWith("stage ", StringComparison.Ordinal))
            BeginStage(line, text);
        else if (text.Trim() == "" || text[0] == '>')
            return;
        else if (stages.Count == 0)
            throw Wrong(line, "a stage must come first");
        else if (text.StartsWith("phase ", StringComparison.Ordinal))
            BeginPhase(line);
        else if (LayerNames.Contains(text.Trim()))
            BeginLayer(line, text.Trim());
        else if (!char.IsWhiteSpace(text[0]))
            AddSetting(line, text.Trim());
        else if (layer == null)
            throw Wrong(line, "cells without the name of their layer");
        else
            AddRow(line, text.Split(default(char[]), StringSplitOptions.RemoveEmptyEntries));
    }

    private void BeginStage(int line, string text)
    {
        Match head = Head().Match(text);
        if (!head.Success)
            throw Wrong(line, "expected something like: stage 7 | Name | 9x8 mirror | bgry | moves 20 | red 15, crate 6 / vine all | day");
        int number = int.Parse(head.Groups["number"].Value);
        // Players go from one to the next.
        if (stages.Count > 0 && number != stages[^1].Number + 1)
            throw Wrong(line, $"after stage {stages[^1].Number} comes stage {stages[^1].Number + 1}, not {number}");
        stages.Add(new StageDrawing(
            line, number, head.Groups["name"].Value, int.Parse(head.Groups["width"].Value),
            int.Parse(head.Groups["height"].Value), head.Groups["colours"].Value, head.Groups["limit"].Value,
            [.. head.Groups["goals"].Value.Split('/').Select(part => part.Split(',', StringSplitOptions.TrimEntries))],
            head.Groups["backdrop"].Value));
        (phase, layer) = (null, null);
    }

    private PhaseDrawing Phase(int line) => phase ?? BeginPhase(line);

    private PhaseDrawing BeginPhase(int line)
    {
        StageDrawing stage = stages[^1];
        if (stage.Phases.Count == stage.Goals.Length)
            throw Wrong(line, $"stage {stage.Number} has goals for {stage.Goals.Length} boards only");
        phase = new PhaseDrawing(stage, stage.Goals[stage.Phases.Count]);
        stage.Phases.Add(phase);
        layer = null;
        return phase;
    }

    private void BeginLayer(int line, string name)
    {
        if (!Phase(line).Layers.TryAdd(name, layer = []))
            throw Wrong(line, $"this board has a layer {name} already; another board begins with \"phase 2\"");
    }

    private void AddSetting(int line, string text)
    {
        List<(int Line, string Text)> settings = Phase(line).Settings;
        if (layer != null)
            throw Wrong(line, $"\"{text}\" is none of the layers ({string.Join(", ", LayerNames)}), and settings stand before them");
        settings.Add((line, text));
    }

    private void AddRow(int line, string[] cells)
    {
        int width = stages[^1].Width;
        layer!.Add(cells.Length == width ? (line, cells) : throw Wrong(line, $"this row has {cells.Length} cells, not {width}"));
    }

    private void Check(StageDrawing stage)
    {
        if (stage.Phases.Count < stage.Goals.Length)
            throw Wrong(stage.Line, $"stage {stage.Number} has goals for {stage.Goals.Length} boards, but {stage.Phases.Count} are drawn");
        foreach (var (name, rows) in stage.Phases.SelectMany(phase => phase.Layers))
        {
            if (rows.Count != stage.Height)
                throw Wrong(rows.LastOrDefault((stage.Line, [])).Line, $"layer {name} of stage {stage.Number} has {rows.Count} rows, not {stage.Height}");
        }
    }

    [GeneratedRegex(@"^stage (?<number>\d+) \| (?<name>.+?) \| (?<width>\d+)x(?<height>\d+) \w+ \| (?<colours>\w+) \| "
        + @"(?<limit>(moves|seconds) [1-9]\d*) \| (?<goals>.+?) \| (?<backdrop>\w+)$")]
    private static partial Regex Head();
}
