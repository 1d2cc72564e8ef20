/*
 * Prepares guild raid data and opens the windows that show it. RaidScene's Open fills GuildManager
 * with a guild and three bosses, and the two scenes derived from it call that first and then open
 * the guild window or the damage record. RaiderScene stands apart: it opens a stage result whose
 * own data announces a new boss. The Steps methods then check what the windows show.
 */
using Shared.Packets;

namespace Scenes;

/// <summary>The bosses of a guild: one to fight, and two who came before him.</summary>
public abstract class RaidScene : StageWindowScene
{
    private const short BEATEN = 1;

    /// <summary>
    /// Asks for the server time at each use, so times built from it stay relative to the moment the
    /// scene opens.
    /// </summary>
    protected static long Now => UserManager.Instance.GetCurrentServerTimeLong();

    protected override void Open()
    {
        GuildManager.Instance.SetMyGuildData(new GuildData { id = 1, name = "Oak Club", badge = 1, memberCnt = 20 }, GuildManager.GuildJoinState.JOINED);
        // One boss is still open, with health left and an expiry ahead; the other two carry the
        // result BEATEN. Only the middle one has part set.
        GuildManager.Instance.SetRaidInfo(8102, Now + 400_000,
        [
            new RaidBossData { bossKey = 3, bossId = 8102, lv = 14, remainHp = 3120, created = Now - 100, expire = Now + 11_500, summoner = "Pebblekin" },
            new RaidBossData { bossKey = 2, bossId = 8102, lv = 13, created = Now - 90_000, result = BEATEN, part = true, summoner = "Olwen" },
            new RaidBossData { bossKey = 1, bossId = 8101, lv = 12, created = Now - 200_000, result = BEATEN, summoner = "Old Gravel" },
        ]);
    }
}

/// <summary>The page of the guild's window.</summary>
public sealed class RaidPageScene : RaidScene
{
    private UIWindowGuild window = null!;

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(0.6f);
        // Closes the network error popup if one has appeared; without one the step does nothing.
        yield return Do("nobody answers here", () => UIManager.Instance.FindUIWindow<UINetworkErrorPopup>(active: true)?.InActive());
        yield return Check("he can be fought", () => window.Node.FindDeep("fight") is { ActiveInTree: true });
        yield return Check("somebody has left a gift", () => window.Node.GetAll<UIScrollItemGuildMission>().Any(row => row.mRewardButton.Active));
        // Changes the raid data held by the manager, not a copy for the window, so the open page
        // has to notice the expiry by itself.
        yield return Do("his time is over", () => GuildManager.Instance.GetCurrentRaidData()!.expire = Now);
        yield return Wait(1.2f);
        // The patterns also need both nodes to exist, so a missing "fight" node fails the check
        // instead of passing for a hidden one.
        yield return Check("the page says that he has gone", () =>
            window.Node.FindDeep("fight") is { ActiveInTree: false } && window.Node.FindDeep("outcome") is { ActiveInTree: true });
    }

    protected override void Open()
    {
        base.Open();
        // The tab to open travels as a plain integer in the window's info data.
        window = UIManager.Instance.OpenModalWindow<UIWindowGuild>(new UIIntInfoData { mIntVal = (int)UIWindowGuild.GuildTab.GUILDRAID })!;
    }
}

/// <summary>Who hit him how hard.</summary>
public sealed class RaidRecordScene : RaidScene
{
    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(0.6f);
        // Looks at the topmost window, so the check also fails if something else covers the popup.
        yield return Check("it is open", () => UIManager.Instance.GetTopUI() is UIGuildRaidRecordPopup);
    }

    protected override void Open()
    {
        // Must come first, because the current raid passed to the popup below is set there.
        base.Open();
        string[] names = ["Thistle Ann", "Olwen", "Marzipan", "Old Gravel", "Lily Hops", "Patch"];
        // Integer division makes the damage fall from row to row: 760, 380, 253, 190, 152, 126.
        // The battle counts go down in pairs: 4, 4, 3, 3, 2, 2.
        UIManager.Instance.OpenModalWindow<UIGuildRaidRecordPopup>()!.SetInfo(
            GuildManager.Instance.GetCurrentRaidData()!, [.. names.Select((name, i) => new RaidBossLogData { userKey = i, userName = name, charId = 100 + i * 10, charlv = 3, damage = 760 / (i + 1), battlecnt = 4 - i / 2 })]);
    }
}

/// <summary>A won stage has called up a boss.</summary>
public sealed class RaiderScene : StageWindowScene
{
    private UIWindowGameResult window = null!;

    public override IEnumerable<SceneStep> Steps()
    {
        // Gives the result window 4.5 seconds before the boss is looked for.
        yield return Wait(4.5f);
        yield return Check("he introduces himself", () => window.mRaidBoss is { Node.ActiveInTree: true });
    }

    /// <summary>
    /// The boss comes from the result data alone, so no guild or raid is set up here. The window is
    /// kept for the check in Steps.
    /// </summary>
    protected override void Open() => window = UIManager.Instance.OpenModalWindow<UIWindowGameResult>(new UIGameReultData
    {
        mResult = 1, mGrade = 3, mStageId = 10022, mEventRate = 1, mScore = 128450, mIsSpawnRaidBoss = true, mNewBossId = 8102, mNewBossLevel = 12,
        received = [new RewardItem { itemId = (int)GoodsType.Gold, quantity = 250 }],
    })!;
}
