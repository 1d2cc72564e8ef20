namespace Game.Story;

/// <summary>Guides the player: it knows which tour is due, and plays one at a time, each only once.</summary>
public sealed partial class TutorialManager : Singleton<TutorialManager>, IPlayerService
{
    // The first visits: go and play, bring the stars home, repair something, build a floor.
    private const int FIRST_STAGE = 500001;
    private const int FIRST_STARS = 500002;
    private const int FIRST_REPAIR = 500003;
    private const int FIRST_FLOOR = 500004;

    private const int FIRST_FILM = 500006;
    private const int FURNITURE = 500008;
    private const int PIECES = 500012;
    private const int OTHER_HELPERS = 500013;
    private const int LINK_WHY = 500014;
    private const int LINK_WHERE = 500015;
    private const int GUESTS = 500022;
    private const int ODD_FLOOR = 500023;
    private const int GUILDS = 500024;
    private const int GUILD_CHOICE = 500025;
    private const int BOOSTERS = 500110;

    private TutorialStepBase? mStepBase;

    /// <summary>Whether nobody is to be guided, as when the machine plays.</summary>
    public bool IsOff { get; set; }

    /// <summary>The tour that plays; 0 for none.</summary>
    public int mPlayingTutorialIndex { get; private set; }

    /// <summary>The numbers of the stages from which the lobby has its first and its other buttons.</summary>
    public int mTutorialLobbyOpenStep1 => 6;
    public int mTutorialLobbyOpenStep3 => 10;

    /// <summary>The number of the stage with which events begin.</summary>
    public int mTutorialLobbyOpenStep2 =>
        UserManager.Instance.ConvertStageNum(GameTableManager.Instance.ContentsConf?.eventStart ?? 0);

    public void Initialize() => Drop();

    /// <summary>Whether a tour plays. One whose window went with its scene doesn't any more, and comes again.</summary>
    public bool IsTutorialPlay() => mStepBase.Live is { Node.Active: true };

    public void RunStep([RefersTo<TutorialTable>] int index, bool checkComplete)
    {
        if (IsOff || IsTutorialPlay() || (checkComplete && IsCompleteStep(index))
            || GameTableManager.GetNullableData<TutorialTable>(index) is not { } tour)
            return;
        if (CreateStep(tour.className) is { } step)
        {
            (mStepBase, mPlayingTutorialIndex) = (step, index);
            if (step.IsAble)
                step.Play(tour, EndStep);
            else
                StepAside();
        }
        else
        {
            EndStep(index);
        }
        if (index == FIRST_STAGE)
            LogManager.SendOnce("A60_T_Start");
    }

    /// <summary>Ends the tour that plays. It counts as seen.</summary>
    public void TutorialStepStop()
    {
        if (mStepBase.Live is { } step)
            step.Close();
        Drop();
    }

    /// <summary>Ends a tour that can't go on. It comes again.</summary>
    internal void StepAside()
    {
        TutorialStepBase? step = mStepBase;
        Drop();
        step.Live?.OnStop();
    }

    private void EndStep(int index)
    {
        Drop();
        if (GameTableManager.GetNullableData<TutorialTable>(index) is not { } tour)
            return;
        if (tour.end == 1)
            AddCompleteIndex(index == LINK_WHY ? [LINK_WHY, LINK_WHERE] : [index]);
        string told = index switch
        {
            FIRST_STARS => "A780_T_BactToHome",
            FIRST_REPAIR => "A790_T_Star",
            FIRST_FLOOR => "A795_T_Theme",
            _ => "",
        };
        if (told != "")
            LogManager.SendOnce(told);
    }

    private void Drop() => (mStepBase, mPlayingTutorialIndex) = (null, 0);

    private static TutorialStepBase? CreateStep(string className)
    {
        UIBaseWindow? window = UIManager.Instance.OpenModalWindow(className);
        if (window is not TutorialStepBase)
            window?.Close();
        return window as TutorialStepBase;
    }
}
