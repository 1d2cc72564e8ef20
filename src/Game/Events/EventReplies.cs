namespace Game.Events;

/// <summary>Which events run, how far the player is in them, and what the notice board says.</summary>
internal static class EventReplies
{
    [Hears]
    private static void Hear(RSUserLobbyPacketBody lobby)
    {
        UserManager user = UserManager.Instance;
        user.mArrayBannerData = lobby.banners;
        user.mArrayEventMasterData = lobby.eventMasters;
        user.SetEventAllData(lobby.events);
    }
}
