/*
 * Takes the player from the start button into the stage. OnShowAd shows a rewarded advert if one
 * is wanted, then OnStageStart offers an interstitial, and after that StageStart sends the
 * request. StageStartCallback either fades out and calls the enter callback, or hands the error
 * code to Refuse. CanStart is asked again at several steps, because the window may have closed or
 * the hearts may have run out while an advert or a popup was open.
 */
namespace Game.Stage.Ready;

// The way into the stage: a heart, perhaps an advert, and the server's consent.
public sealed partial class UIWindowStageReady
{
    private const float FADE_TIME = 0.3f;
    private const float BEFORE_FADE = 0.6f;
    private const int TEXT_BOSS_GONE = 1021072;

    public UIStageStart mStart = null!;

    /// <summary>
    /// 1 once the rewarded advert has been watched. It survives a refusal, so that TryAgain still
    /// has it, and is cleared by consent or when the window gets new data.
    /// </summary>
    private short mAdBoosterOn;

    /// <summary>From the server's consent until the stage is there: another heart would be lost.</summary>
    private bool isStarting;

    public void OnStageStart()
    {
        if (CanStart())
            AdManager.Instance.CheckShowInterstitial(isLobby: false, OnInterstitialComlete);
    }

    /// <summary>Starts, after an advert if the player wants its booster.</summary>
    public void OnShowAd()
    {
        if (!CanStart())
            return;
        if (!mStart.WantsAdvert)
        {
            OnStageStart();
            return;
        }
        AdManager.Instance.ShowRewardedAd(AdApiType.STAGE_BOOSTER, () =>
        {
            // Must be set before OnStageStart, which leads to the request that reads it.
            mAdBoosterOn = 1;
            OnStageStart();
            AttributionManager.Instance.SendEvent("ad_stage_start_bomb");
        });
    }

    public void OnAdViewToggle() => mStart.OnAdViewToggle();

    private bool CanStart() => !isStarting && !mIsClose && UIUtils.HasHeart();

    /// <summary>
    /// The best normal stage must lie beyond adBoostOpenStage: with 20 there, 20 is not enough and
    /// 21 is. Without a ContentsConf the comparison with null is false, and no advert is offered.
    /// </summary>
    private void ShowAdButton() => mStart.Show(
        AdManager.Instance.GetRewardAdRemainCount(AdApiType.STAGE_BOOSTER) > 0
        && GameTableManager.Instance.ContentsConf?.adBoostOpenStage < User.GetBestStageNormal());

    private void OnInterstitialComlete()
    {
        // A buddy who isn't in the list counts as having no skill available.
        CharacterWrapping? buddy = mCharcterInven.Find(character => character.mInven.mIndex == User.GetBuddy());
        User.SetUseSkill(buddy is { IsAvaliableSkill: true });
        StageStart();
        if (User.GetUserExp() is (0 or 1) and var experience)
            LogManager.SendOnce(experience == 0 ? "A70_Exp0StartTab" : "A80_Exp1StartTab");
    }

    private void StageStart()
    {
        // No request is sent in this case; the expiry callback, if there is one, takes over.
        if (mMode == StageModeType.Challenge && User.GetCurrentServerTimeLong() < User.ChallengeRefreshTime())
        {
            mChallengeExpireCallBack?.Invoke();
            return;
        }
        // Whoever begins another stage has given up the one that was cut short.
        CrashPuzzleDataManager.Instance.Forget();
        short day = User.GetLastSelectStageDay();
        if (mRetry)
            WebManager.Instance.RequestReStageStart(mMode, mStageIndex, day, StageStartCallback);
        else
            WebManager.Instance.RequestStageStart(
                mMode, mStageIndex, day, mAdBoosterOn, adScoreOn: 0, mRaidBossKey, continuCrash: 0, StageStartCallback);
    }

    private void StageStartCallback(RSCallBackData reply)
    {
        if (!reply.success)
        {
            Refuse(reply.code);
            return;
        }
        // Set before all else, since it blocks a second start, a change of helper and the closing
        // of the window.
        isStarting = true;
        mStart.Pay();
        NoteStart();
        // Deducted only after consent, so a refused start doesn't use up an advert, and checked
        // before the field is cleared.
        if (mAdBoosterOn > 0)
            AdManager.Instance.GetAdRecord(AdApiType.STAGE_BOOSTER)?.Deduction();
        mAdBoosterOn = 0;
        UIFade.FadeOut(() => Once.Call(ref mStageEnterCallBack), FADE_TIME, BEFORE_FADE);
    }

    /// <summary>
    /// A challenge without an expiry callback falls through to the general popup, which can call
    /// TryAgain. isStarting is still false here, so OnClose isn't blocked when the raid boss is
    /// gone.
    /// </summary>
    private void Refuse(int code)
    {
        if (mMode == StageModeType.Challenge && code == (int)ResponseError.CHALLENGE_NOT_NOW && mChallengeExpireCallBack != null)
        {
            mChallengeExpireCallBack();
        }
        else if (mMode == StageModeType.Raid && code == (int)ResponseError.RAID_BOSS_GONE)
        {
            UIWindowToast.Open(UIUtils.StringFormat(TEXT_BOSS_GONE, boss is { } row ? GameTableManager.GetText(row.name) : ""), 1);
            UIEvent.Invoke<EventGuildRefresh>();
            OnClose();
        }
        else
        {
            UIUtils.SpecialStageStartErrorPopup(code, TryAgain);
        }
    }

    /// <summary>
    /// Goes straight to the request, so no advert is shown a second time.
    /// </summary>
    private void TryAgain()
    {
        if (CanStart())
            StageStart();
    }

    private void NoteStart()
    {
        LogManager.Send("HeartUse", new Dictionary<string, LogData>
        { [LobbyBGManager.Instance.mIsDoingSubMission ? "Sub" : "Main"] = 1L, ["StageID"] = $"{mStageIndex}" });
        short buddy = User.GetBuddy();
        // The helper is noted only if both its table row and the owned character are found; the
        // heart has been noted by then in either case.
        if (GameTableManager.GetNullableData<CharacterTable>(buddy) is not { } row
            || InventoryManager.Instance.GetInventoryInfo<Character>(ItemType.Character, buddy) is not { } owned)
            return;
        LogManager.Send("CharacterUse", new Dictionary<string, LogData>
        { ["CharacterID"] = $"{buddy}{GameTableManager.GetText(row.name)}", ["Level"] = $"{owned.mLevel}" });
    }
}
