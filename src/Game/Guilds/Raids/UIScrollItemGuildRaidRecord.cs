/*
 * Fills one row in the record of who fought a raid boss. SetInfo draws the player's damage and
 * tries and keeps the record, which OnButtonUserDetail reads when the row is tapped.
 */
namespace Game.Guilds.Raids;

/// <summary>What a member did to a boss. A tap tells more about him.</summary>
public sealed class UIScrollItemGuildRaidRecord : Component
{
    public UIPlayerFace mFace = null!;
    public Label mNicknameLabel = null!;
    public Label mHpPercentLabel = null!;
    public Slider mHpBar = null!;
    public Label mTryCountLabgel = null!;
    public Label mRaidPointLabel = null!;
    public Node mLeaderObj = null!;

    private RaidBossLogData mRecordData = new();

    /// <param name="maxDamage">What the strongest did.</param>
    public void SetInfo(RaidBossLogData record, long maxHp, int maxDamage)
    {
        mRecordData = record;
        mFace.Show(record.charId, level: 0);
        mNicknameLabel.Text = record.userName;
        mHpPercentLabel.Text = UIUtils.GetCountPersent(UIGuildRaidRecordPopup.ShareOf(record.damage, maxHp));
        // The bar measures against the hardest hitter, not against the boss's life as the
        // percentage does: 300 damage beside a best of 600 fills half. A best of 0 gives an empty
        // bar instead of a division by zero.
        mHpBar.Value = maxDamage > 0 ? record.damage / (float)maxDamage : 0;
        mTryCountLabgel.Text = $"{record.battlecnt}";
        mRaidPointLabel.Text = UIUtils.GetCountComma(record.damage);
        mLeaderObj.Active = GuildManager.Instance.IsMyGuildLeader(record.userKey);
    }

    public void OnButtonUserDetail() => UIUserInfoPopup.Open(mRecordData.userKey, mRecordData.userName, mRecordData.charId, (short)mRecordData.charlv);
}
