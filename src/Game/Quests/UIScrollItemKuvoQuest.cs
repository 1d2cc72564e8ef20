/*
 * Fills one row of the club's task list and hands a click on its reward back to the list's owner.
 * SetInfo keeps the wrapping and not a copy of its state, so OnRewardClick judges by the state at
 * the moment of the click.
 */
using static Game.Quests.UIWindowKuvoQuest;

namespace Game.Quests;

/// <summary>A task of the partner club with the points that it brings.</summary>
public class UIScrollItemKuvoQuest : Component
{
    public Label? mDesc;
    public Sprite? mQuestIcon;

    /// <summary>What is seen by <see cref="KuvoQuestState"/>.</summary>
    public Node[] mObjects = [];
    public Sprite[] mQuestRewardIcon = [];
    public Label[] mRewardCount = [];

    private KuvoQuestWrapping? mQuestWrapping;
    private Action<KuvoQuestWrapping>? mClickCallBack;

    public virtual void SetInfo(KuvoQuestWrapping wrapping, Action<KuvoQuestWrapping> action)
    {
        (mQuestWrapping, mClickCallBack) = (wrapping, action);
        KuvoQuestTable quest = wrapping.mQuest;
        // The enum value is the index, so mObjects must be ordered COMPLETE, NONE, REWARDED.
        mObjects.ShowGroupArrayObject((int)wrapping.state);
        // Only the KUVO_fortune text has a place for the required number.
        mDesc.SetText(quest.subType == QuestSubType.KUVO_fortune ? UIUtils.StringFormat(quest.desc, quest.require) : GameTableManager.GetText(quest.desc));
        mQuestIcon.SetSprite(quest.image);
        // A reward without an item row gives a null icon name.
        foreach (Sprite icon in mQuestRewardIcon)
            icon.SetSprite(GameTableManager.GetNullableData<ItemTable>(quest.rewardId)?.icon);
        foreach (Label count in mRewardCount)
            count.SetText(UIUtils.GetCountComma(quest.rewardCount));
    }

    public virtual void OnRewardClick()
    {
        if (mQuestWrapping is { state: KuvoQuestState.COMPLETE } quest)
            mClickCallBack?.Invoke(quest);
    }
}
