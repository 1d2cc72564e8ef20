namespace Game.Stage;

/// <summary>The mark of one star on the score bar. It lights up once.</summary>
public sealed class UIScoreProgressStar : Component
{
    /// <summary>Has a parameter "acquire".</summary>
    [Required]
    public Animator? mAni;

    /// <summary>The sound of the star as it lights up.</summary>
    [RefersTo<SoundData>] public int mSound;

    private int mGoalScore;
    private bool isReached;

    public void SetItemAndScore(int score)
    {
        mGoalScore = score;
        isReached = false;
        mAni?.Set("acquire", 0);
    }

    public void UpdateAchieved(int score)
    {
        if (isReached || score < mGoalScore)
            return;
        isReached = true;
        mAni?.Set("acquire", 1);
        SoundManager.Instance.PlaySound(mSound);
    }
}
