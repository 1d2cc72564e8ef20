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
    private string[][] goals = [];
    private PhaseDrawing? phase;
    private List<string[]>? layer;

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
            Phase(line).Layers.Add(text.Trim(), layer = []);
        else if (text[0] != ' ')
            Phase(line).Settings.Add((line, text.Trim()));
        else if (layer == null)
            throw Wrong(line, "cells without the name of their layer");
        else
            layer.Add(text.Split(' ', StringSplitOptions.RemoveEmptyEntries));
    }

    private void BeginStage(int line, string text)
    {
        Match head = Head().Match(text);
        if (!head.Success)
            throw Wrong(line, "expected: stage number | name | WxH symmetry | colours | limit | goals | backdrop");
        stages.Add(new StageDrawing(
            line, int.Parse(head.Groups["number"].Value), head.Groups["name"].Value, int.Parse(head.Groups["width"].Value),
            int.Parse(head.Groups["height"].Value), head.Groups["colours"].Value, head.Groups["limit"].Value,
            head.Groups["backdrop"].Value));
        goals = [.. head.Groups["goals"].Value.Split('/').Select(part => part.Split(',', StringSplitOptions.TrimEntries))];
        phase = null;
    }

    private PhaseDrawing Phase(int line) => phase ?? BeginPhase(line);

    private PhaseDrawing BeginPhase(int line)
    {
        StageDrawing stage = stages[^1];
        if (stage.Phases.Count == goals.Length)
            throw Wrong(line, $"stage {stage.Number} has goals for {goals.Length} boards only");
        phase = new PhaseDrawing(stage, goals[stage.Phases.Count]);
        stage.Phases.Add(phase);
        layer = null;
        return phase;
    }

    private void Check(StageDrawing stage)
    {
        foreach (var (name, rows) in stage.Phases.SelectMany(phase => phase.Layers))
        {
            if (rows.Count != stage.Height || rows.Any(row => row.Length != stage.Width))
                throw Wrong(stage.Line, $"layer {name} of stage {stage.Number} isn't {stage.Width}x{stage.Height}");
        }
    }

    [GeneratedRegex(@"^stage (?<number>\d+) \| (?<name>.+?) \| (?<width>\d+)x(?<height>\d+) \w+ \| (?<colours>\w+) \| "
        + @"(?<limit>(moves|seconds) \d+) \| (?<goals>.+?) \| (?<backdrop>\w+)$")]
    private static partial Regex Head();
}
