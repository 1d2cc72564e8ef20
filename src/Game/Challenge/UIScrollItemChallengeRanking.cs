namespace Game.Challenge;

/// <summary>A place in the challenge's ranking: who has it, and what it earns.</summary>
public sealed class UIScrollItemChallengeRanking : Component
{
    /// <summary>For the first three, and for all others.</summary>
    public Node[] mRankObjs = [];
    public Label? mRankLabel;
    public Label? mNameLabel;
    public Label? mTrophyLabel;
    public Sprite? mCharacterIcon;
    public Sprite? mCharacterSlot;
    public Sprite? mRewardIcon;
    public Label? mRewardCount;

    /// <summary>Shows what a place earns; nothing for whoever has none.</summary>
    public static void ShowReward(int rank, Sprite? icon, Label? count)
    {
        ChallengeRankingRward? reward = GameTableManager.Instance.FindRankingReward(rank);
        ItemTable? item = reward is { } row ? GameTableManager.GetNullableData<ItemTable>(row.rewardId) : null;
        count.SetText(reward is { } prize ? UIUtils.GetCountComma(prize.rewardCount) : "");
        icon.SetActiveSelf(item != null);
        icon.SetSprite(item?.icon);
    }

    public void SetInfo(int rank, int trophy, int avatar, string? name)
    {
        mNameLabel.SetText(name ?? "");
        mTrophyLabel.SetText(UIUtils.GetCountComma(trophy));
        mRankObjs.ShowGroupArrayObject(Math.Min(rank, mRankObjs.Length) - 1);
        mRankLabel.SetText(rank < mRankObjs.Length ? "" : UIUtils.GetCountComma(rank));
        UIUtils.SetAvatarIcon(avatar, mCharacterIcon, mCharacterSlot);
        ShowReward(rank, mRewardIcon, mRewardCount);
    }
}
