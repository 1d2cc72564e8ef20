/*
 * Runs the guild's raid page: it shows the season's boss with his life and time, lists the other
 * bosses, starts fights, opens fight records and collects rewards. ShowPage draws what
 * GuildManager already holds, then asks the server for the raid list and draws again on the reply.
 * SetUI rebuilds the whole page from GuildManager, while Watch repeats just the part that depends
 * on the clock, once a second. The buttons for the current boss pass his key to the same handlers
 * that the list rows use.
 */
namespace Game.Guilds.Raids;

/// <summary>The season's boss, and those before him who still owe something.</summary>
public sealed class UIWindowGuild_Raid : UIGuildPageBase
{
    private const int TEXT_LEVEL = 1002003;
    private const int TEXT_FOUND_BY = 4803003;
    private const int TEXT_BY_LETTER = 1011030;
    private const int TEXT_CHEERED = 4803004;
    private const int TEXT_QUIET = 4803005;
    private const int TEXT_TOGETHER = 4803011;
    private const int TEXT_GONE = 4803014;
    private const string EMPTY_STRING = "-";

    /// <summary>How the places begin where bosses live.</summary>
    private const string SCENE = "raid_";

    public Sprite mScene = null!;
    public Label mRemainSeasonLabel = null!;
    public Label mBossNameLabel = null!;
    public Label mBossLevelLabel = null!;
    public Label mBossHpLabel = null!;
    public Slider mBossHpBar = null!;

    /// <summary>How long the boss stays.</summary>
    public Label mRemainStartLabel = null!;
    public Node mRemainStartGroup = null!;
    public Label mSummonerLabel = null!;
    public UIRaidBossImageHelper mBossIcon = null!;

    /// <summary>The boss once he is beaten.</summary>
    public Sprite mHappyBoss = null!;

    /// <summary>Whether he was beaten or went by himself, in place of the time that he stays.</summary>
    public UICustomLabel mOutcome = null!;

    /// <summary>The piece that he minds most.</summary>
    public Sprite mWeakIcon = null!;

    /// <summary>The way into the fight, the same without anybody to fight, and the way to the gift.</summary>
    public UICustomToggleObject mStartToggle = null!;
    public Node mRewardButton = null!;
    public Node mRecordButton = null!;

    /// <summary>The other bosses, or in their place somebody who says what to do.</summary>
    public UIListView mListView = null!;
    public Node mQuiet = null!;
    public UICustomLabel mAdvice = null!;

    private List<RaidBossData> mRaidList = [];
    /// <summary>
    /// Key of the boss whose record is being fetched, or 0 when no such request is under way.
    /// OnClickRecord ignores taps while it is set, and OnResponseBossLog needs it to know which
    /// boss the reply is about.
    /// </summary>
    private long mLogBossKey;
    /// <summary>
    /// The visibility that was asked for last. Replies read it when they arrive, so a page that was
    /// left in the meantime stays hidden.
    /// </summary>
    private bool misShow;

    private static GuildManager Guilds => GuildManager.Instance;
    private static RaidBossData? Current => Guilds.GetCurrentRaidData();

    public override bool HasNews => GuildManager.Instance.IsExistRaidBoss() || GuildManager.Instance.IsExistGuildRaidReward();

    public override void ShowPage(bool IsShow)
    {
        misShow = IsShow;
        // Nothing is said about bosses before the server has.
        Node.Active = IsShow && Guilds.GetRaidSeasonBossData() != null;
        if (Node.Active)
            SetUI();
        // Asked for even when the page has just been drawn: the data may have aged, and a page
        // held back for want of a season boss becomes visible through this reply.
        if (IsShow)
            RequestRaidList(shown: null);
    }

    /// <summary>
    /// Without a current boss the key becomes 0, which OnClickRecord turns away.
    /// </summary>
    public void OnClickCurrentRecord() => OnClickRecord(Current?.bossKey ?? 0);
    public void OnClickCurrentReward() => OnClickReward(Current?.bossKey ?? 0);
    public void OnClickRule() => UIManager.Instance.OpenModalWindow<UIGuildRaidRulePopup>();

    public void OnClickStartGame()
    {
        // Checked again at the tap, because the buttons are redrawn just once a second and the
        // boss may have left since.
        if (Current is { } boss && GuildManager.IsStanding(boss))
            UIWindowLobby.mInst?.OnStartRaid(boss.mapid, boss.bossKey);
    }

    /// <summary>Shows who fought a boss.</summary>
    public void OnClickRecord(long bossKey)
    {
        if (mLogBossKey > 0 || bossKey <= 0)
            return;
        mLogBossKey = bossKey;
        WebManager.Instance.RequestRaidBossLog(bossKey, OnResponseBossLog);
    }

    /// <summary>Takes what a boss has left.</summary>
    public void OnClickReward(long bossKey)
    {
        if (Guilds.GetRaidData(bossKey) is not { } boss)
            return;
        WebManager.Instance.RequestRaidReward(bossKey, boss.lv, boss.season, reply =>
        {
            // A reward that was taken before is handled like a success, so that the local state
            // catches up with the server. Any other failure changes nothing.
            if (!reply.success && reply.code != (int)ResponseError.ALREADY_RAID_REWARD)
                return;
            Guilds.SetRewardedRaidBoss(bossKey);
            SetUI();
            if (reply.body is RSRaidRewardPacketBody { received: { } gifts })
                ShowGifts(gifts);
        });
    }

    protected override void OnCreated()
    {
        mListView.OnUpdateItem = (index, row) =>
        {
            // An index beyond the list leaves the row as it is.
            if (mRaidList.IsInOfRange(index))
                row.Get<UIScrollItemGuildMission>()?.SetInfo(mRaidList[index], OnClickRecord, OnClickReward);
        };
        mListView.Init();
    }

    protected override void OnShown() => Run(Watch());

    /// <summary>
    /// Splits the gifts by how they arrive: of three gifts, one with byMail 1, the popup gets the
    /// other two, and a toast tells of the mail when GetMailSendCount is above 0.
    /// </summary>
    private static void ShowGifts(RewardItem[] gifts)
    {
        UIUtils.ShowRewardPopup([.. gifts.Where(gift => gift.byMail == 0)]);
        if (UIUtils.GetMailSendCount(gifts) > 0)
            UIWindowToast.Open(GameTableManager.GetText(TEXT_BY_LETTER), 1);
    }

    /// <summary>
    /// Calls shown last, after any redraw, and also when the page has been hidden since the request
    /// went out.
    /// </summary>
    private void RequestRaidList(Action? shown) => WebManager.Instance.RequestRaidList(_ =>
    {
        Node.Active = misShow;
        if (misShow)
            SetUI();
        shown?.Invoke();
    });

    /// <summary>
    /// Takes the key and resets it before anything can return, so that a failed reply doesn't block
    /// the next request. For the current boss it then compares the logged damage with the known
    /// life: 1000 at most, less fights of 300 and 250, leaves 450. If remainHp still says 600, the
    /// raid list is fetched first and the popup opens with the newer figures. Damage beyond the
    /// boss's life counts as 0 left.
    /// </summary>
    private void OnResponseBossLog(RSCallBackData reply)
    {
        (long bossKey, mLogBossKey) = (mLogBossKey, 0);
        if (reply.body is not RSRaidBossLogPacketBody { raidBossLogs: { } fights } || Guilds.GetRaidData(bossKey) is not { } boss)
            return;
        // Somebody has hit him since the page was filled.
        if (boss == Current && boss.remainHp != Math.Max(0, boss.maxHp - fights.Sum(fight => (long)fight.damage)))
            RequestRaidList(() => Open(Guilds.GetRaidData(bossKey) ?? boss));
        else
            Open(boss);

        void Open(RaidBossData fresh) => UIManager.Instance.OpenModalWindow<UIGuildRaidRecordPopup>()?.SetInfo(fresh, fights);
    }

    private void SetUI()
    {
        // The current boss is left out because the page shows him by himself. Sorting a bool in
        // descending order puts true first, so bosses who still owe something lead, and the rest
        // keep their order since the sort is stable. The list must be replaced before the item
        // count is set, because the row callback looks up mRaidList by index.
        mRaidList = [.. Guilds.GetRaidList().Where(boss => boss != Current).OrderByDescending(GuildManager.IsOwing)];
        mListView.SetItemCount(mRaidList.Count, UIListView.ItemInitType.Reset);
        mQuiet.Active = mRaidList.Count == 0;
        SetSeasonInfoUI(Guilds.GetRaidSeasonBossData());
        SetCurrentBoss();
        UpdateRemainTime();
        AwaitNextSeason();
    }

    /// <summary>
    /// Works without a season too: the name becomes a dash, the boss icon gets id 0 and the
    /// weakness is hidden.
    /// </summary>
    private void SetSeasonInfoUI(RaidBossTable? season)
    {
        mBossNameLabel.Text = season is { } boss ? GameTableManager.GetText(boss.name) : EMPTY_STRING;
        mBossIcon.SetInfo(season?.bossId ?? 0);
        mScene.SetSprite($"{SCENE}{season?.img}");
        BlockData? weak = season is { } hated ? GameTableManager.GetNullableData<BlockData>(hated.attribution) : null;
        // Switches the parent rather than the icon, so whatever else sits beneath it disappears as
        // well.
        mWeakIcon.Node.Parent?.Active = weak != null;
        mWeakIcon.SetSprite(Path.GetFileNameWithoutExtension(weak?.icon));
    }

    private void SetCurrentBoss()
    {
        RaidBossData? boss = Current;
        // A missing boss doesn't match the pattern, so he counts as not beaten and the ordinary
        // icon stays.
        bool isBeaten = boss is { remainHp: 0 };
        mBossIcon.Node.Active = !isBeaten;
        mHappyBoss.Node.Active = isBeaten;
        if (isBeaten)
            mHappyBoss.SetSprite(UIScrollItemGuildMission.PictureOf(boss!));
        mBossLevelLabel.Text = UIUtils.StringFormat(TEXT_LEVEL, boss == null ? EMPTY_STRING : boss.lv);
        mSummonerLabel.Text = boss is { summoner.Length: > 0 } ? UIUtils.StringFormat(TEXT_FOUND_BY, boss.summoner) : "";
        UIScrollItemGuildMission.ShowLife(boss, mBossHpLabel, mBossHpBar);
        mRecordButton.Active = boss != null;
    }

    private void AwaitNextSeason()
    {
        // SetUI comes here on every redraw, so the earlier timer is called off first; otherwise
        // each redraw would add one more request.
        CallOff(nameof(AwaitNextSeason));
        // With 60 seconds left, the list is fetched after 60 plus ServerClock.MOST_AHEAD seconds,
        // and the redraw on that reply sets the next timer. At 0 or less no timer is set.
        if (Guilds.GetRaidSeasonRemainSeconds() is > 0 and var left)
            After(left + ServerClock.MOST_AHEAD, () => RequestRaidList(shown: null), nameof(AwaitNextSeason), Clock.Wall);
    }

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            UpdateRemainTime();
            yield return Wait.Seconds(1, Clock.Wall);
        }
    }

    /// <summary>
    /// Draws one of three cases. A standing boss shows his remaining time; one who no longer stands
    /// shows an outcome instead, cheered at 0 life and gone otherwise; without a boss both are
    /// hidden. It runs every second, so the change from one case to the next needs no reply from
    /// the server.
    /// </summary>
    private void UpdateRemainTime()
    {
        RaidBossData? boss = Current;
        bool isStanding = boss != null && GuildManager.IsStanding(boss);
        bool isOwing = boss != null && GuildManager.IsOwing(boss);
        mRemainSeasonLabel.Text = UIUtils.GetRemainTime(Guilds.GetRaidSeasonRemainSeconds(), oneLine: true);
        mRemainStartGroup.Active = isStanding;
        mRemainStartLabel.Text = isStanding
            ? UIUtils.GetRemainTimeChallenge(boss!.expire - UserManager.Instance.GetCurrentServerTimeLong())
            : EMPTY_STRING;
        mOutcome.Node.Active = boss != null && !isStanding;
        mOutcome.mStringKey = boss is { remainHp: 0 } ? TEXT_CHEERED : TEXT_GONE;
        mAdvice.mStringKey = isStanding ? TEXT_TOGETHER : TEXT_QUIET;
        mRewardButton.Active = isOwing;
        // The reward takes the place of the start button, so both of its looks are switched off
        // while something is owed.
        if (isOwing)
            mStartToggle.SetDisableAll();
        else
            mStartToggle.SetToggleActive(isStanding);
    }
}
