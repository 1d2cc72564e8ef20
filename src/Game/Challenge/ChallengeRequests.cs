namespace Game.Challenge;

/// <summary>What the server is asked about the season's challenge.</summary>
public static class ChallengeRequests
{
    extension(WebManager web)
    {
        /// <summary>Asks how the season stands.</summary>
        public void RequestChallengeLobby(Action<RSCallBackData>? callback) => web.Send<RSChallengeLobbyPacketBody>(
            "api/challenge/lobby", new PacketBody(), season =>
            {
                UserManager user = UserManager.Instance;
                user.SetChallengeRefreshTime();
                user.SetChallengeInfo(season);
                if (season.lastRank > 0)
                    user.AddMailTotalCount();
            }, callback);

        /// <summary>Asks who stands near the player. Calls back with a <see cref="RSChallengeMyRankPacketBody"/>.</summary>
        public void RequestChallengeMyRank(Action<RSCallBackData>? callback) =>
            web.Send<RSChallengeMyRankPacketBody>("api/challenge/myrank", new PacketBody(), callback);
    }

    [Hears]
    internal static void Hear(RSUserLobbyPacketBody lobby)
    {
        UserManager user = UserManager.Instance;
        user.SetChallengeSeason(lobby.challengeSeason);
        user.SetChallengeStep(lobby.finalStep);
        user.HearChallengeRank(lobby.challengeRank);
    }
}
