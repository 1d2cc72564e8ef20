/*
 * Fills the result window from one UIGameReultData and runs its show. SetInfo stores the record,
 * mode and stage first, because the later steps and the button handlers read them from the fields,
 * and it goes on to Success only for a win. Success sets the buttons by mode, lets SetExplain
 * overrule some of them, and starts the coroutines for stars and score unless it was a raid. Two
 * subscriptions made in OnCreated answer landing stars and changes of the local mode while the
 * window is up.
 */
namespace Game.Stage.Result;

/// <summary>Shows how a stage was won, or what a raid did to its boss, and where to go from there.</summary>
[Window(40010)]
public sealed partial class UIWindowGameResult : UIBaseWindow
{
    private const float SHAKE = 9;
    private const float SHAKE_TIME = 0.35f;
    private const int TEXT_STAGE_OVER = 1020003;
    private const int TEXT_OFFLINE = 1015021;

    public UIStageResult_ModeClear? mClearGrade;

    /// <summary>Home, retry, next, the end of an errand, and an advert for coins.</summary>
    public Node[] mBtnGroup = [];
    public Table? mButtonPosTable;
    public Node? mObjScore;

    /// <summary>Says something in place of the score.</summary>
    public Node? mObjOffline;
    public Label? mDescription;
    public Label? mAdViewAddGoldLabel;
    public Node? mPlayPassMedalGroup;
    public Node[] mPlayPassMedalObj = [];

    /// <summary>Says that the player has never had so many stars here.</summary>
    public Node? mNewBest;

    /// <summary>Where the helper stands who came along, and his joy.</summary>
    public Node? mFriendPlace;

    /// <summary>Shakes a little with each star.</summary>
    public Node? mCard;

    private StageModeType mMode;
    private short mStageindex;
    private UIGameReultData mResultData = new();
    private StageTableBase? mStageData;
    private StoryCharacterBase? friend;
    private Tween? shake;
    private Vector2? cardPlace;

    /// <summary>
    /// The values are indexes into mBtnGroup, so their order must match the order of the nodes
    /// there.
    /// </summary>
    private enum Slot
    {
        Home,
        Retry,
        Next,
        Confirm,
        Advert,
    }

    public override bool HasBanner => true;

    /// <summary>Whether the player is still to be left alone with his stars.</summary>
    public bool IsCelebrating { get; private set; }

    private static UserManager User => UserManager.Instance;
    private static PuzzleStageManager Stage => PuzzleStageManager.Instance;

    public override void SetInfo(IUIInfoData? data)
    {
        // Other data leaves the window untouched, and the base class isn't told either.
        if (data is not UIGameReultData record)
            return;
        UIWindowStageScreen.HelperShow(false);
        UIEvent.SendSkillCancel();
        mOVAGroup.SetActiveSelf(false);
        mResultData = record;
        User.GetLastSelectStage(out mMode, out short selected, out _);
        mStageindex = User.GetStageIndex(mMode, selected);
        // If the table has no such row, the row of the former result stays, and HasNext then
        // judges by its index.
        mStageData = GameTableManager.Instance.GetStageTable(mMode, mStageindex) ?? mStageData;
        // The window can be filled again after a special restart has set this flag, which would
        // otherwise keep its buttons dead.
        isLeaving = false;
        SetModeObjects();
        ShowFriend();
        if (mMode == StageModeType.Raid)
            SetRaidBossInfoUI();
        SetUI_PlayPass();
        if (record.mResult == StageEndData.WON)
        {
            AudioInfo? fanfare = SoundManager.Instance.PlaySound(SoundManager.mBgmEndSound);
            SoundManager.Instance.PlaySound(SoundManager.mGanbaresaSound);
            Run(BringMusicBack(fanfare));
            UIEvent.SendExpression(ExpressionAni.WIN);
            Success();
            if (mMode == StageModeType.Normal)
                TutorialManager.Instance.FirstStarsTutorial();
        }
        base.SetInfo(data);
    }

    /// <summary>Nobody leaves by accident: the buttons say where they lead.</summary>
    public override bool OnKeyEscapeExcute() => true;
    public override bool IsKeyEscapeExcute() => true;

    /// <summary>
    /// A raid leads to the guild; elsewhere the key does only what a visible button offers, next
    /// before confirm. It returns true even if neither is there.
    /// </summary>
    public override bool OnKeyConfirmExcute()
    {
        if (mMode == StageModeType.Raid)
            OnConfirmRaid();
        else if (IsOffered(Slot.Next))
            OnNext();
        else if (IsOffered(Slot.Confirm))
            OnConfirm();
        return true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Subscribed here and not in SetInfo, which runs for each result and would add one more
        // handler every time.
        if (mClearGrade != null)
            Own(mClearGrade.Struck.Add(OnStarStruck), forLife: true);
        Own(UIEvent.AddEvent<EventLocalMode>(_ => OnChangeLocalMode()), forLife: true);
    }

    public override void Close()
    {
        SoundManager.Instance.StopSound(SoundManager.mBgmEndSound);
        mClearGrade?.Close();
        IsCelebrating = false;
        base.Close();
    }

    /// <summary>The fireworks had taken its place, and the fanfare wants to be heard alone.</summary>
    private static IEnumerator<Wait> BringMusicBack(AudioInfo? fanfare)
    {
        // The pattern also fails to match on null, so a fanfare that never started or is gone lets
        // the music return at once.
        yield return Wait.Until(() => fanfare.Live is not { mAudio.Playing: true });
        Stage.PlayStageMusic();
    }

    /// <summary>
    /// A slot beyond the end of the array counts as not offered, and ButtonActive skips it
    /// likewise.
    /// </summary>
    private bool IsOffered(Slot slot) => mBtnGroup.IsInOfRange((int)slot) && mBtnGroup[(int)slot].Active;

    private void Success()
    {
        mNewGold = 0;
        if (mMode != StageModeType.Raid)
            mClearGrade?.SetModeValue(mMode, mResultData.mGrade, mStageindex);
        bool isBetterPossible = mResultData.mGrade != StagePay.ALL_STARS;
        // Missions and raids have no home button, since OnConfirm and OnConfirmRaid are their ways
        // out.
        ButtonActive(Slot.Home, mMode is not (StageModeType.Mission or StageModeType.Raid));
        // A normal stage can be retried even with all stars, a mission or special stage only while
        // stars are missing. Hard, challenge and raid get no retry here, though SetExplain may
        // still give one to a challenge.
        ButtonActive(Slot.Retry, mMode == StageModeType.Normal || (isBetterPossible && mMode is StageModeType.Mission or StageModeType.Special));
        ButtonActive(Slot.Next, HasNext());
        ButtonActive(Slot.Confirm, mMode == StageModeType.Mission);
        IsShowADBtn();
        if (mMode != StageModeType.Raid)
        {
            // Has to follow the button settings above, because it switches some of them again.
            SetExplain();
            SetRewardItem();
            // A first win isn't called a new best, however many stars it brings; more stars on a
            // later win are.
            mNewBest.SetActiveSelf(mNewStar > 0 && !mResultData.mFirstClear);
            IsCelebrating = true;
            Run(Celebrate());
            Run(ScoreText());
        }
        // Comes last, once the buttons have their final state, so that the table lays out the
        // right ones.
        mButtonPosTable?.Reposition();
    }

    /// <summary>
    /// A missing stage row or configuration makes its comparison with null false, so there is no
    /// next stage. For a challenge the limit itself still counts: with a maximum of 50, stage 50
    /// has a next and 51 has none.
    /// </summary>
    private bool HasNext() => mMode switch
    {
        StageModeType.Normal or StageModeType.Hard => mStageData?.index < GameTableManager.Instance.GetMaxStageIndex()
            && GameTableManager.Instance.GetStageTable(mMode, mStageindex + 1) != null,
        StageModeType.Challenge => GameTableManager.Instance.ContentsConf?.maxChallengeStep >= User.GetChallengeStage(),
        _ => false,
    };

    private void ButtonActive(Slot slot, bool isShown)
    {
        if (mBtnGroup.IsInOfRange((int)slot))
            mBtnGroup[(int)slot].Active = isShown;
    }

    /// <summary>Coins for an advert are there only after a first win, and not for beginners.</summary>
    private void IsShowADBtn()
    {
        // The limit belongs to the beginners: if it were 10, stage 10 would show no advert and
        // stage 11 could.
        bool isBeginner = mMode == StageModeType.Normal
            && User.ConvertStageNum(mStageindex) <= TutorialManager.Instance.mTutorialLobbyOpenStep2;
        ButtonActive(Slot.Advert, mResultData.mFirstClear && mMode != StageModeType.Raid && !isBeginner
            && AdManager.Instance.GetRewardAdRemainCount(AdApiType.STAGE_GOLD) > 0);
        mAdViewAddGoldLabel.SetText($"+{UIUtils.GetCountComma(GameTableManager.Instance.SystemConf?.clearADGold ?? 0)}");
    }

    /// <summary>An advert leads back to the server.</summary>
    private void OnChangeLocalMode()
    {
        // The subscription outlasts a single showing, so the event can come while the window is
        // hidden or shows a loss or a raid, where these buttons and texts don't apply.
        if (!Node.Active || mResultData.mResult != StageEndData.WON || mMode == StageModeType.Raid)
            return;
        // SetExplain can only take the next button away, so it is first set afresh from HasNext;
        // otherwise it would stay hidden once the local mode ends.
        ButtonActive(Slot.Next, HasNext());
        SetExplain();
        mButtonPosTable?.Reposition();
    }

    private void SetExplain()
    {
        bool isSeasonOver = mMode == StageModeType.Challenge && User.IsChallengeOver;
        // The day is over if exactly one item was received and it is the first expire item of the
        // configuration. Two items, or none, don't count.
        bool isDayOver = mMode == StageModeType.Special && mResultData.received is [var only]
            && GameTableManager.Instance.ContentsConf?.specialMissionExpireItem is [var expired, ..] && expired == only.itemId;
        // Being offline goes before a finished season or day. A challenge then offers retry in
        // place of next, while other modes keep the buttons they have.
        if (LocalModeManager.IsLocal)
        {
            Explain(TEXT_OFFLINE);
            LocalModeManager.Instance.OnTold();
            if (mMode != StageModeType.Challenge)
                return;
            ButtonActive(Slot.Retry, true);
            ButtonActive(Slot.Next, false);
            return;
        }
        Explain(isSeasonOver || isDayOver ? TEXT_STAGE_OVER : 0);
        if (isSeasonOver)
            ButtonActive(Slot.Next, false);
        if (isDayOver)
            ButtonActive(Slot.Retry, false);
    }

    /// <param name="textId">0 shows the score.</param>
    private void Explain([TextId] int textId)
    {
        mObjScore.SetActiveSelf(textId == 0);
        mObjOffline.SetActiveSelf(textId != 0);
        if (textId != 0)
            mDescription.SetText(GameTableManager.GetText(textId));
    }

    private void SetUI_PlayPass()
    {
        mPlayPassMedalGroup.SetActiveSelf(mResultData.mRewardMedal > 0);
        // The count becomes an index: 3 medals pass 2. Without medals it is -1, but then the group
        // above is hidden.
        mPlayPassMedalObj.ShowGroupArrayObject(mResultData.mRewardMedal - 1);
    }

    private void ShowFriend()
    {
        // The helper of the former result goes first, or two would stand in the same place. With
        // no place or no helper, friend becomes null and the cheers are skipped.
        friend.Live?.Node.Destroy();
        friend = mFriendPlace != null && User.GetHelper(mMode, mStageindex) is { } helper
            ? StoryCharacterBase.Create(helper.mIndex, mFriendPlace)
            : null;
        friend?.SetEmotion(Emotion.Happy);
    }

    /// <summary>A star has landed: the helper cheers, and the card feels it.</summary>
    private void OnStarStruck()
    {
        friend.Live?.Node.Get<StoryArms>()?.ThrowUp();
        shake?.Kill();
        if (mCard is not { } card)
            return;
        // The resting place is read once, at the first star. A later star may interrupt a swing,
        // and reading the position then would let the card drift away.
        Vector2 place = cardPlace ??= card.Position;
        // Three full swings that die out: at 1/12 of the time the offset is 9 * 11/12 * -1 =
        // -8.25, and at the end it is 0, so the card rests where it began.
        shake = Change(card, at => card.Position = place + new Vector2(0, SHAKE * (1 - at) * MathF.Sin(-3 * MathF.Tau * at)), SHAKE_TIME);
    }
}
