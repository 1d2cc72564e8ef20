/*
 * Shows one boss and a list of the fights against it. SetInfo stores the boss and a sorted copy of
 * the fights, fills the labels and then sets the row count; the callback from OnCreated reads
 * those two fields to fill each row. The boss's picture and life bar come from helpers in
 * UIScrollItemGuildMission.
 */
namespace Game.Guilds.Raids;

/// <summary>Who hit a boss how hard.</summary>
[Window(30088)]
public sealed class UIGuildRaidRecordPopup : UIClosableWindow
{
    private const int TEXT_LEVEL = 1002003;
    private const int TEXT_FOUND_BY = 4803003;
    private const int TEXT_HAVE_FOUGHT = 4803007;
    private const int PERCENT = 100;

    public Sprite mBossIcon = null!;
    public Label mBossNameLabel = null!;
    public Label mBossLevelLabel = null!;
    public Label mBossRemainHpRatioLabel = null!;
    public Label mBossHpLabel = null!;
    public Slider mBossHpBar = null!;
    public Label mSommonerLabel = null!;
    public Label mJoinMemberCountLabel = null!;
    public UIListView mListView = null!;

    private List<RaidBossLogData> mRecordList = [];
    private RaidBossData mRaidData = new();

    /// <summary>The share of a whole that players read, at most all of it.</summary>
    public static int ShareOf(long part, long whole) => whole <= 0 ? 0 : (int)Math.Min(PERCENT, part * PERCENT / whole);

    public void SetInfo(RaidBossData raidData, List<RaidBossLogData> recrodList)
    {
        mRaidData = raidData;
        // The hardest hit must come first, since the row callback passes the first entry's damage
        // to each row as the highest. Sorting into a new list leaves the caller's order alone.
        mRecordList = [.. recrodList.OrderByDescending(fight => fight.damage)];
        RaidBossTable? boss = GameTableManager.Instance.GetRaidBossTableByBossId(raidData.bossId);
        mBossIcon.SetSprite(UIScrollItemGuildMission.PictureOf(raidData));
        mBossNameLabel.Text = boss is { } row ? GameTableManager.GetText(row.name) : "";
        mBossLevelLabel.Text = UIUtils.StringFormat(TEXT_LEVEL, raidData.lv);
        mSommonerLabel.Text = raidData.summoner == "" ? "" : UIUtils.StringFormat(TEXT_FOUND_BY, raidData.summoner);
        UIScrollItemGuildMission.ShowLife(raidData, mBossHpLabel, mBossHpBar);
        // Whole-number division drops the fraction, so a boss with 1 of 300 left reads as 0
        // percent though it still lives.
        mBossRemainHpRatioLabel.Text = UIUtils.GetCountPersent(ShareOf(raidData.remainHp, raidData.maxHp));
        // Some who have fought may have left since.
        int members = Math.Max(mRecordList.Count, GuildManager.Instance.GetMyGuildMemberCount());
        // With 12 fights and 10 members this reads 12 of 12, never more fighters than members.
        mJoinMemberCountLabel.Text = UIUtils.StringFormat(TEXT_HAVE_FOUGHT, mRecordList.Count, members);
        // Comes after both fields are set, because the rows are filled from them.
        mListView.SetItemCount(mRecordList.Count, UIListView.ItemInitType.Reset);
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        mListView.OnUpdateItem = (index, row) =>
        {
            // An index in range also proves that the list isn't empty, so taking its first entry
            // can't fail.
            if (mRecordList.IsInOfRange(index))
                row.Get<UIScrollItemGuildRaidRecord>()?.SetInfo(mRecordList[index], mRaidData.maxHp, mRecordList[0].damage);
        };
        mListView.Init();
    }
}
