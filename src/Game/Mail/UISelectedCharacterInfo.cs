namespace Game.Mail;

/// <summary>The helper whom the player is about to choose.</summary>
public sealed class UISelectedCharacterInfo : UIScrollItemSelectCharacter
{
    private const int FIRST_LEVEL = 1;

    public Label? mName;

    /// <summary>Beside the level of one who lives here, and in place of it for one who doesn't.</summary>
    public Node? mHere;
    public Node? mNew;

    public override void SetInfo(CharacterTable character, Action<CharacterTable>? clickCallBack)
    {
        if (GameTableManager.GetNullableData<ItemTable>(character.index) is { } item)
            mName.SetText(GameTableManager.GetText(item.name));
        bool isHere = LevelOf(character) > 0;
        mHere?.Active = isHere;
        mNew?.Active = !isHere;
        base.SetInfo(character, clickCallBack);
    }

    /// <summary>Explains what he can do.</summary>
    public override void OnCharacterClick()
    {
        if (mCharacterTable is { } character)
            UIManager.Instance.OpenModalWindow<UIWindowDialogSkillInfo>()?.SetInfo(character, Math.Max(LevelOf(character), FIRST_LEVEL));
    }
}
