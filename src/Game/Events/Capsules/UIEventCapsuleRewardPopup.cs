/*
 * Lists the capsules with their gifts, marks those opened, and hands the rest to the window of
 * chances. SetItemInfo has to run after opening, as it fills both the slots and mLeft, which
 * OnGachaProbability passes on.
 */
namespace Game.Events.Capsules;

/// <summary>What the six capsules hold, and which were opened today.</summary>
[Window(30066)]
public sealed class UIEventCapsuleRewardPopup : UIClosableWindow
{
    public UIEventCapsuleContent[] mItems = [];
    public Node mSpriteButton = null!;

    /// <summary>
    /// Empty until SetItemInfo runs. With two of six capsules opened it holds four entries, each
    /// with a probability of 1.
    /// </summary>
    private List<GachaTable> mLeft = [];

    public void SetItemInfo(EventData? own)
    {
        // Sorted so that slot i meets capsule FIRST + i, which relies on indices that run on from
        // 1001 without a gap.
        EventCapsuleTable[] capsules = [.. GameTableManager.Instance.Rows<EventCapsuleTable>().OrderBy(row => row.index)];
        for (int i = 0; i < mItems.Length; i++)
        {
            mItems[i].Node.Active = i < capsules.Length;
            if (i < capsules.Length)
                mItems[i].SetInfo(capsules[i], own.HasOpened(CapsuleRecord.FIRST + i));
        }
        // Each that is left is as likely as the others.
        mLeft = [.. capsules.Where(capsule => !own.HasOpened(capsule.index))
            .Select(capsule => new GachaTable { index = capsule.index, itemId = capsule.itemId, count = capsule.itemCount, probability = 1 })];
        mSpriteButton.Active = UITermsOfServicePopup.IsKor();
    }

    public void OnGachaProbability() => UIManager.Instance.OpenModalWindow<UIGachaProbabilityPopup>()?.ShowDraws(mLeft);
}

/// <summary>A capsule and what it holds.</summary>
public sealed class UIEventCapsuleContent : Component
{
    public Node mItemParent = null!;
    public Label mCountLabel = null!;
    public Sprite mCapsule = null!;

    /// <summary>Seen when it has been opened.</summary>
    public Node mCheckMark = null!;

    private UIStandardItem? mStandardItem;

    public void SetInfo(EventCapsuleTable capsule, bool isOpened)
    {
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(capsule.itemId, isShowShadow: true);
        mCountLabel.Text = UIUtils.GetCountComma(capsule.itemCount);
        // The open picture has the closed one's name with "_open" added, so each capsuleImg needs
        // both.
        mCapsule.SetSprite(isOpened ? $"{capsule.capsuleImg}_open" : capsule.capsuleImg, snap: true);
        mCheckMark.Active = isOpened;
    }
}
