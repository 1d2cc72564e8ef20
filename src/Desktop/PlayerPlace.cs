namespace Desktop;

/// <summary>
/// Where a player's things lie. The first player of this machine has the program's own folder; all others have theirs
/// below it, and each server its own players, since what one world gave is worth nothing in another.
/// </summary>
internal sealed class PlayerPlace
{
    private const string FIRST_PLAYER = "me";

    private readonly string player;

    /// <summary>What the players of one world share; its town lies here too.</summary>
    private readonly string world;

    /// <param name="home">The program's own folder.</param>
    /// <param name="server">Empty for the world at home.</param>
    public PlayerPlace(string home, string? player, Uri? server)
    {
        this.player = player ?? FIRST_PLAYER;
        world = server == null ? Path.Combine(home, "world") : Path.Combine(home, "servers", $"{server.Host}_{server.Port}");
        Folder = server != null ? Path.Combine(world, "players", this.player)
            : player != null ? Path.Combine(home, "players", player)
            : home;
    }

    /// <summary>Settings and saved games.</summary>
    public string Folder { get; }

    public string Town => Path.Combine(world, "town.db");

    private string DeviceCopy => Path.Combine(world, "devices", $"{player}.id");

    /// <summary>
    /// The id of the device is the key to the player. When his folder was lost, the copy beside the world leads him back
    /// to his town.
    /// </summary>
    public void RestoreDevice()
    {
        string file = SystemManager.DeviceFileIn(Folder);
        if (File.Exists(file) || !File.Exists(DeviceCopy))
            return;
        Directory.CreateDirectory(Folder);
        File.Copy(DeviceCopy, file);
    }

    public void CopyDevice()
    {
        if (!File.Exists(DeviceCopy))
            SafeFile.Write(DeviceCopy, SystemManager.DeviceID);
    }
}
