/*
 * Checks account requests against a fake server: comparing two account searches, refusing requests
 * without an id, and what is kept of a login. A test sets server.Answer, sends a request through
 * Web with Note as its callback, and steps the app so that the reply can arrive.
 */
using Tests.Game.Net;

namespace Tests.Game.Account;

public sealed class AccountRequestTests : ServerTest
{
    /// <summary>Nobody is asked a second time whether he wants the town that he has just seen.</summary>
    [Theory]
    [InlineData("1005 1005", true)]
    [InlineData("1013 1013", true)]
    [InlineData("1005 1013", false)]
    [InlineData("0 1005", false)]
    [InlineData("Fern Fern", true)]
    [InlineData("Fern Moss", false)]
    [InlineData("Fern", false)]
    public void TheSameAnswerTwiceIsKnown(string answers, bool isSame)
    {
        // A number becomes a reply with that code, any other word a found town with that name and
        // id. One answer alone has nothing to match.
        foreach (string answer in answers.Split(' '))
        {
            server.Answer = (_, _) => int.TryParse(answer, out int code)
                ? FakeServer.Reply(code: code)
                : FakeServer.Reply(new RSFindLoginPacketBody { name = answer, lv = 3, uid = answer });
            Web.RequestAccountFind(Note);
            app.Step(20);
        }
        Assert.Equal(isSame, Web.IsSameWithFirstAccountFind());
        Web.InitPrevAccountFind();
        Assert.False(Web.IsSameWithFirstAccountFind());
    }

    [Fact]
    public void WithoutAnIdNothingIsAsked()
    {
        Web.RequestAccountFind(Note, LoginType.GooglePlay, uid: "");
        Web.RequestUserRecover(LoginType.None, "fern", Note);
        // Both end before any step, without reaching the server: one has an empty id, the other no
        // login type.
        Assert.Equal(["-100000116 False", "-100000116 False"], ends);
        Assert.Empty(server.Calls);
    }

    [Fact]
    public void ALoginIsKeptUntilOneFails()
    {
        server.Answer = (_, _) => FakeServer.Reply(new RSLoginPacketBody { userKey = 12, pid = "fern-1", memo = "Hello", pushAgreed = 0 });
        Web.RequestLogin(LoginType.DeviceID, "d1", "token", Note);
        app.Step(20);
        Assert.Equal((12L, "Hello", false), (Web.mRSLogin!.userKey, UserManager.Instance.GetUserMemo(), PushManager.Instance.IsManage));

        server.Answer = (_, _) => FakeServer.Reply(code: 1006);
        Web.RequestLogin(LoginType.DeviceID, "d1", "token", Note);
        app.Step(20);

        // The failure clears the login reply, but not the stored key and pid, which the second
        // request has sent along.
        Assert.Null(Web.mRSLogin);
        // What the first one stored goes with the second.
        RQLoginPacket second = PacketCodec.Read<RQLoginPacket>(server.Calls[^1].Packet)!;
        Assert.Equal((12L, "fern-1"), (second.userKey, second.pid));
    }
}
