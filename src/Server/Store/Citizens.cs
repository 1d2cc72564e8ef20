using Microsoft.Data.Sqlite;

namespace Server.Store;

/// <summary>Finds players and stores them.</summary>
public sealed class Citizens(SqliteConnection town)
{
    private const string FIELDS = "key, name, finalStage, hardStage, visit, changes, state";

    /// <summary>Bytes of what is known about one player.</summary>
    private const int LONGEST = 1024 * 1024;

    private static readonly byte[] NothingKnown = "{}"u8.ToArray();

    public Citizen? Find(long key) =>
        town.QueryFirst<Row>($"SELECT {FIELDS} FROM player WHERE key = @key", new { key })?.ToCitizen();

    /// <summary>In whatever letter case.</summary>
    public Citizen? FindByName(string name) => town.QueryFirst<Row>(
        $"SELECT {FIELDS} FROM player WHERE folded = @folded", new { folded = Fold(name) })?.ToCitizen();

    /// <summary>The keys of players who were here lately and have won something, the last one first.</summary>
    public IEnumerable<long> FindRecent(long except, int count) => town.Query<long>(
        "SELECT key FROM player WHERE key != @except AND finalStage > @NO_STAGE ORDER BY visit DESC LIMIT @count", new { except, count, Citizen.NO_STAGE });

    public Citizen Add(long now)
    {
        Row row = new(Key: 0, "", Citizen.NO_STAGE, Citizen.NO_STAGE, now, Changes: 0, NothingKnown);
        long key = town.QueryFirst<long>(
            "INSERT INTO player (name, finalStage, hardStage, visit, changes, state) VALUES (@Name, @FinalStage, @HardStage, @Visit, @Changes, @State) RETURNING key",
            row);
        return (row with { Key = key }).ToCitizen();
    }

    public void Remove(long key)
    {
        foreach (string table in new[] { "login", "device", "answer", "mail", "member", "friend", "club", "line", "score" })
            town.Execute($"DELETE FROM {table} WHERE player = @key", new { key });
        town.Execute("DELETE FROM friend WHERE other = @key; DELETE FROM player WHERE key = @key", new { key });
    }

    /// <summary>Forgets all who asked for it before a moment, whether or not they ever came back to see.</summary>
    public void RemoveGone(long before)
    {
        foreach (long key in town.Query<long>(
            "SELECT key FROM player WHERE json_extract(CAST(state AS TEXT), '$.papers.withdrawn') BETWEEN 1 AND @before", new { before }))
            Remove(key);
    }

    /// <summary>Whether somebody else has the name.</summary>
    public bool IsTaken(string name, long by) => town.QueryFirst<bool>(
        "SELECT EXISTS (SELECT 1 FROM player WHERE folded = @folded AND key != @by)", new { folded = Fold(name), by });

    /// <summary>Stores what is new about a player; false when nothing is.</summary>
    internal bool Save(Citizen citizen)
    {
        byte[] state = citizen.Write();
        // Whoever meets him reads all of it. Nobody gets there by playing.
        if (state.Length > LONGEST)
            throw new InvalidOperationException($"Player {citizen.Key} would fill {state.Length} bytes.");
        return town.Execute(
            """
            UPDATE player SET name = @Name, folded = @folded, finalStage = @FinalStage, hardStage = @HardStage, state = @state, changes = changes + 1
            WHERE key = @Key AND (state != @state OR name != @Name OR finalStage != @FinalStage OR hardStage != @HardStage)
            """,
            new
            {
                citizen.Key,
                citizen.Name,
                citizen.FinalStage,
                citizen.HardStage,
                folded = citizen.Name == "" ? null : Fold(citizen.Name),
                state,
            }) > 0;
    }

    internal void NoteVisit(Citizen citizen, long now)
    {
        // Mere questions write little: one note a minute is enough. After the clock was set back, a visit may lie ahead.
        if (Math.Abs(now - citizen.Visit) >= TimeSpan.SecondsPerMinute)
            town.Execute("UPDATE player SET visit = @now WHERE key = @Key", new { now, citizen.Key });
    }

    /// <summary>A name as it is compared with others.</summary>
    public static string Fold(string name) => name.Normalize().ToUpperInvariant();

    private sealed record Row(long Key, string Name, long FinalStage, long HardStage, long Visit, long Changes, byte[] State)
    {
        public Citizen ToCitizen() => new(State)
        {
            Key = Key, Name = Name, FinalStage = (short)FinalStage, HardStage = (short)HardStage, Visit = Visit, Changes = Changes,
        };
    }
}
