namespace Game.Lobby;

// The ways into stages.
public sealed partial class UIWindowLobby
{
    private const int TEXT_NEW_STAGES = 1020007;
    private const int TEXT_CUT_SHORT = 1003019;

    public void OnStageEnter()
    {
        // After the last normal stage.
        if (mMode == StageModeType.Hard)
            OnChallengeMode();
        else
            OnBestStage();
    }

    /// <summary>The best stage of the shown road, also where the play button leads to the challenge.</summary>
    public void OnBestStage() => GameStartCallBack(mMode, mBestStageIndex);

    /// <summary>Asks whether a stage is to go on that was cut short when the program last ended.</summary>
    public UIBaseWindow? ShowCrashStageContinePopup()
    {
        UIWindowDialogCommon? question = UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonTwo, TEXT_CUT_SHORT, answer =>
        {
            if (answer == DialogButtonClickType.Confirm)
            {
                CrashPuzzleDataManager.Instance.SendPacketCrashStartStage(() => mChangeStageSceneCallback?.Invoke());
                return;
            }
            CrashPuzzleDataManager.Instance.ClearCrashInGameStageData();
            TutorialManager.Instance.RunLobbyTutorial();
        });
        question?.SetAnsweredByButtons();
        return question;
    }

    public void OnStartRaid(int stageIndex, long bossKey)
    {
        GameStartCallBack(StageModeType.Raid, (short)stageIndex, bossKey);
        UIUtils.CreateTopWidgetUI([1, 0, 0, 0]);
    }

    public void GameStartCallBack(StageModeType mode, short stageIndex) => GameStartCallBack(mode, stageIndex, bossKey: 0);

    private void GameStartCallBack(StageModeType mode, short stageIndex, long bossKey)
    {
        User.SetLastSelectStage(mode, stageIndex, bossKey: bossKey);
        UIWindowStageReady.Open(
            retry: false, () => mChangeStageSceneCallback?.Invoke(), cancel: mode == StageModeType.Normal ? UIFaceAni.OnStageSelectDisable : null);
    }

    private void PlayChosenStage()
    {
        User.GetLastSelectStage(out StageModeType mode, out short stage, out _);
        GameStartCallBack(mode, stage);
    }

    /// <summary>New stages may have come since the lobby opened. Then the way leads there first.</summary>
    private void OnChallengeMode()
    {
        User.GetBestStageInfo(out StageModeType mode, out _);
        if (mode != StageModeType.Hard)
        {
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_NEW_STAGES, _ => SetInfo(null));
            return;
        }
        WebManager.Instance.RequestChallengeLobby(reply =>
        {
            if (reply.code != 0)
                SetInfo(null);
            else if (reply.body is RSChallengeLobbyPacketBody)
                User.ShowChallengeRankingReward(ShowChallengeLobby);
        });
    }

    private void ShowChallengeLobby() => UIFade.FadeInOut(
        () => UIManager.Instance.OpenModalWindow<UIWindowStageChallenge>()?.SetChangeSceneEvent(mChangeStageSceneCallback), 0.4f, 0, 0.5f);
}
