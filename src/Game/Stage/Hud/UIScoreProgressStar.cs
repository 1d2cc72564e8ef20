namespace Game.Stage.Hud;

/// <summary>The mark of one star on the score bar. It lights up once.</summary>
public sealed class UIScoreProgressStar : Component
{
    /// <summary>Has a parameter "acquire".</summary>
    [Required]
    public Animator? mAni;

    /// <summary>The sound of the star as it lights up.</summary>
    [RefersTo<SoundData>] public int mSound;

    /// <summary>Holds the picture of what the star brings.</summary>
    public Sprite? mScoreBubble;
    public Sprite? mItem;

    private int mGoalScore;
    private StageModeType mStageMode;
    private bool isReached;

    public void SetItemAndScore(int score, StageModeType mode, ItemType itemType)
    {
        mGoalScore = score;
        mStageMode = mode;
        isReached = false;
        SetItemSprite(itemType);
        mAni?.Set("acquire", 0);
    }

    public void UpdateAchieved(int score)
    {
        if (isReached || score < mGoalScore)
            return;
        isReached = true;
        mAni?.Set("acquire", mStageMode is StageModeType.Normal or StageModeType.Challenge ? 1 : 2);
        SoundManager.Instance.PlaySound(mSound);
    }

    public void SetItemSprite(ItemType itemType)
    {
        string picture = mStageMode == StageModeType.Challenge ? "icon_challenge_trophy_00"
            : itemType == ItemType.Goods ? "icon_common_gold_00"
            : itemType == ItemType.CharacterPieces ? "icon_common_piece_00"
            : "";
        mItem?.Image = picture;
        mScoreBubble.SetActiveSelf(picture != "");
    }
}
