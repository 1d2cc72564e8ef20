namespace Shared.Rows;

/// <summary>A helper's skill: how it charges, what it aims at and what it does there.</summary>
public struct SkillTable
{
    public SkillType type;
    public SkillTargetType targetMainType;
    public SkillActionType action;
    public SkillEfxType efx;
    public SkillTargetSubType targetSubType;
    public short inputLockOn;
    public short availiable;
    public int index;
    [TextId] public int name;
    [TextId] public int efxDesc;
    [TextId] public int description;
    public int chargingCount;
    public int targetCount;
    public int actionRate;

    /// <summary>Chance of the additional effect in percent.</summary>
    public int efxRate;
    public int efxValue;
    public string movie;
    [TextId] public int keyword;
    [Picture] public string icon;
    public string skillVideo;
    [Picture] public string targetIcon;
    [Picture] public string[]? bombRangeImg;

    /// <summary>Pieces whose end charges the skill.</summary>
    [RefersTo<BlockData>] public int[]? chargingId;
    [RefersTo<BlockData>] public int[]? actionId;

    /// <summary>Ranges by level, the first level first.</summary>
    [RefersTo<BlockExplodeRangeData>] public int[]? bombRange;
    public int[]? actionValue;

    /// <summary>Names of block kinds or block ids, as <see cref="targetSubType"/> says.</summary>
    public string[]? targetValue;
}
