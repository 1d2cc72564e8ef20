using Server.Contents;
using Server.Guilds;

namespace Server;

/// <summary>
/// The town and all who live there. An address and bytes go in, the bytes of the reply come out; which way they take
/// is the business of others. Any thread may ask.
/// </summary>
public sealed class World : IDisposable
{
    /// <summary>Where all requests of the game begin.</summary>
    private const string REQUESTS = "/v1/";

    private readonly ContentShelf shelf;
    private readonly Desk desk;
    private readonly Interpreter interpreter;

    public World(WorldOptions options)
    {
        Time = options.Time;
        shelf = new ContentShelf(options.Content);
        desk = new Desk(options);
        interpreter = new Interpreter(options.Content, options.Log);
    }

    /// <summary>The version of the game that this world plays with.</summary>
    public static string Version { get; } = typeof(PacketBody).Assembly.GetName().Version!.ToString(fieldCount: 3);

    public TimeProvider Time { get; }

    /// <summary>Whether there is a town. If not, the log tells why, and each request tries again.</summary>
    public Task<bool> Opened => desk.Opened;

    /// <param name="body">Null when something is only to be fetched.</param>
    /// <returns>Fails when no answer may be given, since nobody knows whether it would hold.</returns>
    public Task<Reply> Answer(Uri address, byte[]? body)
    {
        string path = Uri.UnescapeDataString(address.AbsolutePath);
        if (body == null)
            return Task.FromResult(ServerInfo.TryAnswer(path) ?? shelf.Fetch(path));
        if (path == Interpreter.ADDRESS)
            return Task.FromResult(interpreter.Answer(address, body));
        return path.StartsWith(REQUESTS, StringComparison.Ordinal)
            ? desk.Answer(path[REQUESTS.Length..], body)
            : Task.FromResult(Reply.None(404));
    }

    public void Dispose() => desk.Dispose();
}
