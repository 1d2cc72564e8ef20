using System.Diagnostics;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Server.Store;

/// <summary>The town's file. Others may write it too, so nothing of it is remembered from one transaction to the next.</summary>
internal sealed class Database : IDisposable
{
    private static readonly TimeSpan PatienceForTurn = TimeSpan.FromSeconds(30);

    private readonly Copies? copies;
    private readonly string? file;

    private Database(SqliteConnection town, string? file, Copies? copies)
    {
        Town = town;
        this.file = file;
        this.copies = copies;
    }

    public SqliteConnection Town { get; }

    /// <exception cref="NewerTownException" />
    public static Database Open(WorldOptions options)
    {
        if (options.File is not { } file)
        {
            SqliteConnection memory = Connect(":memory:");
            Scripts.RunMissing(memory);
            return new Database(memory, file: null, copies: null);
        }
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        Copies copies = new(file, options.Time);
        // Two programs that find an old or a broken file mustn't both mend it.
        using IDisposable turn = TakeTurn(file);
        SqliteConnection? town = null;
        try
        {
            town = ConnectFile(file);
        }
        catch (SqliteException broken) when (Copies.IsBroken(broken))
        {
            Mend(file, copies, options.Log);
            town = ConnectFile(file);
        }
        int form = Scripts.FormOf(town);
        if (form > Scripts.Newest)
        {
            town.Dispose();
            throw new NewerTownException();
        }
        if (form > 0 && form < Scripts.Newest)
            copies.Make(town);
        Scripts.RunMissing(town);
        return new Database(town, file, copies);
    }

    /// <summary>Puts a file aside that turned out to be broken while it was in use.</summary>
    public static void Mend(WorldOptions options)
    {
        if (options.File is not { } file)
            return;
        using IDisposable turn = TakeTurn(file);
        Mend(file, new Copies(file, options.Time), options.Log);
    }

    /// <exception cref="NewerTownException" />
    public void Begin()
    {
        Town.Execute("BEGIN IMMEDIATE");
        if (Scripts.FormOf(Town) > Scripts.Newest)
        {
            Undo();
            throw new NewerTownException();
        }
    }

    public void Commit() => Town.Execute("COMMIT");

    public void Undo() => Town.Execute("ROLLBACK");

    /// <summary>Does something that leaves no trace when it fails.</summary>
    public T Try<T>(Func<T> work)
    {
        Town.Execute("SAVEPOINT one");
        try
        {
            T done = work();
            Town.Execute("RELEASE one");
            return done;
        }
        catch
        {
            Town.Execute("ROLLBACK TO one; RELEASE one");
            throw;
        }
    }

    public void CopyWhenDue()
    {
        if (copies is not { IsDue: true })
            return;
        using IDisposable turn = TakeTurn(file!);
        if (copies.IsDue)
            copies.Make(Town);
    }

    public void Dispose() => Town.Dispose();

    private static void Mend(string file, Copies copies, Action<string> log)
    {
        // Another program may have been quicker.
        if (IsSound(file))
            return;
        log(copies.PutBack()
            ? "The town's file was broken. It was put aside, and the last copy took its place."
            : "The town's file was broken, and there was no copy. It was put aside, and the town begins anew.");
    }

    private static bool IsSound(string file)
    {
        try
        {
            using SqliteConnection town = ConnectFile(file);
            return town.ExecuteScalar<string>("PRAGMA quick_check(1)") == "ok";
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

    private static SqliteConnection Connect(string source)
    {
        SqliteConnection town = new(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false }.ToString());
        town.Open();
        return town;
    }

    private static FileStream TakeTurn(string file)
    {
        for (long start = Stopwatch.GetTimestamp(); ;)
        {
            try
            {
                return new FileStream(file + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (Stopwatch.GetElapsedTime(start) < PatienceForTurn)
            {
                Thread.Sleep(10);
            }
        }
    }
}
