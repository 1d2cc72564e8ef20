namespace Game.Story;

// When tours are due.
public sealed partial class TutorialManager
{
    private const int LINK_STAGE = 20;

    /// <summary>Whether the player is still to be shown his town for the first time.</summary>
    public bool CanLobbyBgTutorial() => LobbyBGManager.Instance.CanLobbyBgTutorialStep()
        && !(IsCompleteStep(FIRST_STAGE) && IsCompleteStep(FIRST_STARS) && IsCompleteStep(FIRST_REPAIR) && IsCompleteStep(FIRST_FLOOR));

    public bool GetLobbyBGTutorialStart() => mIsLobbyBgTutorialStart;
    public void LobbyBGTutorialEnd() => mIsLobbyBgTutorialStart = false;

    /// <summary>Begins the tour of the lobby that is due, if there is one.</summary>
    public void RunLobbyTutorial()
    {
        mIsLobbyBgTutorialStart = false;
        int stage = UserManager.Instance.GetBestStageNormalNum();
        if (CanLobbyBgTutorialRun())
        {
            // Whoever comes back without a win has heard it.
            RunStep(FIRST_STAGE, checkComplete: true);
            mIsLobbyBgTutorialStart = true;
        }
        else if (!IsCompleteStep(FIRST_REPAIR))
        {
            RunStep(FIRST_REPAIR, checkComplete: false);
        }
        else if (!IsCompleteStep(FIRST_FLOOR))
        {
            RunStep(FIRST_FLOOR, checkComplete: false);
        }
        else if (stage == mTutorialLobbyOpenStep1)
        {
            RunStep(FIRST_FILM, checkComplete: true);
        }
        else if (IsCanAccountLinkTutorial(stage))
        {
            RunStep(LINK_WHERE, checkComplete: true);
        }
        else if (UIUtils.HasShortcut(Shortcuts.GUILD) && WebManager.IsConnectInternet())
        {
            RunStep(GUILDS, checkComplete: true);
        }
    }

    /// <summary>Begins the tour of a stage, if it has one.</summary>
    public void StageStartTutorial(StageTableBase? stage)
    {
        if (ToursOf(stage).Start is > 0 and int tour)
            RunStep(tour, checkComplete: true);
    }

    /// <summary>The stage is won, so what was explained at its start is known.</summary>
    public void StageStartTutorialEnd(StageTableBase? stage)
    {
        if (ToursOf(stage).Start is > 0 and int tour && !IsCompleteStep(tour))
            AddCompleteIndex([tour]);
    }

    /// <summary>Begins the tour that follows a won stage, if there is one.</summary>
    public void StageEndTutorial(StageTableBase? stage)
    {
        if (ToursOf(stage).End is not (> 0 and int tour))
            return;
        RunStep(tour, checkComplete: true);
        if (GameTableManager.GetNullableData<TutorialTable>(tour) is { end: 0 } && !IsCompleteStep(tour))
            AddCompleteIndex([tour]);
    }

    /// <summary>Begins the tour that belongs before a stage, if there is one.</summary>
    public void StageReadyTutorial(StageModeType mode, short stageIndex)
    {
        if (mode == StageModeType.Normal && UserManager.Instance.ConvertStageNum(stageIndex) == mTutorialLobbyOpenStep2)
            RunStep(OTHER_HELPERS, checkComplete: true);
    }

    public void InvenClickTutorialStart() => RunStep(PIECES, checkComplete: true);

    /// <summary>Whoever can't be shown the town any more has found the way himself.</summary>
    private bool CanLobbyBgTutorialRun()
    {
        if (CanLobbyBgTutorial())
            return true;
        AddCompleteIndex([FIRST_STAGE, FIRST_STARS]);
        return false;
    }

    private bool IsCanAccountLinkTutorial(int stage) => !IsCompleteStep(LINK_WHY) && !IsCompleteStep(LINK_WHERE) && stage >= LINK_STAGE
        && AuthenticationManager.Instance is { IsCheckedLinks: true } accounts && !accounts.IsConnectedPlatform();

    private static (int Start, int End) ToursOf(StageTableBase? stage) => stage switch
    {
        NormalStageTable normal => (normal.tutorialStart, normal.tutorialEnd),
        MissionStageTable errand => (errand.tutorialStart, errand.tutorialEnd),
        _ => default,
    };
}
