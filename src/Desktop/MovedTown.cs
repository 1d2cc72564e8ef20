using Game.Player;

namespace Desktop;

/// <summary>
/// What a town knows a player by lies in a folder that is named after its address. When that changes, he is a newcomer there,
/// unless he takes his things along.
/// </summary>
internal static class MovedTown
{
    /// <summary>What the town knows him by.</summary>
    private const string KEY = "device";

    // The key to his account, his settings, what he has won without the town, a stage that he left, and who signs in with this computer.
    private static readonly string[] Things = [KEY, "preferences.json", "LocalMode", "local", "town"];

    /// <summary>What somebody should read who has won nothing in a town yet, but in others; else null.</summary>
    /// <param name="town">Its folder. Those of all others lie beside it.</param>
    /// <param name="player">His own folder within each.</param>
    public static string? TellNewcomer(string address, string town, string player)
    {
        DirectoryInfo servers = Directory.GetParent(town)!;
        if (!servers.Exists || LocalModeManager.HasWon(Path.Combine(town, player)))
            return null;
        string here = Path.Combine(Path.GetFileName(town), player);
        // Who has moved before has the same key in several folders. He remembers the last address best.
        IEnumerable<string> ways =
            from known in servers.GetDirectories()
            let own = Path.Combine(known.FullName, player)
            where HasAccount(own) && LocalModeManager.HasWon(own)
            orderby File.GetLastWriteTimeUtc(Path.Combine(own, "preferences.json")) descending
            group (known.Name, own) by File.ReadAllText(Path.Combine(own, KEY)) into account
            let last = account.First()
            let things = Things.Where(it => Path.Exists(Path.Combine(last.own, it)))
            let former = Quote(Path.Combine(last.Name, player))
            select $"\n    cd {Quote(servers.FullName)} && cp -r {former}/{{{string.Join(',', things)}}} {here}";
        string lines = string.Concat(ways);
        return lines == ""
            ? null
            : $"You are new at {address}. If this town only has another address now, close the game and enter the line with the former one; " +
              $"then you go on as the same player.{lines}";
    }

    /// <summary>As one word for a shell, whatever is in it.</summary>
    private static string Quote(string path) => $"'{path.Replace("'", @"'\''")}'";

    /// <summary>Each account has a save of its number. Who has only played without a town has another one.</summary>
    private static bool HasAccount(string own) =>
        File.Exists(Path.Combine(own, KEY)) && Path.Combine(own, "LocalMode") is var saves && Directory.Exists(saves)
        && Directory.GetDirectories(saves).Any(save => long.TryParse(Path.GetFileName(save), out _));
}
