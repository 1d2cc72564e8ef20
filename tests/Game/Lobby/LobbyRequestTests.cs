/*
 * Checks what RequestUserLobby writes into UserManager, with a fake server whose Answer must be
 * set before the request; stepping the app then delivers the reply.
 */
using Tests.Game.Net;

namespace Tests.Game.Lobby;

public sealed class LobbyRequestTests : ServerTest
{
    [Fact]
    public void AStageOfWhichNothingIsSaidHasAllItsStars()
    {
        server.Answer = (_, _) => FakeServer.Reply(new RSUserLobbyPacketBody
        {
            finalStage = 10005, clearedStages = [new StageCleared { stageId = 10003, grade = 2 }], mailCount = 4, time = 5_000_000,
        });

        Web.RequestUserLobby(Note);
        app.Step(20);

        UserManager user = UserManager.Instance;
        // Only 10003 is listed, with grade 2; the other stages up to finalStage 10005 get 3, and
        // the best stage becomes 10006.
        Assert.Equal([3, 3, 2, 3, 3], Enumerable.Range(10001, 5).Select(stage => (int)user.GetClearStage(stage)!.mGrade));
        Assert.Equal((4, 10006, 5_000_000L), (user.GetMailTotalCount(), user.GetBestStageNormal(), user.GetCurrentServerTimeLong()));
    }

    [Fact]
    public void WithoutAnAnswerNothingChanges()
    {
        server.Answer = (_, _) => null;
        UserManager.Instance.SetMailTotalCount(3);
        Web.RequestUserLobby(Note);
        app.Step(20);
        Assert.Equal(("-1 False", 3), (ends.Single(), UserManager.Instance.GetMailTotalCount()));
    }
}
