namespace Game.Shell;

/// <summary>
/// Between two stages. The town isn't built yet: the start of the game leads straight on to the player's next
/// stage; whoever comes back from one is asked first.
/// </summary>
public sealed class LobbyScene() : GameScene(GameSceneType.LobbyScene)
{
    private const int TEXT_PLAY_ON = 1290016;
    private const int TEXT_PLAY = 1290029;
    private const float FADE_TIME = 0.3f;

    internal static StageData Data() => new() { sceneBgm = "lobby_bgm", sceneName = "LobbyScene" };

    public override IEnumerator<Wait> LoadSceneBegin()
    {
        yield return Wait.For(StartCoroutine(base.LoadSceneBegin()));
        if (StageData is { } data)
            yield return Wait.For(StartCoroutine(LoadScene(data.sceneName)));
    }

    public override IEnumerator<Wait> LoadSceneComplete()
    {
        yield return Wait.For(StartCoroutine(base.LoadSceneComplete()));
        LobbyUIShow();
    }

    public override IEnumerator<Wait> ExitScene()
    {
        SoundManager.Instance.StopBgmSound();
        UIManager.Instance.RemoveUISubTopLayer();
        return base.ExitScene();
    }

    public override bool OnMessage(IMessage msg) => TakeSignin(msg);

    /// <summary>Plays the stage that was chosen last.</summary>
    public void ChangeStageScneneCallback()
    {
        PuzzleStageManager stages = PuzzleStageManager.Instance;
        stages.LastStageType = StageModeType.Normal;
        stages.LastSelectedStage = UserManager.Instance.GetBestStageNormal();
        UserManager.Instance.SetLastSelectStage(stages.LastStageType, stages.LastSelectedStage);
        GameSceneManager.Instance.ChangeScene(GameSceneType.StageScene, StageScene.Data(stages));
    }

    private void LobbyUIShow()
    {
        if (!UIWindowLoading.IsEnded())
        {
            ChangeStageScneneCallback();
            return;
        }
        SoundManager.Instance.PlaySound(SoundManager.mLobbyBgm);
        UIFade.FadeIn(FADE_TIME);
        AskToPlayOn();
    }

    private void AskToPlayOn()
    {
        UserManager user = UserManager.Instance;
        string question = UIUtils.StringFormat(TEXT_PLAY_ON, user.ConvertStageNum(user.GetBestStageNormal()));
        UIWindowDialogCommon? dialog = UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, question, answer =>
        {
            if (answer == DialogButtonClickType.Confirm)
                ChangeStageScneneCallback();
            else
                UIManager.CallApplicationQuitDialog();
        });
        dialog?.SetButtonLabel(0, TEXT_PLAY);
        // A click beside it is no wish to leave.
        dialog?.mBGButton.SetOnClickEvent(null);
        dialog?.mCloseDestory = true;
        dialog?.SetDontClose(isDontCloseConfirm: false, isDontCloseCancel: true);
    }
}
