using Bench;
using Microsoft.Data.Sqlite;
using Server;
using Server.Contents;
using Server.Events;
using Server.Player;
using Server.Store;

namespace Tests.Server;

/// <summary>A test with a town of its own, in which time stands still until it is told to pass.</summary>
public abstract class TownTest : IDisposable
{
    private protected readonly TownClock clock = new();
    private protected World world;

    private static readonly Lazy<WorldTables> AllTables = new(() => new WorldTables(ContentFolder.Find(), _ => { }));

    private readonly string folder = Directory.CreateTempSubdirectory("town-").FullName;

    protected TownTest() => world = Open();

    private protected static WorldTables Tables => AllTables.Value;

    /// <summary>The kinds of events that run when their days come.</summary>
    private protected virtual IReadOnlyCollection<LimitedEvent> Events => Enum.GetValues<LimitedEvent>();

    private protected string Town => Path.Combine(folder, "town.db");

    public virtual void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>One more world on the same town, as another window of the game has it.</summary>
    private protected World Open() => new(clock.Town with { File = Town, Events = Events });

    /// <summary>A player as he is stored.</summary>
    private protected Citizen Find(Visitor visitor) => Find(visitor.Known.userKey);

    private protected Citizen Find(long player)
    {
        using SqliteConnection town = OpenFile();
        return new Citizens(town).Find(player)!;
    }

    /// <summary>Changes what is stored about a player, as no request would.</summary>
    private protected void Change(Visitor visitor, Action<Citizen> change)
    {
        using SqliteConnection town = OpenFile();
        Citizens citizens = new(town);
        Citizen citizen = citizens.Find(visitor.Known.userKey)!;
        change(citizen);
        citizens.Save(citizen);
    }

    /// <summary>The town's file, past the world that keeps it.</summary>
    private protected SqliteConnection OpenFile()
    {
        SqliteConnection town = new($"Data Source={Town};Pooling=False");
        town.Open();
        return town;
    }

    private protected long CountOf(Visitor visitor, int item) => Find(visitor).Get<Belongings>().CountOf(item);
}
