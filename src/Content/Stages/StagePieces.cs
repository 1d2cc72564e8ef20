using Game.Puzzle.Levels;
using Game.Tables;

namespace Content.Stages;

/// <summary>Which block the codes and names of the drawings stand for.</summary>
public sealed class StagePieces
{
    private readonly Dictionary<string, (int Block, int Step)> codes;
    private readonly Dictionary<string, (int Block, string Skill)> names;

    public IReadOnlyDictionary<int, BlockData> Blocks { get; }

    public StagePieces(string sources)
    {
        string blocks = Path.Combine(sources, "tables", "block.csv");
        using StreamReader text = File.OpenText(blocks);
        Blocks = CsvTable.ReadTable<BlockData>(text, blocks, Log.Error);
        codes = SourceTable.ReadBy(Path.Combine(sources, "stages", "codes.csv"), "code")
            .ToDictionary(code => code.Key, code => (BlockOf(code.Value), (int)(code.Value.Find("step") ?? 0)));
        names = SourceTable.ReadBy(Path.Combine(sources, "stages", "names.csv"), "name")
            .ToDictionary(name => name.Key, name => (BlockOf(name.Value), name.Value["skill"]));
    }

    public static string UnknownName(string name) => $"nothing is called \"{name}\"; names.csv has all names";
    public static string UnknownCode(string code) => $"\"{code}\" stands for nothing; "
        + (code.IndexOfAny(['=', '~']) < 0 ? "codes.csv has all codes" : "tracks are => =< =^ =v, and ~> where one is missing");

    /// <summary>Whether a stage says how many hits it takes.</summary>
    public static bool HasHitsOfStage(BlockData block) => block.sub == BlockSubType.VendingMachine || block.IsBoss;

    /// <summary>The block of a code, and the step that a lock starts with; null for a code that stands for none.</summary>
    public (BlockData Block, int Step)? FindCode(string code) =>
        codes.TryGetValue(code, out var found) ? (Blocks[found.Block], found.Step) : null;

    /// <summary>The block of a name as goals and settings use it.</summary>
    public BlockData? FindName(string name) => names.TryGetValue(name, out var found) ? Blocks[found.Block] : null;

    /// <summary>What goals and settings call a block.</summary>
    public string NameOf(BlockData block) => names.First(name => Blocks[name.Value.Block].baseID == block.baseID).Key;

    /// <summary>The blocks that a level begins with.</summary>
    public IEnumerable<BlockData> On(Level level) =>
        level.tileLayers.Values.SelectMany(tiles => tiles).Where(tile => tile is { index: > 0 }).Select(tile => Blocks[tile!.index]);

    /// <summary>The kind of skill that helps most where pieces of a name are wanted; empty when all do.</summary>
    public string FindSkill(string name) => names.GetValueOrDefault(name).Skill ?? "";

    private int BlockOf(SourceTable.Row row) =>
        (int)row.Number("block") is var block && Blocks.ContainsKey(block) ? block : throw row.Wrong($"block.csv has no row {block}");
}
