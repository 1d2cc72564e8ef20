/*
 * Shows one helper in the list of choices and reports his index on a click. SetStageInvenCharInfo
 * comes first; against a boss SetRaidDamage follows and replaces the recommendation with the
 * damage. The wrapping must have gone through Face before that, or its damage is still 0.
 */
namespace Game.Stage.Ready;

/// <summary>A helper in the list from which one is chosen.</summary>
public sealed class UIStageReadyItemCharacter : Component
{
    private const float USELESS = 0.4f;

    public Label? mLevel;
    public Node? mLevelMax;
    public Sprite? mIcon;
    public Sprite? mSkillIcon;
    public Sprite? mCharacterSlot;
    public Sprite? mSkillSlot;
    public Node? mEquiped;
    public Node? mRecommend;
    public Node? mBonusDamage;
    public Label? mBonusDamageLabel;

    private int mIndex;
    private Action<int>? mClickCallBack;

    public void SetStageInvenCharInfo(CharacterWrapping character, Action<int> clickCallBack)
    {
        mIndex = character.mInven.mIndex;
        mClickCallBack = clickCallBack;
        mRecommend.SetActiveSelf(character.IsRecoomend);
        // Hidden here so that an entry last used for a boss carries no damage into another stage;
        // SetRaidDamage brings it back.
        mBonusDamage.SetActiveSelf(false);
        mEquiped.SetActiveSelf(mIndex == UserManager.Instance.GetBuddy());
        if (GameTableManager.GetNullableData<CharacterTable>(mIndex) is { } row)
        {
            mLevel.ShowLevel(mLevelMax, character.mInven.mLevel, row.upgrade);
            if (GameTableManager.GetNullableData<SkillTable>(row.skill) is { } skill)
                mSkillIcon.SetSprite(skill.icon);
            UIUtils.SetCharcterSlotColor(character.mColor, mCharacterSlot, mSkillSlot);
        }
        // The picture comes from the item table, where the helper has the same index as in the
        // character table.
        mIcon.SetSprite(GameTableManager.GetNullableData<ItemTable>(mIndex)?.icon);
        // Dimmed to 0.4 when the skill can't be used, but a click still chooses him.
        mIcon?.Alpha = character.IsAvaliableSkill ? 1 : USELESS;
    }

    public void SetRaidDamage(CharacterWrapping character)
    {
        mRecommend.SetActiveSelf(false);
        mBonusDamage.SetActiveSelf(character.mIsRaidBonus);
        mBonusDamageLabel.SetText(UIUtils.GetCountComma(character.mRaidDamage));
    }

    public void OnCharacterClick() => mClickCallBack?.Invoke(mIndex);
}
