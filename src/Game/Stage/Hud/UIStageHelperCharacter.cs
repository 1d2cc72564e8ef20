namespace Game.Stage.Hud;

/// <summary>The helper beside the board, in the colour that charges the skill.</summary>
public sealed class UIStageHelperCharacter : Component
{
    public Sprite? mIcon;

    /// <summary>The same picture, darkened, over the part that isn't charged yet.</summary>
    public Sprite? mProgressIcon;
    public Sprite? mCharacterSlot;
    public Sprite? mSkillIcon;
    public Sprite? mSkillSlot;
    public Label? mLevel;
    public Node? mLevelMax;

    public void SetCharacter(int index, int level)
    {
        string icon = GameTableManager.GetNullableData<ItemTable>(index)?.icon ?? "";
        mIcon.SetSprite(icon);
        mProgressIcon.SetSprite(icon);
        CharacterTable? helper = GameTableManager.GetNullableData<CharacterTable>(index);
        if (helper is { } row)
        {
            mLevel.ShowLevel(mLevelMax, level, row.upgrade);
            if (GameTableManager.GetNullableData<SkillTable>(row.skill) is { } skill)
                mSkillIcon.SetSprite(skill.icon);
        }
        UIUtils.SetCharcterSlotColor(SkillExtensions.GetChargingColor(helper), mCharacterSlot, mSkillSlot);
    }
}
