namespace Game.Stage.Skills;

/// <summary>Questions about the rows of skills. Levels count from 1, level indices from 0.</summary>
public static class SkillExtensions
{
    private const int NOTHING = -1;

    /// <summary>What stands in the texts of a skill for its numbers.</summary>
    private static readonly string[] PLACEHOLDERS = ["{SK_CNT}", "{SK_TCNT}", "{SK_ER}", "{SK_EV}", "{SK_EV_CNT}", "{SK_EV_TCNT}", "{SK_AV}"];

    /// <summary>Whether blocks charge the skill.</summary>
    public static bool IsCoolTimeSkill(this in SkillTable table) => table.chargingId is { Length: > 0 };
    public static bool IsHaveAdditionalCharging(this in SkillTable table) => table.IsCoolTimeSkill();

    /// <summary>The block that charges the skill; it also gives the skill its colour.</summary>
    public static BlockData? GetChargingBlockData(this in SkillTable table) =>
        table.chargingId is [var block, ..] ? GameTableManager.GetNullableData<BlockData>(block) : null;

    /// <summary>The colour of a helper's skill.</summary>
    public static BlockColor GetChargingColor(CharacterTable? helper) =>
        helper is { } row && GameTableManager.GetNullableData<SkillTable>(row.skill) is { } skill
            ? skill.GetChargingBlockData()?.color ?? BlockColor.None
            : BlockColor.None;

    public static int GetActionValue(this in SkillTable table, int level) => AtLevel(table.actionValue, level);

    /// <summary>How far a bomb reaches. What an additional effect makes of it always holds: it is shown before luck is drawn.</summary>
    public static int GetBombRange(this in SkillTable table, int level) =>
        table.efx == SkillEfxType.Efx_Sup ? table.efxValue : AtLevel(table.bombRange, level);

    public static string GetName(this in SkillTable table, int levelIndex) => Fill(table, table.name, levelIndex);

    /// <summary>What the skill does; with a second line where luck can add something.</summary>
    public static string GetDescription(this in SkillTable table, int levelIndex)
    {
        string text = Fill(table, table.description, levelIndex);
        return HasEffect(table, levelIndex) ? $"{text}\n{table.GetEfxDesc(levelIndex)}" : text;
    }

    /// <summary>What luck can add, if anything.</summary>
    public static string GetEfxDesc(this in SkillTable table, int levelIndex) =>
        HasEffect(table, levelIndex) ? Fill(table, table.efxDesc, levelIndex) : "";

    public static string GetReplaceStr(int placeholder) => PLACEHOLDERS[placeholder];

    public static string GetReplaceValue(this in SkillTable table, int placeholder, int levelIndex) => placeholder switch
    {
        0 => GetTableValueString(table.chargingCount, levelIndex),
        1 => GetTableValueString(table.targetCount, levelIndex),
        2 => GetTableValueString(table.efxRate, levelIndex),
        3 => GetTableValueString(table.efxValue, levelIndex),
        4 => GetTableValueString(Following(table).chargingCount, levelIndex),
        5 => GetTableValueString(Following(table).targetCount, levelIndex),
        6 => GetTableValueArryString(table.actionValue, levelIndex),
        _ => "",
    };

    public static string GetTableValueString(int valueRow, int levelIndex) =>
        GameTableManager.GetNullableData<SkillValueTable>(valueRow)?.value is { } values && values.IsInOfRange(levelIndex)
            ? $"{values[levelIndex]}"
            : "";

    public static string GetTableValueArryString(int[]? valueRows, int levelIndex) =>
        valueRows.IsInOfRange(levelIndex) ? GetTableValueString(valueRows[levelIndex], levelIndex) : "";

    private static bool HasEffect(in SkillTable table, int levelIndex) => GameTableManager.GetSkillValue(table.efxRate, levelIndex + 1) >= 1;

    private static SkillTable Following(in SkillTable table) => GameTableManager.GetNullableData<SkillTable>(table.efxValue) ?? default;

    private static int AtLevel(int[]? values, int level) => values.IsInOfRange(level - 1) ? values[level - 1] : NOTHING;

    private static string Fill(in SkillTable table, int textId, int levelIndex)
    {
        string text = GameTableManager.GetText(textId);
        for (int i = 0; i < PLACEHOLDERS.Length; i++)
        {
            if (text.Contains(PLACEHOLDERS[i], StringComparison.Ordinal))
                text = text.Replace(PLACEHOLDERS[i], table.GetReplaceValue(i, levelIndex), StringComparison.Ordinal);
        }
        return text;
    }
}
