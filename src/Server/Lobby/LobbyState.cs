using Server.Mail;

namespace Server.Lobby;

/// <summary>Everything in the lobby that can change by itself. Each feature tells its own part.</summary>
internal static class LobbyState
{
    [Operation("api/user/lobby")]
    public static RSUserLobbyPacketBody Tell(Call call)
    {
        RSUserLobbyPacketBody lobby = Everything<RSUserLobbyPacketBody>.Tell(call);
        // Any feature may just have sent some.
        lobby.mailCount = call.CountLetters();
        return lobby;
    }

    [Operation("api/user/detail")]
    public static RSUserDetailPacketBody TellDetails(Call call) => Everything<RSUserDetailPacketBody>.Tell(call);
}
