using Server.Requests;

namespace Server.Lobby;

/// <summary>Everything in the lobby that can change by itself. Each feature tells its own part.</summary>
internal static class LobbyState
{
    [Operation("api/user/lobby")]
    public static RSUserLobbyPacketBody Tell(Call call) => Everything<RSUserLobbyPacketBody>.Tell(call);

    [Operation("api/user/detail")]
    public static RSUserDetailPacketBody TellDetails(Call call) => Everything<RSUserDetailPacketBody>.Tell(call);
}
