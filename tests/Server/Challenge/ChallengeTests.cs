using Bench;

namespace Tests.Server.Challenge;

public class ChallengeTests : TownTest
{
    private const int WEEK = 7 * 24 * 3600;

    [Fact]
    public void StepsAreWonInTheirOrderAndRankedForAWeek()
    {
        Visitor fern = new Visitor(world).SignIn();
        var before = Lobby(fern);
        Assert.Equal((0, 0), (before.finalStep, before.rank));
        Assert.InRange(before.season - clock.Now.ToUnixTimeSeconds(), 1, WEEK);
        Assert.Equal(3017, (int)fern.CodeOf("api/stage/start", Start(StageAt(before, 1))));

        RewardItem[] gifts = Play(fern, StageAt(before, 0));
        Assert.Contains(gifts, it => it.itemId == 1998);
        Play(fern, StageAt(before, 1));
        var after = Lobby(fern);
        Assert.Equal((2, 20), (after.finalStep, after.trophy));
        Assert.Contains(
            fern.Ask<RSChallengeMyRankPacketBody>("api/challenge/myrank").myRank, it => it.rank == after.rank && it.trophy == after.trophy);

        clock.Pass(WEEK);
        Assert.InRange(fern.SignIn().Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).challengeRank, 1, 769);
        Assert.Equal((0, 0, 20), (Lobby(fern).lastRank, Lobby(fern).finalStep, Lobby(fern).lastScore));
    }

    [Fact]
    public void OfTwoWithAsManyStepsTheQuickerOneLeads()
    {
        Visitor fern = new Visitor(world).SignIn();
        clock.Now = DateTimeOffset.FromUnixTimeSeconds(Lobby(fern).season);
        Play(fern.SignIn(), StageAt(Lobby(fern), 0));
        clock.Pass(WEEK / 2);
        int place = Lobby(fern.SignIn()).rank;
        var near = fern.Ask<RSChallengeMyRankPacketBody>("api/challenge/myrank").myRank;
        Assert.All(near, it => Assert.Equal(it.rank < place, it.trophy > 10));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(10, 101)]
    [InlineData(60, 0)]
    public void NobodyIsBelievedToWinLikeThat(int seconds, short moves)
    {
        Visitor fern = new Visitor(world).SignIn();
        short stage = StageAt(Lobby(fern), 0);
        fern.Ask<PacketBody>("api/stage/start", Start(stage));
        clock.Pass(seconds);
        Assert.Empty(fern.Ask<RSStageEndPacketBody>("api/stage/end", End(stage, moves)).received);
        Assert.Equal(0, Lobby(fern).finalStep);
    }

    [Fact]
    public void AWinAfterTheSeasonOnlyGivesBackItsHeart()
    {
        Visitor fern = new Visitor(world).SignIn();
        var season = Lobby(fern);
        short stage = StageAt(season, 0);
        clock.Now = DateTimeOffset.FromUnixTimeSeconds(season.season - 30);
        fern.SignIn().Ask<PacketBody>("api/stage/start", Start(stage));
        clock.Pass(60);
        Assert.Equal([5], fern.Ask<RSStageEndPacketBody>("api/stage/end", End(stage)).received.Select(it => it.itemId));
        Assert.Equal(0, Lobby(fern).finalStep);
    }

    [Fact]
    public void WhoIsFarBehindIsToldWhoIsNextToHim()
    {
        const int PLAYERS = 102;
        Visitor last = new(world);
        for (int i = 0; i < PLAYERS; i++)
        {
            last = new Visitor(world, $"device {i}").SignIn();
            Play(last, StageAt(Lobby(last), 0));
        }
        var near = last.Ask<RSChallengeMyRankPacketBody>("api/challenge/myrank").myRank;
        Assert.Equal(Enumerable.Range(Lobby(last).rank - 5, 6), near.Select(it => it.rank));
    }

    /// <summary>Who has won the whole road plays on here, and his guild wants to have something of it.</summary>
    [Fact]
    public void BringsBossesToTheGuild()
    {
        const int MOST_PLAYS = 150, A_PLAY = 8 * 3600;
        Visitor fern = new Visitor(world).SignIn();
        fern.Ask<PacketBody>("api/department/create", new RQGuildCreatePacketBody { name = "Two", badge = 1 });
        for (int i = 0; i < MOST_PLAYS && fern.Ask<RSRaidListPacketBody>("api/raid/list").raidbosss.Count == 0; i++)
        {
            clock.Pass(A_PLAY);
            var season = Lobby(fern.SignIn());
            Play(fern, StageAt(season, season.finalStep));
        }
        Assert.NotEmpty(fern.Ask<RSRaidListPacketBody>("api/raid/list").raidbosss);
    }

    private RewardItem[] Play(Visitor visitor, short stage)
    {
        visitor.Ask<PacketBody>("api/stage/start", Start(stage));
        clock.Pass(30);
        return visitor.Ask<RSStageEndPacketBody>("api/stage/end", End(stage)).received;
    }

    private static RSChallengeLobbyPacketBody Lobby(Visitor visitor) => visitor.Ask<RSChallengeLobbyPacketBody>("api/challenge/lobby");

    private static short StageAt(RSChallengeLobbyPacketBody lobby, int step) => (short)Tables.GetChallengeStageIndex(lobby.challengeIdx, step);

    private static RQBStageStartPacketBody Start(short stage) => new() { stageId = stage, mode = (short)StageModeType.Challenge };

    private static RQStageEndPacketBody End(short stage, short moves = 20) =>
        new() { stageId = stage, mode = (short)StageModeType.Challenge, result = 1, starScore = 999_999, moveCnt = moves };
}
