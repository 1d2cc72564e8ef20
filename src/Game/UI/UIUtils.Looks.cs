namespace Game.UI;

public enum ButtonState
{
    Disable,
    ConfirmReady,
    Complete,
}

// Colours and sprites that stand for something.
public static partial class UIUtils
{
    public const string mCharacterSlotName = "box_slot_frame_";
    public const string mSkillSlotName = "box_skill_frame_";
    private const string NO_PORTRAIT = "ui_friend_none";
    private const string UNKNOWN = "unknown";

    /// <summary>Whoever hasn't come yet is a dark shape.</summary>
    public static readonly Color mNotHereYet = Color.Parse("#41345f");

    /// <summary>Faces lie on the dark ground of their frames, which has to shine through.</summary>
    public static readonly Color mFaceNotHereYet = Color.Parse("#5d4d8099");

    public static readonly Color mButtonTextStateConfirm = Color.Parse("#304c0b");
    public static readonly Color mButtonTextStateCancel = Color.Parse("#37464b");

    /// <summary>The frame around a helper has the colour that charges the skill.</summary>
    public static void SetCharcterSlotColor(BlockColor color, Sprite? characterSlot) =>
        characterSlot.SetSprite(mCharacterSlotName + (color == BlockColor.None ? UNKNOWN : NameOf(color)));

    public static void SetCharcterSlotColor(BlockColor color, Sprite? charcterSlot, Sprite? skillSlot)
    {
        SetCharcterSlotColor(color, charcterSlot);
        SetSkillSlotColor(color, skillSlot);
    }

    public static void SetSkillSlotColor(BlockColor color, Sprite? skillSlot)
    {
        // None hides the frame, so the name made for it below is not seen. Any other colour shows
        // the frame again.
        skillSlot?.Node.SetActiveSelf(color != BlockColor.None);
        skillSlot.SetSprite(mSkillSlotName + NameOf(color));
    }

    /// <summary>Shows all pieces that charge a skill.</summary>
    public static void SetChargingBlocks(in SkillTable skill, Sprite[] places)
    {
        for (int i = 0; i < places.Length; i++)
        {
            // A place without an ID, or whose ID has no row, is hidden. With two IDs and three
            // places, the third goes dark even if an earlier skill had filled it.
            BlockData? block = skill.chargingId.IsInOfRange(i) ? GameTableManager.GetNullableData<BlockData>(skill.chargingId[i]) : null;
            places[i].Node.Active = block != null;
            // The table holds a path, but sprites go by the bare file name.
            places[i].SetSprite(Path.GetFileNameWithoutExtension(block?.icon));
        }
    }

    public static void ButtonStateColorText(Label? label, ButtonState buttonState)
    {
        if (buttonState is ButtonState.Disable or ButtonState.Complete)
            label.SetColor(mButtonTextStateCancel);
        else if (buttonState == ButtonState.ConfirmReady)
            label.SetColor(mButtonTextStateConfirm);
    }

    public static void SetChildrensColor<T>(Node gameObject, Color color) where T : Widget =>
        SpriteExtensions.SetChildrensColor<T>(gameObject, color);

    /// <summary>Shows the helper that a player goes with.</summary>
    public static void SetAvatarIcon(int index, Sprite? thumnail, Sprite? slot)
    {
        CharacterTable? helper = GameTableManager.GetNullableData<CharacterTable>(index);
        // The item row has the same index as the helper. It is read only once the helper is found,
        // so the index of some other item gives the empty portrait and not that item's icon.
        ItemTable? item = helper == null ? null : GameTableManager.GetNullableData<ItemTable>(index);
        thumnail.SetSprite(item?.icon ?? NO_PORTRAIT);
        SetCharcterSlotColor(SkillExtensions.GetChargingColor(helper), slot);
    }

    /// <summary>
    /// Renaming a member of BlockColor changes which sprites are looked for: None gives "none".
    /// </summary>
    private static string NameOf(BlockColor color) => $"{color}".ToLowerInvariant();
}
