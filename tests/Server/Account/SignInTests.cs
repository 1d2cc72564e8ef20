using Bench;
using Server;
using Server.Account;

namespace Tests.Server.Account;

public class SignInTests : TownTest
{
    private const int DAY = 24 * 3600;

    [Fact]
    public void ANewLoginEndsTheOneBefore()
    {
        Visitor fern = new Visitor(world).SignIn();
        string old = fern.SessionId;
        fern.SignIn();
        Assert.Equal(ResponseError.OVERLAP_LOGIN, fern.With(old).CodeOf("api/user/lobby", new RQUserLobbyPacketBody()));

        clock.Pass(DAY + 60);
        Assert.Equal(ResponseError.SESSION_WRONG, fern.CodeOf("api/user/lobby", new RQUserLobbyPacketBody()));
        fern.SignIn().Ask<PacketBody>("api/account/logout");
        Assert.Equal(ResponseError.SESSION_WRONG, fern.CodeOf("api/user/lobby", new RQUserLobbyPacketBody()));
    }

    [Fact]
    public void NobodyIsSaidToPlayElsewhereWhenTheTownReturnsToACopy()
    {
        Visitor fern = new Visitor(world).SignIn().SignIn();
        Change(fern, copy => copy.Get<Session>().logins--);
        Assert.Equal(ResponseError.SESSION_WRONG, fern.CodeOf("api/user/lobby", new RQUserLobbyPacketBody()));
    }

    [Fact]
    public void ATypedIdAloneOpensNoAccount()
    {
        Visitor fern = new Visitor(world).SignIn();
        Assert.Equal(0, fern.SignInById(fern.Known.pid.ToLowerInvariant()));
        Assert.Equal((int)ResponseError.WRONG_DEVICE_ID, new Visitor(world, "a stranger's device").SignInById(fern.Known.pid));
        Assert.Equal((int)ResponseError.NOT_FOUND_UDID, fern.SignInById("NOBODY"));
    }

    [Fact]
    public void APlatformLeadsToTheSamePlayerFromAnotherDevice()
    {
        Visitor fern = new Visitor(world).SignIn();
        string uid = SignInProof.UserIdOfSecret("fern's secret");
        RQBAccountLinkPacket link = new() { link = (short)LoginType.GooglePlay, uid = uid, token = "a guess" };
        Assert.Equal(ResponseError.NOT_VERIFIED_ACCOUNT, fern.CodeOf("api/account/link", link));
        link.token = "fern's secret";
        Assert.Equal(-1, fern.Ask<RSAccountLinkPacketBody>("api/account/link", link).lv);

        Visitor elsewhere = new(world, "another device");
        var login = elsewhere.Ask<RSLoginPacketBody>("api/account/login", new RQLoginPacket
        {
            loginType = (short)LoginType.GooglePlay, uid = uid, token = "fern's secret", udid = "another device", version = World.Version,
        });
        Assert.Equal(fern.Known.userKey, login.userKey);
        Assert.Equal(uid, elsewhere.Ask<RSFindLoginPacketBody>("api/account/find", Find("another device")).uid);
    }

    [Fact]
    public void WhoLeavesCanReturnForAWeek()
    {
        Visitor fern = new Visitor(world).SignIn();
        long key = fern.Known.userKey;
        fern.Ask<PacketBody>("api/user/withdraw");
        var found = fern.Ask<RSFindLoginPacketBody>("api/account/find", Find("a device"));
        Assert.Equal((1, clock.Now.ToUnixTimeSeconds() + 7 * DAY), (found.withdraw, found.withdrawDate));

        clock.Pass(6 * DAY);
        RQUserRecoverPacket back = new() { loginType = found.loginType, uid = found.uid, version = World.Version };
        Assert.Equal((int)ResponseError.SIGNATURE_FAIL, fern.Try<PacketBody>("api/user/recover", back).code);
        back.sig = Signature.Of(back.SignedText(0), Signature.Key);
        fern.Ask<PacketBody>("api/user/recover", back);
        Assert.Equal(key, fern.SignIn().Known.userKey);

        fern.Ask<PacketBody>("api/user/withdraw");
        clock.Pass(7 * DAY);
        Assert.Equal((int)ResponseError.ALREADY_DELETE, fern.Try<PacketBody>("api/user/recover", back).code);
        Assert.NotEqual(key, fern.SignIn().Known.userKey);
    }

    [Fact]
    public void WhoNeverReturnsIsForgotten()
    {
        Visitor fern = new Visitor(world).SignIn();
        fern.Ask<PacketBody>("api/user/withdraw");
        clock.Pass(7 * DAY);
        Visitor moss = new Visitor(world, "another device").SignIn();
        Assert.NotNull(Find(fern));
        clock.Pass(2 * DAY);
        moss.SignIn();
        Assert.Null(Find(fern));
    }

    private static RQFindLoginPacket Find(string device) => new() { loginType = -1, uid = device, version = World.Version };
}
