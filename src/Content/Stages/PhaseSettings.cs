namespace Content.Stages;

/// <summary>What an author set before the layers of a board. Columns count from 1 there and from 0 here.</summary>
public sealed class PhaseSettings
{
    /// <summary>A block that drops in, or climbs: how many, in which columns, and how many at once or how many moves apart.</summary>
    public sealed record Arrival(int Block, int Count, int[] Columns, int Pace);

    /// <summary>Cells of "??" are filled with so many of one block, and with the others in turn.</summary>
    public sealed record Mixture(int Block, int Count, int[] Others);

    private static readonly Dictionary<string, string> Examples = new[]
    {
        "hits drizzle 9", "drop bell 3 | columns 4 5 | at once 2", "climb 1 | columns 5 | every 2", "posts 7", "mix p1 5 | c1 c2",
        "want 40", "wagons 2", "butterflies 14",
    }.ToDictionary(example => example.Split(' ')[0]);

    private readonly StageSheet sheet;
    private readonly StagePieces pieces;
    private readonly int width;

    /// <summary>Hits that large pieces take, by their base id.</summary>
    public Dictionary<int, int> Hits { get; } = [];
    public List<Arrival> Drops { get; } = [];
    public List<Arrival> Climbs { get; } = [];
    public List<int> Posts { get; } = [];
    public Mixture? Mix { get; private set; }

    /// <summary>What a bucket collects before it tips over.</summary>
    public int Want { get; private set; }
    public int Wagons { get; private set; } = 1;
    public int Butterflies { get; private set; }

    public PhaseSettings(StageSheet sheet, StagePieces pieces, PhaseDrawing phase)
    {
        this.sheet = sheet;
        this.pieces = pieces;
        width = phase.Stage.Width;
        foreach (var (line, text) in phase.Settings)
        {
            string[] parts = text.Split('|', StringSplitOptions.TrimEntries);
            string[] words = parts[0].Split(' ');
            if (!Examples.TryGetValue(words[0], out string? example))
                throw sheet.Wrong(line, $"there is no setting \"{words[0]}\", but {string.Join(", ", Examples.Keys)}");
            string[] right = example.Split(" | ");
            if (parts.Length != right.Length || words.Length < right[0].Split(' ').Length)
                throw sheet.Wrong(line, $"expected something like: {example}");
            Read(line, words[0], words[1..], parts[1..]);
        }
    }

    private void Read(int line, string setting, string[] words, string[] more)
    {
        switch (setting)
        {
            case "hits":
                Hits[Named(line, words[..^1]).baseID] = Number(line, words[^1]);
                break;
            case "drop":
                Drops.Add(Arriving(line, Named(line, words[..^1]), words[^1], more));
                break;
            case "climb":
                Climbs.Add(Arriving(line, Named(line, ["climber"]), words[^1], more));
                break;
            case "posts":
                Posts.AddRange(words.Select(word => Column(line, word)));
                break;
            case "mix":
                Mix = new Mixture(Coded(line, words[0]), Number(line, words[1]), [.. more[0].Split(' ').Select(code => Coded(line, code))]);
                break;
            case "want":
                Want = Number(line, words[0]);
                break;
            case "wagons":
                Wagons = Number(line, words[0]);
                break;
            case "butterflies":
                Butterflies = Number(line, words[0]);
                break;
        }
    }

    private Arrival Arriving(int line, in BlockData block, string count, string[] more)
    {
        int[] columns = [.. more[0].Split(' ').Skip(1).Select(word => Column(line, word))];
        return new Arrival(block.index, Number(line, count), columns, Number(line, more[1].Split(' ')[^1]));
    }

    private int Column(int line, string word) =>
        Number(line, word) is var column && column >= 1 && column <= width ? column - 1 : throw sheet.Wrong(line, $"there is no column {column}");

    private BlockData Named(int line, string[] words) =>
        pieces.FindName(string.Join(' ', words)) ?? throw sheet.Wrong(line, $"nothing is called \"{string.Join(' ', words)}\"");

    private int Coded(int line, string code) =>
        pieces.FindCode(code)?.Block.index ?? throw sheet.Wrong(line, $"\"{code}\" stands for nothing");

    private int Number(int line, string word) =>
        int.TryParse(word, out int number) ? number : throw sheet.Wrong(line, $"\"{word}\" is no number");
}
