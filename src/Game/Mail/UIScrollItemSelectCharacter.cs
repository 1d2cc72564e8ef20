namespace Game.Mail;

/// <summary>A helper who may be chosen: his face, what he can do, and his level if he lives here already.</summary>
public class UIScrollItemSelectCharacter : Component
{
    public Sprite? mIcon;
    public Sprite? mSkillIcon;
    public Sprite? mSlot;
    public Sprite? mSkillSlot;
    public Label? mLevel;

    protected CharacterTable? mCharacterTable { get; private set; }
    private Action<CharacterTable>? mClickCallBack;

    public virtual void SetInfo(CharacterTable character, Action<CharacterTable>? clickCallBack)
    {
        (mCharacterTable, mClickCallBack) = (character, clickCallBack);
        mIcon.SetSprite(GameTableManager.GetNullableData<ItemTable>(character.index)?.icon);
        int level = LevelOf(character);
        mLevel.SetText(level > 0 ? $"{level}" : "");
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

    /// <summary>0 for somebody who would be new.</summary>
    protected static int LevelOf(in CharacterTable character) => InventoryManager.Instance.GetCharacterLevel(character.index);
}
