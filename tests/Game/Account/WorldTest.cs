using Server;

namespace Tests.Game.Account;

/// <summary>A test with a real server and a folder for what the player's computer remembers. Time waits to be told to pass.</summary>
public abstract class WorldTest : IDisposable
{
    private protected readonly TownClock clock = new();
    private protected readonly World world;
    private protected readonly string folder = Directory.CreateTempSubdirectory("visit-").FullName;

    private protected WorldTest() => world = new World(clock.Town with { Events = Events });

    /// <summary>The kinds of events that run when their days come.</summary>
    protected virtual IReadOnlyCollection<LimitedEvent> Events => Enum.GetValues<LimitedEvent>();

    public virtual void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
