using Game.Puzzle.Goals;

namespace Game.Stage.Popups;

/// <summary>Moves or time have run out. Offers to go on for gems, coins or an advert; after some offers only the way home and another try are left.</summary>
[Window(40008)]
public sealed partial class UIMissionContinuePopup : UIBasePopup
{
    private const int TEXT_NO_MOVES = 4801306;
    private const int TEXT_NO_TIME = 4801307;
    private const int TEXT_DISCOUNT = 1019037;
    private const int TEXT_OVERRUN = 1290032;
    private const int TEXT_NO_MOVE = 1290033;
    private const float FADE_TIME = 0.3f;
    private const float BEFORE_FADE = 0.6f;

    /// <summary>While there is an offer, and after the last.</summary>
    public Node? mOffer;
    public Node? mOver;
    public UICustomLabel? mTitle;
    public UIFriendFace? mFriend;

    public Node? mBtnYes;
    public Label? mDiamondPriceLabel;
    public Label? mGoldPriceLabel;
    public Node? mObjAd;

    /// <summary>The price during an event, and what it saves.</summary>
    public Node? mEventGroup;
    public Label? mEventPersentLabel;

    /// <summary>Another try, beside the offer; only for the stages of a day.</summary>
    public Node? mReTry;
    public Node[] mHintButton = [];
    public Table? mButtonTable;

    /// <summary>More moves or time, a full skill, a special block.</summary>
    public Node[] mHelpObjects = [];
    public Table? mHelpObjectsTable;
    public Label? mMoveCountLabel;

    /// <summary>The signs of moves and of time.</summary>
    public Node[] mMoveCountArray = [];
    public Sprite? mSkillIcon;

    /// <summary>What was missing.</summary>
    public UIStageGoal[] mMissing = [];
    public Table? mMissingTable;
    public Label? mReason;

    /// <summary>Another try after the last offer, as long as the stage is there.</summary>
    public Node? mAgain;

    /// <summary>The same beside the offer: how near it was is the best reason to go on.</summary>
    public UIStageGoal[] mNear = [];
    public Table? mNearTable;

    private int mContiinueCount;
    private StageModeType mMode;
    private short mStageIndex;
    private string mHintURL = "";
    private bool mIsSendContinuePacket;

    /// <summary>The stage has been given up. No offer holds any more.</summary>
    private bool isLeaving;

    public override bool HasBanner => true;

    private static ContentsConfiguration? Conf => GameTableManager.Instance.ContentsConf;
    private static PuzzleStageManager Stage => PuzzleStageManager.Instance;
    private static UserManager User => UserManager.Instance;

    private bool IsContinue => mContiinueCount < Conf?.continueLimit && !IsLate;

    /// <summary>Whether the stage's day or season has ended. A win would only give back the heart.</summary>
    private bool IsLate => mMode switch
    {
        StageModeType.Special => DailyStage.IsLate,
        StageModeType.Challenge => User.IsChallengeOver,
        _ => false,
    };

    /// <summary>False when the window can't be opened; then the stage is lost.</summary>
    /// <param name="continueCount">Continues used in this play.</param>
    public static bool Open(int continueCount)
    {
        if (UIManager.Instance.OpenModalWindow<UIMissionContinuePopup>() is not { } popup)
            return false;
        popup.OpenPopup(continueCount);
        return true;
    }

    public void OpenPopup(int continueCount)
    {
        OpenPopup(closeCallback: null);
        UIWindowStageScreen.HelperShow(false);
        UIEvent.SendSkillCancel();
        mContiinueCount = continueCount;
        mIsSendContinuePacket = isLeaving = false;
        SoundManager.Instance.PlaySound(SoundManager.mDefeatSound);
        UIEvent.SendExpression(ExpressionAni.DEFEAT);
        User.GetLastSelectStage(out mMode, out short selected, out _);
        mStageIndex = User.GetStageIndex(mMode, selected);
        ShowOffer();
        SetPriceGroup();
        ShowHelpObjects();
        ShowMissing();
        ShowHintButton();
        mReTry.SetActiveSelf(mMode == StageModeType.Special);
        ShowContinueGoldAndAdvertising();
        Run(EndOffer());
    }

    public override bool OnKeyEscapeExcute()
    {
        OnClickNoEvent();
        return true;
    }

    /// <summary>Money isn't spent by a key.</summary>
    public override bool OnKeyConfirmExcute() => true;

    public void OnHintClick()
    {
        if (WebManager.IsConnectInternet())
            App.Device.OpenLink(mHintURL);
        else
            UINetworkErrorPopup.OpenModal(again: OnHintClick);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Own(UIEvent.AddEvent<EventFreeContinueAdCount>(_ => ShowContinueGoldAndAdvertising()), forLife: true);
    }

    protected override void OnShown()
    {
        TimeManager.Instance.StopTime();
        base.OnShown();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        TimeManager.Instance.ResetTimeScale();
    }

    private void ShowOffer()
    {
        mFriend?.Show(User.GetHelper(mMode, mStageIndex)?.mIndex ?? 0, IsContinue ? "worried" : "sad");
        mOffer.SetActiveSelf(IsContinue);
        mOver.SetActiveSelf(!IsContinue);
        mAgain.SetActiveSelf(!IsLate);
    }

    /// <summary>Midnight may come while the player thinks.</summary>
    private IEnumerator<Wait> EndOffer()
    {
        yield return Wait.Until(() => IsLate);
        ShowOffer();
    }

    private void SetPriceGroup()
    {
        bool isSale = SalePrice is not null;
        mDiamondPriceLabel.SetText(UIUtils.GetCountComma(DiamondPrice));
        mGoldPriceLabel.SetText(UIUtils.GetCountComma(Conf?.continueCostGold ?? 0));
        mEventGroup.SetActiveSelf(isSale);
        if (isSale)
            mEventPersentLabel.SetText(UIUtils.StringFormat(TEXT_DISCOUNT, User.GetEventMasterData(LimitedEvent.CONTINUE)?.param1 ?? 0));
    }

    private void ShowHelpObjects()
    {
        bool isTime = Stage.CurrentStage?.limitType == LimitType.Time;
        mTitle?.mStringKey = isTime ? TEXT_NO_TIME : TEXT_NO_MOVES;
        mMoveCountArray.ShowGroupArrayObject(isTime ? 1 : 0);
        mMoveCountLabel.SetText($"+{(isTime ? Conf?.continueExtraTime : Conf?.continueExtraTurn)}");
        bool[] helps = [true, User.GetUseSkill() && CanHelpContinue(Conf?.continueSkillCharge), CanHelpContinue(Conf?.continueSpecialReplace)];
        for (int i = 0; i < mHelpObjects.Length && i < helps.Length; i++)
            mHelpObjects[i].Active = helps[i];
        if (User.GetHelper(mMode, mStageIndex) is { } helper
            && GameTableManager.GetNullableData<CharacterTable>(helper.mIndex) is { } row)
            mSkillIcon.SetSprite(GameTableManager.GetNullableData<SkillTable>(row.skill)?.icon);
        mHelpObjectsTable?.Reposition();
    }

    private void ShowMissing()
    {
        UIWindowStageReady.GoalCondition[] missing = [.. UIWindowStageScreen.Instance?.Missing ?? []];
        foreach ((UIStageGoal[] places, Table? table) in ((UIStageGoal[], Table?)[])[(mMissing, mMissingTable), (mNear, mNearTable)])
        {
            UIStageGoal.Show(places, missing);
            table?.Reposition();
        }
        int reason = Stage.Referee.Defeat switch
        {
            Defeat.Overrun => TEXT_OVERRUN,
            Defeat.NoMove => TEXT_NO_MOVE,
            _ => 0,
        };
        mReason.SetText(reason == 0 ? "" : GameTableManager.GetText(reason));
    }

    private void ShowHintButton()
    {
        mHintURL = GameTableManager.Instance.GetStageTable(mMode, mStageIndex) switch
        {
            NormalStageTable normal => normal.hintVideoLink,
            HardStageTable hard => hard.hintVideoLink,
            _ => "",
        };
        foreach (Node button in mHintButton)
            button.Active = mHintURL is not ("" or "none");
    }

    /// <summary>An advert pays for the first continue alone.</summary>
    private void ShowContinueGoldAndAdvertising()
    {
        mObjAd.SetActiveSelf(
            mContiinueCount < 1 && User.IsHaveUserkey() && AdManager.Instance.GetRewardAdRemainCount(AdApiType.STAGE_CONTINUE) > 0);
        mButtonTable?.Reposition();
    }

    /// <summary>Whether this continue brings a further help.</summary>
    private bool CanHelpContinue(int[]? byCount) => byCount.IsInOfRange(mContiinueCount) && byCount[mContiinueCount] > 0;
}
