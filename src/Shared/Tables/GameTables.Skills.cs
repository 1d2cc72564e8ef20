namespace Shared.Tables;

// Helpers and their skills.
public partial class GameTables
{
    /// <summary>Skills with their targets read.</summary>
    public Dictionary<int, SkillWappingTable> mSkillTable { get => field ??= ReadTargets(); private set; }

    public void WrapperSkillTable() => mSkillTable = null!;

    private Dictionary<int, SkillWappingTable> ReadTargets()
    {
        Dictionary<int, SkillWappingTable> skills = [];
        foreach (SkillTable row in Rows<SkillTable>())
        {
            int[]? targets = row.targetSubType switch
            {
                SkillTargetSubType.BlockSubType => EnumParser<BlockSubType>(row.targetValue),
                SkillTargetSubType.BlockMainType => EnumParser<BlockType>(row.targetValue),
                _ => intParser(row.targetValue),
            };
            skills[row.index] = new SkillWappingTable { table = row, targetId = targets };
        }
        return skills;
    }

    public SkillWappingTable? GetSkillWappingTable(int index) =>
        mSkillTable.TryGetValue(index, out var skill) ? skill : null;

    /// <summary>The value of a skill at a level, counted from 1.</summary>
    public int SkillValue(int index, int level) =>
        FindNullableData<SkillValueTable>(index)?.value is { } values && level >= 1 && level <= values.Length
            ? values[level - 1]
            : 0;

    /// <summary>The values of names. Only names as they are declared count; all others stand for 0, numbers too.</summary>
    public static int[]? EnumParser<T>(string[]? texts) where T : struct, Enum => Parse(texts, text =>
        Array.IndexOf(Enum.GetNames<T>(), text) is >= 0 and var at ? Convert.ToInt32(Enum.GetValues<T>()[at]) : 0);

    public static int[]? intParser(string[]? texts) => Parse(texts, text => int.TryParse(text, out int number) ? number : 0);

    private static int[]? Parse(string[]? texts, Func<string, int> parse) =>
        texts is { Length: > 0 } ? Array.ConvertAll(texts, text => parse(text.Trim())) : null;
}
