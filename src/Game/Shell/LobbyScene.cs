namespace Game.Shell;

/// <summary>Between two stages: the town, and the doors to everything else.</summary>
public sealed class LobbyScene() : GameScene(GameSceneType.LobbyScene)
{
    private const float FADE_OUT_TIME = 0.3f;
    private const float FADE_IN_TIME = 0.7f;

    /// <summary>Seconds for which a dark screen may wait for the server. After more, the game seems to hang.</summary>
    private const float LONGEST_DARK = 1;

    private Routine? lighting;
    private Type? reserved;
    private int reservedTab;

    internal static StageData Data() => new() { sceneBgm = "lobby_bgm", sceneName = "LobbyScene" };

    public override IEnumerator<Wait> EnterScene(StageData? stageData)
    {
        EffectManager.Instance.Clear();
        return base.EnterScene(stageData);
    }

    public override IEnumerator<Wait> LoadSceneBegin()
    {
        yield return Wait.For(StartCoroutine(base.LoadSceneBegin()));
        if (StageData is { } data)
            yield return Wait.For(StartCoroutine(LoadScene(data.sceneName)));
    }

    public override IEnumerator<Wait> LoadSceneComplete()
    {
        yield return Wait.For(StartCoroutine(base.LoadSceneComplete()));
        yield return Wait.Frame;
        if (LocalModeManager.IsLocal)
        {
            LobbyUIShow();
            yield break;
        }
        // The way here from the title has told all there is to know. Today's gift is already counted by the tasks.
        bool isKnown = UserManager.Instance.mIsLoginProcess;
        if (isKnown)
            PlayerViews.Rebuild();
        lighting = RunHere(LightUp());
        UserManager.Instance.RequestAttendData(isKnown ? LobbyUIShow : RequestUserLobbyInfo);
    }

    public override IEnumerator<Wait> ExitScene()
    {
        UIWindowSceneLoading.End();
        SoundManager.Instance.StopBgmSound();
        UIManager.Instance.RemoveUISubTopLayer();
        return base.ExitScene();
    }

    public override List<iUIPrefab>? GetPreloadTables() => GameTableManager.Instance.GetUIPreLoadingData(PreLoadType.Lobby);

    public override bool OnMessage(IMessage msg) => TakeSignin(msg);

    /// <summary>The next time, a window lies open from the start.</summary>
    public void SetReservePopup<T>(int tabIndex) where T : UIBaseWindow => (reserved, reservedTab) = (typeof(T), tabIndex);

    /// <summary>Opens the window that was asked for. Only the guild's can be.</summary>
    public bool ShowReservePopup()
    {
        (Type? window, reserved) = (reserved, null);
        if (window == typeof(UIWindowGuild))
            UIUtils.CreateGuildUI((UIWindowGuild.GuildTab)reservedTab);
        return window != null;
    }

    /// <summary>Plays the stage that was chosen last.</summary>
    public void ChangeStageScneneCallback()
    {
        PuzzleStageManager stages = PuzzleStageManager.Instance;
        UserManager.Instance.GetLastSelectStage(out StageModeType mode, out short index, out _);
        (stages.LastStageType, stages.LastSelectedStage) = (mode, UserManager.Instance.GetStageIndex(mode, index));
        GameSceneManager.Instance.ChangeScene(GameSceneType.StageScene, StageScene.Data(stages));
    }

    /// <summary>Shows that the game waits, if it does so for long after a stage.</summary>
    private static IEnumerator<Wait> LightUp()
    {
        yield return Wait.Seconds(LONGEST_DARK, Clock.Ui);
        if (!UIFade.IsFadeStateEnd(Fade.Out) || !UIWindowLoading.IsEnded())
            yield break;
        UIWindowSceneLoading.Show();
        UIFade.FadeIn(FADE_OUT_TIME);
    }

    /// <summary>Asks the server what has changed. Without an answer the game goes on by what it knows.</summary>
    private static void RequestUserLobbyInfo() => WebManager.Instance.RequestUserLobby(reply =>
    {
        if (reply.code == 0)
        {
            QuestManager.Instance.CreateEventQuestRefrsh();
            LobbyBGManager.Instance.AllDataWrapping();
            InAppPurchaseManager.Instance.OpenStore();
        }
        else
        {
            LocalModeManager.Instance.SetLocalMode();
        }
        QuestManager.Instance.CheckDailyQuest(LobbyUIShow);
    });

    private static void LobbyUIShow()
    {
        // An answer may come when the player has gone on already.
        if (GameSceneManager.Instance.GetCurScene() is not LobbyScene lobby)
            return;
        lobby.lighting?.Stop();
        LocalModeManager.Instance.SetLocalMode_AfterPatch();
        if (LocalModeManager.IsLocal)
        {
            // The shop gives nothing away without a server.
            GameTableManager.Instance.SetShopBadgAllCheck();
            InventoryManager.Instance.BadgeEventSend(show: false);
        }
        UserManager.Instance.UpdateHeartTime();
        SoundManager.Instance.PlaySound(SoundManager.mLobbyBgm);
        UIManager.Instance.OpenModalWindow<UIWindowLobbyBG>();
        if (UIWindowLoading.IsEnded())
        {
            if (UIWindowSceneLoading.IsOpen)
                UIWindowSceneLoading.End();
            else
                UIFade.FadeIn(FADE_IN_TIME);
            lobby.ShowLobby();
            return;
        }
        // This one waits for its turn; the title may still be fading away.
        UIFade.FadeOut(() =>
        {
            // Another fade may have led him out meanwhile, and the next scene clears the screen.
            if (!lobby.IsEnter)
                return;
            UIWindowLoading.End();
            lobby.ShowLobby();
            StartCoroutine(UnloadUnusedAssets());
            UIFade.FadeIn(FADE_OUT_TIME);
        }, FADE_OUT_TIME);
    }

    /// <summary>Opens the lobby. What greets the player comes when he can see it.</summary>
    private void ShowLobby()
    {
        UIManager.Instance.OpenModalWindow<UIWindowLobby>()?.SetChangeSceneEvent(ChangeStageScneneCallback, ChangeLoginScene);
        UserManager.Instance.ShowExistReturnGiftUI();
        ShowReservePopup();
        if (!LocalModeManager.IsLocal)
            WebManager.Instance.AskAside(() => AuthenticationManager.Instance.CheckLinkPlatform(() => { }));
        // A lobby stands for hours, and nothing in it comes as suddenly as an explosion: what isn't seen can be read when it is.
        App.Current.Pages.KeepShown();
    }

    private static void ChangeLoginScene() => GameSceneManager.Instance.ChangeScene(GameSceneType.LoginScene, LoginScene.Data());
}
