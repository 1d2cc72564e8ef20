/*
 * Lists the day's stages in slots, lets the player pick one and pays for it with a server request.
 * Open fetches the list, creates the window and stores the enter callback before SetDataInfo fills
 * the slots. A start runs from OnShowAd or OnStageStart through CanStart to the request, and
 * StageStartCallback then fades out and enters. mSelectIndex, mAdScoreOn and isStarting carry the
 * state between these steps. A timer fetches the list again once it has expired, so SetDataInfo
 * may run many times on the same window.
 */
namespace Game.Stage.Ready;

/// <summary>The stages of the day, each with a helper who comes only for it.</summary>
[Window(30048)]
public sealed class UISpecialStageReady : UIClosableWindow
{
    private const float FADE_TIME = 0.3f;
    private const float BEFORE_FADE = 0.6f;
    private const int LAST_MINUTE = 60;
    private const int TEXT_SECONDS = 1020004;
    private const int TEXT_OVER = 1020005;
    private const int TEXT_SCORE = 4801402;

    /// <summary>A list that is over already when it comes mustn't be asked for without end.</summary>
    private const int NEXT_TRY = 10;

    public UISpecialStageSlot[] mSlots = [];
    public Label? mTime;
    public UIStageStart mStart = null!;
    public Label? mScorePercent;

    private SpecialMission[] mMisions = [];
    private short mDay;
    /// <summary>
    /// Server time at which the list ends; 0 means that there is no list, and the clock then shows
    /// a plain 0.
    /// </summary>
    private long mExpire;
    /// <summary>
    /// The id of the chosen stage, not its place among the slots; 0 while none is chosen, which
    /// keeps CanStart false.
    /// </summary>
    private int mSelectIndex;
    /// <summary>
    /// 1 from the moment an advert has been watched until a start succeeds or a new list arrives.
    /// It goes out with the request.
    /// </summary>
    private short mAdScoreOn;
    private bool isStarting;
    private Action? mStageEnterCallBack;

    private static UserManager User => UserManager.Instance;

    /// <summary>Asks for today's stages and shows them.</summary>
    /// <param name="enter">Called once, in the dark, when a stage has been paid for.</param>
    public static void Open(Action enter) => User.RequestSpecialStageData(reply =>
    {
        if (!reply.success)
            UIUtils.SpecialStageStartErrorPopup(reply.code, () => Open(enter));
        else if (UIManager.Instance.OpenModalWindow<UISpecialStageReady>() is { } window)
        {
            window.mStageEnterCallBack = enter;
            User.GetSpecialStageData(window.SetDataInfo);
            TutorialManager.Instance.GuestTutorial();
        }
    });

    public void SetDataInfo(short day, long expire, SpecialMission[]? missions)
    {
        (mDay, mExpire, mMisions) = (day, expire, missions ?? []);
        mAdScoreOn = 0;
        isStarting = false;
        mStart.Hide();
        if (expire == 0)
            return;
        long left = expire - User.GetCurrentServerTimeLong();
        // The timer is known by name, so the old one is called off before a new one is set;
        // otherwise refreshes would pile up with each list.
        CallOff(nameof(Refresh));
        // With 100 left the next request comes after 101, when the old list is past its end. A
        // list that arrives already expired is asked for again after 10, and its slots aren't
        // filled.
        After(left > 0 ? left + 1 : NEXT_TRY, Refresh, nameof(Refresh), Clock.Wall);
        if (left > 0)
            FillSlots();
    }

    public void OnStageStart()
    {
        if (!CanStart())
            return;
        User.SetUseSkill(true);
        // Whoever begins another stage has given up the one that was cut short.
        CrashPuzzleDataManager.Instance.Forget();
        WebManager.Instance.RequestStageStart(
            StageModeType.Special, mSelectIndex, mDay, adBoosterOn: 0, mAdScoreOn, bossKey: 0, continuCrash: 0, StageStartCallback);
    }

    /// <summary>Starts, after an advert if the player wants its points.</summary>
    public void OnShowAd()
    {
        if (!mStart.WantsAdvert)
        {
            OnStageStart();
            return;
        }
        // Checked before the advert, so that nobody watches one for a stage that can't start.
        // OnStageStart checks again afterwards, because the state may have changed meanwhile.
        if (CanStart())
            AdManager.Instance.ShowRewardedAd(AdApiType.STAGE_SCORE, () =>
            {
                // Has to be set before OnStageStart, which passes it on in the request.
                mAdScoreOn = 1;
                OnStageStart();
                AttributionManager.Instance.SendEvent("ad_stage_start_score15");
            });
    }

    public void OnAdViewToggle() => mStart.OnAdViewToggle();

    public override void OnClose()
    {
        // Once a stage is paid for the window stays open until the fade has led into it.
        if (!isStarting)
            Close();
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnFrame()
    {
        long left = mExpire - User.GetCurrentServerTimeLong();
        // The order of the cases matters: 61 left gives the usual remaining time, 60 down to 0 the
        // text with seconds, and -1 the text that it is over.
        mTime.SetText(mExpire == 0 ? "0"
            : left < 0 ? GameTableManager.GetText(TEXT_OVER)
            : left <= LAST_MINUTE ? UIUtils.StringFormat(TEXT_SECONDS, left)
            : UIUtils.GetRemainTime(left, oneLine: true));
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        CallOff(nameof(Refresh));
    }

    private void Refresh() => User.GetSpecialStageData(SetDataInfo);

    private bool CanStart() => !isStarting && !mIsClose && mSelectIndex != 0 && UIUtils.HasHeart();

    /// <summary>The first stage that has stars to give is chosen.</summary>
    private void FillSlots()
    {
        mSelectIndex = 0;
        for (int i = 0; i < mSlots.Length; i++)
        {
            // Where there are fewer missions than slots this yields a default mission, whose id 0
            // also stands for no choice.
            SpecialMission mission = mMisions.ElementAtOrDefault(i);
            bool isShown = mSlots[i].SetStageInfo(mission.id, mission.grade, SelectClick);
            // Hidden slots and stages with full stars are passed over. If the first has full stars
            // and the other two don't, the second is chosen, and the check for 0 keeps the third
            // from replacing it.
            if (isShown && mSelectIndex == 0 && mission.grade < StagePay.ALL_STARS)
                mSelectIndex = mission.id;
        }
        // Called even with 0, so that marks from an earlier list go away.
        SelectClick(mSelectIndex);
        // With nothing left to win the start button stays hidden, as SetDataInfo left it.
        if (mSelectIndex == 0)
            return;
        // The table holds a fraction: 0.15 becomes 15 and is shown as +15%. Rounding keeps a float
        // such as 14.999 from being cut to 14.
        int more = (int)MathF.Round((GameTableManager.Instance.ContentsConf?.adBoostScoreProb ?? 0) * 100);
        mScorePercent.SetText($"+{more}%\n{GameTableManager.GetText(TEXT_SCORE)}");
        mStart.Show(AdManager.Instance.GetRewardAdRemainCount(AdApiType.STAGE_SCORE) > 0);
    }

    private void SelectClick(int stageIndex)
    {
        mSelectIndex = stageIndex;
        foreach (UISpecialStageSlot slot in mSlots)
            slot.SetSelect(stageIndex);
    }

    private void StageStartCallback(RSCallBackData reply)
    {
        if (!reply.success)
        {
            // The popup is given OnStageStart and not OnShowAd, so a repeated attempt keeps
            // mAdScoreOn and needs no second advert.
            UIUtils.SpecialStageStartErrorPopup(reply.code, OnStageStart);
            return;
        }
        // From here on CanStart and OnClose refuse, so a second click during the fade neither pays
        // again nor closes the window.
        isStarting = true;
        mStart.Pay();
        NoteStart();
        if (mAdScoreOn > 0)
            AdManager.Instance.GetAdRecord(AdApiType.STAGE_SCORE)?.Deduction();
        // Cleared after the advert has been deducted, since the check above still needs it.
        mAdScoreOn = 0;
        (short stage, short day) = ((short)mSelectIndex, mDay);
        // Stage and day were copied beforehand, so the fade enters what was paid for even if the
        // fields change meanwhile. The last selected stage is set before the callback, so that
        // whatever it opens can already read it.
        UIFade.FadeOut(() =>
        {
            User.SetLastSelectStage(StageModeType.Special, stage, day);
            Once.Call(ref mStageEnterCallBack);
        }, FADE_TIME, BEFORE_FADE);
    }

    private void NoteStart()
    {
        // A stage without a table row is not logged; a missing helper drops just the second entry.
        if (!GameTableManager.GetData<SpecialStageTable>(mSelectIndex, out var stage))
            return;
        LogManager.Send("HeartUse", new Dictionary<string, LogData> { ["Special"] = 1L, ["StageID"] = $"{mSelectIndex}" });
        if (GameTableManager.GetNullableData<CharacterTable>(stage.character) is { } helper)
            LogManager.Send("CharacterUse", new Dictionary<string, LogData>
            { ["CharacterID"] = $"{stage.character}{GameTableManager.GetText(helper.name)}", ["Level"] = $"{stage.characterLv}" });
    }
}
