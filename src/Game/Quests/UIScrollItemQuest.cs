/*
 * Draws one quest as a row or as the top entry, and passes a click on its reward to the callback
 * given with it. SetInfo can be called again with another quest, so it sets each part anew,
 * including those an advert quest hides.
 */
namespace Game.Quests;

/// <summary>A task with its progress and reward.</summary>
public class UIScrollItemQuest : Component
{
    public Label? mTitle;
    public Label? mDesc;

    /// <summary>Hidden where there is nothing to count.</summary>
    public Node? mGaugeGroup;
    public Slider? mSliderValue;
    public Label? mReceive;
    public Label? mRewardCount;
    public Label? mProgress;

    /// <summary>What is seen while it is counted, when it is done, and when it was claimed.</summary>
    public Node[] mObjects = [];
    public Button? mRewardButton;

    /// <summary>An advert is watched for it.</summary>
    public Node? mAdViewIcon;
    public Node? mBadge;
    public Node? mItemParent;

    private UIStandardItem? mStandardItem;
    private Quest? mQuest;
    private Action<Quest>? mClickCallBack;

    public virtual void SetInfo(Quest quest, Action<Quest> click)
    {
        (mQuest, mClickCallBack) = (quest, click);
        QuestCondition condition = quest.mCondition;
        bool isAdvert = quest.Table.subType == QuestSubType.Advertisement;
        mTitle.SetText(GameTableManager.GetText(quest.GetName()));
        mDesc.SetText(quest.GetDescription());
        mRewardCount.SetText(UIUtils.GetCountComma(quest.GetRewardCount()));
        // The claimed flag is tested first because a claimed quest may still be marked done: done
        // and claimed gives 2, done alone 1, neither 0. The number is the index into mObjects.
        int state = condition.mIsReward ? 2 : condition.mIsDone ? 1 : 0;
        mObjects.ShowGroupArrayObject(state);
        // The button and the badge further down share one condition, done but not yet claimed,
        // which OnRewardClick checks again.
        mRewardButton.SetButtonEnable_image(condition is { mIsDone: true, mIsReward: false }, "button_honey", "button_disabled");
        mGaugeGroup?.SetActiveSelf(!isAdvert);
        mReceive?.Node.SetActiveSelf(!isAdvert);
        mAdViewIcon?.SetActiveSelf(isAdvert);
        mProgress.SetText(UIUtils.GetCountOf(condition.GetCount(), quest.Table.require));
        mSliderValue?.Show(condition.GetPersent());
        mBadge?.SetActiveSelf(condition is { mIsDone: true, mIsReward: false });
        // The item is created once and reused by later calls; without a parent there is none, and
        // the next step is skipped.
        if (mItemParent != null)
            mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(quest.GetRewardIndex(), isShowShadow: true);
    }

    public virtual void OnRewardClick()
    {
        if (mQuest is { mCondition: { mIsDone: true, mIsReward: false } })
            mClickCallBack?.Invoke(mQuest);
    }
}
