namespace Game.Characters;

/// <summary>Shows a helper whom the player has just received: somebody new hatches, a known one learns something.</summary>
[Window(30012)]
public sealed class UIWindowGachaResult : UINoticeWindow
{
    private const float LOOKING_TIME = 1;
    private const float BEFORE_GROWTH = 0.2f;
    private const float GROWTH_TIME = 0.3f;
    private const float AFTER_GROWTH = 0.5f;

    [SoundId] private const int NEW_HELPER = 301;
    [SoundId] private const int BAR_FILLS = 122;
    [SoundId] private const int NEW_LEVEL = 123;
    [TextId] private const int TEXT_HELLO = 4800005;
    [TextId] private const int TEXT_GREAT = 1290022;

    /// <summary>Has triggers "New" and "Known".</summary>
    public Animator? mHatching;
    public Node mCharParent = null!;
    public Label mCharLV = null!;

    /// <summary>In place of the level once there is no higher one.</summary>
    public Label mCharMaxLV = null!;
    public Label mCharName = null!;
    public Label mCharExp = null!;
    public Sprite mChargingIcon = null!;
    public Sprite mSkillIcon = null!;
    public Sprite mSkillSlot = null!;
    public Slider mExpProgres = null!;
    public Table mProgressTable = null!;
    public Node mChargingGroup = null!;
    public Node mNewMark = null!;
    public Node mExpGroup = null!;
    public UICustomLabel mConfirm = null!;

    private Node? mCharacter;
    private Routine? growth;

    public override void SetInfo(IUIInfoData? data)
    {
        growth?.Stop();
        base.SetInfo(data);
        if (data is not UIWindowGachaResultData shown)
            return;
        if (!shown.mGacha)
            SoundManager.Instance.PlaySound(NEW_HELPER);
        SetCloseCallBack(shown.mCloseCallback);
        SetInfo(shown.mCharacterIdnex);
    }

    public void SetInfo(int characterIndex)
    {
        if (InventoryManager.Instance.GetInventoryInfo<Character>(ItemType.Character, characterIndex) is not { } helper
            || GameTableManager.GetNullableData<CharacterTable>(characterIndex) is not { } row)
            return;
        SetSkillInfo(row.skill);
        mCharName.Text = GameTableManager.GetText(row.name);
        CreateCharacter(row.index);

        bool isTop = helper.mExp == 0 && helper.mLevel == row.upgrade;
        bool isNew = isTop || (helper.mExp == 0 && helper.mLevel == 1);
        mNewMark.Active = isNew;
        mExpGroup.Active = !isNew;
        mCharMaxLV.Node.Active = isTop;
        mCharLV.Node.Active = !isTop;
        mCharLV.Text = $"{(isNew || helper.mExp > 0 ? helper.mLevel : helper.mLevel - 1)}";
        mConfirm.mStringKey = isNew ? TEXT_HELLO : TEXT_GREAT;
        mProgressTable.Reposition();
        mHatching?.Fire(isNew ? "New" : "Known");

        App.Input.Lock(this, this);
        growth = Run(isNew ? Look() : Grow(helper, row.require));
    }

    public void SetSkillInfo(int skillIndex)
    {
        SkillTable? skill = GameTableManager.GetNullableData<SkillTable>(skillIndex);
        BlockData? charging = skill?.GetChargingBlockData();
        mSkillIcon.Image = skill?.icon ?? "";
        mChargingGroup.Active = charging != null;
        mChargingIcon.Image = charging?.icon ?? "";
        UIUtils.SetSkillSlotColor(charging?.color ?? BlockColor.None, mSkillSlot);
    }

    public void CreateCharacter(int characterIndex)
    {
        mCharacter.Live?.Destroy();
        mCharacter = UIUtils.GetStandingCharacter(characterIndex);
        mCharacter?.SetParent(mCharParent);
    }

    public void OnConfirm() => Close();

    public override void Close()
    {
        if (mIsClose)
            return;
        growth?.Stop();
        App.Input.Unlock(this);
        // Whoever waits for the end may show the next helper here.
        int newcomer = mNewMark.Active && mData is UIWindowGachaResultData shown ? shown.mCharacterIdnex : 0;
        base.Close();
        if (newcomer != 0)
            TutorialManager.Instance.HelperTutorial(newcomer);
    }

    public override bool IsKeyEscapeExcute() => true;

    private IEnumerator<Wait> Look()
    {
        yield return Wait.Seconds(LOOKING_TIME, Clock.Ui);
        App.Input.Unlock(this);
    }

    /// <summary>One more of him was received. The bar shows the step to where he is now, and starts anew with a new level.</summary>
    private IEnumerator<Wait> Grow(Character helper, int require)
    {
        short[] needs = GameTableManager.GetNullableData<RequireTable>(require)?.lv ?? [];
        bool isRaised = helper.mExp == 0;
        int before = helper.mLevel - (isRaised ? 1 : 0);
        if (needs.IsInOfRange(before))
        {
            int need = needs[before];
            int have = isRaised ? need : helper.mExp;
            ShowGrowth(have - 1, need);
            yield return Wait.Seconds(BEFORE_GROWTH, Clock.Ui);
            SoundManager.Instance.PlaySound(BAR_FILLS);
            yield return Wait.For(Change(mExpProgres.Node, part => mExpProgres.Show((have - 1 + part) / need), GROWTH_TIME));
            if (isRaised)
                SoundManager.Instance.PlaySound(NEW_LEVEL);
            mCharLV.Text = $"{helper.mLevel}";
            ShowGrowth(helper.mExp, needs.IsInOfRange(helper.mLevel) ? needs[helper.mLevel] : need);
        }
        yield return Wait.Seconds(AFTER_GROWTH, Clock.Ui);
        App.Input.Unlock(this);
    }

    private void ShowGrowth(int have, int need)
    {
        mCharExp.Text = UIUtils.GetCountOf(have, need);
        mExpProgres.Show((float)have / need);
    }
}
