using Bench;
using Desktop;
using Microsoft.Data.Sqlite;
using Server;
using Server.Contents;
using Server.Store;

namespace Ways;

/// <summary>
/// A town in a file, in which several may play. Its program can be started anew under their feet. Time passes as they play; all
/// of them do so on one thread, by turns, so that the same deeds give the same town.
/// </summary>
public sealed class SharedTown : IHttpTransport, IDisposable
{
    private readonly TownClock clock = new();
    private readonly string folder = Directory.CreateTempSubdirectory("town-").FullName;
    private readonly Dictionary<App, DateTimeOffset> games = [];
    private World world;

    /// <param name="seed">For all chance of the town.</param>
    /// <param name="days">How many later than usual it is, as other events run then.</param>
    public SharedTown(ulong seed, int days = 0)
    {
        clock.Pass(days * TimeSpan.SecondsPerDay);
        // What is drawn follows from the seal, which each town makes for itself when it is founded.
        using (World founded = Open())
        {
            if (!founded.Opened.Result)
                throw new InvalidOperationException(string.Join('\n', clock.Problems));
        }
        using (SqliteConnection books = OpenBooks())
            books.Execute("UPDATE world SET value = @seal WHERE name = 'seal'", new { seal = BitConverter.GetBytes(seed) });
        world = Open();
        ContentsConfiguration rules = new WorldTables(clock.Town.Content, clock.Problems.Add).ContentsConf!;
        Hearts = new HeartRegen(rules.heartMax, rules.heartRegen);
    }

    public TimeProvider Time => clock;

    /// <summary>Seconds since 1970.</summary>
    public long Now => clock.Now.ToUnixTimeSeconds();

    public DateTimeOffset Today => new(clock.Now.Date, TimeSpan.Zero);

    /// <summary>How hearts grow here.</summary>
    public HeartRegen Hearts { get; }

    /// <summary>What whoever runs the town should know.</summary>
    public IReadOnlyList<string> Problems => clock.Problems;

    private string Books => Path.Combine(folder, "town.db");

    /// <summary>A player as he is written down.</summary>
    public Citizen? Find(long player)
    {
        using SqliteConnection books = OpenBooks();
        return new Citizens(books).Find(player);
    }

    /// <summary>Looks something up in its books.</summary>
    public IReadOnlyList<T> Read<T>(string question)
    {
        using SqliteConnection books = OpenBooks();
        return books.Query<T>(question);
    }

    /// <summary>Its program ends, and another one takes its place.</summary>
    public void StartAnew()
    {
        foreach (App game in games.Keys)
            game.Http.AwaitAnswers();
        world.Dispose();
        world = Open();
    }

    /// <summary>Somebody who comes without a game.</summary>
    public Visitor Meet(string device) => new(world, device);

    /// <summary>Hours go by in which nobody does anything, though games may stand open.</summary>
    public void Pass(TimeSpan time)
    {
        App? before = App.CurrentOrNone;
        clock.Pass(time.TotalSeconds);
        foreach (App game in games.Keys)
            CatchUp(game);
        before?.Bind();
    }

    public async Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort) =>
        await new WorldTransport(world).Send(call, progress, abort).ConfigureAwait(false);

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Lets the town's time pass with that of a game.</summary>
    internal void Join(App game)
    {
        DateTimeOffset since = games[game] = clock.Now;
        game.On(Phase.Clocks, () =>
        {
            if (since.AddSeconds(game.Now(Clock.Wall)) is var now && now > clock.Now)
                clock.Now = now;
        });
    }

    internal void Leave(App game) => games.Remove(game);

    /// <summary>Others may have played on while this game waited for its turn.</summary>
    internal void CatchUp(App game)
    {
        long behind = (clock.Now - games[game].AddSeconds(game.Now(Clock.Wall))).Ticks / TimeSpan.TicksPerMicrosecond;
        if (behind <= 0)
            return;
        // An answer that is on its way comes in time, however busy the machine is.
        game.Http.AwaitAnswers();
        game.Run(behind);
    }

    private World Open() => new(clock.Town with { File = Books });

    private SqliteConnection OpenBooks()
    {
        SqliteConnection books = new($"Data Source={Books};Pooling=False");
        books.Open();
        return books;
    }
}
