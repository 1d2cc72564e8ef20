namespace Game.Stage.Result;

// The score and the gifts, which are counted before the player's eyes.
public sealed partial class UIWindowGameResult
{
    private const float mScoreLifeTime = 0.75f;
    private const float mEventLifeTime = 0.35f;
    private const float BEFORE_COUNTING = 0.1f;
    private const float BEFORE_NEW_FRIEND = 0.75f;
    private const float BEFORE_GOODS = 1.5f;
    private const float JOY_TIME = 1;
    private const float FEW_GIFTS_SCALE = 1.24f;
    private const int TEXT_EPISODE = 1013013;
    private const int TEXT_EPISODE_READY = 1013014;

    /// <summary>Stages after which the player is asked how he likes the game; the second asks only who hasn't answered.</summary>
    private const short FIRST_QUESTION = 10018;
    private const short SECOND_QUESTION = 10048;

    /// <summary>For hearts, coins, a helper or pieces of one, and stars, or gems where there are no stars to win.</summary>
    public Node[] mRewardGroupArray = [];
    public Node[] mItemParents = [];
    public Table? mRewardTable;
    public Node? mObjRewardTitle;
    public Label? mScoreText;
    public Label? mEventScoreText;
    public Label? mGoldText;
    public Label? mHeartText;
    public Label? mItemText;
    public Label? mNewStarText;
    public Table? mScoreLabelTable;

    /// <summary>How many times over an event gives coins.</summary>
    public Node? mEventGroup;
    public Label? mEventText;

    /// <summary>How much more an event gives for the score.</summary>
    public Node? mScorEventGroup;
    public Label? mScoreAdd;

    /// <summary>Tells that an episode can be watched.</summary>
    public Node? mOVAGroup;
    public Label? mOVAOpenExplain;

    private UIStandardItem?[] mStandardItems = [];
    private int mNewStar;
    private int mNewGold;

    /// <summary>A helper has come along, and his own window isn't closed yet.</summary>
    private bool isFriendDue;

    private bool IsStoryDue => TutorialManager.Instance.IsStageEndTutorialDue(mStageData);

    /// <summary>Tells of the episode that this stage has opened, if any.</summary>
    public void OnShowOvaUnlock()
    {
        if (mMode != StageModeType.Normal || !mResultData.mFirstClear
            || GameTableManager.Instance.GetOvaTableForStageIndex(mResultData.mStageId) is not { } episode)
            return;
        mOVAOpenExplain.SetText(
            $"{UIUtils.StringFormat(TEXT_EPISODE, MoviePlayerManager.GetOvaNum(episode.index))} {GameTableManager.GetText(TEXT_EPISODE_READY)}");
        mOVAGroup.SetActiveSelf(true);
    }

    private void SetRewardItem()
    {
        mNewGold = GetItemCount(GoodsType.Gold);
        mNewStar = GetItemCount(GoodsType.Star);
        (int gift, int count) = GetRewardItem();
        SetStandardItem(0, (int)GoodsType.Heart, mResultData.mHartCount);
        SetStandardItem(1, (int)GoodsType.Gold, mNewGold);
        SetStandardItem(2, gift, count);
        (GoodsType prize, int prizes) = mNewStar > 0 ? (GoodsType.Star, mNewStar) : (GoodsType.Diamond, GetItemCount(GoodsType.Diamond));
        SetStandardItem(3, (int)prize, prizes);
        mHeartText.SetText($"{mResultData.mHartCount}");
        mItemText.SetText(UIUtils.GetCountComma(count));
        mNewStarText.SetText(UIUtils.GetCountComma(prizes));
        mEventGroup.SetActiveSelf(mResultData.mEventRate > 1);
        mEventText.SetText($"x{mResultData.mEventRate}");
        mObjRewardTitle.SetActiveSelf(mResultData.mHartCount + mNewGold + prizes + count > 0);
        mRewardTable?.Reposition();
        mRewardTable?.Node.Scale = new Vector2(mRewardGroupArray.Count(group => group.Active) < mRewardGroupArray.Length ? FEW_GIFTS_SCALE : 1);
        isFriendDue = UIUtils.GetItemType(gift) == ItemType.Character;
        if (isFriendDue)
            UIUtils.DelayUnScaledTime(BEFORE_NEW_FRIEND, () => UIUtils.CreateGachaResult(gift, 0, () => isFriendDue = false));
    }

    private int GetItemCount(GoodsType goods) => Array.Find(mResultData.received, item => item.itemId == (int)goods).quantity;

    private (int Item, int Count) GetRewardItem()
    {
        int gift = Array.Find(mResultData.received, item =>
            UIUtils.GetItemType(item.itemId) is ItemType.Character or ItemType.CharacterPieces).itemId;
        return (gift, gift == 0 ? 0 : mResultData.received.Where(item => item.itemId == gift).Sum(item => item.quantity));
    }

    private void SetStandardItem(int slot, int item, int count)
    {
        if (!mRewardGroupArray.IsInOfRange(slot) || !mItemParents.IsInOfRange(slot))
            return;
        mRewardGroupArray[slot].Active = count > 0;
        if (count < 1)
            return;
        if (mStandardItems.Length == 0)
            mStandardItems = new UIStandardItem?[mItemParents.Length];
        mStandardItems[slot] ??= UIUtils.CreateItem(mItemParents[slot]);
        mStandardItems[slot]?.SetItem(item, isShowShadow: true);
    }

    private IEnumerator<Wait> Celebrate()
    {
        yield return Wait.Until(() => mClearGrade is not { HasLanded: false });
        yield return Wait.Seconds(JOY_TIME);
        IsCelebrating = false;
    }

    private IEnumerator<Wait> ScoreText()
    {
        bool hasBoss = mRaidBoss != null && mResultData.mIsSpawnRaidBoss;
        // The boss is met before anything else.
        if (hasBoss)
        {
            UIUtils.SetClickLock(true, this);
            mRaidBoss!.SetInfo(mResultData);
        }
        // Whoever pressed a button now would find a story instead, and the same buttons after it. A new friend has to be greeted first.
        IDisposable? untouched = !isFriendDue && IsStoryDue ? App.Input.Lock(nameof(TellStory), this) : null;
        mScorEventGroup.SetActiveSelf(Stage.mScoreAdd >= 1);
        mScoreAdd.SetText($"+{Stage.mScoreAdd}%");
        yield return Wait.Seconds(BEFORE_COUNTING);
        yield return Wait.For(Run(ScoreAndGoldLableAni()));
        if (mResultData.mEvnetScore != 0)
            yield return Wait.For(Run(EvnetScoreTotalLabelAni()));
        if (hasBoss)
        {
            mRaidBoss!.Pop();
            UIUtils.SetClickLock(false);
        }
        OnShowOvaUnlock();
        AskForOpinion();
        Run(TellStory(untouched));
        yield return Wait.Seconds(BEFORE_GOODS);
        UIEvent.Invoke<EventGoodsChange>();
    }

    /// <summary>Whoever has just come along is seen before he speaks.</summary>
    private IEnumerator<Wait> TellStory(IDisposable? untouched)
    {
        yield return Wait.Until(() => !isFriendDue);
        // The story fades in over the buttons.
        if (IsStoryDue)
            UIFirstGlance.Give(this);
        untouched?.Dispose();
        TutorialManager.Instance.StageEndTutorial(mStageData);
    }

    private void AskForOpinion()
    {
        if (mNewStar == 0)
            return;
        if (mResultData.mStageId == FIRST_QUESTION)
        {
            AttributionManager.Instance.SendEvent("game_review");
            UIWindowDialogAppraise.OpenAppraise();
        }
        else if (mResultData.mStageId == SECOND_QUESTION && LocalPrefs.GetIntFromKey(LocalPrefs.PREFS_SETTING_APPRAISE, 0) == 0)
        {
            UIWindowDialogAppraise.OpenAppraise();
        }
    }

    private IEnumerator<Wait> ScoreAndGoldLableAni() => Count(mScoreLifeTime, share =>
    {
        mScoreText.SetText(Part(mResultData.mScore, share));
        mGoldText.SetText(Part(mNewGold, share));
        SetEventScoreText(mResultData.mEvnetScore != 0, (int)(mResultData.mEvnetScore * share));
    });

    /// <summary>What the event gives flows into the score.</summary>
    private IEnumerator<Wait> EvnetScoreTotalLabelAni() => Count(mEventLifeTime, share =>
    {
        int moved = (int)(mResultData.mEvnetScore * share);
        mScoreText.SetText(UIUtils.GetCountComma(mResultData.mScore + moved));
        SetEventScoreText(share < 1, mResultData.mEvnetScore - moved);
    });

    private IEnumerator<Wait> Count(float seconds, Action<float> show)
    {
        for (float time = 0; time < seconds; time += App.Delta())
        {
            show(time / seconds);
            mScoreLabelTable?.Reposition();
            yield return Wait.Frame;
        }
        show(1);
        mScoreLabelTable?.Reposition();
    }

    private static string Part(int whole, float share) => UIUtils.GetCountComma((long)Math.Floor((double)whole * share));

    private void SetEventScoreText(bool isShown, int value)
    {
        mEventScoreText.SetActiveSelf(isShown);
        mEventScoreText.SetText($"(+{UIUtils.GetCountComma(value)})");
    }
}
