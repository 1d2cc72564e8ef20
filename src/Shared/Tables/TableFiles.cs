/*
 * Maps each CSV file to the row type that it fills and the group that it loads with. BuiltIn holds
 * what ships with the game and Bundle the tables beyond that. An entry's place in its array is its
 * place in the load order, so moving a line can change which rows win. IsBuiltIn answers from a
 * set that is made once out of BuiltIn, so a file added to that array is known there without a
 * second edit.
 */
namespace Shared.Tables;

/// <summary>
/// The files of all tables in their load order. Where two files have one type of rows, the earlier one's rows stay.
/// </summary>
public static class TableFiles
{
    /// <summary>Packaged with the game, so that it can speak before anything is downloaded.</summary>
    public static readonly TableFile[] BuiltIn =
    [
        new TableFile<ResourceTextTable>(TableGroup.Texts, "text_system_{0}.csv"),
        new TableFile<ResourceSoundData>(TableGroup.Sounds, "sound.csv"),
        new TableFile<ResourceUIPrefabTable>(TableGroup.Windows, "uiprefab.csv"),
        new TableFile<EuropeTable>(TableGroup.Texts, "europe.csv"),
    ];

    /// <summary>
    /// The groups follow one another as they do in TableGroup, so a new file belongs among those of
    /// its group. Two pairs share a row type, and there the order decides: config_BE.csv goes
    /// before config_FE.csv, and text_{0}.csv before text_server_{0}.csv. The names sound.csv and
    /// uiprefab.csv also stand in BuiltIn, but with other row types, so their rows don't compete
    /// with these.
    /// </summary>
    public static readonly TableFile[] Bundle =
    [
        new TableFile<ConfigurationData>(TableGroup.Configuration, "config_BE.csv"),
        new TableFile<ConfigurationData>(TableGroup.Configuration, "config_FE.csv"),
        new TableFile<TextTable>(TableGroup.Texts, "text_{0}.csv"),
        new TableFile<TextTable>(TableGroup.Texts, "text_server_{0}.csv"),
        new TableFile<FilterTable>(TableGroup.Filter, "text_filter_all.csv"),
        new TableFile<ResourceFontTable>(TableGroup.Fonts, "font.csv"),
        new TableFile<UIPrefabTable>(TableGroup.Windows, "uiprefab.csv"),
        new TableFile<StageMapTable>(TableGroup.Stages, "stage.csv"),
        new TableFile<NormalStageTable>(TableGroup.Stages, "stage_normal.csv"),
        new TableFile<HardStageTable>(TableGroup.Stages, "stage_hard.csv"),
        new TableFile<MissionStageTable>(TableGroup.Stages, "stage_mission.csv"),
        new TableFile<SpecialStageTable>(TableGroup.Stages, "stage_special.csv"),
        new TableFile<ChallengeStageTable>(TableGroup.Stages, "stage_challenge.csv"),
        new TableFile<RaidStageTable>(TableGroup.Stages, "stage_raid.csv"),
        new TableFile<SpecialSchedule>(TableGroup.Stages, "special_schedule.csv"),
        new TableFile<StageScheduleTable>(TableGroup.Stages, "stage_schedule.csv"),
        new TableFile<ChallengeRankingRward>(TableGroup.Stages, "stage_challenge_reward.csv"),
        new TableFile<ChallengeSchedule>(TableGroup.Stages, "challenge_schedule.csv"),
        new TableFile<SoundData>(TableGroup.Sounds, "sound.csv"),
        new TableFile<BlockData>(TableGroup.Puzzle, "block.csv"),
        new TableFile<BlockMatchData>(TableGroup.Puzzle, "block_match.csv"),
        new TableFile<BlockMixhintData>(TableGroup.Puzzle, "block_mix_hint.csv"),
        new TableFile<BlockExplodeRangeData>(TableGroup.Puzzle, "block_explode_range.csv"),
        new TableFile<CharacterTable>(TableGroup.Characters, "character.csv"),
        new TableFile<RequireTable>(TableGroup.Requirements, "require.csv"),
        new TableFile<SkillTable>(TableGroup.Skills, "skill.csv"),
        new TableFile<SkillDirectingGroupTable>(TableGroup.Skills, "skill_directinggroup.csv"),
        new TableFile<SkillDirectingTable>(TableGroup.Skills, "skill_directing.csv"),
        new TableFile<SkillValueTable>(TableGroup.Skills, "skill_value.csv"),
        new TableFile<ItemTable>(TableGroup.Items, "item.csv"),
        new TableFile<PieceTable>(TableGroup.Items, "piece.csv"),
        new TableFile<CameraShakeTable>(TableGroup.Effects, "shake.csv"),
        new TableFile<EffectTable>(TableGroup.Effects, "effect.csv"),
        new TableFile<GoodsShowWidgetTable>(TableGroup.Widgets, "widget_switch.csv"),
        new TableFile<EventBlockCollectTable>(TableGroup.Events, "e_block_collect.csv"),
        new TableFile<EventBoosterTable>(TableGroup.Events, "e_booster.csv"),
        new TableFile<RaidBossTable>(TableGroup.Guilds, "raidBoss.csv"),
        new TableFile<RaidLevelTable>(TableGroup.Guilds, "raidLv.csv"),
        new TableFile<RaidBonusTable>(TableGroup.Guilds, "raidBonus.csv"),
    ];

    /// <summary>
    /// Static fields are set in the order in which they are written, so this one has to stay below
    /// BuiltIn. Above it, BuiltIn would still be null and the class would fail to initialise.
    /// </summary>
    private static readonly HashSet<Type> BuiltInRows = [.. BuiltIn.Select(file => file.Row)];

    /// <summary>
    /// Goes by the row type and not by the file name: ResourceSoundData gives true and SoundData
    /// false, though both have a sound.csv. ResourceFontTable gives false as well, since its file
    /// stands in Bundle.
    /// </summary>
    public static bool IsBuiltIn(Type row) => BuiltInRows.Contains(row);
}
