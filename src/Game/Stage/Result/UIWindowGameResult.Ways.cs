/*
 * Handles the buttons of the result window. Next and retry go through GetReady, which records the
 * stage and opens the ready window; a special stage asks the server first and restarts behind a
 * fade. isLeaving guards these ways and home: a granted special restart sets it, and SetInfo
 * clears it for the next result. The advert's reward also passes through the server before its
 * button goes.
 */
namespace Game.Stage.Result;

// Where the buttons lead.
public sealed partial class UIWindowGameResult
{
    private const float FADE_TIME = 0.3f;
    private const float BEFORE_FADE = 0.6f;
    private const int TEXT_SEASON_OVER = 1022009;
    private const int TEXT_NO_ADVERT = 1019044;

    private bool isLeaving;

    public void OnNext()
    {
        // A challenge takes its step from the user manager; other modes count on from the stage
        // just shown, so 12 leads to 13.
        short next = mMode == StageModeType.Challenge ? User.GetChallengeStep() : (short)(mStageindex + 1);
        GetReady(next, () => Stage.OnNextStageStart(next), SeasonEnd);
    }

    public void OnRetry()
    {
        if (Stage.LastStageType == StageModeType.Special)
            SpecialStageRestart();
        else
            GetReady(mMode == StageModeType.Challenge ? User.GetChallengeStep() : mStageindex, Stage.RestartGame);
    }

    public void OnHome()
    {
        if (!isLeaving)
            GameSceneManager.Instance.GamePlayEnd();
    }

    /// <summary>The end of an errand.</summary>
    public void OnConfirm()
    {
        if (LobbyBGManager.Instance.mIsDoingSubMission)
            OnHome();
    }

    /// <summary>The guild wants to know how the raid went.</summary>
    public void OnConfirmRaid()
    {
        // The popup is reserved before OnHome, so the request already stands when play ends.
        GameSceneManager.Instance.SetLobbyReservePopup<UIWindowGuild>((int)UIWindowGuild.GuildTab.GUILDRAID);
        OnHome();
    }

    /// <summary>More coins, for an advert.</summary>
    public void OnShowAd() => AdManager.Instance.ShowRewardedAd(AdApiType.STAGE_GOLD, OnRewardedAdCallBack);

    private void GetReady(short stage, Action enter, Action? seasonEnd = null)
    {
        if (isLeaving || !UIUtils.HasHeart())
            return;
        // The choice is recorded before the window opens, not on entering the stage.
        User.SetLastSelectStage(mMode, stage);
        UIWindowStageReady.Open(retry: false, () =>
        {
            Close();
            UIManager.Instance.InActiveWindowSubTopLayer();
            enter();
        }, cancel: null, seasonEnd);
    }

    private void SeasonEnd() => UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_SEASON_OVER, _ => OnHome());

    private void SpecialStageRestart()
    {
        if (isLeaving || !DailyStage.CanRestart())
            return;
        WebManager.Instance.RequestStageStart(
            mMode, Stage.LastSelectedStage, User.GetLastSelectStageDay(), adBoosterOn: 0, adScoreOn: 0, bossKey: 0, continuCrash: 0, reply =>
            {
                if (!reply.success)
                {
                    // isLeaving is still false here, so the popup can call this method again and
                    // pass its guard.
                    UIUtils.SpecialStageStartErrorPopup(reply.code, SpecialStageRestart);
                    return;
                }
                // From here on home, next and retry do nothing, so no other way out can cut into
                // the fade.
                isLeaving = true;
                UIFade.FadeOut(() =>
                {
                    Close();
                    UIManager.Instance.InActiveWindowSubTopLayer();
                    Stage.RestartGame();
                }, FADE_TIME, BEFORE_FADE);
            });
    }

    private void OnRewardedAdCallBack()
    {
        if (AdManager.Instance.GetAdRecord(AdApiType.STAGE_GOLD) is not { } record)
            return;
        int gold = GameTableManager.Instance.SystemConf?.clearADGold ?? 0;
        // The server gets the number of this use: after 2 recorded ones it is sent 3.
        WebManager.Instance.RequestAdGoldDone((short)(record.mUsedCount + 1), gold, reply =>
        {
            if (!reply.success)
            {
                UIWindowToast.Open(GameTableManager.GetText(TEXT_NO_ADVERT), 1);
                return;
            }
            AttributionManager.Instance.SendEvent("ad_stage_clear_gold");
            InstallTrackerManager.Instance.SendEvent("play_extra_adreward", isSendOnce: false);
            // Only a granted reward removes the button; after a refusal it stays as it was.
            ButtonActive(Slot.Advert, false);
            mButtonPosTable?.Reposition();
        });
    }
}
