namespace Game.Stage.Skills;

/// <summary>Questions about the rows of skills.</summary>
public static class SkillExtensions
{
    /// <summary>The block that charges the skill; it also gives the skill its colour.</summary>
    public static BlockData? GetChargingBlockData(this in SkillTable table) =>
        table.chargingId is [var block, ..] ? GameTableManager.GetNullableData<BlockData>(block) : null;

    /// <summary>The colour of a helper's skill.</summary>
    public static BlockColor GetChargingColor(CharacterTable? helper) =>
        helper is { } row && GameTableManager.GetNullableData<SkillTable>(row.skill) is { } skill
            ? skill.GetChargingBlockData()?.color ?? BlockColor.None
            : BlockColor.None;
}
