using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Server.Account;

namespace Server.Store;

/// <summary>The town's file. Others may write it too, so nothing of it is remembered from one transaction to the next.</summary>
internal sealed class Database : IDisposable
{
    /// <summary>Tells the town's players, by its row in the table of the world, when they lost up to a day.</summary>
    public const string MENDED = "mended";

    /// <summary>Lies beside each town since it was first opened.</summary>
    private const string LOCK = ".lock";

    private static readonly TimeSpan PatienceForTurn = TimeSpan.FromSeconds(30);

    // What the systems answer while another program holds a file: EAGAIN on Linux and macOS, ERROR_SHARING_VIOLATION.
    private static readonly int[] TakenCodes = [11, 35, 32];

    /// <summary>How often is looked whether a copy is due, which takes a look at the folder.</summary>
    private static readonly TimeSpan Hour = TimeSpan.FromHours(1);

    private readonly WorldOptions options;
    private readonly Copies? copies;
    private DateTimeOffset lastLook;

    private Database(SqliteConnection town, WorldOptions options, Copies? copies)
    {
        Connection = town;
        this.options = options;
        this.copies = copies;
    }

    public SqliteConnection Connection { get; }

    /// <exception cref="NoTownException" />
    /// <exception cref="NewerTownException" />
    public static Database Open(WorldOptions options)
    {
        if (options.File is not { } file)
        {
            SqliteConnection memory = Connect(":memory:");
            Scripts.RunMissing(memory);
            return new Database(memory, options, copies: null);
        }
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        Copies copies = new(file, options.Time);
        if (!MayBeTown(file))
            throw new NoTownException(file);
        // Two programs that find an old or a broken file mustn't both mend it.
        using IDisposable turn = TakeTurn(file);
        // What is only found broken in use costs all that was played by then.
        Mend(file, copies, options.Log);
        SqliteConnection town = ConnectFile(file);
        int form = Scripts.FormOf(town);
        if (form > Scripts.Newest)
        {
            town.Dispose();
            throw new NewerTownException();
        }
        if (form > 0 && form < Scripts.Newest)
            copies.Make(town);
        Scripts.RunMissing(town);
        return new Database(town, options, copies);
    }

    /// <summary>Puts a file aside that turned out to be broken while it was in use.</summary>
    public static void Mend(WorldOptions options)
    {
        if (options.File is not { } file)
            return;
        try
        {
            using IDisposable turn = TakeTurn(file);
            Mend(file, new Copies(file, options.Time), options.Log);
        }
        catch (Exception error) when (Trouble.IsOutside(error))
        {
            // The next request tries again.
            options.Log($"The town's file is broken, and can't be put aside. {error.Message}");
        }
    }

    /// <exception cref="NewerTownException" />
    public void Begin()
    {
        Connection.Execute("BEGIN IMMEDIATE");
        if (Scripts.FormOf(Connection) > Scripts.Newest)
        {
            Undo();
            throw new NewerTownException();
        }
    }

    public void Commit() => Connection.Execute("COMMIT");

    public void Undo() => Connection.Execute("ROLLBACK");

    /// <summary>Does something that leaves no trace when it fails.</summary>
    public T Try<T>(Func<T> work)
    {
        Connection.Execute("SAVEPOINT one");
        try
        {
            T done = work();
            Connection.Execute("RELEASE one");
            return done;
        }
        catch
        {
            Connection.Execute("ROLLBACK TO one; RELEASE one");
            throw;
        }
    }

    public void CopyWhenDue()
    {
        // After the clock was set back, the last look may lie far ahead.
        if (copies == null || options.Time.GetUtcNow() is var now && (now - lastLook).Duration() < Hour)
            return;
        lastLook = now;
        try
        {
            using IDisposable turn = TakeTurn(options.File!);
            if (!copies.IsDue)
                return;
            using (SqliteTransaction whole = Connection.BeginTransaction())
            {
                // A day later than they could return, so that who comes just too late is told so.
                new Citizens(Connection).RemoveGone(now.AddDays(-1).ToUnixTimeSeconds() - FindAccount.TIME_TO_RETURN);
                whole.Commit();
            }
            copies.Make(Connection);
        }
        catch (Exception error) when (Trouble.IsOutside(error) && !Copies.IsBroken(error))
        {
            // A full disk is no reason to close the town.
            options.Log($"The town can't be copied now. {error.Message}");
        }
    }

    public void Dispose() => Connection.Dispose();

    private static void Mend(string file, Copies copies, Action<string> log)
    {
        // A town begins in an empty place only once. Later it was lost there, and SQLite would found another one.
        bool isLost = new FileInfo(file) is not { Exists: true, Length: > 0 };
        if (isLost ? !copies.Exist : IsSound(() => ConnectFile(file)))
            return;
        if (copies.PutAside(town => IsSound(() => Connect(town, SqliteOpenMode.ReadOnly))) is not var (aside, isReplaced))
            return;
        string trouble = isLost ? "The town's file was lost" : $"The town's file was broken. It was put aside as {aside}";
        log($"{trouble}, and {(isReplaced ? "the last sound copy took its place" : "there was no sound copy. The town begins anew")}.");
        if (!isReplaced)
            return;
        using SqliteConnection town = ConnectFile(file);
        town.Execute("INSERT OR REPLACE INTO world (name, value) VALUES (@MENDED, unixepoch())", new { MENDED });
    }

    /// <summary>Whether a town may be opened or founded there. Whatever else somebody names by mistake is only looked at.</summary>
    private static bool MayBeTown(string file)
    {
        // A town that can't be read any more is still one.
        if (File.Exists(file + LOCK) || !Path.Exists(file))
            return true;
        if (!File.Exists(file))
            return false;
        try
        {
            using SqliteConnection unknown = Connect(file, SqliteOpenMode.ReadOnly);
            return unknown.QueryFirst<bool>("SELECT COUNT(*) = 0 OR SUM(name IN ('world', 'player', 'answer')) = 3 FROM sqlite_master");
        }
        catch (SqliteException error) when (Copies.IsBroken(error))
        {
            return false;
        }
    }

    private static bool IsSound(Func<SqliteConnection> connect)
    {
        try
        {
            using SqliteConnection town = connect();
            return town.QueryFirst<string>("PRAGMA quick_check(1)") == "ok";
        }
        catch (SqliteException broken) when (Copies.IsBroken(broken))
        {
            return false;
        }
    }

    private static SqliteConnection ConnectFile(string file)
    {
        SqliteConnection town = Connect(file);
        try
        {
            // Without the second, a loss of power could take what players were already told.
            town.Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL");
            Scripts.FormOf(town);
            return town;
        }
        catch
        {
            town.Dispose();
            throw;
        }
    }

    private static SqliteConnection Connect(string source, SqliteOpenMode mode = SqliteOpenMode.ReadWriteCreate)
    {
        SqliteConnection town = new(new SqliteConnectionStringBuilder { DataSource = source, Mode = mode, Pooling = false }.ToString());
        town.Open();
        return town;
    }

    private static FileStream TakeTurn(string file)
    {
        for (long start = Stopwatch.GetTimestamp(); ;)
        {
            try
            {
                return new FileStream(file + LOCK, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException error) when (TakenCodes.Contains(error.HResult & 0xffff) && Stopwatch.GetElapsedTime(start) < PatienceForTurn)
            {
                Thread.Sleep(10);
            }
        }
    }
}
