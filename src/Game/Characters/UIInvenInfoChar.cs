/*
 * Shows one helper at a time. Setinfo takes the entry chosen in the list, builds the standing
 * figure anew if it is another helper, and then fills in level, progress and skill. It keeps index
 * and level in mIndex and mLevel, from which the click handlers look up their table rows, so they
 * act on the helper shown last.
 */
namespace Game.Characters;

/// <summary>The chosen helper: how far he is, and what he can do.</summary>
public sealed class UIInvenInfoChar : UIInvenInfoBase
{
    public Node mCharParent = null!;
    public Label mCharLevel = null!;

    /// <summary>In place of the level and the bar once there is no higher one.</summary>
    public Node mCharMaxLevel = null!;
    public Node mLevelBar = null!;
    public Label mSkillName = null!;
    public Sprite mChargingIcon = null!;
    public Sprite mSkillIcon = null!;
    public Sprite mSkillSlot = null!;
    public Node mLevelGroup = null!;
    public Node mChargingGroup = null!;
    public Node mSkillExplainGroup = null!;
    public Node mSkillMovieButton = null!;

    /// <summary>
    /// No helper's index, so the first Setinfo with a real one sees a change and builds the figure.
    /// </summary>
    private int mIndex = -1;
    private int mLevel;
    private Node? mCharacter;

    public override int GetIndex() => mIndex;

    public override void Setinfo(Inventory? entry, Action? actionCallBack)
    {
        // Null, or an entry of another kind, becomes a blank helper, so the steps below need no
        // test for null.
        UIWindowInven.CharacterUI helper = entry as UIWindowInven.CharacterUI ?? new UIWindowInven.CharacterUI();
        // The same helper again, say after a new level, keeps his figure; only colours, texts and
        // bars are renewed.
        if (mIndex != helper.mTable.index)
        {
            mIndex = helper.mTable.index;
            mCharacter.Live?.Destroy();
            mCharacter = UIUtils.GetStandingCharacter(mIndex);
            mCharacter?.SetParent(mCharParent);
        }
        mLevel = helper.mLevel;
        SetCharInfo(helper);
        SetChargingInfo(helper.mTable, mLevel);
    }

    public void OnCharinfo()
    {
        if (GameTableManager.GetNullableData<CharacterTable>(mIndex) is not { } row)
            return;
        LogManager.Send("CharacterView", new Dictionary<string, LogData> { ["CharacterID"] = $"{mIndex}{GameTableManager.GetText(row.name)}" });
        UIWindowCharacterInfoData data = new() { mCharacterIdnex = mIndex, mLevel = mLevel };
        if (UIManager.Instance.OpenModalWindow<UIWindowCharacterInfo>(data) is not { } story)
            return;
        // Hidden only once the window has really opened; otherwise nothing would bring the figure
        // back.
        mCharacter?.Active = false;
        // Looks at the field when the window goes, so a figure that Setinfo has exchanged
        // meanwhile is the one that is shown.
        story.SetInActiveCallBack(() => mCharacter.Live?.Active = true);
    }

    public void OnClickSkillExplain()
    {
        // A helper not yet owned has level 0 and is explained as at level 1.
        if (GameTableManager.GetNullableData<CharacterTable>(mIndex) is { } row)
            UIManager.Instance.OpenModalWindow<UIWindowDialogSkillInfo>()?.SetInfo(row, Math.Max(mLevel, 1));
    }

    public void OnClickSkillMovie()
    {
        if (GameTableManager.GetNullableData<CharacterTable>(mIndex) is { } row)
            UIUtils.PlayFilm(GameTableManager.GetNullableData<SkillTable>(row.skill)?.movie);
    }

    private void SetCharInfo(UIWindowInven.CharacterUI helper)
    {
        // With a highest level of 10, level 0 is neither owned nor top, 3 is owned, and 10 is
        // both.
        bool isOwned = helper.mLevel > 0, isTop = helper.mLevel >= helper.mTable.upgrade;
        mCharName.Text = GameTableManager.GetText(helper.mTable.name);
        mCharacter.SetChildrensColor<Sprite>(isOwned ? Color.White : UIUtils.mNotHereYet);
        mLevelGroup.Active = isOwned;
        mCharLevel.Node.Active = mLevelBar.Active = !isTop;
        mCharMaxLevel.Active = isTop;
        mCharLevel.Text = $"{helper.mLevel}";
        // The present level is the index of what the next one costs: at level 3 it is lv[3]. With
        // 5 pieces of 20 the bar stands at a quarter. A level outside the table gives 0, which
        // SetProgress shows as an empty bar.
        if (!isTop && GameTableManager.GetNullableData<RequireTable>(helper.mTable.require) is { } require)
            SetProgress(helper.mQuantity, require.lv.IsInOfRange(helper.mLevel) ? require.lv[helper.mLevel] : 0);
    }

    private void SetChargingInfo(CharacterTable row, int level)
    {
        SkillTable? known = GameTableManager.GetNullableData<SkillTable>(row.skill);
        // Without a skill the group is hidden and what it held before stays unchanged beneath.
        mSkillExplainGroup.Active = known != null;
        if (known is not { } skill)
            return;
        BlockData? charging = skill.GetChargingBlockData();
        mSkillMovieButton.Active = UIUtils.HasFilm(skill.movie);
        mSkillIcon.SetSprite(skill.icon);
        // Names are counted from 0: level 3 asks for 2, while level 1 and a helper not yet owned
        // both ask for 0.
        mSkillName.Text = skill.GetName(Math.Max(level - 1, 0));
        mChargingGroup.Active = charging != null;
        mChargingIcon.SetSprite(charging?.icon);
        UIUtils.SetSkillSlotColor(charging?.color ?? BlockColor.None, mSkillSlot);
    }
}
