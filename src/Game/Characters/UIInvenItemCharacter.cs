namespace Game.Characters;

/// <summary>A helper's card: face, skill and level. Somebody who hasn't come yet is a dark shape.</summary>
public sealed class UIInvenItemCharacter : Component
{
    public Label? mLevel;

    /// <summary>In place of the level once there is no higher one.</summary>
    public Node? mMaxLevel;
    public Sprite mIcon = null!;
    public Sprite mSkillIcon = null!;
    public Sprite mSlot = null!;
    public Sprite mSkillSlot = null!;

    /// <summary>He comes along into the next stage.</summary>
    public Node? mSelectEquiped;

    /// <summary>Stands around the one who was chosen.</summary>
    public Node? mSelected;
    public Node? mBadge;

    public int mIndex { get; private set; }

    public void SetInvenCharInfo(UIWindowInven.CharacterUI entry, int selectIndex)
    {
        CharacterTable row = entry.mTable;
        mIndex = row.index;
        mIcon.SetSprite(GameTableManager.GetNullableData<ItemTable>(row.index)?.icon);
        mSkillIcon.SetSprite(GameTableManager.GetNullableData<SkillTable>(row.skill)?.icon);
        UIUtils.SetCharcterSlotColor(SkillExtensions.GetChargingColor(row), mSlot, mSkillSlot);
        mBadge?.Active = entry.mBadge;
        mSelected?.Active = row.index == selectIndex;
        mSelectEquiped?.Active = row.index == UserManager.Instance.GetBuddy();

        bool isOwned = entry.mLevel > 0, isTop = entry.mLevel >= row.upgrade;
        mLevel?.Node.Active = isOwned && !isTop;
        mMaxLevel?.Active = isOwned && isTop;
        mLevel.SetText($"{entry.mLevel}");
        mIcon.Tint = isOwned ? Color.White : UIUtils.mFaceNotHereYet;
    }

    public void SetIconColor(float r, float g, float b, float a) => mIcon.Tint = new Color(r, g, b, a);
}
