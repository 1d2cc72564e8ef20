using Bench;

namespace Tests.Server.Guilds;

/// <summary>Two players with real games, who share a guild and its boss in a town on this machine.</summary>
public sealed class RaidTogetherTests : IDisposable
{
    private const string GUILD = "Two Umbrellas";
    private const int MOST_PLAYS = 10;

    /// <summary>What others leave of the boss.</summary>
    private const int REST = 20;

    /// <summary>The town doesn't believe in plays that take no time.</summary>
    private static readonly TimeSpan Play = TimeSpan.FromSeconds(5);

    private readonly string folder = Directory.CreateTempSubdirectory("together-").FullName;

    private static RaidBossData Boss => GuildManager.Instance.GetCurrentRaidData()!;

    [Fact]
    public void TwoBeatABossAndBothAreThanked()
    {
        using HostProgram town = new(folder, "--no-townsfolk");
        FindBoss(town);
        using Guest fern = new(town), moss = new(town);
        fern.Do(walk => GuildWays.Join(walk, GUILD));
        moss.Do(walk => GuildWays.Join(walk, GUILD));

        Fight(fern, walk => walk.RunOut());
        for (int plays = 0; moss.Do(_ => Boss.remainHp) > 0 && plays < MOST_PLAYS; plays++)
            Fight(moss, walk => walk.Win());

        moss.Do(TakePrize);
        // Fern hears of it when she looks.
        fern.Do(walk => TakePrize(LookAgain(walk)));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private static void Fight(Guest guest, Func<Walk, Walk> play) => guest.Do(walk =>
    {
        walk.Press<UIWindowGuild>("fight").Press<UIWindowStageReady>("starts").See<UIWindowStageScreen>();
        Thread.Sleep(Play);
        play(walk).Press<UIWindowGameResult>("guild");
        LookAgain(walk);
    });

    /// <summary>The boss may have changed since the page was opened.</summary>
    private static Walk LookAgain(Walk walk)
    {
        walk.Press<UIWindowGuild>("tabs/mine").Press<UIWindowGuild>("tabs/raid");
        return walk.Await(() => WebManager.Instance.HasAnswers, "news of the boss").See<UIWindowGuild>();
    }

    private static void TakePrize(Walk walk) => walk
        .Press<UIWindowGuild>("front/prize")
        .Press<UIRewardSinglePopUp>("thanks")
        .See<UIWindowGuild>()
        .Await(() => Boss.rewarded, "a prize that was taken");

    /// <summary>Others have founded the guild, and win stages until they meet somebody.</summary>
    private static void FindBoss(HostProgram town)
    {
        const int MEMBERS = 28, HEARTS = 5;
        const short STAGE = GameTables.FIRST_STAGE;
        long guild = 0;
        for (int i = 0; i < MEMBERS; i++)
        {
            Visitor member = town.Admit($"member {i}").SignIn();
            if (i == 0)
                guild = member.Ask<RSGuildCreatePacketBody>("api/department/create", new RQGuildCreatePacketBody { name = GUILD, badge = 1 }).departmentId;
            else
                member.Ask<PacketBody>("api/department/request", new RQGuildRequestPacketBody { id = guild });
            for (int heart = 0; heart < HEARTS; heart++)
            {
                member.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = STAGE });
                if (member.Ask<RSStageEndPacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = STAGE, result = 1, moveCnt = 10 }).newBossKey == 0)
                    continue;
                Weaken(member, member.Ask<RSRaidListPacketBody>("api/raid/list").raidbosss[0]);
                return;
            }
        }
        throw new InvalidOperationException("No boss turned up.");
    }

    private static void Weaken(Visitor member, RaidBossData boss)
    {
        (short stage, short mode) = ((short)boss.mapid, (short)StageModeType.Raid);
        member.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = stage, mode = mode, bossKey = boss.bossKey });
        Thread.Sleep(Play);
        member.Ask<PacketBody>("api/stage/end", new RQStageEndPacketBody
        { stageId = stage, mode = mode, result = 1, moveCnt = 20, totalDmg = (int)boss.maxHp - REST });
    }
}
