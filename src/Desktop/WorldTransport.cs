using Server;

namespace Desktop;

/// <summary>Hands a game's calls to a world within the program, without socket or port.</summary>
public sealed class WorldTransport(World world) : IHttpTransport, IDisposable
{
    /// <summary>Gives a game a world. It answers all calls to the address that every game knows.</summary>
    /// <param name="file">Where the town is kept; without one it lives in memory.</param>
    /// <returns>Closes the world. The game should have ended by then.</returns>
    public static IDisposable Open(App app, string? file = null)
    {
        WorldTransport transport = new(new World(new WorldOptions
        {
            Content = app.Storage.Packaged, File = file, Time = app.Device.Time, Log = problem => app.Post(() => Log.Warn(problem)),
        }));
        app.Http.Route(GameConfiguration.HOME, transport);
        return transport;
    }

    public async Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
    {
        Reply reply = await world.Answer(call.Address, call.Body).WaitAsync(abort).ConfigureAwait(false);
        return new HttpReply(reply.Status, reply.File == null ? reply.Data : await File.ReadAllBytesAsync(reply.File, abort).ConfigureAwait(false));
    }

    public void Dispose() => world.Dispose();
}
