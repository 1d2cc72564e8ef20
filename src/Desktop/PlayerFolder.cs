using System.Text.RegularExpressions;
using Game.Core.Devices;

namespace Desktop;

/// <summary>
/// Where a player's game keeps its things. Players of one machine share a town; what belongs to a server elsewhere stays
/// apart, or the keys and saves of one town would reach another.
/// </summary>
internal sealed partial class PlayerFolder
{
    private const string HOUSE = "pundlewick";
    private const string USUAL_PLAYER = "player";

    private readonly string device;

    /// <summary>The device id opens the player's account, so a second copy lies with the town.</summary>
    private readonly string spareDevice;

    private PlayerFolder(Storage storage, string? player, string? server)
    {
        string house = server == null ? HOUSE : Path.Combine(HOUSE, "servers", NoPlainSign().Replace(new Uri(server).Authority, "-"));
        storage.UsePlayerFolders(house);
        string home = storage.Persistent, town = Path.Combine(home, "town"), own = player == null ? "" : Path.Combine("players", player);
        if (player != null)
            storage.UsePlayerFolders(Path.Combine(house, own));
        Town = Path.Combine(town, "town.db");
        Computer = Path.Combine(town, "computer.id");
        device = SystemManager.DeviceFileIn(storage);
        spareDevice = Path.Combine(town, "devices", player ?? USUAL_PLAYER);
        CopyOnce(spareDevice, device);
        FormerAddress = server == null ? null : MovedTown.TellNewcomer(server, home, own);
    }

    /// <summary>How the player goes on if he knows the town by another address; null when he can't.</summary>
    public string? FormerAddress { get; }

    /// <summary>The town's file. A server elsewhere has its own.</summary>
    public string Town { get; }

    /// <summary>What all players of this computer sign in with when they link their accounts. Each town knows another.</summary>
    public string Computer { get; }

    public static PlayerFolder Use(Storage storage, string? player, string? server) => new(storage, player, server);

    /// <exception cref="UsageException">The name could lead out of its folder.</exception>
    public static string? CheckName(string? player) => player == null || !NoPlainSign().IsMatch(player)
        ? player
        : throw new UsageException($"--player wants a name of letters and digits, not \"{player}\".");

    /// <summary>Keeps what the game has made by now.</summary>
    public void KeepDevice() => CopyOnce(device, spareDevice);

    private static void CopyOnce(string from, string to)
    {
        if (!File.Exists(to) && File.Exists(from))
            SafeFile.Write(to, File.ReadAllBytes(from));
    }

    [GeneratedRegex("[^A-Za-z0-9-]")]
    private static partial Regex NoPlainSign();
}
