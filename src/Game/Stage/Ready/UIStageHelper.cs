/*
 * Shows the helper chosen for a stage, with his skill, the pieces that charge it and hints when it
 * is of no use there. SetHaveChargingCharacter and Better only store values, which ShowHints reads
 * during SetCharInfo, so both have to be set before it. SetCharInfo then shows either the helper
 * or an empty place. The standing figure is kept between calls and made anew when another helper
 * comes.
 */
namespace Game.Stage.Ready;

/// <summary>Who comes along, what he can do and what fills his skill.</summary>
public sealed class UIStageHelper : Component
{
    private const int TEXT_LEVEL = 1002003;
    private const int TEXT_USELESS = 4801112;
    private const int TEXT_NO_PIECES = 4801113;
    private const int TEXT_OTHER_HELPS = 4801114;
    private static readonly Color Useless = new(0.3f, 0.3f, 0.3f);

    public Node? mCharacterParent;

    /// <summary>The pieces that fill the skill.</summary>
    public Sprite[] mChargingIcons = [];
    public Sprite? mSkillIcon;
    public Sprite? mSkillSlot;
    public Label? mLevel;
    public Node? mLevelMax;
    public Label? mName;
    public Label? mSkillName;
    public Label? mSkillDesc;
    public Node? mRecommend;

    /// <summary>Says that the skill can't act here.</summary>
    public Node? mProhibition;

    /// <summary>Says why, and who could help instead.</summary>
    public Label? mReason;
    public Node? mChargingGroup;
    public Node? mChangeButton;
    public Node? mToolTip;
    public Label? mToolTipName;
    public Label? mToolTipText;
    public TouchArea? mToolTipTrigger;

    private CharacterWrapping? mCharacter;
    private Node? mCharacterObject;
    /// <summary>
    /// Index of the helper for whom mCharacterObject was made. It outlives ShowNobody, so that the
    /// hidden figure can be used again.
    /// </summary>
    private int shownCharacter;
    private bool mIsHaveChargingCharacter;

    /// <summary>
    /// Gives -1 while nobody is set.
    /// </summary>
    public int GetIndex() => mCharacter?.mInven.mIndex ?? -1;

    /// <param name="isHave">Whether some helper suits the stage.</param>
    public void SetHaveChargingCharacter(bool isHave) => mIsHaveChargingCharacter = isHave;

    /// <summary>Who would suit the stage best; none where nobody does.</summary>
    [NotAuthored]
    public CharacterWrapping? Better { get; set; }

    public void SetCharInfo(CharacterWrapping? character)
    {
        // Stored before ShowHints, which reads the field. A helper without a table row is shown as
        // nobody, yet GetIndex still reports him.
        mCharacter = character;
        ShowHints();
        if (character != null && GameTableManager.GetNullableData<CharacterTable>(character.mInven.mIndex) is { } row)
            ShowCharacter(character, row);
        else
            ShowNobody();
    }

    public void ShowOnToolTip(bool isPressed) => mToolTip.SetActiveSelf(isPressed);

    /// <summary>Closes the tip. False when there was none.</summary>
    public bool IsKeyEscapeExcute()
    {
        // Returning false lets the caller go on and use the key for something else.
        if (mToolTip is not { Active: true })
            return false;
        ShowOnToolTip(false);
        return true;
    }

    protected override void OnCreated()
    {
        if (mToolTipTrigger == null)
            return;
        Own(mToolTipTrigger.Pressed.Add(_ => ShowOnToolTip(true)), forLife: true);
        Own(mToolTipTrigger.Released.Add(_ => ShowOnToolTip(false)), forLife: true);
    }

    protected override void OnHidden() => ShowOnToolTip(false);

    private void ShowHints()
    {
        // Nobody at all counts as not useful, just like a helper whose skill can't be charged or
        // finds no target.
        bool isUseful = mCharacter?.IsAvaliableSkill == true;
        // Until the player's best normal stage reaches the tutorial's step, the change button and
        // both marks stay hidden.
        bool isNewcomer = UserManager.Instance.GetBestStageNormalNum() < TutorialManager.Instance.mTutorialLobbyOpenStep1;
        mChangeButton.SetActiveSelf(!isNewcomer);
        // Shown when someone suits the stage but the present helper doesn't: a nudge to change,
        // not praise for the one shown.
        mRecommend.SetActiveSelf(!isNewcomer && mIsHaveChargingCharacter && !isUseful);
        mProhibition.SetActiveSelf(!isNewcomer && !isUseful);
        // Three cases. Nobody, or a helper whose pieces are there, gets the general text. One
        // without pieces gets a text naming him and Better, if Better's skill can be used, and
        // otherwise a text naming him alone. The negated pattern comes first so that its variable
        // is set in the two later cases.
        mReason.SetText(mCharacter is not { mIsCharging: false } useless ? GameTableManager.GetText(TEXT_USELESS)
            : Better is { IsAvaliableSkill: true } better ? UIUtils.StringFormat(TEXT_OTHER_HELPS, useless.mName, better.mName)
            : UIUtils.StringFormat(TEXT_NO_PIECES, useless.mName));
    }

    private void ShowNobody()
    {
        foreach (Label? label in (Label?[])[mName, mLevel, mSkillName, mSkillDesc])
            label.SetText("");
        mLevelMax.SetActiveSelf(false);
        mSkillIcon.SetSprite("");
        mSkillSlot.SetActiveSelf(false);
        mChargingGroup.SetActiveSelf(false);
        // Hidden, not destroyed: if the same helper returns, Stand shows this figure again.
        mCharacterObject.SetActiveSelf(false);
    }

    private void ShowCharacter(CharacterWrapping character, in CharacterTable row)
    {
        Stand(character);
        mName.SetText(GameTableManager.GetText(row.name));
        short level = character.mInven.mLevel;
        mLevel.ShowLevel(mLevelMax, level, row.upgrade, UIUtils.StringFormat(TEXT_LEVEL, level));
        SkillTable? found = GameTableManager.GetNullableData<SkillTable>(row.skill);
        BlockData? charging = found?.GetChargingBlockData();
        UIUtils.SetSkillSlotColor(charging?.color ?? BlockColor.None, mSkillSlot);
        // A skill that no piece charges has no icons to show, so the whole group goes.
        mChargingGroup.SetActiveSelf(charging != null);
        if (found is not { } skill)
            return;
        // Level 1 asks for entry 0, as the texts count from 0.
        mSkillName.SetText(skill.GetName(level - 1));
        mSkillDesc.SetText(skill.GetDescription(level - 1));
        mToolTipName.SetText(skill.GetName(level - 1));
        mToolTipText.SetText(skill.GetDescription(level - 1));
        mSkillIcon.SetSprite(skill.icon);
        UIUtils.SetChargingBlocks(skill, mChargingIcons);
    }

    private void Stand(CharacterWrapping character)
    {
        // The figure is rebuilt when the index differs. A mere change of level or of suitability
        // keeps the one that stands there.
        if (shownCharacter != character.mInven.mIndex)
        {
            mCharacterObject?.Destroy();
            shownCharacter = character.mInven.mIndex;
            mCharacterObject = UIUtils.GetStandingCharacter(shownCharacter);
            if (mCharacterParent != null)
                mCharacterObject?.SetParent(mCharacterParent);
        }
        // Needed for a kept figure too, since ShowNobody may have hidden it.
        mCharacterObject.SetActiveSelf(true);
        // Set on each call, because the same helper may be useful in one stage and useless in the
        // next.
        mCharacterObject.SetChildrensColor<Sprite>(character.IsAvaliableSkill ? Color.White : Useless);
    }
}
