namespace Shared.Rows;

/// <summary>A helper's skill: how it charges, what it aims at and what it does there.</summary>
public struct SkillTable
{
    public SkillType type;
    public SkillTargetType targetMainType;
    public SkillActionType action;
    public SkillEfxType efx;
    public SkillTargetSubType targetSubType;

    /// <summary>Nothing reads it.</summary>
    public short inputLockOn;

    /// <summary>Nothing reads it.</summary>
    public short availiable;
    public int index;
    [TextId] public int name;

    /// <summary>A second line, for the additional effect.</summary>
    [TextId] public int efxDesc;

    /// <summary>
    /// {SK_CNT} in it is the charge, {SK_TCNT} the number of targets, {SK_AV} what is done to each, {SK_ER} and {SK_EV} chance
    /// and size of the additional effect.
    /// </summary>
    [TextId] public int description;

    /// <summary>Pieces that charge it.</summary>
    [RefersTo<SkillValueTable>] public int chargingCount;

    /// <summary>How many targets it has.</summary>
    [RefersTo<SkillValueTable>] public int targetCount;

    /// <summary>Nothing reads it.</summary>
    public int actionRate;

    /// <summary>The chance of the additional effect in percent.</summary>
    [RefersTo<SkillValueTable>] public int efxRate;

    /// <summary>
    /// With Efx the skill that follows; with Efx_Sup a row of skill_value.csv, how much is added, and for a bomb its range, in
    /// place of <see cref="bombRange"/>.
    /// </summary>
    public int efxValue;

    /// <summary>The address of a longer film about it, on the web.</summary>
    public string movie;

    /// <summary>What is called out when it begins.</summary>
    [TextId] public int keyword;
    [Picture] public string icon;

    /// <summary>A film of it, in videoclips.</summary>
    public string skillVideo;

    /// <summary>What it is aimed at, beside the board: a hand where the player chooses that. Empty where it goes by itself.</summary>
    [Picture] public string targetIcon;

    /// <summary>A drawing of <see cref="bombRange"/> for each level.</summary>
    [Picture] public string[]? bombRangeImg;

    /// <summary>Pieces whose end charges the skill.</summary>
    [RefersTo<BlockData>] public int[]? chargingId;

    /// <summary>The pieces that it leaves on the board.</summary>
    [RefersTo<BlockData>] public int[]? actionId;

    /// <summary>Ranges by level, the first level first.</summary>
    [RefersTo<BlockExplodeRangeData>] public int[]? bombRange;

    /// <summary>By level: how often each target is hit, or for moves and shields a row of skill_value.csv.</summary>
    public int[]? actionValue;

    /// <summary>Names of block kinds or block ids, as <see cref="targetSubType"/> says.</summary>
    public string[]? targetValue;
}
