/*
 * Sends malformed bytes, false claims and paths that lead nowhere, and checks both the refusal and
 * that the town is unharmed. Malformed bytes are followed by an ordinary sign-in on the same
 * world. False claims are made around one open stage, and the stored citizen is compared before
 * and after them.
 */
using Bench;
using System.Text;
using Server;

namespace Tests.Server.Requests;

/// <summary>Whatever comes over the wire, the town stands, and the next request is answered.</summary>
public class HostileTests : TownTest
{
    /// <summary>
    /// Ends the "endless list" case as the value of "tutorials", with no element behind it.
    /// </summary>
    private static readonly byte[] Endless = [0xdd, 0x7f, 0xff, 0xff, 0xff];

    [Theory]
    [InlineData("nothing", 400)]
    [InlineData("cut off", 400)]
    [InlineData("endless list", 400)]
    [InlineData("deep", 400)]
    [InlineData("too long", 400)]
    [InlineData("wrong types", 400)]
    [InlineData("no map", 400)]
    public void BytesThatAreNoRequest(string kind, int status)
    {
        // Only "cut off" uses this packet, without its last three bytes, so that the missing end
        // is all that is wrong with it.
        byte[] sound = PacketCodec.Write(new RQPacket<RQUserMemoPacketBody> { body = new RQUserMemoPacketBody { memo = "hello" } });
        byte[] bytes = kind switch
        {
            "nothing" => [],
            "cut off" => sound[..^3],
            "endless list" => [0x81, 0xa4, .. "body"u8, 0x81, 0xa9, .. "tutorials"u8, .. Endless],
            "deep" => [0x81, 0xa4, .. "body"u8, .. Enumerable.Repeat((byte)0x91, 100_000), 0x01],
            "too long" => new byte[300_000],
            "wrong types" => PacketCodec.Write(new Dictionary<string, string> { ["no"] = "one" }),
            _ => [0x07],
        };
        Assert.Equal(status, new Visitor(world).Post(kind == "endless list" ? "api/user/tutorial" : "api/user/memo", bytes).Status);
        // A newcomer still gets the usual five hearts from the same world.
        Assert.Equal(5, new Visitor(world).SignIn().Known.heart);
    }

    [Fact]
    public void WhoLies()
    {
        Visitor fern = new Visitor(world).SignIn(), moss = new Visitor(world, "another device").SignIn();
        fern.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = 10001 });
        // Taken after the start, which changes the citizen rightfully. Any request added below
        // that succeeds would break the comparison at the end.
        string before = StateOf(fern);

        Assert.Equal(ResponseError.SESSION_WRONG, moss.As(fern.Known.userKey).CodeOf("api/stage/end", Win(10001)));
        Assert.Equal(ResponseError.SIGNATURE_FAIL, fern.CodeOf("api/stage/end", Win(10001), isSigned: false));
        // Stage 10001 is open, so a win of 10099 belongs to no play.
        Assert.Equal(ResponseError.STAGE_DONE, fern.CodeOf("api/stage/end", Win(10099)));
        Assert.Equal(ResponseError.STAGE_NOTPLAY, fern.CodeOf("api/stage/start", new RQBStageStartPacketBody { stageId = -5 }));
        Assert.Equal(ResponseError.STAGE_NOTPLAY, fern.CodeOf("api/stage/continue", new RQBStageContinuePacketBody { stageId = 10002 }));
        // The stage is the open one here, and only the number is wrong: 30 is too far ahead, while
        // -3 counts as a continue already made.
        Assert.Equal(ResponseError.CANT_CONTINUE_PLAY, fern.CodeOf("api/stage/continue", new RQBStageContinuePacketBody { stageId = 10001, no = 30 }));
        Assert.Equal(ResponseError.ALREADY_STAGE_CONTINUE, fern.CodeOf("api/stage/continue", new RQBStageContinuePacketBody { stageId = 10001, no = -3 }));
        Assert.Equal(ResponseError.YOU_DONT_HAVE_CHARACTER, fern.CodeOf("api/user/buddy", new RQUserBuddyPacketBody { charId = 210 }));
        Assert.Equal(ResponseError.UNAVAILABLE_NICKNAME, fern.CodeOf("api/user/name/change", new RQBUserNameChangePacketBody { name = " " }));
        Assert.Equal(ResponseError.VERSION_WRONG, fern.CodeOf("api/user/lobby", new PacketBody(), version: "0.9.0"));
        Assert.Equal(before, StateOf(fern));
    }

    [Fact]
    public async Task PathsThatLeadNowhere()
    {
        Visitor fern = new Visitor(world).SignIn();
        Assert.Equal(404, fern.Post("api/nothing/at/all", [0x80]).Status);
        // A step up is spelled in two ways, with escaped dots and with an escaped slash, and both
        // have to end in 404.
        Assert.Equal(404, (await world.Answer(new Uri("http://town.invalid/content/aos/%2e%2e/mounts.txt"), null)).Status);
        Assert.Equal(404, (await world.Answer(new Uri("http://town.invalid/content/aos/..%2fmounts.txt"), null)).Status);
    }

    /// <summary>
    /// Claims a win with a huge score. Each request that carries it here is refused, so the numbers
    /// must never reach the citizen.
    /// </summary>
    private static RQStageEndPacketBody Win(short stage) => new() { stageId = stage, result = 1, starScore = 99999, leftCnt = short.MaxValue };

    /// <summary>
    /// Covers all that the citizen writes, not just goods, and as text a difference can be read in
    /// the test's output.
    /// </summary>
    private string StateOf(Visitor visitor) => Encoding.UTF8.GetString(Find(visitor).Write());
}
