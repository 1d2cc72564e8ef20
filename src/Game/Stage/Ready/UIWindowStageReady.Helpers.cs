/*
 * Lets the player choose the helper who comes along into the stage. ShowHelpers starts afresh
 * whenever the window gets its data: it gathers the owned helpers into mCharcterInven, sorts them,
 * shows the equipped one and fills the list view, whose rows are drawn from mCharcterInven by
 * index. A tap on the helper opens the list through OnHelpSelectChange; a tap on a row equips that
 * helper and closes the list again. mCurrentSlot tells whether the list is open. The mode, blocks,
 * stage map and boss must have been read before ShowHelpers runs.
 */
namespace Game.Stage.Ready;

/// <summary>Whose place a helper is chosen for.</summary>
public enum HelperSlot
{
    /// <summary>
    /// Slot1 is 0 and thus the enum's default, so a field that should begin without a slot must be
    /// set to None.
    /// </summary>
    None = -1,
    Slot1,
}

// Who comes along.
public sealed partial class UIWindowStageReady
{
    private const float ITEM_SIZE = 286;
    private const float MOVE_TIME = 0.2f;
    private const string SORT_KEY = LocalPrefs.PREFS_READY_SETTING_CHARACTER_SORT;

    public UIStageHelper mStageHelper = null!;
    public UIListView mCharacterList = null!;

    /// <summary>The list of helpers, and what it takes the place of.</summary>
    public Node? mInvenBackGround;
    public Node[] mCovered = [];

    /// <summary>Where the chosen helper stands while the list is open.</summary>
    public Node? mHelperPlace;

    /// <summary>The player's choice of an order. Against a boss, the strongest always come first.</summary>
    public Node? mSort;
    public Label? mSortLabel;
    public Node? mSortArrow;
    [Required]
    public UIInvenSorting? mSortingObject;

    private readonly List<CharacterWrapping> mCharcterInven = [];
    private HelperSlot mCurrentSlot = HelperSlot.None;
    /// <summary>
    /// Null until the helper is first shown, then the place to which it returns when the list
    /// closes.
    /// </summary>
    private Vector2? helperHome;

    /// <summary>The chosen helper while the list is open, else -1.</summary>
    public int GetSelectedIndex => mCurrentSlot == HelperSlot.None ? -1 : mStageHelper.GetIndex();

    /// <summary>
    /// Read from the preferences at each use, 1 if nothing was saved, so a new choice must be saved
    /// before the list is sorted by it.
    /// </summary>
    private static int mCharacterSort => LocalPrefs.GetIntFromKey(SORT_KEY, 1);

    public void OnHelperClick()
    {
        mStageHelper.ShowOnToolTip(false);
        OnHelpSelectChange(HelperSlot.Slot1);
    }

    public void OnHelperClose() => OnHelpSelectChange(HelperSlot.None);

    public void OnSortClick() => mSortingObject?.SetSoritngData(isCharacter: true, mCharacterSort, SortChangeCallBack);

    public void SortChangeCallBack(int choice)
    {
        LocalPrefs.SetIntFromKey(SORT_KEY, choice);
        ShowSort();
        CharacterSort();
        mCharacterList.SetItemCount(mCharcterInven.Count, UIListView.ItemInitType.Reset);
    }

    /// <summary>
    /// HelperChange must run before OnHelperClose, which sets mCurrentSlot to None, and for None no
    /// helper is changed. For the same reason a choice made while the list is closed equips nobody.
    /// </summary>
    public void OnSelectItemCallBack(int characterIndex)
    {
        // Whoever was paid for comes along.
        if (isStarting)
            return;
        if (characterIndex != User.GetBuddy())
            HelperChange(mCurrentSlot, (short)characterIndex);
        OnHelperClose();
    }

    /// <summary>Chooses the first helper of the list, as a lesson does.</summary>
    public void TutorialSelectHelperClick()
    {
        if (mCharcterInven is [var first, ..])
            OnSelectItemCallBack(first.mInven.mIndex);
    }

    public Vector2 TutorialFirstFocustPos() => mCharacterList.GetItemObject(0)?.WorldPosition ?? Vector2.Zero;

    private void ShowHelpers()
    {
        // Set directly rather than through OnHelpSelectChange, so that the helper is put back at
        // once instead of gliding there.
        mCurrentSlot = HelperSlot.None;
        helperHome ??= mStageHelper.Node.Position;
        mStageHelper.Node.Position = helperHome.Value;
        ShowInventory(isOpen: false);
        mSortingObject?.OnClose();
        GatherCharacters();
        CharacterSort();
        ShowSort();
        // Find takes the first match in list order, so this must follow CharacterSort. A
        // recommended helper wins, then one whose skill is available, else it is null.
        mStageHelper.Better = mCharcterInven.Find(character => character.IsRecoomend) ?? mCharcterInven.Find(character => character.IsAvaliableSkill);
        mStageHelper.SetHaveChargingCharacter(mCharcterInven.Exists(character => character.IsRecoomend));
        ShowChosen();
        mCharacterList.SetItemCount(mCharcterInven.Count, UIListView.ItemInitType.Reset);
    }

    private void GatherCharacters()
    {
        mCharcterInven.Clear();
        foreach (Character helper in User.GetInventory(ItemType.Character)?.Values.OfType<Character>() ?? [])
        {
            // A helper without a row in the item table, or whose show is below 1, is left out of
            // the list.
            if (GameTableManager.Instance.GetItemTable(helper.mIndex) is not { show: >= 1 })
                continue;
            CharacterWrapping character = new(helper, blocks, mStageMapTable);
            if (boss is { } raider)
                character.Face(raider.bossId);
            mCharcterInven.Add(character);
        }
    }

    private void CharacterSort()
    {
        // Comparing y with x puts the highest damage first: 50 and 200 become 200 and 50. The
        // saved order is ignored here, which is why ShowSort hides the choice in a raid.
        if (mMode == StageModeType.Raid)
            mCharcterInven.Sort((x, y) => y.mRaidDamage.CompareTo(x.mRaidDamage));
        else
            mCharcterInven.Sort(new HelperOrder(mCharacterSort));
    }

    private void ShowSort()
    {
        mSort.SetActiveSelf(mMode != StageModeType.Raid);
        mSortLabel.SetText(UIInvenSorting.NameOf(isCharacter: true, mCharacterSort));
        mSortArrow?.Rotation = UIInvenSorting.TurnOf(mCharacterSort);
    }

    private void ShowChosen()
    {
        // Null if the equipped helper isn't in the list, and both displays are then given null.
        CharacterWrapping? chosen = mCharcterInven.Find(character => character.mInven.mIndex == InventoryManager.Instance.GetEquip());
        mStageHelper.SetCharInfo(chosen);
        mGradeInfo.SetCharInfo(mMode, chosen);
    }

    private void HelperChange(HelperSlot slot, short characterIndex)
    {
        if (slot != HelperSlot.Slot1)
            return;
        User.SetEquip(characterIndex);
        ShowChosen();
        mCharacterList.Refresh();
    }

    /// <summary>
    /// Does nothing if the slot stays the same, so closing a closed list starts no movement. The
    /// target is reckoned relative to the body: in an errand that lies at y -113, and subtracting
    /// it raises the target by 113.
    /// </summary>
    private void OnHelpSelectChange(HelperSlot slot)
    {
        if (mCurrentSlot == slot)
            return;
        mCurrentSlot = slot;
        bool isOpen = slot != HelperSlot.None;
        ShowInventory(isOpen);
        if (isOpen)
            mCharacterList.Refresh();
        // The list stays where it is, however far the rest has made room for a boss.
        if (mHelperPlace != null && mBody != null && helperHome is { } home)
            Move(mStageHelper.Node, isOpen ? mHelperPlace.Position - mBody.Position : home, MOVE_TIME, Space.Local);
    }

    private void ShowInventory(bool isOpen)
    {
        mInvenBackGround.SetActiveSelf(isOpen);
        foreach (Node covered in mCovered)
            covered.Active = !isOpen;
    }

    private void OnScrollUpdateItem(int index, Node row)
    {
        // The list view may ask for an index that mCharcterInven doesn't have; such a row is left
        // untouched.
        if (!mCharcterInven.IsInOfRange(index) || row.Get<UIStageReadyItemCharacter>() is not { } item)
            return;
        item.SetStageInvenCharInfo(mCharcterInven[index], OnSelectItemCallBack);
        if (mMode == StageModeType.Raid)
            item.SetRaidDamage(mCharcterInven[index]);
    }
}
