using Microsoft.Data.Sqlite;

namespace Server.Store;

/// <summary>The last copies of the town's file, one a day. A broken file is put aside, and the newest copy takes its place.</summary>
internal sealed class Copies(string file, TimeProvider time)
{
    private const int KEPT = 3;
    private const string COPY = ".copy-";
    private const string BROKEN = ".broken";

    /// <summary>Ends the names of files that aren't whole yet.</summary>
    private const string MADE = ".new";

    // "Corrupt" and "not a database". A full disk or a lock is no broken file.
    private static readonly int[] BrokenCodes = [11, 26];

    private static readonly string[] Companions = ["-wal", "-shm"];
    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    private string Folder => Path.GetDirectoryName(Path.GetFullPath(file))!;

    /// <summary>The oldest first.</summary>
    private string[] All => [.. Directory.GetFiles(Folder, Path.GetFileName(file) + COPY + "*").Where(name => NumberOf(name) > 0).OrderBy(NumberOf)];

    public bool Exist => All.Length > 0;

    /// <summary>A day has passed since the last one. After the clock was set back, that may lie far ahead.</summary>
    public bool IsDue => All is not [.., var newest] || (time.GetUtcNow().UtcDateTime - File.GetLastWriteTimeUtc(newest)).Duration() > Day;

    public static bool IsBroken(Exception error) => error is SqliteException { SqliteErrorCode: var code } && BrokenCodes.Contains(code);

    /// <summary>Copies what is committed. A plain copy of the file could lack all of it.</summary>
    public void Make(SqliteConnection town)
    {
        string[] before = All;
        string copy = $"{file}{COPY}{(before.Length == 0 ? 1 : NumberOf(before[^1]) + 1)}";
        string aside = copy + MADE;
        File.Delete(aside);
        try
        {
            town.Execute("VACUUM INTO @aside", new { aside });
        }
        catch (SqliteException)
        {
            // Half a copy would take the room that the town itself needs.
            File.Delete(aside);
            File.Delete(aside + "-journal");
            throw;
        }
        File.SetLastWriteTimeUtc(aside, time.GetUtcNow().UtcDateTime);
        File.Move(aside, copy);
        foreach (string old in before.SkipLast(KEPT - 1))
            File.Delete(old);
    }

    /// <summary>Gives the broken file a name of its own, and its place to the last sound copy: what broke the one may have broken others.</summary>
    /// <returns>That name, and whether there was such a copy, else the town begins anew. Null when the file is sound after all.</returns>
    /// <exception cref="IOException">There is no room for the copy, or the disk fails. The broken file is where it was.</exception>
    public (string Aside, bool IsReplaced)? PutAside(Predicate<string> isSound)
    {
        string aside = file + BROKEN, copy = file + MADE;
        for (int number = 2; File.Exists(aside); number++)
            aside = $"{file}{BROKEN}-{number}";
        bool isReplaced = All.AsEnumerable().Reverse().Any(it =>
        {
            // A disk that fails for a moment makes any file look broken, but can't copy it.
            File.Copy(it, copy, overwrite: true);
            return IsSound(copy);
        });
        if (IsSound(file))
        {
            File.Delete(copy);
            return null;
        }
        foreach (string companion in Companions.Where(companion => File.Exists(file + companion)))
            File.Move(file + companion, aside + companion, overwrite: true);
        if (File.Exists(file))
            File.Move(file, aside);
        if (isReplaced)
            File.Move(copy, file);
        else
            File.Delete(copy);
        return (Path.GetFileName(aside), isReplaced);

        bool IsSound(string town) => new FileInfo(town) is { Exists: true, Length: > 0 } && isSound(town);
    }

    // Files that are only being made have no number yet.
    private int NumberOf(string copy) =>
        int.TryParse(Path.GetFileName(copy)[(Path.GetFileName(file).Length + COPY.Length)..], out int number) ? number : 0;
}
