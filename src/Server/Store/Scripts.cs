using Microsoft.Data.Sqlite;

namespace Server.Store;

/// <summary>Numbered steps from an empty file to the present form. The file remembers how far it has come.</summary>
internal static class Scripts
{
    private const string ENDING = ".sql";

    /// <summary>The form that this program writes.</summary>
    public static int Newest { get; } =
        typeof(Scripts).Assembly.GetManifestResourceNames().Where(name => name.EndsWith(ENDING)).Max(name => int.Parse(name[..^ENDING.Length]));

    public static int FormOf(SqliteConnection town) => town.QueryFirst<int>("PRAGMA user_version");

    public static void RunMissing(SqliteConnection town)
    {
        int form = FormOf(town);
        if (form < Newest)
            town.Execute($"BEGIN IMMEDIATE; {string.Concat(Enumerable.Range(form + 1, Newest - form).Select(Read))} PRAGMA user_version = {Newest}; COMMIT;");
    }

    private static string Read(int number)
    {
        using Stream script = typeof(Scripts).Assembly.GetManifestResourceStream($"{number:000}{ENDING}")!;
        return new StreamReader(script).ReadToEnd();
    }
}
