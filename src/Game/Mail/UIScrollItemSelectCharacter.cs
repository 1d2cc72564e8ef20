namespace Game.Mail;

/// <summary>A helper who may be chosen: his face, and what he can do.</summary>
public class UIScrollItemSelectCharacter : Component
{
    public Sprite? mIcon;
    public Sprite? mSkillIcon;
    public Sprite? mSlot;
    public Sprite? mSkillSlot;

    protected CharacterTable? mCharacterTable { get; private set; }
    private Action<CharacterTable>? mClickCallBack;

    public virtual void SetInfo(CharacterTable character, Action<CharacterTable>? clickCallBack)
    {
        (mCharacterTable, mClickCallBack) = (character, clickCallBack);
        mIcon.SetSprite(GameTableManager.GetNullableData<ItemTable>(character.index)?.icon);
        if (GameTableManager.GetNullableData<SkillTable>(character.skill) is not { } skill)
            return;
        mSkillIcon.SetSprite(skill.icon);
        UIUtils.SetCharcterSlotColor(SkillExtensions.GetChargingColor(character), mSlot, mSkillSlot);
    }

    public virtual void OnCharacterClick()
    {
        if (mCharacterTable is { } character)
            mClickCallBack?.Invoke(character);
    }
}
