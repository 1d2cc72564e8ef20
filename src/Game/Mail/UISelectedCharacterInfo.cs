namespace Game.Mail;

/// <summary>The helper whom the player is about to choose.</summary>
public sealed class UISelectedCharacterInfo : UIScrollItemSelectCharacter
{
    private const int FIRST_LEVEL = 1;

    public Label? mName;

    public override void SetInfo(CharacterTable character, Action<CharacterTable>? clickCallBack)
    {
        if (GameTableManager.GetNullableData<ItemTable>(character.index) is { } item)
            mName.SetText(GameTableManager.GetText(item.name));
        base.SetInfo(character, clickCallBack);
    }

    /// <summary>Explains what he can do.</summary>
    public override void OnCharacterClick()
    {
        if (mCharacterTable is { } character)
            UIManager.Instance.OpenModalWindow<UIWindowDialogSkillInfo>()?.SetInfo(character, FIRST_LEVEL);
    }
}
