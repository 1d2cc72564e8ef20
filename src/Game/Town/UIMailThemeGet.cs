namespace Game.Town;

/// <summary>Tells that furniture has come by letter, and who moves in once the floor is whole.</summary>
[Window(30053)]
public sealed class UIMailThemeGet : UINoticeWindow
{
    public Label mLabelTitle = null!;
    public Sprite mSpriteTheme = null!;
    public Sprite mSpriteCharacter = null!;
    public Sprite mSpriteCharacterSlot = null!;

    /// <summary>All that is said of a helper, and what is said where none moves in.</summary>
    public Node mObjHelper = null!;
    public Node mObjNobody = null!;

    public void SetThemeIndex(int theme)
    {
        if (!GameTableManager.Instance.GetFloorTable(theme, out FloorTable? furniture))
            return;
        mLabelTitle.Text = GameTableManager.GetText(furniture!.Value.name);
        mSpriteTheme.Image = furniture.Value.thumbnail;
        SetRewardSprite(furniture.Value.rewardId);
        mObjHelper.Active = furniture.Value.rewardId > 0;
        mObjNobody.Active = !mObjHelper.Active;
    }

    public void SetRewardSprite(int id)
    {
        mSpriteCharacter.Image = GameTableManager.GetNullableData<ItemTable>(id)?.icon ?? "";
        UIUtils.SetCharcterSlotColor(SkillExtensions.GetChargingColor(GameTableManager.GetNullableData<CharacterTable>(id)), mSpriteCharacterSlot);
    }

    public void OnConfirm() => Close();

    public override bool IsKeyEscapeExcute() => true;
}
