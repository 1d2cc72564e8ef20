namespace Game.Stage.Ready;

/// <summary>A helper who could come along, and what he is good for in this stage.</summary>
public sealed class CharacterWrapping
{
    public CharacterWrapping(Character inven, StageBlocks blocks, StageMapTable? map)
    {
        mInven = inven;
        CharacterTable? helper = GameTableManager.GetNullableData<CharacterTable>(inven.mIndex);
        mName = helper == null ? "" : GameTableManager.GetText(inven.mIndex);
        if (helper is not { } row || GameTableManager.GetNullableData<SkillTable>(row.skill) is not { } skill)
            return;
        mColor = skill.GetChargingBlockData()?.color ?? BlockColor.None;
        mIsCharging = skill.chargingId?.Any(blocks.Colors.Contains) == true;
        mIsUseSkill = skill.targetSubType != SkillTargetSubType.BaseId || skill.targetValue?.Any(target =>
            int.TryParse(target, out int block) && (blocks.Colors.Contains(block) || blocks.Obstacles.Contains(block))) == true;
        mIsRecoomendSkill = map?.recommendSkill?.Contains(skill.action) == true && blocks.Suit(skill);
    }

    public Character mInven { get; }
    public string mName { get; }
    public BlockColor mColor { get; } = BlockColor.None;

    /// <summary>Whether the skill finds something to act on.</summary>
    public bool mIsUseSkill { get; }

    /// <summary>Whether there are pieces that charge the skill.</summary>
    public bool mIsCharging { get; }
    public bool mIsRecoomendSkill { get; }

    // Against a boss only.
    public bool mIsRaidBonus { get; private set; }
    public bool mIsRaidAttribute { get; private set; }
    public int mRaidDamage { get; private set; }

    public bool IsAvaliableSkill => mIsCharging && mIsUseSkill;
    public bool IsRecoomend => IsAvaliableSkill && mIsRecoomendSkill;

    /// <summary>Reckons how hard he hits a boss.</summary>
    public void Face(int raidBossId)
    {
        mIsRaidBonus = IsAvaliableSkill;
        mRaidDamage = GameTableManager.Instance.GetRaidDamage(
            mInven.mIndex, mInven.mLevel, raidBossId, IsAvaliableSkill, out bool hasAttribute);
        mIsRaidAttribute = hasAttribute;
    }
}
