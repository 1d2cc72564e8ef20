using Game.Puzzle.Board;

namespace Game.Stage.Hud;

/// <summary>The helper's skill below the board: how far it is charged, and the button that uses it. Beside it, the hammer.</summary>
public sealed partial class UIStageScreenHelper : Component
{
    private const int mCommonCharge = 119781;
    private const int mSelectCharge = 119788;
    private const int mProgressBarWidth = 145;
    private const int FULL = 100;
    private const float FILL_TIME = 0.4f;
    private const float NOTICE_TIME = 1.5f;
    private const float READING_TIME = 4;
    private const string SKILL_CHARGE = "skillCharge";
    [TextId] private const int TEXT_FILLING = 5100014;

    public UIStageHelperCharacter? mCharacterInfo;
    public Node? mHelperInfoGroup;
    public Node? mSkillInfoGroup;

    /// <summary>Points to the skill while it is ready and has a target.</summary>
    public Node? mSkillOnNavi;
    public Node? mSkillReady;
    public Node? mSkillUnTarget;
    public Node? mSkillToolTip;
    public Node? mSkillReadyFx;
    public Node? mSkillCharge;
    public Sprite? mCoolTimeCharacter;
    public Sprite? mCoolTimeBar;

    /// <summary>The pieces that charge the skill.</summary>
    public Sprite[] mChargingBlock = [];
    public Sprite? mSkillTargetIcon;
    public Label? mCoolTimePersent;
    public Label? mSkillTooltipName;
    public Label? mSkillTooltipExplain;
    public TouchArea? mSkillButtonEventListener;

    /// <summary>Has a parameter "skillCharge".</summary>
    public Animator? mSkillAni;
    public Node? mRaidDamageObj;
    public Label? mRaidDamageLabel;
    public Node? mSkillSaleEventObj;
    public Node? mRaidSkillCharge;
    public UIStageItem? mSkillItem;

    private readonly List<(int Index, Node Effect)> mEffectObjList = [];
    private readonly List<IDisposable> boardListeners = [];
    private Routine? mProgressRoutine;
    private bool mIsSKillUsePress;
    private double pressedAt;
    private bool mIsSKillOn;
    private int mCoolTimeMax;
    private int mFillAmount;
    private Character? mCharacter;
    private StageModeType mMode;

    /// <summary>Whether the board is settling. Nothing changes here meanwhile, and nothing can be used.</summary>
    public bool mIsRearrange { get; private set; }

    /// <summary>Charges bought in this play.</summary>
    public int mSkillChargeCount { get; private set; }

    private static PuzzleStageManager Stage => PuzzleStageManager.Instance;
    private static SkillManager Skills => SkillManager.Instance;
    private bool IsGaugeMoving => mProgressRoutine is { Running: true };

    public void SetHelper(StageModeType mode, StageTableBase stage)
    {
        mSkillChargeCount = 0;
        mIsSKillUsePress = mIsSKillOn = mIsRearrange = false;
        StopGauge();
        mMode = mode;
        mSkillToolTip.SetActiveSelf(false);
        foreach ((_, Node effect) in mEffectObjList)
            effect.Active = false;
        SkillChargeButtonShow();
        mCharacter = UserManager.Instance.GetUseSkill() ? UserManager.Instance.GetHelper(mode, stage.index) : null;
        CharacterTable? row = mCharacter == null ? null : GameTableManager.GetNullableData<CharacterTable>(mCharacter.mIndex);
        SkillInfoGroupShow(row != null);
        if (row is { } helper)
            HelperEquip(helper);
        mSkillItem?.Set(this);
        mRaidDamageObj.SetActiveSelf(mode == StageModeType.Raid);
        if (mode == StageModeType.Raid)
            mRaidDamageLabel.SetText(UIUtils.GetCountComma(Stage.RaidDamage));
    }

    public void SetSkillChargeCount(int count)
    {
        mSkillChargeCount = count;
        SkillChargeButtonShow();
    }

    public void HelperInfoGroupShow(bool show)
    {
        mSkillReadyFx.SetActiveSelf(false);
        mHelperInfoGroup.SetActiveSelf(show);
    }

    public void SkillInfoGroupShow(bool show)
    {
        mSkillInfoGroup.SetActiveSelf(show && mCharacter != null);
        ChangeSkillAni(mIsSKillOn);
    }

    public void SkillItemInfoGroupShow(bool show) => mSkillItem.SetActiveSelf(show);
    public void ChangeSkillAni(bool on) => mSkillAni.SetBoolEvent(SKILL_CHARGE, on);

    /// <summary>Follows the board of a stage that begins.</summary>
    public void BoardEventAddListener()
    {
        ForgetBoard();
        if (Stage.CurrentPhaseBoard is not { } board)
            return;
        boardListeners.Add(board.GetEvent<LevelRearrangeStartEvent>()!.AddListener(_ => OnRearrangeStartCallBack()));
        boardListeners.Add(board.GetEvent<LevelRearrangeEndEvent>()!.AddListener(_ => OnRearrangeEndCallBack()));
        // Climbers only come up after that, and may be the first that the skill can hit.
        boardListeners.Add(board.GetEvent<LevelRearrangePostEvent>()!.AddListener(_ => OnRearrangeEndCallBack()));
        boardListeners.Add(board.GetEvent<BoardPhaseEnd>()!.AddListener(ForgetBoard));
    }

    /// <summary>Follows the next board.</summary>
    public void NextBoardEventConnect()
    {
        mIsRearrange = false;
        if (mIsSKillOn)
            SkillOnShow();
        BoardEventAddListener();
    }

    public void OnClickSkillUse()
    {
        SoundManager.Instance.PlaySound(SoundManager.mButtonClickSound);
        if (mIsRearrange || IsGaugeMoving)
            return;
        if (!Skills.IsUseSkillAbleIs())
        {
            OnClickSkillCharge();
            return;
        }
        if (!Stage.IsSkillActionAble())
            return;
        if (mSkillReady is { Active: true })
        {
            mIsSKillOn = false;
            SkillOnShow();
            ChangeSkillAni(false);
            Skills.UseSkill();
            return;
        }
        mSkillUnTarget.SetActiveSelf(true);
        After(NOTICE_TIME, () => mSkillUnTarget.SetActiveSelf(false), nameof(mSkillUnTarget));
    }

    /// <summary>Whoever holds the button reads what the skill will do and what fills it, and whoever clicks it has time to.</summary>
    public void OnClickSkillUsePress(bool isPress)
    {
        if (mIsSKillUsePress == isPress)
            return;
        mIsSKillUsePress = isPress;
        if (isPress)
        {
            CallOff(nameof(mSkillToolTip));
            pressedAt = App.Now();
            mSkillToolTip.SetActiveSelf(!mIsSKillOn);
            return;
        }
        float left = MathF.Max(0, READING_TIME - (float)(App.Now() - pressedAt));
        After(left, () => mSkillToolTip.SetActiveSelf(false), nameof(mSkillToolTip));
    }

    protected override void OnCreated()
    {
        CreateEffect(mCommonCharge);
        CreateEffect(mSelectCharge);
        if (mSkillButtonEventListener is { } button)
        {
            button.Clicked.Add(OnClickSkillUse);
            button.Pressed.Add(_ => OnClickSkillUsePress(true));
            button.Released.Add(_ => OnClickSkillUsePress(false));
        }
        Own(UIEvent.AddEvent<EventSkillCharge>(OnChageEvent), forLife: true);
        Own(UIEvent.AddEvent<EventSkillProgress>(OnFillAmount), forLife: true);
        Own(UIEvent.AddEvent<EventSkillProgressRefresh>(OnProgressRefresh), forLife: true);
        Own(UIEvent.AddEvent<EventLocalMode>(_ => SkillChargeButtonShow()), forLife: true);
        mSkillReadyFx.SetActiveSelf(false);
    }

    protected override void OnDestroyed()
    {
        ForgetBoard();
        foreach ((_, Node effect) in mEffectObjList)
            effect.ReturnOrDestroy();
        mEffectObjList.Clear();
    }

    private void CreateEffect(int index)
    {
        if (mCharacterInfo == null || EffectManager.Instance.GetPoolOrInstanceObject(index, mCharacterInfo.Node) is not { } effect)
            return;
        effect.Active = false;
        effect.SetParent(mCharacterInfo.Node);
        mEffectObjList.Add((index, effect));
    }

    private void HelperEquip(in CharacterTable helper)
    {
        StopGauge();
        mIsSKillOn = false;
        mFillAmount = 0;
        int level = mCharacter!.mLevel;
        mCharacterInfo?.SetCharacter(mCharacter.mIndex, level);
        if (GameTableManager.GetNullableData<SkillTable>(helper.skill) is not { } skill || !skill.IsCoolTimeSkill())
            return;
        mSkillTooltipName.SetText(skill.GetName(level - 1));
        mSkillTooltipExplain.SetText($"{skill.GetDescription(level - 1)}\n{GameTableManager.GetText(TEXT_FILLING)}");
        mCoolTimeMax = GameTableManager.GetSkillValue(skill.chargingCount, level);
        UIUtils.SetChargingBlocks(skill, mChargingBlock);
        mSkillTargetIcon.SetSprite(skill.targetIcon);
        SetFillAmountValue(mFillAmount);
        SkillOnShow();
    }

    private void ForgetBoard()
    {
        foreach (IDisposable listener in boardListeners)
            listener.Dispose();
        boardListeners.Clear();
    }

    private void OnRearrangeStartCallBack()
    {
        mIsRearrange = true;
        // Whoever plays on has read it, and it may lie over the board.
        mSkillToolTip.SetActiveSelf(false);
        mSkillReady.SetActiveSelf(false);
        mSkillUnTarget.SetActiveSelf(false);
        mSkillOnNavi.SetActiveSelf(false);
    }

    private void OnRearrangeEndCallBack()
    {
        mIsRearrange = false;
        if (!Stage.IsGoalsComplete())
            SkillOnShow();
    }
}
