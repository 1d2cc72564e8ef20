namespace Game.Characters;

/// <summary>What a helper can do: now, one level on, and in the end.</summary>
[Window(30029)]
public sealed class UIWindowDialogSkillInfo : UINoticeWindow
{
    /// <summary>At the highest level.</summary>
    public SkillInfoGroup mBaseExplain = null!;
    public SkillInfoGroup mCurrentExplain = null!;
    public SkillInfoGroup mNextExplain = null!;
    public Label mSkillName = null!;
    public Sprite mIcon = null!;

    /// <summary>The block that charges the skill.</summary>
    public Sprite mAdditionBlockIcon = null!;
    public Node mAdditionBlockSlot = null!;

    /// <summary>In place of the next level once there is none.</summary>
    public Node mMaxLevel = null!;

    /// <summary>The helper at work.</summary>
    public Sprite mShow = null!;

    /// <summary>His skill on a board, over and over. Without a film the picture behind it stays to be seen.</summary>
    public VideoPlayer mSkillVideo = null!;

    public void SetInfo(CharacterTable character, int level)
    {
        if (GameTableManager.GetNullableData<SkillTable>(character.skill) is not { } skill)
        {
            Close();
            return;
        }
        BlockData? charging = skill.GetChargingBlockData();
        mAdditionBlockSlot.Active = charging != null;
        mAdditionBlockIcon.SetSprite(charging?.icon);
        mIcon.SetSprite(skill.icon);
        mShow.SetSprite($"{character.standPath}_show");
        mSkillName.Text = skill.GetName(level - 1);
        MoviePlayerManager.BundlePlayVideo(mSkillVideo, skill.skillVideo);

        bool hasNext = level < character.upgrade;
        mNextExplain.Node.Active = hasNext;
        mMaxLevel.Active = !hasNext;
        mBaseExplain.SetInfo(skill, character.upgrade);
        mCurrentExplain.SetInfo(skill, level);
        if (hasNext)
            mNextExplain.SetInfo(skill, level + 1);
    }
}

/// <summary>A skill at one level.</summary>
public sealed class SkillInfoGroup : Component
{
    public Label mLevel = null!;
    public Label mDescription = null!;
    public SkillChargingGroup mCharging = null!;

    /// <summary>How far it reaches, for skills that do.</summary>
    public Sprite? mBombRange;

    public void SetInfo(in SkillTable skill, int level)
    {
        mLevel.Text = $"{level}";
        mDescription.Text = skill.GetDescription(level - 1);
        mCharging.SetInfo(skill, level);
        bool hasRange = skill.bombRangeImg.IsInOfRange(level - 1);
        mBombRange?.Node.Active = hasRange;
        if (hasRange)
            mBombRange.SetSprite(skill.bombRangeImg![level - 1]);
    }
}

/// <summary>How many pieces charge a skill. Some levels bring nothing but a smaller number.</summary>
public sealed class SkillChargingGroup : Component
{
    public Sprite mIcon = null!;
    public Label mCount = null!;

    public void SetInfo(in SkillTable skill, int level)
    {
        BlockData? charging = skill.GetChargingBlockData();
        Node.Active = charging != null;
        mIcon.SetSprite(charging?.icon);
        mCount.Text = SkillExtensions.GetTableValueString(skill.chargingCount, level - 1);
    }
}
