/*
 * Plays the part of a game client against a function that takes a request's address and bytes and
 * gives a Reply, usually a World in the same process. SignIn gets a token for the device, logs in
 * with it and keeps the account and session, which Wrap then writes on later requests. Ask, Try
 * and CodeOf all end in Send, which remembers the request for SendAgain and the answer in
 * LastReply.
 */
using Server;

namespace Bench;

/// <summary>A player without a game: he writes his requests himself. Tests use him as well.</summary>
public sealed class Visitor(Func<Uri, byte[], Task<Reply>> town, string device, string home)
{
    private const string HOME = "http://town.invalid";
    private const string DEVICE = "a device";

    /// <summary>
    /// Goes up by one with each wrapped request, the first being 1000. A visitor made by Meet, With
    /// or As begins at 1000 again.
    /// </summary>
    private long no = 1000;
    private (string Path, byte[] Bytes) last;

    public Visitor(World world, string device = DEVICE) : this(world.Answer, device, HOME) { }

    public RSLoginPacketBody Known { get; private set; } = new();
    public string SessionId { get; private set; } = "";

    public byte[] LastReply { get; private set; } = [];

    public Visitor SignIn(params StageLocalData[] plays)
    {
        // The token must come first, since the login's uid is derived from it. Ask throws on a
        // refusal, so Known and SessionId then keep their former values.
        string token = Ask<RSAccountDevice>("api/account/device", new RQAccountDevice { udid = device, version = World.Version }).token;
        Known = Ask<RSLoginPacketBody>("api/account/login", new RQLoginPacket
        {
            loginType = (short)LoginType.DeviceID, uid = SignInProof.UserIdOfToken(token), token = token, udid = device,
            version = World.Version, timeZone = "Asia/Seoul", localLogs = plays,
        });
        SessionId = Known.sessionId;
        return this;
    }

    /// <summary>The reply's code when he types a player's id.</summary>
    public int SignInById(string id) => Try<PacketBody>("api/account/login", new RQLoginPacket
    {
        loginType = (short)LoginType.ID, uid = id, udid = device, version = World.Version,
    }).code;

    /// <summary>The same player, whose town has moved to another world.</summary>
    public Visitor Meet(World other) => new(other, device) { Known = Known, SessionId = SessionId };

    /// <summary>The same player with another session.</summary>
    public Visitor With(string sessionId) => new(town, device, home) { Known = Known, SessionId = sessionId };

    /// <summary>Asks, and expects to be answered.</summary>
    public T Ask<T>(string path, PacketBody? body = null) where T : PacketBody
    {
        RSPacket<T> reply = Try<T>(path, body);
        return reply.code == 0 ? reply.body! : throw new InvalidOperationException($"{path} was refused with {reply.code}.");
    }

    /// <summary>Why he is refused.</summary>
    public ResponseError CodeOf(string path, PacketBody body, bool isSigned = true, string? version = null) =>
        (ResponseError)Send<PacketBody>(path, Wrap(body, isSigned, version)).code;

    public RSPacket<T> Try<T>(string path, PacketBody? body = null) where T : PacketBody
    {
        body ??= new PacketBody();
        // A body type with a public field named version is written as it is, without user key,
        // number or signature; a property of that name would not count. CodeOf skips this test and
        // wraps whatever it is given.
        bool isBare = body.GetType().GetField("version") != null;
        return Send<T>(path, isBare ? PacketCodec.Write(body) : Wrap(body));
    }

    /// <summary>Somebody who writes another's key on his requests.</summary>
    public Visitor As(long userKey) => new(town, DEVICE, home) { Known = new RSLoginPacketBody { userKey = userKey }, SessionId = SessionId };

    /// <summary>Sends the last request once more, as it was.</summary>
    public byte[] SendAgain() => Post(last.Path, last.Bytes).Data;

    public Reply Post(string path, byte[] bytes) => town(new Uri($"{home}/v1/{path}?cversion=1"), bytes).Result;

    private RSPacket<T> Send<T>(string path, byte[] bytes) where T : PacketBody
    {
        // Kept before sending, so SendAgain can repeat even a request that failed; LastReply
        // changes only after status 200.
        last = (path, bytes);
        Reply reply = Post(path, bytes);
        if (reply.Status != 200)
            throw new InvalidOperationException($"{path} was answered with {reply.Status}.");
        LastReply = reply.Data;
        return PacketCodec.Read<RSPacket<T>>(reply.Data)!;
    }

    /// <summary>
    /// The signature is made for the user key in Known, so a visitor from As signs consistently for
    /// the other's key. It stays empty when unsigned is asked for or SignedText gives null.
    /// </summary>
    private byte[] Wrap(PacketBody body, bool isSigned = true, string? version = null) => PacketCodec.Write(new RQPacket<PacketBody>
    {
        userKey = Known.userKey, no = no++, version = version ?? World.Version, sessionId = SessionId, body = body,
        sig = isSigned && body.SignedText(Known.userKey) is { } text ? Signature.Of(text, Signature.Key) : "",
    });
}
