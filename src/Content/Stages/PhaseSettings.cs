/*
 * Reads the settings lines of one board into numbers, block indexes and columns, from which
 * LevelMaker makes tiles and spawners. For each line the constructor finds the form by the first
 * word, matches the line against it and hands the words to Read, which relies on that match when
 * it picks words by position and parses numbers. Names, codes and columns are checked against the
 * pieces and the board, so the layers of the drawing must be filled before.
 */
using System.Text.RegularExpressions;

namespace Content.Stages;

/// <summary>What an author set before the layers of a board. Columns count from 1 there and from 0 here.</summary>
public sealed class PhaseSettings
{
    /// <summary>A block that drops in, or climbs: how many, in which columns, and how many at once or how many moves apart.</summary>
    public sealed record Arrival(int Block, int Count, int[] Columns, int Pace);

    /// <summary>Cells of "??" are filled with so many of one block, and with the others in turn.</summary>
    public sealed record Mixture(int Block, int Count, int[] Others);

    /// <summary>How each setting is written, with N for a number from 1 on, and what an author reads who has written it otherwise.</summary>
    private static readonly Dictionary<string, (Regex Form, string Example)> Forms = new[]
    {
        ("hits .+ N", "hits drizzle 9"),
        (@"drop .+ N \| columns( N)+ \| at once N", "drop bell 3 | columns 4 5 | at once 2"),
        (@"climb N \| columns( N)+ \| every N", "climb 1 | columns 5 | every 2"),
        ("posts( N)+", "posts 7 9"),
        (@"mix \S+ N \|( \S+)+", "mix p1 5 | c1 c2"),
        ("want N", "want 40"),
        ("wagons N", "wagons 2"),
        ("butterflies N", "butterflies 14"),
    }.ToDictionary(setting => setting.Item2.Split(' ')[0], setting => (new Regex($"^{setting.Item1.Replace("N", @"[1-9]\d{0,3}")}$"), setting.Item2));

    private readonly StageSheet sheet;
    private readonly StagePieces pieces;
    private readonly PhaseDrawing phase;

    /// <summary>Hits that large pieces take, by their base id.</summary>
    public Dictionary<int, int> Hits { get; } = [];
    public List<Arrival> Drops { get; } = [];
    public List<Arrival> Climbs { get; } = [];
    public List<int> Posts { get; } = [];
    /// <summary>
    /// Null without a "mix" line, and then LevelMaker adds no RandomLevelSpawner.
    /// </summary>
    public Mixture? Mix { get; private set; }

    /// <summary>What a bucket collects before it tips over.</summary>
    public int Want { get; private set; }
    public int Wagons { get; private set; } = 1;
    public int Butterflies { get; private set; }

    public PhaseSettings(StageSheet sheet, StagePieces pieces, PhaseDrawing phase)
    {
        this.sheet = sheet;
        this.pieces = pieces;
        this.phase = phase;
        foreach (var (line, text) in phase.Settings)
        {
            string[] parts = text.Split('|', StringSplitOptions.TrimEntries);
            string[] words = parts[0].Split(' ');
            if (!Forms.TryGetValue(words[0], out var setting))
                throw sheet.Wrong(line, $"there is no setting \"{words[0]}\", but {string.Join(", ", Forms.Keys)}");
            // The parts are joined again with one space on either side of a bar, so authors may
            // space the bars as they like. Numbers pass from 1 to 9999.
            if (!setting.Form.IsMatch(string.Join(" | ", parts)))
                throw sheet.Wrong(line, $"expected something like \"{setting.Example}\", with numbers from 1 on");
            Read(line, words[0], words[1..], [.. parts.Skip(1).Select(part => part.Split(' '))]);
        }
    }

    /// <summary>
    /// For "drop bell 3 | columns 4 5 | at once 2", words holds "bell" and "3", and more holds the
    /// words of the two later parts. Repeated lines of drop, climb and posts add up; a repeated
    /// mix, want, wagons or butterflies replaces the earlier one, as does hits for the same base
    /// id.
    /// </summary>
    private void Read(int line, string setting, string[] words, string[][] more)
    {
        int count = int.Parse(words[^1]);
        switch (setting)
        {
            case "hits":
                Hits[Named(line, words[..^1], StagePieces.HasHitsOfStage, "takes as many hits as its code says").baseID] = count;
                break;
            case "drop":
                Drops.Add(Arriving(line, Named(line, words[..^1], block => block.moveCheck > 0, "doesn't fall"), count, more));
                break;
            case "climb":
                Climbs.Add(Arriving(line, pieces.FindName("climber")!.Value, count, more));
                // Columns start at 0, so -1 has to say that no gap was found; the usual default of
                // 0 would blame the first column.
                if (Climbs[^1].Columns.FirstOrDefault(HasGap, -1) is >= 0 and var gap)
                    throw sheet.Wrong(line, $"no climber passes the hole in column {gap + 1}");
                break;
            case "posts":
                Posts.AddRange(words.Select(word => Column(line, word)));
                break;
            case "mix":
                // More cells than the count are fine, since the other blocks fill the rest.
                if (phase.Count(StageSheet.MIXED) is var room && room < count)
                    throw sheet.Wrong(line, $"main has only {room} cells \"{StageSheet.MIXED}\" for this mix");
                Mix = new Mixture(Coded(line, words[0]), count, [.. more[0].Select(code => Coded(line, code))]);
                break;
            case "want":
                Want = count;
                break;
            case "wagons":
                Wagons = count;
                break;
            case "butterflies":
                Butterflies = count;
                break;
        }
    }

    /// <summary>
    /// Skips the word "columns" in the first part and takes the pace from the last word of the
    /// second.
    /// </summary>
    private Arrival Arriving(int line, in BlockData block, int count, string[][] more) =>
        new(block.index, count, [.. more[0].Skip(1).Select(word => Column(line, word))], int.Parse(more[1][^1]));

    private int Column(int line, string word)
    {
        int column = int.Parse(word) - 1;
        // The width is tested first, because Cells would read past the end of a row. Highest and
        // Lowest in LevelMaker rely on the column having a cell.
        return column < phase.Stage.Width && Cells(column).Any() ? column : throw sheet.Wrong(line, $"the board has no cells in column {word}");
    }

    /// <summary>The rows of a column without its holes.</summary>
    private IEnumerable<int> Cells(int column) =>
        Enumerable.Range(0, phase.Stage.Height).Where(row => !phase.IsHole(column, row));

    /// <summary>
    /// Without a gap, the last row minus the first is one less than the number of cells. Rows 0 to
    /// 8 without row 4 give 8 against 8 cells, which is a gap; all nine give 8 against 9. The
    /// column must have a cell, as Column ensures, or Last would throw.
    /// </summary>
    private bool HasGap(int column) => Cells(column).Last() - Cells(column).First() >= Cells(column).Count();

    private BlockData Named(int line, string[] words, Func<BlockData, bool> isFit, string otherwise)
    {
        string name = string.Join(' ', words);
        BlockData block = pieces.FindName(name) ?? throw sheet.Wrong(line, StagePieces.UnknownName(name));
        return isFit(block) ? block : throw sheet.Wrong(line, $"\"{name}\" {otherwise}");
    }

    private int Coded(int line, string code) => pieces.FindCode(code)?.Block.index ?? throw sheet.Wrong(line, StagePieces.UnknownCode(code));
}
