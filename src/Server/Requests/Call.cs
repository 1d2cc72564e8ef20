using Microsoft.Data.Sqlite;
using Server.Contents;
using Server.Store;

namespace Server.Requests;

/// <summary>All that an operation has at hand: who asks, when, and the town's books.</summary>
public sealed class Call
{
    private const string FOUNDED = "founded";

    private Citizen? citizen;
    private Dice? dice;
    private long? founded;

    /// <summary>For what several players share. Everything in it belongs to this request's transaction.</summary>
    public required SqliteConnection Database { get; init; }
    public required WorldTables Tables { get; init; }
    public required WorldOptions Options { get; init; }
    public required Seal Seal { get; init; }
    public required Citizens Citizens { get; init; }

    /// <summary>Seconds since 1970. Requests are never believed a time. It only goes back while earlier plays are settled.</summary>
    public required long Now { get; set; }

    /// <summary>The town's first day. Neighbours grow from there, so that a new player always finds some of his own stage.</summary>
    public long Founded => founded ??= Database.QueryFirst<long>(
        """
        INSERT INTO world (name, value) VALUES (@FOUNDED, @Now) ON CONFLICT DO NOTHING;
        SELECT value FROM world WHERE name = @FOUNDED
        """, new { FOUNDED, Now });

    /// <summary>Who asks. What an operation changes about him is stored; others are only given rows that they find later.</summary>
    public Citizen Citizen
    {
        get => citizen ?? throw new InvalidOperationException("Nobody has signed in.");
        set => citizen = value;
    }

    public bool HasCitizen => citizen != null;

    public Dice Dice => dice ??= Seal.Dice(Citizen.Key, Citizen.Changes);

    /// <summary>A stored moment. One that lies further ahead than it ever could counts as now: the clock was set back.</summary>
    public long Sane(long moment, long period) => moment > Now + period ? Now : moment;
}
