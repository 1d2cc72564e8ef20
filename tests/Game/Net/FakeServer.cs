using System.Collections.Concurrent;

namespace Tests.Game.Net;

/// <summary>Answers the game's calls as a test wants it, through the real wire.</summary>
internal sealed class FakeServer : IHttpTransport
{
    private const string FIRST = "/v1/";

    private readonly ConcurrentQueue<(string Path, byte[] Packet)> calls = new();

    public FakeServer() => App.Current.Http.Route(GameConfiguration.HOME, this);

    /// <summary>What came so far.</summary>
    public (string Path, byte[] Packet)[] Calls => [.. calls];

    public IEnumerable<string> Paths => calls.Select(call => call.Path);

    public DomainInfo Info { get; } = new()
    {
        state = 1, service = GameConfiguration.HOME, versions = [new() { version = GameConfiguration.AppVersion }],
    };

    /// <summary>Says what comes back; null for nothing at all.</summary>
    public Func<string, byte[], HttpReply?> Answer { get; set; } = (_, _) => Reply();

    public static HttpReply Reply(PacketBody? body = null, int code = 0) =>
        new(200, PacketCodec.Write(new RSPacket<PacketBody> { code = code, body = body }));

    public static RQPacket<T> Read<T>(byte[] packet) where T : PacketBody => PacketCodec.Read<RQPacket<T>>(packet)!;

    public Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
    {
        if (call.Body == null)
            return Task.FromResult(new HttpReply(200, PacketCodec.Write(Info)));
        string path = call.Address.AbsolutePath[FIRST.Length..];
        calls.Enqueue((path, call.Body));
        return Task.FromResult(Answer(path, call.Body) ?? throw new IOException("The line is dead"));
    }
}
