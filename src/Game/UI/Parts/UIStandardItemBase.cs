namespace Game.UI.Parts;

/// <summary>The look of goods and of everything without a look of its own.</summary>
public class UIStandardItemBase : Component
{
    public Sprite? mIcon;
    public Sprite? mShadow;

    /// <summary>Larger pictures are made to fit; 0 leaves them as they are.</summary>
    public float mRoom;

    public virtual void SetItemInfo(int index, UIStandardItem item)
    {
        ItemTable? row = GameTableManager.GetNullableData<ItemTable>(index);
        mIcon.SetSprite(row?.icon, snap: true);
        if (mIcon is { Size: var size } icon && mRoom > 0 && Math.Max(size.X, size.Y) > mRoom)
            icon.Size = size * (mRoom / Math.Max(size.X, size.Y));
        item.IsPackageItem(row is { package: > 0 });
    }

    public virtual void SetShowShadow(bool isShowShadow) => mShadow?.Node.SetActiveSelf(isShowShadow);
}

/// <summary>A helper, framed in the colour of the skill.</summary>
public sealed class UIStandardItemCharacter : UIStandardItemBase
{
    public Sprite? mSkillIcon;
    public Sprite? mSlot;
    public Sprite? mSkillSlot;

    public override void SetItemInfo(int index, UIStandardItem item)
    {
        base.SetItemInfo(index, item);
        CharacterTable? helper = GameTableManager.GetNullableData<CharacterTable>(index);
        if (helper is { } row && GameTableManager.GetNullableData<SkillTable>(row.skill) is { } skill)
            mSkillIcon.SetSprite(skill.icon);
        UIUtils.SetCharcterSlotColor(SkillExtensions.GetChargingColor(helper), mSlot, mSkillSlot);
    }
}

/// <summary>A piece of a helper.</summary>
public sealed class UIStandardItemPiece : UIStandardItemBase
{
    public Sprite? mIconPiece;
    public Sprite? mIconPieceBackGround;

    public override void SetItemInfo(int index, UIStandardItem item)
    {
        base.SetItemInfo(index, item);
        PieceTable? piece = GameTableManager.GetNullableData<PieceTable>(index);
        mIconPiece.SetSprite(piece?.imgTop);
        mIconPieceBackGround.SetSprite(piece?.imgBG);
    }
}
