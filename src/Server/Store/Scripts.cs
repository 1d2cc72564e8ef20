using Dapper;
using Microsoft.Data.Sqlite;

namespace Server.Store;

/// <summary>Numbered steps from an empty file to the present form. The file remembers how far it has come.</summary>
internal static class Scripts
{
    private const string ENDING = ".sql";

    /// <summary>The form that this program writes.</summary>
    public static int Newest { get; } =
        typeof(Scripts).Assembly.GetManifestResourceNames().Where(name => name.EndsWith(ENDING)).Max(name => int.Parse(name[..^ENDING.Length]));

    public static int FormOf(SqliteConnection town) => town.ExecuteScalar<int>("PRAGMA user_version");

    public static void RunMissing(SqliteConnection town)
    {
        for (int number = FormOf(town) + 1; number <= Newest; number++)
            town.Execute($"BEGIN IMMEDIATE; {Read(number)} PRAGMA user_version = {number}; COMMIT;");
    }

    private static string Read(int number)
    {
        using Stream script = typeof(Scripts).Assembly.GetManifestResourceStream($"{number:000}{ENDING}")!;
        return new StreamReader(script).ReadToEnd();
    }
}
