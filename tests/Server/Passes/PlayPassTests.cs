using Bench;

namespace Tests.Server.Passes;

public class PlayPassTests : TownTest
{
    /// <summary>The first stage that brings medals.</summary>
    private const short STAGE = 10012;

    [Fact]
    public void NewStagesBringMedalsAndDefeatsCostThem()
    {
        Visitor fern = new Visitor(world).SignIn([.. Enumerable.Range(GameTables.FIRST_STAGE, STAGE - GameTables.FIRST_STAGE).Select(stage => new StageLocalData
        {
            type = StageLocalData.END, stageId = (short)stage, endData = new StageEndData { result = 1 },
        })]);
        Assert.Equal((STAGE, 0), Next(fern));
        Play(fern, STAGE, result: 0);
        Assert.Equal((STAGE, 1), Next(fern));
        Assert.Equal(2, Play(fern, STAGE, result: 1).rewardMedal);
        Assert.Equal(0, Play(fern, STAGE, result: 1).rewardMedal);
        Assert.Equal(3, Play(fern, STAGE + 1, result: 1).rewardMedal);

        short first = Tables.GetPlayPassTable(clock.Now.Month)![0].index;
        Assert.Single(fern.Ask<RSUserPlayPassRewardPacketBody>("api/event/playpass/reward", new RQUserPlayPassRewardPacketBody { index = first }).received);
        Assert.Equal(ResponseError.EVENT_NOT_COMPLETED,
            fern.CodeOf("api/event/playpass/reward", new RQUserPlayPassRewardPacketBody { index = (short)(first + 1) }));
        clock.Pass(31 * 24 * 3600);
        Assert.Equal(0, fern.SignIn().Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).totalPlayPass);
    }

    private static (short, int) Next(Visitor visitor)
    {
        PlayPassStageData next = visitor.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).normalPlayPass[0];
        return (next.id, next.cnt);
    }

    private static RSStageEndPacketBody Play(Visitor visitor, int stage, short result)
    {
        visitor.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = (short)stage });
        return visitor.Ask<RSStageEndPacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = (short)stage, result = result });
    }
}
