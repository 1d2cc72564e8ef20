namespace Game.Challenge;

/// <summary>The prize for the player's place in the last season.</summary>
[Window(30083)]
public sealed class UIChallengeRewardPopup : UINoticeWindow
{
    private const int TEXT_PLACE = 1200050;

    /// <summary>With a place, and for all who come after the last prize of their own.</summary>
    public Node[] mRewardGroup = [];
    public Label? mTitle;
    public Label? mCount;
    public Node mItemParent = null!;

    private UIStandardItem? mStandardItem;

    public override void SetInfo(IUIInfoData? data)
    {
        int rank = UserManager.Instance.GetChallengeLastRank();
        mRewardGroup.ShowGroupArrayObject(rank > GameTableManager.Instance.GetRankingReardList().Count ? 1 : 0);
        mTitle.SetText(UIUtils.StringFormat(TEXT_PLACE, rank));
        ChallengeRankingRward reward = GameTableManager.Instance.FindRankingReward(rank) ?? default;
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(reward.rewardId, isShowShadow: true);
        mCount.SetText(UIUtils.GetCountComma(reward.rewardCount));
        base.SetInfo(data);
        // It is shown once.
        UserManager.Instance.SetChallengeLastRank(0);
    }

    public void OnConfirm() => Close();

    public override bool IsKeyEscapeExcute() => true;
}
