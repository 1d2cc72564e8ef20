namespace Game.Story;

/// <summary>Shows new players how things go. There are no lessons yet.</summary>
public sealed partial class TutorialManager : Singleton<TutorialManager>, IPlayerService
{
    /// <summary>Whether a lesson runs.</summary>
    public bool mIsPlay;

    /// <summary>The numbers of the stages from which the lobby has its first and its other buttons.</summary>
    public int mTutorialLobbyOpenStep1 => 6;
    public int mTutorialLobbyOpenStep3 => 10;

    /// <summary>The number of the stage with which events begin.</summary>
    public int mTutorialLobbyOpenStep2 =>
        UserManager.Instance.ConvertStageNum(GameTableManager.Instance.ContentsConf?.eventStart ?? 0);

    public bool IsTutorialPlay() => mIsPlay;
    public void TutorialStepStop() => mIsPlay = false;

    /// <summary>Begins the lesson of the lobby that is due, if there is one.</summary>
    public void RunLobbyTutorial() { }

    /// <summary>Begins the lesson of a stage, if it has one.</summary>
    public void StageStartTutorial(StageTableBase stage) { }

    /// <summary>Begins the lesson that belongs before a stage, if there is one.</summary>
    public void StageReadyTutorial(StageModeType mode, int stage) { }

    /// <summary>Begins the lesson that follows a won stage, if there is one.</summary>
    public void StageEndTutorial(StageTableBase? stage) { }
}
