/*
 * Shows one stage of the day with its helper, skill, rewards and stars, and reports clicks on it.
 * The window first calls SetStageInfo, which stores the stage index and the callback, and then
 * SetSelect on its slots, which compares the chosen index with the stored one. A click doesn't
 * move the mark itself: it calls back, and the window answers with SetSelect.
 */
namespace Game.Stage.Ready;

/// <summary>One stage of the day: who plays it, and what its stars bring.</summary>
public sealed class UISpecialStageSlot : Component
{
    private const int TEXT_LEVEL = 1002003;

    public Node? mCharacterParent;
    public Label? mName;
    public Label? mLevel;
    public Sprite? mSkillIcon;
    public Sprite? mSkillSlot;
    public Node? mClear;
    public Node? mSelect;
    public UIStageClock mClock = null!;
    public Slider? mProgress;
    public UISubMissionReward[] mRewardArray = [];
    public Label? mSkillName;
    public Label? mSkillDesc;
    public Node? mToolTip;
    public TouchArea? mToolTipTrigger;

    private int mStageIndex;
    /// <summary>
    /// The window's choice, which may be another slot's stage; OnClick uses it to ignore a click on
    /// what is chosen already.
    /// </summary>
    private int mSelectIndex;
    private Node? mCharacter;
    private Action<int>? mClickCallBack;

    /// <summary>False when there is no such stage: then nothing is shown.</summary>
    public bool SetStageInfo(short stageIndex, short grade, Action<int> clickCallBack)
    {
        mStageIndex = stageIndex;
        mClickCallBack = clickCallBack;
        // The slot needs both the stage and its helper. The lookups further down rely on this
        // check when they treat the results as present.
        Node.Active = GameTableManager.GetData<SpecialStageTable>(stageIndex, out var stage)
            && GameTableManager.IsContainsData<CharacterTable>(stage.character);
        if (!Node.Active)
            return false;
        ShowHelper(GameTableManager.GetNullableData<CharacterTable>(stage!.character)!.Value, stage.character, stage.characterLv);
        for (int i = 0; i < mRewardArray.Length; i++)
        {
            // Either list may be shorter than the row of rewards. With two ids but one count, just
            // the first reward appears.
            bool isThere = stage.starRewardId.IsInOfRange(i) && stage.starRewarCnt.IsInOfRange(i);
            mRewardArray[i].Node.Active = isThere;
            // The last argument tells whether the reward is earned: at grade 2 that holds for
            // rewards 0 and 1.
            if (isThere)
                mRewardArray[i].SetInfo(stage.starRewardId![i], stage.starRewarCnt![i], i < grade);
        }
        mClock.Show(stage);
        // Without the cast this would be a whole-number division, and the bar would stay at 0
        // until the stars were complete.
        mProgress.SetValue(grade / (float)StagePay.ALL_STARS);
        mClear.SetActiveSelf(grade >= StagePay.ALL_STARS);
        return true;
    }

    public void SetSelect(int index)
    {
        mSelectIndex = index;
        mSelect.SetActiveSelf(index == mStageIndex);
    }

    public void OnClick()
    {
        // A stage with full stars can't be chosen. Where no clear mark is attached, the slot
        // counts as not cleared.
        if (mSelectIndex != mStageIndex && mClear is not { Active: true })
            mClickCallBack?.Invoke(mStageIndex);
    }

    protected override void OnCreated()
    {
        if (mToolTipTrigger == null)
            return;
        Own(mToolTipTrigger.Pressed.Add(_ => mToolTip.SetActiveSelf(true)), forLife: true);
        Own(mToolTipTrigger.Released.Add(_ => mToolTip.SetActiveSelf(false)), forLife: true);
    }

    private void ShowHelper(in CharacterTable helper, int index, short level)
    {
        // A new figure is made on each call, so the old one has to go first or both would stand in
        // the slot.
        mCharacter?.Destroy();
        mCharacter = UIUtils.GetStandingCharacter(index);
        if (mCharacterParent != null)
            mCharacter?.SetParent(mCharacterParent);
        mName.SetText(GameTableManager.GetText(helper.name));
        mLevel.SetText(UIUtils.StringFormat(TEXT_LEVEL, level));
        SkillTable? found = GameTableManager.GetNullableData<SkillTable>(helper.skill);
        mSkillIcon.SetActiveSelf(found != null);
        if (found is not { } skill)
            return;
        mSkillIcon.SetSprite(skill.icon);
        // Levels count from 1 but the texts from 0: level 1 asks for entry 0.
        mSkillName.SetText(skill.GetName(level - 1));
        mSkillDesc.SetText(skill.GetDescription(level - 1));
        UIUtils.SetSkillSlotColor(skill.GetChargingBlockData()?.color ?? BlockColor.None, mSkillSlot);
    }
}
