/*
 * Fills the lobby reply from the player's tower, copying its lists so that later changes to them
 * don't reach the reply.
 */
namespace Server.Town;

internal static class TownNews
{
    [Tells]
    public static void Tell(Call call, RSUserLobbyPacketBody lobby)
    {
        Tower tower = call.Citizen.Get<Tower>();
        lobby.floors = [.. tower.floors];
        lobby.floorStep = tower.step;
        lobby.themes = [.. tower.themes];
        lobby.floorRwds = [.. tower.rewards];
        lobby.floorFrwds = [.. tower.floorRewards];
    }
}
