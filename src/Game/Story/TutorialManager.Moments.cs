namespace Game.Story;

// When tours are due.
public sealed partial class TutorialManager
{
    private const int LINK_STAGE = 20;

    // Scenes are numbered after their moment: a helper, or a repair.
    private const int HELPERS = 520000;
    private const int REPAIRS = 500000;

    [RefersTo<FloorTable>] private const int FIRST_THEME = 90100;
    [RefersTo<FloorTable>] private const int SECRET_DOOR = 94000;

    /// <summary>Floors of a town in which nothing was built.</summary>
    private const int NEW_FLOORS = 2;

    private static readonly int[] FirstVisits = [FIRST_STAGE, FIRST_STARS, FIRST_REPAIR, FIRST_FLOOR];

    /// <summary>Whether the player is still to be shown his town for the first time.</summary>
    public bool CanLobbyBgTutorial() => LobbyBGManager.Instance.CanLobbyBgTutorialStep() && !FirstVisits.All(IsCompleteStep);

    /// <summary>Shows the town as the next tour wants it, before the player sees it. False when he sees his own.</summary>
    public bool PrepareTown()
    {
        LobbyBGManager town = LobbyBGManager.Instance;
        // Whoever has built something needs no lesson in it.
        if (town.mCurMaxFloor > NEW_FLOORS || town is { mCurMaxFloor: NEW_FLOORS, mStep: > 0 })
            AddCompleteIndex([.. FirstVisits.Except(mCompletList)]);
        if (IsOff || FirstVisits.All(IsCompleteStep))
            return false;
        if (CanLobbyBgTutorial() || !IsCompleteStep(FIRST_REPAIR))
            town.SetTutorialData();
        else
            town.SetTutorial4Data();
        return true;
    }

    /// <summary>Begins the tour of the lobby that is due, if there is one.</summary>
    public void RunLobbyTutorial()
    {
        int stage = UserManager.Instance.GetBestStageNormalNum();
        // Whoever comes back from the first stage without a win has heard it all.
        if (CanLobbyBgTutorialRun())
            RunStep(FIRST_STAGE, checkComplete: true);
        else if (!IsCompleteStep(FIRST_REPAIR))
            RunStep(FIRST_REPAIR, checkComplete: false);
        else if (!IsCompleteStep(FIRST_FLOOR))
            RunStep(FIRST_FLOOR, checkComplete: false);
        else if (stage == mTutorialLobbyOpenStep1)
            RunStep(FIRST_FILM, checkComplete: true);
        else if (IsCanAccountLinkTutorial(stage))
            RunStep(LINK_WHERE, checkComplete: true);
        else if (GuildManager.Instance.IsGuildContentOpen() && WebManager.IsConnectInternet())
            RunGuildTutorial();
    }

    /// <summary>Whoever is in a guild has found it by himself.</summary>
    private void RunGuildTutorial()
    {
        if (GuildManager.Instance.MyGuildID > 0)
            AddCompleteIndex([.. new[] { GUILDS, GUILD_CHOICE }.Except(mCompletList)]);
        else
            RunStep(GUILDS, checkComplete: true);
    }

    /// <summary>Begins the tour of a stage, if it has one.</summary>
    public void StageStartTutorial(StageTableBase? stage)
    {
        // In the stage itself it is too late for boosters.
        if (ToursOf(stage).Start is > 0 and not BOOSTERS and int tour)
            RunStep(tour, checkComplete: true);
    }

    /// <summary>The stage is won, so what was explained at its start is known.</summary>
    public void StageStartTutorialEnd(StageTableBase? stage)
    {
        if (ToursOf(stage).Start is > 0 and int tour && !IsCompleteStep(tour))
            AddCompleteIndex([tour]);
    }

    /// <summary>Whether a tour will follow the won stage.</summary>
    public bool IsStageEndTutorialDue(StageTableBase? stage) =>
        !IsOff && ToursOf(stage).End is > 0 and int tour && !IsCompleteStep(tour);

    /// <summary>Begins the tour that follows a won stage, if there is one.</summary>
    public void StageEndTutorial(StageTableBase? stage)
    {
        if (ToursOf(stage).End is not (> 0 and int tour))
            return;
        RunStep(tour, checkComplete: true);
        if (GameTableManager.GetNullableData<TutorialTable>(tour) is { end: 0 } && !IsCompleteStep(tour))
            AddCompleteIndex([tour]);
    }

    /// <summary>The first stars are there.</summary>
    public void FirstStarsTutorial() => RunStep(FIRST_STARS, checkComplete: true);

    /// <summary>Begins the tour that belongs before a stage, if there is one.</summary>
    public void StageReadyTutorial(StageModeType mode, short stageIndex)
    {
        if (mode == StageModeType.Normal && UserManager.Instance.ConvertStageNum(stageIndex) == mTutorialLobbyOpenStep2)
            RunStep(OTHER_HELPERS, checkComplete: true);
    }

    /// <summary>An advert can bring boosters into the stage that is about to begin.</summary>
    public void BoosterTutorial(StageModeType mode, short stageIndex)
    {
        if (mode == StageModeType.Normal && GameTableManager.GetNullableData<TutorialTable>(BOOSTERS)?.tutorialStart == stageIndex)
            RunStep(BOOSTERS, checkComplete: true);
    }

    /// <summary>A floor was celebrated. After the very first one, another is built on top of it.</summary>
    public void FirstFloorTutorial(int theme)
    {
        if (theme != FIRST_THEME || !IsCompleteStep(FIRST_REPAIR) || IsCompleteStep(FIRST_FLOOR))
            return;
        AttributionManager.Instance.SendEvent("tm_lobby");
        RunStep(FIRST_FLOOR, checkComplete: true);
    }

    /// <summary>The player looks at all furniture.</summary>
    public void FurnitureTutorial()
    {
        if (IsCompleteStep(FIRST_FLOOR))
            RunStep(FURNITURE, checkComplete: true);
    }

    /// <summary>Furniture was put on a floor. True when there is something to say about it before it is celebrated.</summary>
    public bool SelectThemeTutorial(int theme)
    {
        if (theme != SECRET_DOOR || IsOff || IsCompleteStep(ODD_FLOOR))
            return false;
        RunStep(ODD_FLOOR, checkComplete: true);
        return IsTutorialPlay();
    }

    /// <summary>Whoever was shown to the guilds looks for one.</summary>
    public void GuildTutorial()
    {
        if (IsCompleteStep(GUILDS))
            RunStep(GUILD_CHOICE, checkComplete: true);
    }

    /// <summary>The player comes to the stages of the day, or runs an errand.</summary>
    public void GuestTutorial() => RunStep(GUESTS, checkComplete: true);

    public void AccountTutorial() => RunStep(LINK_WHY, checkComplete: true);

    /// <summary>Somebody new has come to stay.</summary>
    public void HelperTutorial(int helper) => RunStep(HELPERS + helper, checkComplete: true);

    /// <summary>Lets the people in the town say what there is to say about their floors: of each only the latest.</summary>
    public void TownTutorial()
    {
        // The game may have been closed before somebody new could say hello.
        foreach (Character helper in InventoryManager.Instance.Characters)
            HelperTutorial(helper.mIndex);
        LobbyBGManager town = LobbyBGManager.Instance;
        for (int f = 0; f < town.mCurMaxFloor && !IsOff && !IsTutorialPlay(); f++)
        {
            int latest = 0;
            for (int step = 0; step <= town.GetThemeStep(f); step++)
            {
                int tour = REPAIRS + town.GetThemeID(f) + step;
                if (IsCompleteStep(tour) || !GameTableManager.IsContainsData<TutorialTable>(tour))
                    continue;
                AddCompleteIndex(latest > 0 ? [latest] : null);
                latest = tour;
            }
            if (latest == 0)
                continue;
            RunStep(latest, checkComplete: true);
            return;
        }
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
