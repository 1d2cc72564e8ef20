/*
 * Shows one boss in a list and passes clicks on to the callbacks given to SetInfo, together with
 * that boss's key. PictureOf and ShowLife are static so that UIGuildRaidRecordPopup draws a boss
 * by the same rules.
 */
namespace Game.Guilds.Raids;

/// <summary>A boss of the guild that isn't the newest.</summary>
public sealed class UIScrollItemGuildMission : Component
{
    private const int TEXT_LEVEL = 1002003;
    private const int TEXT_FOUND_BY = 4803003;
    private const string HAPPY = "_happy";

    public Sprite mBossIcon = null!;
    public Label mLevelLabel = null!;
    public Label mSummonerLabel = null!;
    public Label mHpLabel = null!;
    public Slider mHpBar = null!;
    public Node mRewardButton = null!;

    /// <summary>
    /// The bossKey that both click handlers hand back, not the bossId by which the table row is
    /// found.
    /// </summary>
    private long boss;
    private Action<long>? mOnClickRecrod;
    private Action<long>? mOnClickReward;

    /// <summary>Whoever was beaten is happy.</summary>
    public static string PictureOf(RaidBossData boss) => GameTableManager.Instance.GetRaidBossTableByBossId(boss.bossId) is { } row
        ? row.img + (boss.remainHp > 0 ? "" : HAPPY)
        : "";

    /// <summary>Shows how much of its life a boss has left.</summary>
    public static void ShowLife(RaidBossData? boss, Label count, Slider bar)
    {
        count.Text = boss == null ? "-" : UIUtils.GetCountOf(boss.remainHp, boss.maxHp);
        // The cast keeps the fraction: 30 of 100 gives 0.3, where whole numbers would give 0. No
        // boss or a maxHp of 0 leaves the bar empty instead of dividing by zero.
        bar.Value = boss is { maxHp: > 0 } ? Math.Min(1, boss.remainHp / (float)boss.maxHp) : 0;
    }

    public void SetInfo(RaidBossData raidData, Action<long> record, Action<long> reward)
    {
        (boss, mOnClickRecrod, mOnClickReward) = (raidData.bossKey, record, reward);
        mBossIcon.SetSprite(PictureOf(raidData));
        mLevelLabel.Text = UIUtils.StringFormat(TEXT_LEVEL, raidData.lv);
        mSummonerLabel.Text = raidData.summoner == "" ? "" : UIUtils.StringFormat(TEXT_FOUND_BY, raidData.summoner);
        ShowLife(raidData, mHpLabel, mHpBar);
        mRewardButton.Active = GuildManager.IsOwing(raidData);
    }

    /// <summary>
    /// Does nothing until SetInfo has supplied the callback.
    /// </summary>
    public void OnClickRecord() => mOnClickRecrod?.Invoke(boss);
    public void OnClickReward() => mOnClickReward?.Invoke(boss);
}
