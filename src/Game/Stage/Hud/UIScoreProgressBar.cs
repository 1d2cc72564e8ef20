namespace Game.Stage.Hud;

/// <summary>The score, which counts up, and how far it is to each star.</summary>
public sealed class UIScoreProgressBar : Component
{
    /// <summary>Seconds from an empty bar to the last star.</summary>
    private const float FULL_TIME = 2;

    /// <summary>Beyond the last star, this many points take as long as they may.</summary>
    private const float OVERFLOW = 500;
    private const float OVERFLOW_TIME = 0.3f;

    [Required]
    public Label? mScoreLabel;

    /// <summary>Lies below the sign that the bar hangs from.</summary>
    public Node? mTrough;

    /// <summary>One part of the bar for each star.</summary>
    public Slider[] mProgressBars = [];

    /// <summary>The marks of all modes; where the challenge has its own, they are the second.</summary>
    public Node[] mGradeImageGroup = [];
    public UIScoreProgressStar[] mStarImages = [];
    public UIScoreProgressStar[] mChallengeImages = [];

    // The look with a server and the look without one.
    public Node? mObjOnline;
    public Node? mObjOffline;
    public Table? mTableOffline;

    private int mCurrentScore;
    private ScoreSteps mScoreStep = new([]);
    private UIScoreProgressStar[] shownStars = [];
    private Routine? counting;

    public void InitScoreProgressBar(StageTableBase stage)
    {
        Node.Active = stage.Mode != StageModeType.Raid;
        mTrough.SetActiveSelf(Node.Active);
        counting?.Stop();
        mScoreStep = new ScoreSteps(PuzzleStageManager.Instance.GetStarScore() ?? []);
        bool hasOwn = stage.Mode == StageModeType.Challenge && mChallengeImages.Length > 0;
        mGradeImageGroup.ShowGroupArrayObject(hasOwn ? 1 : 0);
        for (int i = 0; i < mProgressBars.Length; i++)
            mProgressBars[i].Node.Active = i < mScoreStep.Count;
        shownStars = hasOwn ? mChallengeImages : mStarImages;
        int earned = GradeOf(stage);
        for (int i = 0; i < shownStars.Length; i++)
        {
            bool isOpen = i < mScoreStep.Count && i >= earned;
            shownStars[i].Node.Active = isOpen;
            if (isOpen)
                shownStars[i].SetItemAndScore(mScoreStep.Thresholds[i], stage.Mode, RewardOf(stage, i));
        }
        Show(0);
        UpdateLocalMode(null);
    }

    /// <summary>Counts up to a score from whatever is shown.</summary>
    public void UpdateScore(int score)
    {
        counting?.Stop();
        if (Node.ActiveInTree && mScoreStep.Count > 0)
            counting = Run(Count(score));
    }

    public void UpdateLocalMode(IEvent? data)
    {
        bool isLocal = LocalModeManager.IsLocal;
        mObjOnline.SetActiveSelf(!isLocal);
        mObjOffline.SetActiveSelf(isLocal);
        mTableOffline?.Reposition();
    }

    protected override void OnCreated() => Own(UIEvent.AddEvent<EventLocalMode>(UpdateLocalMode), forLife: true);

    /// <summary>Stars that the player already has; only the others still bring something.</summary>
    private static int GradeOf(StageTableBase stage)
    {
        LobbyBGManager town = LobbyBGManager.Instance;
        return stage.Mode switch
        {
            StageModeType.Normal => UserManager.Instance.GetClearStage(stage.index)?.mGrade ?? 0,
            StageModeType.Special => UserManager.Instance.GetSpecialGradeData(stage.index),
            StageModeType.Mission => town.GetSubMissionData(town.mLastSubMissionID)?.done ?? 0,
            _ => 0,
        };
    }

    private static ItemType RewardOf(StageTableBase stage, int star) => stage switch
    {
        SpecialStageTable { starRewardId: { } items } when star < items.Length => UIUtils.GetItemType(items[star]),
        MissionStageTable => ItemType.CharacterPieces,
        _ => ItemType.Goods,
    };

    private IEnumerator<Wait> Count(int score)
    {
        int top = Math.Max(mScoreStep.Last, mCurrentScore);
        int over = score - top;
        float from = mScoreStep.Progress(mCurrentScore);
        float way = mScoreStep.Progress(score) - from;
        float fillTime = way / mScoreStep.Count * FULL_TIME;
        float overTime = Math.Clamp(over / OVERFLOW * OVERFLOW_TIME, 0, OVERFLOW_TIME);
        for (float time = App.Delta(); time < fillTime + overTime; time += App.Delta())
        {
            Show(time < fillTime
                ? mScoreStep.ScoreAt(from + time * way / fillTime)
                : (int)MathF.Round((time - fillTime) * over / overTime + top, MidpointRounding.ToEven));
            yield return Wait.Frame;
        }
        Show(score);
    }

    private void Show(int score)
    {
        mCurrentScore = score;
        mScoreLabel.SetText(UIUtils.GetCountComma(score));
        for (int i = 0; i < Math.Min(mProgressBars.Length, mScoreStep.Count); i++)
            mProgressBars[i].Show(Math.Min(mScoreStep.Fill(i, score), 1));
        foreach (UIScoreProgressStar star in shownStars)
        {
            // Those that the player has already are hidden, and mustn't be heard.
            if (star.Node.Active)
                star.UpdateAchieved(score);
        }
    }
}
