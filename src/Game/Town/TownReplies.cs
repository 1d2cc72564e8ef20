/*
 * Hands the town data in server packets on to the managers that keep it. The Hear overloads take
 * the login, user detail and lobby packets and go through the setters above them, which are
 * extensions of WebManager so that other code, such as the sub-mission request, can use the same
 * path. Nothing is stored here.
 */
namespace Game.Town;

/// <summary>The player's tower and the errands that wait in it.</summary>
public static class TownReplies
{
    extension(WebManager)
    {
        public static void SetThemeTableWrapping(ThemeConfigData[]? configs) =>
            Array.ForEach(configs ?? [], GameTableManager.Instance.SetThemeConfigData);

        public static void SetSubMissionData(long expire, SubMission[]? today, SubMission[]? tomorrow) =>
            LobbyBGManager.Instance.ReceiveSubMissions(expire, today, tomorrow);

        /// <summary>Takes the whole town.</summary>
        public static void SetFloorAllData(RSFloorAllPacketBody data)
        {
            LocalModeManager.Instance.UpdateFloorAll(data);
            LobbyBGManager.Instance.SaveFloorData(data);
            // Set last, so a call above that throws leaves the flag as it was.
            LobbyBGManager.Instance.mIsReceived = true;
        }
    }

    [Hears]
    private static void Hear(RSLoginPacketBody login)
    {
        WebManager.SetSubMissionData(login.fsmExpire, login.fsmToday, login.fsmTomorrow);
        WebManager.SetThemeTableWrapping(login.themeConfigs);
        LobbyBGManager.Instance.Reset();
        LobbyBGManager.Instance.SetStar(login.star, isReserve: false);
    }

    [Hears]
    private static void Hear(RSUserDetailPacketBody detail) => WebManager.SetSubMissionData(detail.fsmExpire, detail.fsmToday, detail.fsmTomorrow);

    /// <summary>
    /// Repacks the lobby's fields under the names of the floor packet, so both shapes of the data
    /// go through SetFloorAllData.
    /// </summary>
    [Hears]
    private static void Hear(RSUserLobbyPacketBody lobby) => WebManager.SetFloorAllData(new RSFloorAllPacketBody
    {
        step = lobby.floorStep, floors = lobby.floors, themes = lobby.themes, rewards = lobby.floorRwds, fRewards = lobby.floorFrwds,
    });
}
