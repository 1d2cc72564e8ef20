/*
 * Fills the season's window from two sources: mInfo, fetched from UserManager by SetInfo, and
 * UserManager itself, which ShowTimes asks again each second for the times and the step.
 * SetScrollList is where the ranking changes parts; the rows then draw from mRankingDatas. A
 * refresh or a new day goes through AskAgain, whose successful reply runs SetInfo once more. A
 * season that has ended leads through BeginAnew either to the same request or to SeasonEnd, whose
 * dialog closes the window.
 */
namespace Game.Challenge;

/// <summary>The season's ladder of stages: the next step, and how far everybody else has climbed.</summary>
[Window(30082)]
public sealed class UIWindowStageChallenge : UIClosableWindow, IDayWindow
{
    private const int TEXT_TOP = 4801202;
    private const int TEXT_MINE = 4801201;
    private const int TEXT_DONE = 4801110;
    private const int TEXT_UPDATED = 4801210;
    private const int TEXT_STILL_FRESH = 1022006;
    private const int TEXT_SEASON_OVER = 1022009;
    private const int TEXT_ALL_CLIMBED = 1022011;
    private const float FADE_TIME = 0.5f;
    private const float TO_ME = 1000;

    public Label? mStepLabel;
    public Label? mSeasonTimeLabel;
    public Label? mRefreshTimeLabel;
    public Label? mRankLabel;
    public Label? mTrophyLabel;
    public Label? mRewardCountLabel;
    public Sprite? mRewardIcon;

    /// <summary>Says which part of the ranking is shown; the button leads to the other.</summary>
    public Label? mHeadline;
    public Label? mOtherPart;

    /// <summary>Its button. Whoever hasn't climbed yet has no place to go to.</summary>
    public Node? mSwitch;
    public UIListView mListView = null!;

    /// <summary>Leads to the next step. When none is left, the other says so in its place until the new season.</summary>
    public Node? mStart;
    public Node? mClimbed;

    /// <summary>Says that nobody has climbed yet.</summary>
    public Node? mScrollNotShow;

    /// <summary>The way up that the player has behind him and before him.</summary>
    public UIChallengeHill mHill = null!;

    /// <summary>
    /// What the rows draw from: the very list held by mInfo or by mMyRankingData, not a copy.
    /// SetScrollList swaps it before it gives the list view the new count.
    /// </summary>
    private List<RankData> mRankingDatas = [];
    private List<RankData> mMyRankingData = [];
    /// <summary>
    /// Set only by SetScrollList, together with the list shown, so that OnMyRankingClick knows
    /// which way to switch.
    /// </summary>
    private bool isMine;
    private UIWindowStageReady? mStageReadyUI;
    private Action? mChangeStageSceneCallback;

    /// <summary>Null until the server has told of the season.</summary>
    public RSChallengeLobbyPacketBody? mInfo { get; private set; }

    private static UserManager User => UserManager.Instance;
    /// <summary>
    /// The season's value is the moment of its end. With an end at 1000 the season still runs at
    /// 1000 and is over at 1001.
    /// </summary>
    private static bool IsSeasonOver => User.GetChallengeSeason() < User.GetCurrentServerTimeLong();

    /// <summary>
    /// The field is read when the ready window calls back, not when it opens, so a callback set in
    /// between still counts.
    /// </summary>
    public void SetChangeSceneEvent(Action? changeStageScene) => mChangeStageSceneCallback = changeStageScene;

    public override void SetInfo(IUIInfoData? data)
    {
        // Comes before SetChallengeInfo, which reads it. While it is null, the window shows no
        // rank, a count of 0 and an empty list.
        mInfo = User.GetChallengeInfo();
        mHill.Show(User.GetChallengeStep(), UserManager.GetMaxChallengeStep());
        ShowStep();
        SetChallengeInfo();
        base.SetInfo(data);
    }

    /// <summary>With a week begins a season.</summary>
    public void ShowNewDay() => AskAgain();

    /// <summary>Shows the ranking anew.</summary>
    public void SetChallengeInfo()
    {
        // Rank 0 stands for having no place: the label shows a dash and the switch to the player's
        // own part is hidden.
        int rank = mInfo?.rank ?? 0;
        mRankLabel.SetText(rank > 0 ? UIUtils.GetCountComma(rank) : "-");
        mSwitch.SetActiveSelf(rank > 0);
        mTrophyLabel.SetText(UIUtils.GetCountComma(mInfo?.trophy ?? 0));
        UIScrollItemChallengeRanking.ShowReward(rank, mRewardIcon, mRewardCountLabel);
        // Each new filling goes back to the best, even if the player was looking at his own part.
        SetScrollList(mine: false);
    }

    /// <summary>Plays the next step.</summary>
    public void GameStartCallBack()
    {
        // Asked before IsChallengeClimbed, or else somebody who had climbed everything would only
        // get the toast after the season's end.
        if (IsSeasonOver)
        {
            BeginAnew();
        }
        else if (User.IsChallengeClimbed)
        {
            UIWindowToast.Open(GameTableManager.GetText(TEXT_ALL_CLIMBED), 1);
        }
        else
        {
            User.SetLastSelectStage(StageModeType.Challenge, User.GetChallengeStep());
            mStageReadyUI = UIWindowStageReady.Open(retry: false, () => mChangeStageSceneCallback?.Invoke(), cancel: null, SeasonEnd);
        }
    }

    public void OnRankingRefrshClick()
    {
        // Negative when the last refresh lies ahead of the server's present time, which the chain
        // below takes for a season's end.
        long sinceLast = User.GetCurrentServerTimeLong() - User.ChallengeRefreshTime();
        // With a configured time of 300 and a refresh 100 ago, 200 are left to wait. At 300
        // nothing is left and the request may go out. Without a configuration there is no waiting.
        long wait = (GameTableManager.Instance.ContentsConf?.challengeRefreshTime ?? 0) - sinceLast;
        // The order matters: a negative sinceLast makes the wait longer than configured (-50 turns
        // 300 into 350), so it has to be caught before the wait is tested. Trying again after a
        // network error runs through all these tests anew.
        if (IsSeasonOver)
            BeginAnew();
        else if (sinceLast < 0)
            SeasonEnd();
        else if (wait > 0)
            UIWindowToast.Open(UIUtils.StringFormat(TEXT_STILL_FRESH, UIUtils.GetTimeString(wait, TimeStringType.LongTimePattern2)), 1);
        else if (!WebManager.IsConnectInternet())
            UINetworkErrorPopup.OpenModal(again: OnRankingRefrshClick);
        else
            AskAgain();
    }

    /// <summary>Shows who stands near the player, or the best again.</summary>
    public void OnMyRankingClick()
    {
        // The way back needs no request, as the best are still in mInfo.
        if (isMine)
        {
            SetScrollList(mine: false);
            return;
        }
        // Also turns away a click before mInfo is there.
        if (mInfo is not { rank: > 0 })
            return;
        WebManager.Instance.RequestChallengeMyRank(reply =>
        {
            // A failed reply or one without a list leaves the shown part and isMine as they were,
            // so the next click asks again.
            if (!reply.success || reply.body is not RSChallengeMyRankPacketBody { myRank: { } near })
                return;
            // Stored first, because SetScrollList takes its rows from this field.
            mMyRankingData = near;
            SetScrollList(mine: true);
        });
    }

    public override void OnClose() => UIFade.FadeInOut(() =>
    {
        // The ready window is given SeasonEnd, so the way here can lead through it while it is
        // still open. It has to go along with this one.
        mStageReadyUI.Live?.InActive();
        UIWindowLobby.mInst?.SetInfo(null);
        Close();
    }, FADE_TIME, 0, FADE_TIME);

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Reads the field at each call, so swapping the list needs no new handler. An index beyond
        // the present list leaves the row untouched.
        mListView.OnUpdateItem = (index, row) =>
        {
            if (mRankingDatas.IsInOfRange(index))
                row.Get<UIScrollItemChallengeRankingGroup>()?.SetInfo(mRankingDatas[index], mInfo?.rank ?? 0);
        };
        mListView.Init();
    }

    protected override void OnShown()
    {
        base.OnShown();
        Run(ShowTimes());
    }

    private IEnumerator<Wait> ShowTimes()
    {
        while (true)
        {
            // Taken once, so that both labels speak of the same moment.
            long now = User.GetCurrentServerTimeLong(), refreshed = User.ChallengeRefreshTime();
            mSeasonTimeLabel.SetText(UIUtils.GetRemainTimeChallenge(User.GetChallengeSeason() - now));
            // A refresh time still ahead would give a negative age, so the label stays empty.
            mRefreshTimeLabel.SetText(now < refreshed
                ? ""
                : UIUtils.StringFormat(TEXT_UPDATED, UIUtils.GetTimeString(now - refreshed, TimeStringType.LongTimePattern2)));
            // Repeated with the times, so a changed step appears without another SetInfo.
            ShowStep();
            yield return Wait.Seconds(1, Clock.Wall);
        }
    }

    private void ShowStep()
    {
        // Asks UserManager and not mInfo, so the step can be shown before mInfo is there. Of
        // mStart and mClimbed exactly one is active afterwards.
        bool isClimbed = User.IsChallengeClimbed;
        mStepLabel.SetText(isClimbed
            ? GameTableManager.GetText(TEXT_DONE)
            : UIUtils.GetStageName(StageModeType.Challenge, User.GetShownChallengeStage()));
        mStart.SetActiveSelf(!isClimbed);
        mClimbed.SetActiveSelf(isClimbed);
    }

    private void SetScrollList(bool mine)
    {
        isMine = mine;
        mHeadline.SetText(GameTableManager.GetText(mine ? TEXT_MINE : TEXT_TOP));
        mOtherPart.SetText(GameTableManager.GetText(mine ? TEXT_TOP : TEXT_MINE));
        mRankingDatas = mine ? mMyRankingData : mInfo?.top100 ?? [];
        mScrollNotShow.SetActiveSelf(mRankingDatas.Count == 0);
        mListView.SetItemCount(mRankingDatas.Count, UIListView.ItemInitType.Reset);
        // Gives -1 if the player isn't in this part and 0 if he leads it. Neither needs scrolling,
        // hence the test for more than 0. With rank 40 among the best in order, he is found at 39,
        // and the list moves to him if it has at least as many rows as ScrollShowMaxItemCount.
        int me = mRankingDatas.FindIndex(place => place.rank == mInfo?.rank);
        if (me > 0 && mRankingDatas.Count >= mListView.ScrollShowMaxItemCount)
            mListView.SetFocus(me, TO_ME);
    }

    /// <summary>
    /// The reply's body isn't read here: SetInfo fetches the season from UserManager. After a
    /// failure the window stays as it is.
    /// </summary>
    private void AskAgain() => WebManager.Instance.RequestChallengeLobby(reply =>
    {
        if (reply.success)
            SetInfo(GetInfoData());
    });

    /// <summary>A new season has begun, unless new stages have come that are to be won first.</summary>
    private void BeginAnew()
    {
        // Only the road of the best stage decides: Hard asks the server for the season, any other
        // ends in the dialog that closes this window.
        User.GetBestStageInfo(out StageModeType road, out _);
        if (road == StageModeType.Hard)
            AskAgain();
        else
            SeasonEnd();
    }

    /// <summary>
    /// There is one button, and its answer is ignored: whatever comes back, the window closes.
    /// </summary>
    private void SeasonEnd() => UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_SEASON_OVER, _ => OnClose());
}
