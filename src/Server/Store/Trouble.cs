using Microsoft.Data.Sqlite;

namespace Server.Store;

/// <summary>Tells faults of the program from what only whoever runs the town can mend, such as a full disk.</summary>
internal static class Trouble
{
    /// <summary>What SQLite calls a fault of the disk, though there is only no room for the file that it keeps beside the town.</summary>
    private const int NO_ROOM = 10 | (19 << 8);

    // No rights, in use, locked, only to be read, no reading or writing, full, not to be opened.
    private static readonly int[] OutsideCodes = [3, 5, 6, 8, 10, 13, 14];

    public static bool IsOutside(Exception error) => error is IOException or UnauthorizedAccessException or NoTownException or NewerTownException
        || (error is SqliteException { SqliteErrorCode: var code } && OutsideCodes.Contains(code)) || Copies.IsBroken(error);

    /// <summary>A line for the log. Only whoever looks for a fault wants to know where in the program it happened.</summary>
    public static string Describe(Exception error) => error is SqliteException { SqliteExtendedErrorCode: NO_ROOM } ? "The disk is full."
        : IsOutside(error) ? error.Message
        : error.ToString();
}
